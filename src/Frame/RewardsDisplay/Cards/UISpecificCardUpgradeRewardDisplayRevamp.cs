/*
 * Shows the amount through the base class, then the card that the shards belong to, without its
 * reveal animation.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Rewards;
using Brimvale.UI.Cards;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>Shards that have been granted, on their card with its bar.</summary>
public sealed class UISpecificCardUpgradeRewardDisplayRevamp : UIAmountRewardDisplay
{
    RevampUISkillCardItemWithProgress _card;
    ICardUpgradeService _cardUpgrades;

    void Initialize(ICardUpgradeService cardUpgrades) => _cardUpgrades = cardUpgrades;

    public override void Display(IRewardInfo rewardInfo)
    {
        base.Display(rewardInfo);
        // Another kind of reward, or an unknown card, leaves the card as it was.
        if (rewardInfo is ISpecificCardUpgradeRewardInfo shards && _cardUpgrades.GetServiceItem(shards.GetSkillCardId()) is { } card)
            _card.SetData(card.CardDefinition, animateReveal: false);
    }
}
