/*
 * Ties a rarity to the stats and the optional battle effect that reaching it brings. The getters
 * hand out the stored effect entry itself, whose fields are public, so changing it changes this
 * bonus too.
 */
namespace Brimvale.Common.Gear;

/// <summary>What an item gains on reaching a rarity.</summary>
public interface IGearRarityBonus
{
    IGearRarityDefinition GetRarityDescription();
    MetaStatsBonus GetMetaStatsBonus();
    GearTriggerEffectEntry? GetTriggerEffectEntry();
}

public sealed class GearRarityBonus : IGearRarityBonus
{
    GearRarityDefinition _rarity;
    MetaStatsBonus _metaStatsBonus = new();
    GearTriggerEffectEntry? _triggerEffectEntry;

    public GearRarityBonus() { }
    /// <summary>
    /// Leaves the effect unset, so GetTriggerEffectEntry returns null.
    /// </summary>
    public GearRarityBonus(GearRarityDefinition rarity, MetaStatsBonus bonus) => (_rarity, _metaStatsBonus) = (rarity, bonus);

    public IGearRarityDefinition GetRarityDescription() => _rarity;
    public MetaStatsBonus GetMetaStatsBonus() => _metaStatsBonus;
    public GearTriggerEffectEntry? GetTriggerEffectEntry() => _triggerEffectEntry;
}
