/*
 * Wraps parts of the server's answer for the raid's screens and fills their gaps with empty lists,
 * empty text or a full health bar. Simple values are read from the wrapped object at each access,
 * while lists and dictionaries are set up once.
 */
using BackendHttp;
using Brimvale.Common.Guild;

namespace Brimvale.Features.Guilds;

public sealed class GuildBossRaidProgressData(CurrentBossData? boss) : IGuildBossRaidProgressData
{
    public int Index => boss?.Index ?? 0;
    /// <summary>
    /// A share of the whole: 2500 of 10000 gives 0.25. Without a boss, or with no maximum above
    /// zero, it is 1.
    /// </summary>
    public float HealthLeft => boss is { MaxHealth: > 0 } ? (float)boss.HealthLeft / boss.MaxHealth : 1;
}

public sealed class GuildBossRaidHistoryData(BossHistoryData level, DateTime epoch) : IGuildBossRaidHistoryData
{
    public int Index => level.Index;
    public Dictionary<string, long> DamageByPlayer { get; } = level.DamageByPlayer ?? [];
    public DateTime StartTime => epoch.AddSeconds(level.CreatedUnix);
    /// <summary>
    /// A KilledUnix of 0 puts the end before the start, which GetDefeatedBossCount reads as a boss
    /// still alive.
    /// </summary>
    public DateTime EndTime => epoch.AddSeconds(level.KilledUnix);

    /// <summary>
    /// A player without an entry or a hero list gets an empty list, so callers can go through the
    /// values without null checks.
    /// </summary>
    public Dictionary<string, List<string>> HeroUsedByPlayer { get; } =
        (level.HeroesByPlayer ?? []).ToDictionary(player => player.Key, player => player.Value?.HeroesIds ?? []);
}

public sealed class GuildBossRaidLeaderboardData(BossRaidLeaderboardData? leaderboard) : IGuildBossRaidLeaderboardData
{
    public IGuildBossRaidLeaderboardItemData? PlayerGuildLeaderboardItem { get; } =
        leaderboard?.Guild is { } guild ? new GuildBossRaidLeaderboardItemData(guild) : null;

    /// <summary>Without the guilds that have been closed meanwhile.</summary>
    public List<IGuildBossRaidLeaderboardItemData> TopLeaderboardItems { get; } =
    [
        .. (leaderboard?.TopGuilds ?? []).Where(guild => guild is { GuildId.Length: > 0, GuildInfo.Name.Length: > 0 })
            .Select(guild => new GuildBossRaidLeaderboardItemData(guild)),
    ];
}

public sealed class GuildBossRaidLeaderboardItemData(BossRaidGuildData guild) : IGuildBossRaidLeaderboardItemData
{
    public IGuildInfo GuildInfo { get; } = new TolvatGuildInfo(guild.GuildInfo);
    /// <summary>
    /// A guild without a current boss shows index 0 and full health.
    /// </summary>
    public IGuildBossRaidProgressData BossData { get; } = new GuildBossRaidProgressData(guild.CurrentBossData);
    public int Rank => guild.Rank;
    public string GuildID => guild.GuildId ?? "";
}
