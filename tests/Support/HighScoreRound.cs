/*
 * Plays the server of a high-score event in memory: joining, scoring, ending and the debug calls
 * change Status, Score or _start, and the context in an answer is built afresh from them by
 * Describe. The game's container comes from a Lazy that looks for the loaded bootstrap scene.
 * Nothing may need the time or a context before that scene is there, because First would throw and
 * the Lazy would keep the exception.
 */
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Players;
using Brimvale.Common.Time;
using Brimvale.Core.Constants;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Scenes;
using Brimvale.Features.Events.HighScore;

namespace Brimvale.Testing;

/// <summary>Stands in for the server where a test needs screens or battles: one round, which answers within the frame.</summary>
public sealed class HighScoreRound(Lazy<Container> game) : ITolvatHighScoreBackendService
{
    /// <summary>
    /// Null until the first context is described, which fixes it at the server's current time; both
    /// ways of ending the round overwrite it.
    /// </summary>
    DateTime? _start;

    public LiveEventState Status { get; set; } = LiveEventState.ActiveNotJoined;

    /// <summary>The player's, as the server knows it.</summary>
    public long Score { get; private set; }

    /// <summary>The records of the others in the group.</summary>
    public long[] Rivals { get; set; } = [];

    /// <summary>Another of the player's devices is quicker with the claim.</summary>
    public bool IsCollectedElsewhere { get; set; }

    public bool IsReachable { get; set; } = true;

    DateTime Now => game.Value.Resolve<IDateTimeService>().ServerNow;

    /// <summary>For a game's <c>bind</c>.</summary>
    public static void Bind(Container services) => services.BindInstance<ITolvatHighScoreBackendService>(new HighScoreRound(
        new(() => services.Resolve<SceneLoader>().Loaded.First(scene => scene.Name == ScenesNames.BOOTSTRAP).Container)));

    public Task<BackendEventContext?> Sync() => Task.FromResult<BackendEventContext?>(Describe());

    public Task<BackendEventContext?> TolvatHighscoreJoin()
    {
        Status = LiveEventState.ActiveJoined;
        return Sync();
    }

    public Task<BackendEventContext?> TolvatHighscoreSync(string? eventID, long score)
    {
        // A lower score doesn't replace a higher one: 300 and then 200 leaves 300.
        Score = Math.Max(Score, score);
        return Sync();
    }

    public async Task<(bool IsCollected, BackendEventContext Context)?> End(string roundId)
    {
        (Status, _start) = (LiveEventState.Inactive, Now.AddDays(11));
        // The state has changed before Sync, so this context already shows an inactive round that
        // starts in 11 days.
        return (!IsCollectedElsewhere, (await Sync())!);
    }

    public Task DebugCreateHighscoreEvent(float duration) => Task.FromResult(Status = LiveEventState.ActiveNotJoined);
    /// <summary>
    /// The round lasts three days, so a start 3.1 days ago puts its end 0.1 days into the past.
    /// </summary>
    public Task DebugHighscoreEnd(string id) => Task.FromResult((Status, _start) = (LiveEventState.FinishedUnclaimed, Now.AddDays(-3.1)));

    BackendEventContext Describe()
    {
        var (users, start) = (game.Value.Resolve<IUserInfoService>(), _start ??= Now);
        // The sort is stable and the player is appended last, so he ranks below rivals with equal
        // scores: rivals 50 and 80 with a Score of 50 make him third.
        List<IRankedUserInfo> Ranked() => Rivals
            .Select((score, index) =>
                (User: users.CreateUserInfo($"r{index}", $"R{index + 1}", null, null, null, null, null), Score: score))
            .Append((User: users.GetPlayerUserInfo(), Score)).OrderByDescending(row => row.Score)
            .Select((row, index) => users.CreateRankedUserInfo(row.User, users.CreateUserBattleInfo(null), row.Score, index + 1)).ToList();
        // Without points the player is missing here, and myGlobalUser becomes null.
        var world = Ranked().FindAll(user => user.GetPoints() > 0);
        return new BackendEventContext
        {
            eventID = "round",
            status = Status,
            startDate = start,
            endDate = start.AddDays(3),
            localUsers = Status >= LiveEventState.ActiveJoined ? Ranked() : [],
            globalUsers = world,
            myGlobalUser = world.Find(user => user.GetUserInfo().IsLocalPlayer),
        };
    }
}
