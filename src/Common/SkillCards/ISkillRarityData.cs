using Brimvale.Common.Definitions;
using Brimvale.Common.Localization;

namespace Brimvale.Common.SkillCards;

/// <summary>A card rarity: its name, its look and what its levels cost.</summary>
public interface ISkillRarityData : IDefinitionIdProvider
{
    SkillRarityType GetRarityType();
    string GetName();
    StringWithTranslation GetLocalizedName();
    string GetCardBackground();
    Color GetColor();
    IReadOnlyList<Template> GetSmallBackgrounds();
    IReadOnlyList<Template> GetBigBackgrounds();

    /// <summary>A level outside the table costs as its nearest end.</summary>
    int GetShardsAmountForLevelUp(int fromLevel);
}
