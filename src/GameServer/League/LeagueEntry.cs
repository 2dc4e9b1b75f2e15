namespace Brimvale.GameServer;

/// <summary>One player in one season of the league. A closed one, and that of a season that is over, never changes.</summary>
sealed record LeagueEntry(int Season, string UserId)
{
    public int League { get; init; }
    public long Score { get; init; }
    public long ScoredAt { get; init; }

    /// <summary>What the sync said that learned of the season's end; league 0 before it.</summary>
    public (int League, long Score) Closing { get; init; }

    public bool IsClosed { get; init; }
}

partial interface IStoreTransaction
{
    LeagueEntry? FindLeagueEntry(int season, string userId);

    /// <summary>The player's last before that season.</summary>
    LeagueEntry? FindLeagueEntryBefore(int season, string userId);

    void PutLeagueEntry(LeagueEntry entry);

    /// <summary>The player was in them by a clock that was ahead.</summary>
    void DeleteLaterSeasons(int season, string userId);

    /// <summary>
    /// One at a time, since every player's first entry of a season asks for it. It counts from the last season before the running one that
    /// anybody was in: a clock that is a year ahead must not delete today's.
    /// </summary>
    void DeleteOldestSeason(int running, int kept);

    /// <summary>Of those with a score. League 0 stands for all.</summary>
    IRanking<LeagueEntry> LeagueRanking(int season, int league);
}
