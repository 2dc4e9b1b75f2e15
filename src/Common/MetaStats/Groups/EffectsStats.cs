/*
 * Splits the stats of shared effects into a currency group and a status group. Both are created
 * with the container, so StatusStats.StatusApplyChance is reached without a null check on the
 * group.
 */
namespace Brimvale.Common.MetaStats;

/// <summary>The stats of effects that several units share.</summary>
public sealed class EffectsStats
{
    public readonly CurrencyEffectsStats CurrencyStats = new();
    public readonly StatusEffectsStats StatusStats = new();
}

public sealed class CurrencyEffectsStats
{
    public readonly StatAttribute
        StoredCurrencyAmount, StealCurrencyAmount, MaxCurrencyAmount;
}

public sealed class StatusEffectsStats
{
    public readonly StatAttribute
        StatusRatioDamage, StatusApplyChance, StatusStackAmount, PoisonBonusChance;
}
