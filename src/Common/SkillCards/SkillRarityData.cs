/*
 * Describes one card rarity, with its name, colour, backgrounds and the shards that level-ups
 * cost. The public fields hold the data, and the methods hand it out through ISkillRarityData.
 */
using Brimvale.Common.Definitions;
using Brimvale.Common.Localization;

namespace Brimvale.Common.SkillCards;

public sealed class SkillRarityData : ScriptableObjectWithId, ISkillRarityData
{
    public string Name = "";
    public StringWithTranslation LocalizedName = StringWithTranslation.Empty;
    public string CardBackground = "";
    public SkillRarityType RarityType;
    public Color Color;
    public List<int> ShardsAmountForNextLevel = [];

    /// <summary>Ornaments behind an upgraded card, one for each level.</summary>
    public List<Template> SmallBackgroundsPrefabPerLevel = [];
    public List<Template> BigBackgroundsPrefabPerLevel = [];

    public SkillRarityType GetRarityType() => RarityType;
    public string GetName() => Name;
    public StringWithTranslation GetLocalizedName() => LocalizedName;
    public string GetCardBackground() => CardBackground;
    public Color GetColor() => Color;
    public IReadOnlyList<Template> GetSmallBackgrounds() => SmallBackgroundsPrefabPerLevel;
    public IReadOnlyList<Template> GetBigBackgrounds() => BigBackgroundsPrefabPerLevel;

    /// <summary>
    /// Levels outside the list use its nearest end: with three entries, level 5 reads index 2 and
    /// level -1 reads index 0. The list needs at least one entry, because Math.Clamp throws when
    /// the maximum is below the minimum.
    /// </summary>
    public int GetShardsAmountForLevelUp(int fromLevel) =>
        ShardsAmountForNextLevel[Math.Clamp(fromLevel, 0, ShardsAmountForNextLevel.Count - 1)];
}
