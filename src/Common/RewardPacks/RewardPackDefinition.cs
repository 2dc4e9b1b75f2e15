using Brimvale.Common.Definitions;
using Brimvale.Common.Localization;

namespace Brimvale.Common.RewardPacks;

/// <summary>The name and look of a card pack.</summary>
public interface IRewardPackDefinition : IDefinitionIdProvider
{
    StringWithTranslation Name { get; }
    string PackIcon { get; }

    /// <summary>The colour ramp of the pack's drawing.</summary>
    string PackMaterial { get; }

    int RarityLevel { get; }

    /// <summary>The rarity shown to the player.</summary>
    int FakeRarityLevel { get; }
}

public sealed class RewardPackDefinition : ScriptableObjectWithId, IRewardPackDefinition
{
    public StringWithTranslation Name { get; init; } = StringWithTranslation.Empty;
    public string PackIcon { get; init; } = "";
    public string PackMaterial { get; init; } = "";
    public int RarityLevel { get; init; }
    public int FakeRarityLevel { get; init; }
}
