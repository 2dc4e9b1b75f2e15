/*
 * Converts between a hero's stats and his power. Health, attack and defense are each divided by
 * what one point of power is worth, and their sum is the power he starts with. Levels multiply
 * that power, and the gain is dealt out again to the three stats by the hero's own shares.
 */
using Brimvale.Common.Economy;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Heroes;
using Brimvale.Common.Units;

namespace Brimvale.Features.Heroes;

public sealed class HeroStatsService(IEconomyService economy, GameConfig config) : IHeroStatsService
{
    const string HeroStatId = "heroBaseStats";
    const float FirstLevelTruePower = 100;

    public float GetHeroTruePowerMultiplier(IHeroDefinition heroDefinition) =>
        FirstLevelTruePower / StartPower(BaseStatsOf(heroDefinition));

    public List<MetaStatModifier> GetMetaStatModifiersForLevel(IHeroDefinition heroDefinition, int level)
    {
        var baseStats = BaseStatsOf(heroDefinition);
        List<BaseStatAttributeValue> stats = [.. baseStats.Stats];
        // Health and attack may be missing from the list, and then come from their own fields, so
        // that both have a base value.
        if (!stats.Exists(stat => stat.Attribute == SA.Health)) stats.Add(new BaseStatAttributeValue(SA.Health, baseStats.Health));
        if (!stats.Exists(stat => stat.Attribute == SA.Attack)) stats.Add(new BaseStatAttributeValue(SA.Attack, baseStats.Attack));
        var modifiers = stats.ConvertAll(stat => Modifier(stat.Attribute, stat.Value, StatModType.ChangeBaseValue));
        if (level <= 0) return modifiers;

        var start = StartPower(baseStats);
        // Only the gain over the start counts, as the base stats already hold the rest: a start of
        // 100 with growth 1.1 gives 121 - 100 = 21 at level 3, and 0 at level 1.
        var power = start * MathF.Pow(economy.GetHeroPowerPerLevel(), level - 1) - start;
        var shares = heroDefinition.GetHeroStatsPerPower();
        Grow(SA.Attack, shares.AttackPerPowerFraction, economy.GetAttackPerPower());
        Grow(SA.Defense, shares.DefensePerPowerFraction, economy.GetDefensePerPower());
        Grow(SA.Health, shares.HealthPerPowerFraction, economy.GetHealthPerPower());
        return modifiers;

        // A gain of 21 with a share of 1/3 and 4 attack per power adds 21 * 1 / 3 * 4 = 28 attack.
        void Grow(StatAttribute stat, Fraction share, float perPower) =>
            modifiers.Add(Modifier(stat, power * share.FractionNominator / share.FractionDenominator * perPower, StatModType.Flat));
    }

    static MetaStatModifier Modifier(StatAttribute stat, float value, StatModType type) =>
        new(stat, new StatModifier(value, type), HeroStatId);

    BaseStats BaseStatsOf(IHeroDefinition hero) => hero.GetBaseStats(config.NewDecksConfig.IsEnabled);

    float StartPower(BaseStats stats)
    {
        var defense = stats.Stats.Find(stat => stat.Attribute == SA.Defense)?.Value ?? 0;
        return stats.Health / economy.GetHealthPerPower() + stats.Attack / economy.GetAttackPerPower()
            + defense / economy.GetDefensePerPower();
    }
}
