/*
 * Spreads an amount of shards over random cards that still need some. OnClaim draws one card at a
 * time and adds a reward with as much as that card can take, until the shards or the cards run
 * out. GenerateAvailableItemsList narrows each draw to the rarity and hero, and widens it when
 * that leaves nothing. The diamond value goes by the reward's own rarity, with Common only for an
 * id the provider does not find.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Currencies;
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.Heroes;
using Brimvale.Common.SkillCards;

namespace Brimvale.Features.Rewards.Providers;

public sealed class SpecificRarityRandomCardUpgradeRewardData(int amount, string rarityDefinitionId, string heroDefinitionId)
    : AmountRewardData<int>(amount, ERewardType.SpecificRarityRandomCardUpgradeShard), ISpecificRarityRandomCardUpgradeRewardInfo
{
    public string RarityDefinitionId = rarityDefinitionId;
    public string HeroDefinitionId = heroDefinitionId;
    public string? CardDefinitionId;

    /// <summary>
    /// Tuples compare part by part, so subjects are equal only if rarity, hero and card all match.
    /// </summary>
    protected override object Subject => (RarityDefinitionId, HeroDefinitionId, CardDefinitionId);

    public string GetRarityDefinitionId() => RarityDefinitionId;

    public string GetCardDefinitionId() => CardDefinitionId ?? "";
}

/// <summary>Shards for cards that still need some: of one rarity and one hero, as long as there are such.</summary>
public sealed class SpecificRarityRandomCardUpgradeReward(SpecificRarityRandomCardUpgradeRewardData data, ICardUpgradeService cards,
    IRewardsService rewards, ICurrencyConversionService conversion, ISkillCardRarityDefinitionProvider rarities, IHeroDecksService decks,
    IRandom random) : CompoundReward<SpecificRarityRandomCardUpgradeRewardData>(data)
{
    public override bool IsAvailable() => !cards.NoMoreCardsToDrop();

    /// <summary>Shards of any rarity are valued as common ones.</summary>
    public override long GetDiamondsValue() => conversion.GetDiamondsForSpecificRarityCardUpgradeAmount(
        rarities.GetRarityDefinition(rewardData.RarityDefinitionId)?.GetRarityType() ?? SkillRarityType.Common, rewardData.Amount);

    protected override IRewardInfo? OnClaim()
    {
        // A pick takes all that is left or fills its card, which then is out of the draw.
        var lootable = cards.GetLootableItems();
        // With 10 shards, a first card that lacks 4 takes 4 and a second that lacks 8 takes the
        // other 6.
        for (var left = rewardData.Amount; left > 0 && lootable.Count > 0;)
        {
            var card = random.Pick(GenerateAvailableItemsList(lootable));
            var shards = Math.Min(left, card.GetMissingShardsForMaxLevel());
            AddReward(rewards.CreateSpecificCardUpgradeReward(card.CardDefinition, shards));
            // Each pass takes a card out, so the loop ends even if a card has no room.
            lootable.Remove(card);
            left -= shards;
        }
        return null;
    }

    /// <summary>
    /// Returns a non-empty list whenever lootable has cards: the hero's cards of the rarity, else
    /// any of the rarity, else all of lootable. It is asked afresh for each draw, as earlier draws
    /// may have used up the narrower pools.
    /// </summary>
    List<ICardUpgradeServiceItem> GenerateAvailableItemsList(List<ICardUpgradeServiceItem> lootable)
    {
        var pool = lootable.FindAll(card => card.CardDefinition.GetRarityData().GetDefinitionId() == rewardData.RarityDefinitionId);
        if (pool.Count == 0) return lootable;
        if (string.IsNullOrEmpty(rewardData.HeroDefinitionId)) return pool;

        var deck = decks.GetSkillCardsForHeroDefinition(rewardData.HeroDefinitionId, CardStatus.Unlockable);
        return pool.FindAll(card => deck.Contains(card.CardDefinition)) is { Count: > 0 } own ? own : pool;
    }
}

public sealed class SpecificRarityRandomCardUpgradeRewardDefinition : RewardDefinition
{
    HeroDefinition? _heroDefinition;
    SkillRarityData _skillRarityData;
    int _amount;

    public override IEnumerable<IReward> GetReward(Container container)
    {
        yield return container.Resolve<IRewardsService>()
            .CreateSpecificRarityRandomCardUpgradeReward(_skillRarityData, _heroDefinition?.GetDefinitionId() ?? "", _amount);
    }
}
