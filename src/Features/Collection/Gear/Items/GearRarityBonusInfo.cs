/*
 * Reads one designed line for a given item: its texts and modifiers come from the bonus, and the
 * item decides only whether it is unlocked and under which name its modifiers count.
 */
using Brimvale.Common.Gear;
using Brimvale.Common.Localization;

namespace Brimvale.Features.Gear;

/// <summary>A line as it was designed.</summary>
public sealed class GearRarityBonusInfo(IGearItemInfo item, IGearRarityBonus bonus) : IGearRarityBonusInfo, IComparable<GearRarityBonusInfo>
{
    /// <summary>
    /// A piece of rarity 3 unlocks the lines of rarities 0 to 3.
    /// </summary>
    public bool IsUnlocked => item.RarityDefinition.Rarity >= RarityDefinition.Rarity;
    public IGearRarityDefinition RarityDefinition => bonus.GetRarityDescription();
    public bool IsSGrade { get; init; }
    public IEnumerable<MetaStatModifier> MetaStatModifiers => GetBaseMetaStatsBonus().CreateAttributeStatModifiers(item.Definition.Name);

    string DefaultText => GetBaseMetaStatsBonus().DescriptionTemplate.DefaultValue;

    public MetaStatsBonus GetBaseMetaStatsBonus() => bonus.GetMetaStatsBonus();
    public GearTriggerEffectEntry? GetTriggerEffectEntry() => bonus.GetTriggerEffectEntry();

    public string GenerateDescription(ILocalizationService localizationService) => GetTriggerEffectEntry() is { Effect: not null } passive
        ? passive.GenerateDescription(localizationService)
        : GetBaseMetaStatsBonus().GenerateDescription(localizationService);

    /// <summary>
    /// Lower rarity comes first, then ordinary lines before S-grade ones, as false sorts before
    /// true. The untranslated default text breaks ties, so the order is the same in each language.
    /// </summary>
    public int CompareTo(GearRarityBonusInfo? other)
    {
        if (other == null) return 1;
        var order = (RarityDefinition.Rarity, IsSGrade).CompareTo((other.RarityDefinition.Rarity, other.IsSGrade));
        return order != 0 ? order : string.CompareOrdinal(DefaultText, other.DefaultText);
    }
}
