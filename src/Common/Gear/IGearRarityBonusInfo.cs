using Brimvale.Common.Localization;

namespace Brimvale.Common.Gear;

/// <summary>One line of a piece: the stats or the passive that a rarity adds.</summary>
public interface IGearRarityBonusInfo
{
    /// <summary>The piece has reached the line's rarity.</summary>
    bool IsUnlocked { get; }

    IGearRarityDefinition RarityDefinition { get; }
    bool IsSGrade { get; }

    /// <summary>What the line adds to the hero.</summary>
    IEnumerable<MetaStatModifier> MetaStatModifiers { get; }

    string GenerateDescription(ILocalizationService localizationService);

    /// <summary>The stats as designed, before any milestone.</summary>
    MetaStatsBonus GetBaseMetaStatsBonus();

    /// <summary>The line's passive, with the milestones in its parameters.</summary>
    GearTriggerEffectEntry? GetTriggerEffectEntry();
}

/// <summary>A line that levels have grown.</summary>
public interface IGearRarityBonusWithMilestonesInfo : IGearRarityBonusInfo
{
    IReadOnlyList<MetaStatsBonus> ApplicableMilestones { get; }
}
