using Brimvale.Common.Definitions;
using Brimvale.Common.Localization;

namespace Brimvale.Common.Pantheon;

/// <summary>A charm that a troop can carry.</summary>
public interface IPantheonUnitModifierDefinition : IDefinitionIdProvider
{
    StringWithTranslation Name { get; }
    string Icon { get; }

    /// <summary>What it changes, and how. The value comes from the level of its slot.</summary>
    SerializableMetaStatModifier Modifier { get; }
}

/// <summary>A charm with its price, its league and what it gives at each level of its slot.</summary>
public interface IPantheonUnitModifierWithProgressionDefinition
{
    IPantheonUnitModifierDefinition ModifierDefinition { get; }

    /// <summary>The first entry is that of level 1, and the last goes on for ever.</summary>
    IReadOnlyList<int> PerLevelModifierValues { get; }

    EPantheonLeagueType LeagueToBecomeUnlockableAt { get; }

    /// <summary>In coins, for each slot.</summary>
    int UnlockPrice { get; }

    /// <summary>0 for a level below 1.</summary>
    int ValueAtLevel(int slotLevel) => slotLevel < 1 || PerLevelModifierValues.Count == 0
        ? 0
        : PerLevelModifierValues[Math.Min(slotLevel, PerLevelModifierValues.Count) - 1];
}

/// <summary>A slot for a charm, which every troop has.</summary>
public interface IPantheonUnitModifierSlotDefinition
{
    bool IsUnlockedByDefault { get; }

    /// <summary>In charm keys.</summary>
    int UnlockPrice { get; }

    int MaxLevel { get; }

    /// <summary>In yellow stars, from that level to the next.</summary>
    int UpgradePriceForLevel(int currentLevel);
}
