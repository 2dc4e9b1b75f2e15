/*
 * Answers for the league's server inside a test game, without a network. A test binds it with In,
 * gets it back with Of, and sets its properties to choose the season, the rank and how the line
 * behaves. SyncSeason and EndSeason answer within the call, except that a slow clerk queues its
 * sync answers. HeardScores and EndedSeasons keep what the game has sent, for the test to check.
 */
using Brimvale.Common.Pantheon;
using Brimvale.Common.Players;
using Brimvale.Engine.Injection;
using Brimvale.Features.Pantheon;

namespace Brimvale.Pantheon.Tests;

/// <summary>The league's server for one player, as far as the seasons go.</summary>
sealed class LeagueClerk : IPantheonBackendService
{
    public int Season { get; set; } = 1;

    /// <summary>The player's place in the season that is over.</summary>
    public int Rank { get; set; }

    /// <summary>The answer to the season's end gets lost.</summary>
    public bool IsLineCut { get; set; }

    /// <summary>Answers only when told to.</summary>
    public bool IsSlow { get; set; }

    /// <summary>
    /// Filled by SyncSeason while IsSlow is set. The test has to take out an entry and invoke it,
    /// or the game never hears back.
    /// </summary>
    public Queue<Action> Answers { get; } = [];
    public List<long> HeardScores { get; } = [];
    public int EndedSeasons { get; private set; }
    public bool IsInitialized => true;

    /// <summary>
    /// The cast throws if the game wasn't started with the binding from In.
    /// </summary>
    public static LeagueClerk Of(TestGame game) => (LeagueClerk)game.Get<IPantheonBackendService>();
    public static Action<Container> In(int season) => services =>
        services.BindInstance<IPantheonBackendService>(new LeagueClerk { Season = season });

    public void SyncSeason(int leagueId, long score, Action<IPantheonSeasonServerData>? successCallback, Action? failCallback)
    {
        HeardScores.Add(score);
        // The score is noted at once, but Answer runs inside the queued action, so the season and
        // rank are those at the time of release, not of the question.
        if (IsSlow) Answers.Enqueue(() => successCallback?.Invoke(Answer()));
        else successCallback?.Invoke(Answer());
    }

    public void GetSeasonLeaderboard(int seasonId, Action<IPantheonLeaderboardData>? successCallback, Action? failCallback) =>
        failCallback?.Invoke();

    public void EndSeason(int newLeagueId, long score, Action<IPantheonSeasonServerData>? successCallback, Action? failCallback)
    {
        if (IsLineCut)
        {
            failCallback?.Invoke();
            return;
        }

        // A cut line returns before this, so the count holds only the ends that were answered.
        EndedSeasons++;
        successCallback?.Invoke(Answer());
    }

    public void DebugSetSeasonConfig(
        long seasonStartUnix, int seasonLengthDays, Action? successCallback = null, Action? failCallback = null)
    { }

    IPantheonSeasonServerData Answer()
    {
        // Copied to locals so that an answer already given keeps its values when the test changes
        // the properties. The rank is reached through the board, then the player's row, then the
        // user info.
        var (season, rank) = (Season, Rank);
        var own = Answering.As<IRankedUserInfo>((call, _) => call == "GetRank" ? rank : null);
        var row = Answering.As<IPantheonLeaderboardItemData>((_, _) => own);
        var board = Answering.As<IPantheonLeaderboardData>((call, _) => call == "get_PlayerLeaderboardItem" ? row : null);
        return Answering.As<IPantheonSeasonServerData>((call, _) => call switch
        {
            "get_State" => EPantheonSeasonState.ONGOING,
            "get_CurrentSeasonId" => season,
            "get_EndTime" => DateTime.MaxValue,
            "get_SeasonLeagueLeaderboardData" => board,
            _ => null,
        });
    }
}
