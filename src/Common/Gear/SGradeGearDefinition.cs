using Brimvale.Common.Definitions;

namespace Brimvale.Common.Gear;

/// <summary>Gear of the top grade, whose enhancements act in battle.</summary>
public interface ISGradeGearDefinition : IGearDefinition
{
    IReadOnlyList<IGearRarityBonus> SGradeRarityBonuses { get; }

    /// <summary>What an item has before any enhancing.</summary>
    GearTriggerEffectEntry ZeroLevelEnhancementBonus { get; }

    /// <summary>Entry i is gained on reaching enhancement level i + 1.</summary>
    IReadOnlyList<GearTriggerEffectEntry> EnhancementBonuses { get; }

    /// <summary>Entry i is what the step from level i costs.</summary>
    IReadOnlyList<SGearEnhanceRequirementDefinition> EnhanceRequirementDefinitions { get; }
}

public sealed class SGradeGearDefinition : GearDefinition, ISGradeGearDefinition
{
    List<GearRarityBonus> _sGradeRarityBonuses = [];
    List<GearTriggerEffectEntry> _enchantmentBonuses = [];
    List<SGearEnhanceRequirementDefinition> _enhanceRequirementDefinitions = [];

    public IReadOnlyList<IGearRarityBonus> SGradeRarityBonuses => _sGradeRarityBonuses;
    public GearTriggerEffectEntry ZeroLevelEnhancementBonus { get; init; } = new();
    public IReadOnlyList<GearTriggerEffectEntry> EnhancementBonuses => _enchantmentBonuses;
    public IReadOnlyList<SGearEnhanceRequirementDefinition> EnhanceRequirementDefinitions => _enhanceRequirementDefinitions;
}

public sealed class SGearEnhanceRequirementDefinition : ScriptableObjectWithId
{
    public int CurrencyAmount { get; init; }
}
