namespace Brimvale.GameServer;

/// <summary>One player in one round of an event. It carries the round's dates, so that editing the calendar takes no result away.</summary>
sealed record EventEntry(string RoundId, string UserId, string FeatureId, long Start, long End, int League, int Group)
{
    public long Score { get; init; }
    public long ScoredAt { get; init; }
    public bool IsCollected { get; init; }
}

partial interface IStoreTransaction
{
    /// <summary>A player's entries in one event, oldest first.</summary>
    List<EventEntry> EntriesOfPlayer(string featureId, string userId);

    /// <summary>The higher league, the higher score, then who reached it sooner.</summary>
    /// <param name="groupOf">Only those in the group of this entry.</param>
    IRanking<EventEntry> EventRanking(string roundId, long leastScore, EventEntry? groupOf = null);

    /// <summary>The last group of a league, and how many are in it; 0 if there is none.</summary>
    (int Number, int Members) NewestGroup(string roundId, int league);

    void PutEntry(EventEntry entry);

    /// <summary>Keeps the entries of the latest rounds. A clock that is ahead for a while must not delete the running one.</summary>
    void DeleteOldRounds(string featureId, int kept);
}
