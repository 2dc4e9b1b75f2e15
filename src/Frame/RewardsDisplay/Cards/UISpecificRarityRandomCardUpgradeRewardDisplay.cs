using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Rewards;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>Shards whose card is still to be drawn: on the card that the reward names, else on one of its rarity.</summary>
public sealed class UISpecificRarityRandomCardUpgradeRewardDisplay : UISpecificCardUpgradeRewardDisplay
{
    protected override ICardUpgradeServiceItem? FindCard(IRewardInfo rewardInfo)
    {
        if (rewardInfo is not ISpecificRarityRandomCardUpgradeRewardInfo shards) return null;
        return _cardUpgrades.GetServiceItem(shards.GetCardDefinitionId()) ?? _cardUpgrades.GetLootableItems()
            .Find(card => card.CardDefinition.GetRarityData().GetDefinitionId() == shards.GetRarityDefinitionId());
    }
}
