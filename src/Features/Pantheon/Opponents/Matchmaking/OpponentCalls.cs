/*
 * Wraps backend services that answer through callbacks, so that the searches can await them. Each
 * request goes through Ask, whose task ends with the answer or with a NoAnswerException. The two
 * leaderboard requests let that exception reach their caller, while TryReadStorage turns it into
 * null, so one player's unreadable saves don't end a search.
 */
using Brimvale.Common.Pantheon;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Players;

namespace Brimvale.Features.Pantheon.Opponents;

/// <summary>The server didn't answer, or refused.</summary>
sealed class NoAnswerException(string question) : IOException($"The server doesn't tell {question}.");

/// <summary>What the search for opponents asks the server, as tasks.</summary>
public sealed class OpponentCalls(
    IBlueStarsLeaderboardBackendService blueStars, IPantheonSeasonService season, IUserInfoBackendService users)
{
    public Task<IReadOnlyList<BlueStarsLeaderboardRecordData>> GetPlayersByScoreRange(long min, long max, int limit) =>
        Ask<IReadOnlyList<BlueStarsLeaderboardRecordData>>("who has as many blue stars", (answer, fail) =>
            blueStars.GetPlayersByScoreRange(min, max, limit, answer, fail));

    public Task<IPantheonLeaderboardData> GetSeasonLeaderboard(int seasonId) =>
        Ask<IPantheonLeaderboardData>("who plays in the league", (answer, fail) => season.GetSeasonLeaderboard(seasonId, answer, fail));

    /// <summary>Nothing if they can't be read.</summary>
    public async Task<Dictionary<string, string>?> TryReadStorage(string userId, IReadOnlyList<string> keys)
    {
        // An empty id stands for nobody, so the server isn't asked.
        if (userId == "") return null;
        try
        {
            // The await has to stay inside the try: if the task were returned directly, its
            // exception would pass the catch by.
            return await Ask<Dictionary<string, string>>("a player's saves", (answer, fail) =>
                users.ReadOtherPlayerStorage(keys, userId, (_, documents) => answer(documents), fail));
        }
        catch (NoAnswerException)
        {
            return null;
        }
    }

    static Task<T> Ask<T>(string question, Action<Action<T>, Action> call)
    {
        var answer = new TaskCompletionSource<T>();
        // The first callback decides. With the Try methods a second one is ignored, where
        // SetResult would throw.
        call(result => answer.TrySetResult(result), () => answer.TrySetException(new NoAnswerException(question)));
        return answer.Task;
    }
}
