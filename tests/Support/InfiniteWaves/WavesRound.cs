/*
 * Plays the server of an infinite-waves event in memory. Status, _start and _score are the whole
 * state of the player's round; the calls change them, and Describe turns them and Rivals into the
 * context of each answer. One number holds both league and waves, so Describe takes it apart by
 * LEAGUE_PREFIX. Users and clock are lazy and are first resolved when a call needs them.
 */
using Brimvale.Common.InfiniteWaves;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Players;
using Brimvale.Common.Time;
using Brimvale.Features.Events.InfiniteWaves;

namespace Brimvale.Testing;

/// <summary>Stands in for the server where a test needs screens or battles: one round, which answers within the frame.</summary>
public sealed class WavesRound(Lazy<IUserInfoService> lazyUsers, Lazy<IDateTimeService> clock) : IInfiniteWavesBackendService
{
    DateTime? _start;
    /// <summary>
    /// League times LEAGUE_PREFIX, plus waves; 0 before the first joining.
    /// </summary>
    long _score;

    public LiveEventState Status { get; set; } = LiveEventState.ActiveNotJoined;

    /// <summary>The waves of the others in the group.</summary>
    public int[] Rivals { get; set; } = [];

    public bool IsReachable => true;

    public Task<BackendEventContext?> Sync() => Task.FromResult<BackendEventContext?>(Describe());

    /// <summary>
    /// Replaces the old score with that of zero waves in the league, so an earlier result doesn't
    /// carry over.
    /// </summary>
    public Task<BackendEventContext?> Join(InfiniteWavesLeague league)
    {
        (Status, _score) = (LiveEventState.ActiveJoined, InfiniteWavesScoreHelper.ConvertToRealScore(0, league));
        return Sync();
    }

    public Task<BackendEventContext?> SubmitScore(long score)
    {
        _score = Math.Max(_score, score);
        return Sync();
    }

    public async Task<(bool IsCollected, BackendEventContext Context)?> End(string roundId)
    {
        (Status, _start) = (LiveEventState.Inactive, clock.Value.ServerNow.AddDays(11));
        return (true, (await Sync())!);
    }

    public Task DebugCreateInfiniteWavesEvent(float duration) => Task.FromResult(Status = LiveEventState.ActiveNotJoined);

    /// <summary>
    /// The start moves back by the round's full three days, so the end date is the server's time at
    /// this call.
    /// </summary>
    public Task DebugEndInfiniteWavesEvent(string id)
    {
        (Status, _start) = (LiveEventState.FinishedUnclaimed, clock.Value.ServerNow.AddDays(-3));
        return Task.CompletedTask;
    }

    BackendEventContext Describe()
    {
        var users = lazyUsers.Value;
        // Division drops the waves: a score of two prefixes plus 7 gives league 2.
        var (start, league) = (_start ??= clock.Value.ServerNow, _score / InfiniteWavesScoreHelper.LEAGUE_PREFIX);
        // Rivals are put into the player's own league, so only waves decide the order.
        var ranked = Rivals
            .Select((waves, index) => (User: users.CreateUserInfo($"r{index}", $"R{index + 1}", null, null, null, null, null),
                Score: league * InfiniteWavesScoreHelper.LEAGUE_PREFIX + waves))
            .Append((User: users.GetPlayerUserInfo(), Score: _score)).OrderByDescending(row => row.Score)
            .Select((row, index) => users.CreateRankedUserInfo(row.User, users.CreateUserBattleInfo(null), row.Score, index + 1)).ToList();
        // The remainder is the waves, and fewer than five keep a user out. With rivals at 4 and 12
        // and the player at 7, the world list holds 12 and 7, ranked 1 and 2.
        var world = ranked.FindAll(user => user.GetPoints() % InfiniteWavesScoreHelper.LEAGUE_PREFIX >= 5);
        return new BackendEventContext
        {
            eventID = "round",
            status = Status,
            startDate = start,
            endDate = start.AddDays(3),
            localUsers = Status >= LiveEventState.ActiveJoined ? ranked : [],
            globalUsers = world,
            globalUsersLeagues = world.ConvertAll(_ => (int)league),
            myGlobalUser = world.Find(user => user.GetUserInfo().IsLocalPlayer),
        };
    }
}
