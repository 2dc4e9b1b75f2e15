namespace Brimvale.GameServer;

/// <summary>A round of the raid, in seconds since 1970.</summary>
/// <param name="Settings">The numbers it began with, whatever the designers do later. A tester's round is made of them.</param>
sealed record RaidRound(string Id, long Start, long End, BossRaidDebugCreateRoundReq Settings)
{
    public string BossId { get; init; } = "";

    /// <summary>The hero who may fight every day.</summary>
    public string Champion { get; init; } = "";
}

/// <summary>One level of a guild's boss. Levels follow each other without gaps, from 1.</summary>
/// <param name="Killed">0 while it lives.</param>
/// <param name="Hit">When it was last wounded.</param>
sealed record RaidLevel(string RoundId, string GuildId, int Index, int HealthLeft, long Created, long Killed, long Hit);

/// <param name="Number">Counts the player's fights in the round, from 1.</param>
/// <param name="Sent">The damage that the game reported, of which no more counts than the level had left.</param>
/// <param name="Key">The report's own; empty from a game that sends none.</param>
sealed record RaidFight(
    string RoundId, string UserId, int Number, string GuildId, int Level, string Hero, int Sent, int Counted, long Time, string Key);

/// <summary>A player's pockets in one round.</summary>
/// <param name="CountedUntil">Up to when free tickets have been added.</param>
/// <param name="SparesTaken">In the interval of that number.</param>
/// <param name="HasResult">They have fought, and have not yet closed the round.</param>
sealed record RaidPlayer(
    string RoundId, string UserId, int Tickets, long CountedUntil, int SparesTaken, long SpareInterval, bool HasResult);

partial interface IStoreTransaction
{
    RaidRound? FindRaidRound(string id);
    void PutRaidRound(RaidRound round);

    /// <summary>The one that ends last.</summary>
    /// <param name="idPrefix">Only rounds whose id begins so.</param>
    RaidRound? LatestRaidRound(string idPrefix, long endedBy = long.MaxValue);

    /// <summary>The ended round whose result the player has not closed.</summary>
    RaidRound? RaidRoundToClose(string userId, long now);

    /// <summary>Deletes all but the latest rounds and those that somebody has yet to close.</summary>
    void DeleteOldRaidRounds(int kept);

    /// <summary>Lowest first.</summary>
    List<RaidLevel> RaidLevelsOf(string roundId, string guildId);

    /// <summary>The highest level of each guild that still exists: who is further, then who was there first.</summary>
    IRanking<RaidLevel> RaidRanking(RaidRound round);

    void PutRaidLevel(RaidLevel level);

    /// <summary>For all guilds that have beaten the one below.</summary>
    void OpenRaidLevel(RaidRound round, int level);

    List<RaidFight> RaidFightsOfGuild(string roundId, string guildId);

    /// <summary>Oldest first.</summary>
    List<RaidFight> RaidFightsOfPlayer(string roundId, string userId);

    /// <summary>Whether the player's fight of that key was counted, in whatever round.</summary>
    bool HasRaidFight(string userId, string key);

    void AddRaidFight(RaidFight fight);

    RaidPlayer? FindRaidPlayer(string roundId, string userId);
    void PutRaidPlayer(RaidPlayer player);
}
