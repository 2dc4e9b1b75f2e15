namespace Brimvale.Common.SkillCards;

/// <summary>A number of card shards of one rarity.</summary>
public sealed class CardUpgradeRarityAmount(ISkillRarityData skillCardRarity, int amount)
{
    public readonly ISkillRarityData SkillCardRarity = skillCardRarity;
    public int Amount = amount;
}
