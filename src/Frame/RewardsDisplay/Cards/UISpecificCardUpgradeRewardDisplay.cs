/*
 * Shows the amount through the base class, then the card that `FindCard` picks, at its current
 * level. A subclass changes the choice of card by overriding `FindCard` alone.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Localization;
using Brimvale.Common.Rewards;
using Brimvale.UI.Cards;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>Shards, on the picture of their card.</summary>
public class UISpecificCardUpgradeRewardDisplay : UIAmountRewardDisplay
{
    protected ICardUpgradeService _cardUpgrades;
    RevampUISkillCardItem _card;
    ILocalizationService _texts;

    void Initialize(ICardUpgradeService cardUpgrades, ILocalizationService texts) => (_cardUpgrades, _texts) = (cardUpgrades, texts);

    public override void Display(IRewardInfo rewardInfo)
    {
        base.Display(rewardInfo);
        // Without a card the amount is still shown.
        if (FindCard(rewardInfo) is not { } card) return;
        _card.SetData(card.CardDefinition, card.Level);
        // Sets `Value` and not `Key`, because `GetName` has already been given the localization
        // service.
        _nameText?.Value = card.CardDefinition.GetName(_texts);
    }

    protected virtual ICardUpgradeServiceItem? FindCard(IRewardInfo rewardInfo) =>
        rewardInfo is ISpecificCardUpgradeRewardInfo shards ? _cardUpgrades.GetServiceItem(shards.GetSkillCardId()) : null;
}
