namespace Brimvale.Common.Guild;

public enum EGuildBossRaidState { Disabled, Preview, OnGoing, Finished }

/// <summary>One raid, as the player sees it. Each answer of the server makes a new record; only time moves an old one on.</summary>
public interface IGuildBossRaidData
{
    IGuildBossRaidTicketsData TicketsData { get; }

    /// <summary>In the server's time, like all dates here.</summary>
    DateTime StartTime { get; }

    DateTime EndTime { get; }
    EGuildBossRaidState State { get; }

    /// <summary>How many levels there are.</summary>
    int BossCount { get; }

    /// <summary>In how many units the server counts a boss's health.</summary>
    int BossMaxHealth { get; }

    IGuildBossRaidProgressData CurrentBossData { get; }

    /// <summary>The levels in order, the living one last.</summary>
    List<IGuildBossRaidHistoryData> HistoryData { get; }

    /// <summary>None without a raid.</summary>
    IGuildBossRaidLeaderboardData? LeaderboardData { get; }

    /// <summary>The champion: the hero whom this raid favours.</summary>
    string? BoostedHeroID { get; }

    /// <summary>None without a raid.</summary>
    string? EventID { get; }

    /// <summary>The heroes who have fought in this raid; never the champion, who rests for a day only.</summary>
    List<string> LockedHeroIds { get; }

    /// <summary>Which boss it is; any number, for the bosses take turns.</summary>
    int BossID { get; }

    /// <summary>The last level has fallen, and nobody can fight until the next raid.</summary>
    bool IsBeaten => State == EGuildBossRaidState.OnGoing && CurrentBossData.HealthLeft <= 0;

    /// <summary>There is a boss to fight, or a result to look at.</summary>
    bool IsWorthAVisit => State == EGuildBossRaidState.Finished || (State == EGuildBossRaidState.OnGoing && !IsBeaten);

    int GetDefeatedBossCount();

    /// <summary>How many levels pay the player: those of their guild, or of a former one that has come further with their help.</summary>
    int GetPaidBossCount();

    /// <summary>How many tickets come in the whole raid.</summary>
    int GetAvailableTicketsInEvent();

    /// <summary>Sets a hero and a ticket apart for a fight that the server has still to count.</summary>
    void Reserve(string heroID);

    /// <summary>The server has answered: what it says of the hero and the tickets is all there is to know.</summary>
    void Release(string heroID);

    /// <summary>Lets the raid begin and end, and hands out the free tickets.</summary>
    void OnSecondTick();
}

public interface IGuildBossRaidTicketsData
{
    int AvailableTickets { get; }
    int MaxTickets { get; }
    DateTime NextFreeTicketDate { get; }

    /// <summary>When there are spare tickets again.</summary>
    DateTime NextPurchaseResetDate { get; }

    /// <summary>Spare tickets that may still be taken.</summary>
    int PurchaseLeft { get; }

    int AvailableTicketsInDuration(TimeSpan duration);
}

public interface IGuildBossRaidProgressData
{
    /// <summary>The boss's level, from 1; 0 without a raid.</summary>
    int Index { get; }

    /// <summary>As a share of the whole.</summary>
    float HealthLeft { get; }
}

/// <summary>One level of the raid's boss.</summary>
public interface IGuildBossRaidHistoryData
{
    int Index { get; }

    /// <summary>By the players' ids, in units of the boss's health.</summary>
    Dictionary<string, long> DamageByPlayer { get; }

    DateTime StartTime { get; }

    /// <summary>When it was killed; before its start while it lives.</summary>
    DateTime EndTime { get; }

    Dictionary<string, List<string>> HeroUsedByPlayer { get; }
}

public interface IGuildBossRaidLeaderboardData
{
    IGuildBossRaidLeaderboardItemData? PlayerGuildLeaderboardItem { get; }

    /// <summary>The best first.</summary>
    List<IGuildBossRaidLeaderboardItemData> TopLeaderboardItems { get; }
}

public interface IGuildBossRaidLeaderboardItemData
{
    IGuildInfo GuildInfo { get; }
    IGuildBossRaidProgressData BossData { get; }

    /// <summary>From 1; 1000 and more for a guild that hasn't scratched a boss.</summary>
    int Rank { get; }

    string GuildID { get; }
}
