using Brimvale.Common.Heroes;

namespace Brimvale.Common.SkillCards;

/// <summary>The four card rarities.</summary>
public interface ISkillCardRarityDefinitionProvider
{
    ISkillRarityData? GetRarityDefinition(string definitionId);
    ISkillRarityData GetMaxRarityDefinition();
}

/// <summary>The colours of the small cards in the battle's deck; transparent for a rarity or hero without any.</summary>
public interface IBattleDeckColorsProvider
{
    (Color BaseColor, Color ShadowColor) GetColorsForRarity(SkillRarityType rarity);
    (Color BaseColor, Color ShadowColor) GetColorsForHeroDefinition(IHeroDefinition heroDefinition);
}

/// <summary>The colour ramps of a rarity's card frames.</summary>
public interface IRarityCardMaterialProvider
{
    IReadOnlyList<string>? GetMaterialsForRarity(SkillRarityType rarity);
}
