namespace Brimvale.GameServer;

/// <summary>
/// The rounds of one event in which players enter, score and are placed. An event adds only its endpoints and its answers.
/// </summary>
sealed class EventRounds(IGameStore store, Calendar calendar, string featureId, string containerId)
{
    const int LongestTestRound = 30 * 86_400;

    /// <summary>Runs one call of a player as one transaction, with one reading of the clock.</summary>
    public T Visit<T>(string userId, Func<RoundVisit, T> work)
    {
        var (now, changes) = (calendar.Now, calendar.Changes);
        var open = calendar.RunsAround(now).FindAll(run => run.FeatureId == featureId && run.End > now);
        var testRound = open.FindLast(run => run.StateAt(now) != FeatureState.NOT_STARTED
            && changes.Added.Exists(added => added.InstanceId == run.InstanceId));
        return store.Transact(data =>
            work(new RoundVisit(data, featureId, data.Account(userId).Id, now, testRound == null ? open : [testRound], changes.Ended)));
    }

    /// <summary>A player's line on the world's board of any round. It is made from the entries, so nobody can write to it.</summary>
    public LeaderboardRecord RecordOf(
        string boardId, string roundId, string userId, long leastListed, Func<EventEntry, long> points) => store.Transact(data =>
    {
        var own = data.EntriesOfPlayer(featureId, userId).Find(entry => entry.RoundId == roundId)
            ?? throw Refusal.NotFound("The player is not in that round.");
        var place = own.Score < leastListed ? 0 : data.EventRanking(roundId, leastListed).CountBefore(own) + 1;
        return new LeaderboardRecord { LeaderboardId = boardId, OwnerId = userId, Score = points(own), Rank = place };
    });

    /// <summary>For testers: a round that stands in for the calendar's while it is announced or running. Answers its id.</summary>
    public string CreateTestRound(int startInSeconds, int durationSeconds)
    {
        if (durationSeconds is < 1 or > LongestTestRound) throw Refusal.Invalid("A round lasts from a second to 30 days.");
        var (id, start) = ($"{containerId}-test-{calendar.Now}", calendar.Now + startInSeconds);
        calendar.Add(new CalendarRun(featureId, containerId, id, "1", start, start + durationSeconds, Math.Max(0, startInSeconds)));
        return id;
    }

    /// <summary>For testers.</summary>
    public void EndEarly(string? roundId) => calendar.End(roundId, calendar.Now);
}
