/*
 * Turns the raid's battle starts, battle finishes and menu openings into named analytics events.
 * Each public method puts its arguments in a dictionary, adds progress read from the chapter and
 * guild services at that moment, and passes it to Track, which sends it to one provider. Nothing
 * is kept between calls, so a start and its finish are tied only by the values they carry.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;
using Brimvale.Common.Guild;

namespace Brimvale.Features.Guilds;

public sealed class GuildBossRaidAnalyticsService(IAnalyticsService analyticsService, IMainChapterService mainChapterService,
    IGuildProgressionService guildProgressionService, IGuildService guildService) : IGuildBossRaidAnalyticsService
{
    /// <summary>
    /// Wave, difficulty and attempt count are all whole numbers side by side, so swapping them
    /// would compile and send wrong figures. The keys don't always follow the parameter names:
    /// gearMean goes out as rarity_mean, and perkCount, though a float, is sent unrounded.
    /// </summary>
    public void TrackGuildBossRaidBattleStarted(int waveNumber, int difficulty, int attemptsCount, bool isLastWave, string heroID,
        float bossHealth, string bossID, float gearMean, float perkCount, int heroLevel, float cardUpgradeMean) =>
        Track("guild_boss_raid_game_start", new()
        {
            ["max_chapter_completed"] = mainChapterService.GetTopCompletedChapter(),
            ["guild_id"] = GuildID,
            ["guild_level"] = guildProgressionService.GetCurrentLevel(),
            ["wave"] = waveNumber,
            ["current_difficulty"] = difficulty,
            ["attempt_count"] = attemptsCount,
            ["is_last_wave"] = isLastWave,
            ["hero_id"] = heroID,
            ["boss_health"] = Round(bossHealth),
            ["boss_id"] = bossID,
            ["rarity_mean"] = Round(gearMean),
            ["hero_perks"] = perkCount,
            ["hero_level"] = heroLevel,
            ["card_upgrade_mean"] = Round(cardUpgradeMean),
        });

    /// <summary>
    /// The guild is looked up again here, so a player who changed it during the fight sends another
    /// guild_id than at the start. is_wave_won needs the last wave as well as a health of 0 or
    /// less, and it tests the health before rounding: 0.004 left is sent as a boss_health of 0 but
    /// isn't a win.
    /// </summary>
    public void TrackGuildBossRaidBattleFinished(int waveNumber, int difficulty, int attemptsCount, bool isLastWave,
        float damageDonePercent, float bossHealth, string heroID, float duration, string bossID, float gearMean, float perkCount,
        int heroLevel, float cardUpgradeMean, float petLevelMean, int petBuildLevel, int heroesBonusPerkCount, long damageDealtHP,
        string eventId, int guildCoinsDistributed) =>
        Track("guild_boss_raid_game_finish", new()
        {
            ["max_chapter_completed"] = mainChapterService.GetTopCompletedChapter(),
            ["guild_id"] = GuildID,
            ["guild_level"] = guildProgressionService.GetCurrentLevel(),
            ["wave"] = waveNumber,
            ["current_difficulty"] = difficulty,
            ["attempt_count"] = attemptsCount,
            ["is_last_wave"] = isLastWave,
            ["damage_dealt_percent"] = Round(damageDonePercent),
            ["boss_health"] = Round(bossHealth),
            ["hero_id"] = heroID,
            ["fight_duration"] = Round(duration),
            ["boss_id"] = bossID,
            ["is_wave_won"] = isLastWave && bossHealth <= 0,
            ["rarity_mean"] = Round(gearMean),
            ["hero_perks"] = perkCount,
            ["hero_level"] = heroLevel,
            ["card_upgrade_mean"] = Round(cardUpgradeMean),
            ["pets_summon_level"] = Round(petLevelMean),
            ["pets_build_level"] = petBuildLevel,
            ["hero_perks_level_10"] = heroesBonusPerkCount,
            ["damage_dealt"] = damageDealtHP,
            ["event_id"] = eventId,
            ["guild_coins_distributed"] = guildCoinsDistributed,
        });

    public void TrackGuildBossRaidMenuOpened(int currentDifficulty, string bossID) => Track("guild_boss_raid_menu_open", new()
    {
        ["max_chapter_completed"] = mainChapterService.GetTopCompletedChapter(),
        ["current_difficulty"] = currentDifficulty,
        ["boss_id"] = bossID,
    });

    /// <summary>
    /// HasGuild is asked first, so that GetUserGuildInfo is only called for a player who has a
    /// guild.
    /// </summary>
    string GuildID => guildService.HasGuild() ? guildService.GetUserGuildInfo().GetID() : "";

    /// <summary>
    /// Keeps two decimal places. MathF.Round takes a tie to the even neighbour, so 0.125 becomes
    /// 12.5, then 12, and is sent as 0.12, while 0.375 is sent as 0.38.
    /// </summary>
    static float Round(float value) => MathF.Round(value * 100) / 100;

    void Track(string name, Dictionary<string, object> properties) =>
        analyticsService.TrackCustomEvent(name, "custom", EAnalyticaProviderType.ZarnokAnalytics, properties);
}
