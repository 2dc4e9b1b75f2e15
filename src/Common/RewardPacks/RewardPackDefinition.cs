using Brimvale.Common.Definitions;
using Brimvale.Common.Localization;

namespace Brimvale.Common.RewardPacks;

/// <summary>The name and look of a card pack.</summary>
public interface IRewardPackDefinition : IDefinitionIdProvider
{
    StringWithTranslation Name { get; }
    string PackIcon { get; }

    /// <summary>The colour ramp of what stands around it while it is opened, and the colour of its light.</summary>
    string PackMaterial { get; }

    Color Light { get; }

    /// <summary>What is said while it takes clicks before the one that opens it.</summary>
    StringWithTranslation Hint { get; }

    int RarityLevel { get; }

    /// <summary>Above 0, its rarity only seems to climb while it is clicked, by chance up to this.</summary>
    int FakeRarityLevel { get; }
}

public sealed class RewardPackDefinition : ScriptableObjectWithId, IRewardPackDefinition
{
    public StringWithTranslation Name { get; init; } = StringWithTranslation.Empty;
    public string PackIcon { get; init; } = "";
    public string PackMaterial { get; init; } = "";
    public Color Light { get; init; } = Color.White;
    public StringWithTranslation Hint { get; init; } = "pack.improve";
    public int RarityLevel { get; init; }
    public int FakeRarityLevel { get; init; }
}
