using Brimvale.Common.Definitions;
using Brimvale.Common.Localization;

namespace Brimvale.Common.Gear;

/// <summary>A rarity of gear; two of the same index are equal.</summary>
public interface IGearRarityDefinition : IDefinitionIdProvider
{
    StringWithTranslation Name { get; }

    /// <summary>Its place in the order of rarities, from 0.</summary>
    int Rarity { get; }

    Color Color { get; }
    string BackgroundIcon { get; }
    int MaxLevel { get; }
}

public sealed class GearRarityDefinition : ScriptableObjectWithId, IGearRarityDefinition
{
    public StringWithTranslation Name { get; init; } = StringWithTranslation.Empty;
    public int Rarity { get; init; }
    public Color Color { get; init; }
    public string BackgroundIcon { get; init; } = "";
    public int MaxLevel { get; init; }

    public override bool Equals(object? other) => other is GearRarityDefinition rarity && rarity.Rarity == Rarity;
    public override int GetHashCode() => Rarity;
}

/// <summary>How likely a chest is to give gear of a rarity.</summary>
public sealed class GearChestRarityProbability
{
    public GearRarityDefinition RarityDefinition;
    public float AbsoluteProbability = 1;
}
