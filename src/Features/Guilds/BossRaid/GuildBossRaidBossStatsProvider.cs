/*
 * Works out a boss's health and attack by level, and lists the skills that his upgrades bring. The
 * core class multiplies the unit's base stats by a factor from the config's tables. The derived
 * class walks through a boss's upgrades in order, compares their stats with those already listed,
 * and words each new value with the visual config's templates.
 */
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Guild;
using Brimvale.Common.Localization;
using Brimvale.Common.Units;

namespace Brimvale.Features.Guilds;

public class GuildBossRaidBossStatsProviderCore(IGuildBossRaidCoreConfig core, GameConfig gameConfig) : IGuildBossRaidBossStatsProvider
{
    /// <summary>
    /// Read once and kept, because the config parses its table again at each call.
    /// </summary>
    readonly List<BigFloat> _health = core.GetBossLevelDifficultyHP();
    readonly List<BigFloat> _attack = core.GetBossLevelDifficultyATK();

    public BigFloat GetBossMaxHealth(IUnitDefinition bossDefinition, int bossLevel) =>
        GetBaseStats(bossDefinition).Health * GetFactor(_health, bossLevel);

    public BigFloat GetBossAttack(IUnitDefinition bossDefinition, int bossLevel) =>
        GetBaseStats(bossDefinition).Attack * GetFactor(_attack, bossLevel);

    protected BaseStats GetBaseStats(IUnitDefinition boss) => boss.GetBaseStats(gameConfig.NewDecksConfig.IsEnabled);

    /// <summary>
    /// Level 1 has the first factor. With factors 1, 2 and 3, level 2 gives 2, level 9 gives 3 and
    /// level 0 gives 1. The list must not be empty, which the config checks on loading.
    /// </summary>
    static BigFloat GetFactor(List<BigFloat> factors, int bossLevel) => factors[Math.Clamp(bossLevel - 1, 0, factors.Count - 1)];
}

/// <summary>Lists each skill at the first level that has it, and again wherever its value changes.</summary>
public sealed class GuildBossRaidPerLevelFeaturedStatsProvider(IGuildBossRaidCoreConfig core, IGuildBossRaidVisualConfig visual,
    ILocalizationService localizationService, GameConfig gameConfig)
    : GuildBossRaidBossStatsProviderCore(core, gameConfig), IGuildBossRaidPerLevelFeaturedStatsProvider
{
    readonly IGuildBossRaidCoreConfig _core = core;

    public List<IGuildBossRaidFeaturedStatsItem> GetStatsItems(int bossIndex)
    {
        var featured = visual.GetBossConfig(bossIndex).FeaturedStats;
        // Holds the value last listed for each attribute, not the one in the upgrade before. A
        // skill of 10 at levels 1 and 5 and of 15 at level 10 gives items for levels 1 and 10. If
        // it is missing for a while and returns with the same value, it isn't listed again.
        var previous = new Dictionary<StatAttribute, float>();
        var items = new List<IGuildBossRaidFeaturedStatsItem>();
        foreach (var upgrade in _core.GetBossUpgradeDefinitions(bossIndex))
        {
            foreach (var stat in GetBaseStats(upgrade.BossDefinition).Stats)
            {
                if (previous.TryGetValue(stat.Attribute, out var value) && value == stat.Value) continue;
                // A skill that the visual config doesn't feature is skipped before it is
                // remembered.
                if (featured.FirstOrDefault(each => each.FeaturedStat.GetStatAttribute() == stat.Attribute) is not { } shown) continue;
                previous[stat.Attribute] = stat.Value;
                var type = shown.FeaturedStat.GetStatType();
                var words = string.Format(localizationService.GetTranslation(shown.TextTemplate),
                    StatValueFormatter.FormatValue(stat.Value, type.ValueFormatType, decimalPlaces: 0));
                items.Add(new GuildBossRaidFeaturedStatsItem(upgrade.MinChapter, words, type.Icon));
            }
        }
        return items;
    }
}

public sealed record GuildBossRaidFeaturedStatsItem(int LevelRequired, string Description, string Icon) : IGuildBossRaidFeaturedStatsItem;
