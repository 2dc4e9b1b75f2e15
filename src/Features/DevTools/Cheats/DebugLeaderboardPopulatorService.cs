/*
 * Fills the leaderboard of a running event with made-up players on a development server. Both
 * public methods describe their event as a Contest and hand it to Populate, which does the whole
 * run: for each user it signs in, joins, draws a score, submits it and writes it to the global
 * board. One client serves all users in turn, so they go strictly one after another. IsRunning
 * bars a second run until the first is over, and progress is reported through the callback.
 */
using BackendHttp;
using Zarnok.Backend.Server;

namespace Brimvale.Features.Cheats;

/// <summary>Each made-up player signs in, joins the event and gets a score, over a connection that isn't the player's own.</summary>
public sealed class DebugLeaderboardPopulatorService(BackendServer server, BackendEnvironments environments, World world)
    : IDebugLeaderboardPopulatorService
{
    // Waves, of which a server takes no more in one run.
    const int IW_MIN_SCORE = 0, IW_MAX_SCORE = 100;
    const int THS_MIN_SCORE = 100, THS_MAX_SCORE = 20000;
    const int MaxTopScores = 50;
    const float SecondsBetweenUsers = 1;
    const string DEVICE_ID_PREFIX = "debug_lb_user_";

    /// <summary>
    /// The same window goes with the join, end and score requests of an event.
    /// </summary>
    static readonly LeaderboardNumScores WavesWindow = new() { MaxTopScores = MaxTopScores };
    static readonly TolvatHighscoreNumScores HighscoreWindow = new() { MaxTopScores = MaxTopScores };

    public bool IsRunning { get; private set; }

    public Task PopulateInfiniteWavesLeaderboardAsync(int userCount, Action<int, int, bool>? onProgress) =>
        Populate(new Contest("IW", "tolvat_infinite_waves_global_", IW_MIN_SCORE, IW_MAX_SCORE, JoinWaves, SubmitWaves), userCount,
            onProgress);

    public Task PopulateHighscoreLeaderboardAsync(int userCount, Action<int, int, bool>? onProgress) =>
        Populate(new Contest("THS", "tolvathighscore_global_", THS_MIN_SCORE, THS_MAX_SCORE, JoinHighscore, SubmitHighscore), userCount,
            onProgress);

    /// <summary>
    /// Has to come before the join: it switches the shared client to this device's account, and the
    /// calls that follow are made as that player. Create lets an id that has no account yet sign
    /// in, too. The ids are the same in each run, so a later run signs in with them again.
    /// </summary>
    static async Task AuthenticateAndInitAsync(BackendHttpClient client, string deviceId)
    {
        var account = new AccountDevice { Id = deviceId };
        await client.AuthenticateDeviceAsync(new AuthenticateDeviceRequest { Account = account, Create = true, ZarnokId = deviceId });
        await client.OnSessionInitAsync(new OnSessionInitReq { Platform = "DebugPopulator", Version = "0.0.0" });
    }

    // A round that is announced or over answers the call, too, but takes nobody in.
    static async Task<string?> JoinWaves(BackendHttpClient client)
    {
        var join = new TolvatInfiniteWavesJoinReq { GlobalLeaderboardNumScores = WavesWindow, LeagueId = 1 };
        var answer = await client.TolvatInfiniteWavesJoinAsync(join);
        // A finished round is ended first and the join is then repeated with the same request.
        // Only the second answer counts from there on.
        if (answer?.Data?.Status == TolvatInfiniteWavesStatus.FINISHED)
        {
            await client.TolvatInfiniteWavesEndAsync(new TolvatInfiniteWavesEndReq { GlobalLeaderboardNumScores = WavesWindow });
            answer = await client.TolvatInfiniteWavesJoinAsync(join);
        }
        // Null unless the status is JOINED, which includes an answer without data. Populate reads
        // null as no event to play in.
        return answer?.Data is { Status: TolvatInfiniteWavesStatus.JOINED } round ? round.EventId : null;
    }

    static async Task<string?> JoinHighscore(BackendHttpClient client)
    {
        var join = new TolvatHighscoreJoinReq { LeaderboardScoresConfig = HighscoreWindow };
        var answer = await client.TolvatHighscoreJoinAsync(join);
        // The id of the finished round is needed to end it, so it is taken from the first answer,
        // before the second join replaces that.
        if (answer?.Data is { Status: TolvatHighscoreStatus.FINISHED } over)
        {
            await client.TolvatHighscoreEndAsync(
                new TolvatHighscoreEndReq { LeaderboardScoresConfig = HighscoreWindow, EventId = over.EventId });
            answer = await client.TolvatHighscoreJoinAsync(join);
        }
        return answer?.Data is { Status: TolvatHighscoreStatus.JOINED } round ? round.EventId : null;
    }

    /// <summary>
    /// The waves request has no field for the event id; the parameter is there to match
    /// Contest.Submit.
    /// </summary>
    static Task SubmitWaves(BackendHttpClient client, string eventId, int score) => client.TolvatInfiniteWavesScoreSubmitAsync(
        new TolvatInfiniteWavesScoreSubmitReq { GlobalLeaderboardNumScores = WavesWindow, Score = score });

    static Task SubmitHighscore(BackendHttpClient client, string eventId, int score) => client.TolvatHighscoreSyncAsync(
        new TolvatHighscoreSyncReq { LeaderboardScoresConfig = HighscoreWindow, Score = score, EventId = eventId });

    /// <summary>
    /// The callback gets the users handled so far, the total, and whether the run is over. In the
    /// last call the first number is the count of successes instead: with 1 failure among 10 users
    /// it gets 10, 10, false and then 9, 10, true.
    /// </summary>
    async Task Populate(Contest contest, int userCount, Action<int, int, bool>? onProgress)
    {
        if (!ValidateCanRun())
        {
            // A refused run also reports its end, so a caller that waits for the last argument to
            // be true isn't left waiting.
            onProgress?.Invoke(0, userCount, true);
            return;
        }

        IsRunning = true;
        var succeeded = 0;
        try
        {
            using var client = server.NewClient()!;
            string? eventId = null;
            for (var index = 0; index < userCount; index++)
            {
                // Padded to three digits: index 7 gives debug_lb_user_007. From 1000 on the number
                // simply grows longer.
                var deviceId = $"{DEVICE_ID_PREFIX}{index:D3}";
                var place = $"{contest.Name} [{index + 1}/{userCount}] {deviceId}";
                try
                {
                    await AuthenticateAndInitAsync(client, deviceId);
                    var joined = await contest.Join(client);
                    // The first event id that comes back is kept for the whole run. A later user
                    // whose join gives null still submits under it.
                    eventId ??= joined;
                    if (string.IsNullOrEmpty(eventId))
                    {
                        Write(ELogLevel.Error, $"No active {contest.Name} event found. Create one first.");
                        // Without an event the remaining users would fail in the same way, so the
                        // loop ends. The closing log line and the final callback still follow.
                        break;
                    }

                    // The + 1 lets the highest score be drawn as well, the upper end being taken
                    // as exclusive: waves with 0 to 100 ask for Range(0, 101).
                    var score = world.Random.Range(contest.Least, contest.Most + 1);
                    await contest.Submit(client, eventId, score);
                    // This call catches its own failures, so a user whose event score went through
                    // still counts as succeeded.
                    await WriteGlobalLeaderboardSafe(client, contest.Leaderboard + eventId, score);
                    succeeded++;
                    Write(ELogLevel.Info, $"{place} score={score}");
                }
                catch (Exception failure)
                {
                    // One user's failure is logged and the run goes on with the next. Progress
                    // still moves on, as it counts attempts.
                    Write(ELogLevel.Error, $"{place} FAILED: {failure}");
                }

                onProgress?.Invoke(index + 1, userCount, false);
                // The pause lies between users and not after the last: 3 users make 2 pauses.
                if (index < userCount - 1) await world.Scheduler.Delay(SecondsBetweenUsers);
            }
        }
        finally
        {
            // In a finally block because NewClient or the callback may throw; a flag left on would
            // refuse all later runs.
            IsRunning = false;
        }

        Write(ELogLevel.Info, $"{contest.Name} complete: {succeeded}/{userCount} succeeded");
        // IsRunning is already false here, so the callback may start the next run.
        onProgress?.Invoke(succeeded, userCount, true);
    }

    /// <summary>
    /// Writes one log line for each refusal, with a run in progress checked first. No current
    /// environment counts as not being a development one.
    /// </summary>
    bool ValidateCanRun()
    {
        if (IsRunning) Write(ELogLevel.Warning, "Already running. Wait for current operation to finish.");
        else if (environments.Current?.Type == BackendEnvironmentType.Dev) return true;
        else Write(ELogLevel.Error, "Refused: only works on DEV server.");
        return false;
    }

    async Task WriteGlobalLeaderboardSafe(BackendHttpClient client, string leaderboardId, int score)
    {
        try
        {
            await client.WriteLeaderboardRecordAsync(new WriteLeaderboardRecordRequest { LeaderboardId = leaderboardId, Score = score });
        }
        catch (Exception failure)
        {
            Write(ELogLevel.Warning, $"Global LB write failed: {failure.Message}");
        }
    }

    void Write(ELogLevel level, string message) => world.Log.Write(level, $"[DebugLBPopulator] {message}");

    /// <summary>What differs between the two events.</summary>
    sealed record Contest(string Name, string Leaderboard, int Least, int Most, Func<BackendHttpClient, Task<string?>> Join,
        Func<BackendHttpClient, string, int, Task> Submit);
}
