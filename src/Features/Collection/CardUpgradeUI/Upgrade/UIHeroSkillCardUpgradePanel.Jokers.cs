/*
 * Offers jokers in place of missing shards, one for one. RefreshJokerInfos decides whether the
 * joker button shows and whether it is dimmed; a click leads to the confirmation bubble, to a live
 * offer or to a notice. Once confirmed, missing coins are granted, the jokers turn into shards,
 * and the ordinary payment in OnConfirmationBubbleClicked follows as the success callback.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Jokers;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Engine.Injection;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.CardUpgrades;

public sealed partial class UIHeroSkillCardUpgradePanel
{
    UIButton _jokerButton;
    UIJokersCostDisplay _jokersDisplay;
    UIJokersDisplay _topJokersDisplay;

    IJokersService _jokers;
    IPlayerLevelService _levels;
    IPopupTextMessageService _notices;
    JokerOfferOpener _offers;

    /// <summary>
    /// Zero or less when the shards suffice. With 20 needed, 14 held and 4 jokers, 6 shards and 2
    /// jokers are missing.
    /// </summary>
    int MissingShards => Card.GetShardsRequiredForLevelUp(CurrentLevel) - Card.ShardsAmount;
    long MissingJokers => MissingShards - _jokers.GetAmount(Card.GetJokerDefinition()!.JokerType);

    void Construct(IJokersService jokers, IPlayerLevelService levels, IPopupTextMessageService notices, IInstantiator instantiator) =>
        (_jokers, _levels, _notices, _offers) = (jokers, levels, notices, instantiator.Create<JokerOfferOpener>());

    void RefreshJokerInfos()
    {
        var joker = _levels.IsFeatureLevelReached(FeatureEnum.Jokers) && !Card.IsMaxLevel() ? Card.GetJokerDefinition() : null;
        _topJokersDisplay.Object.SetActive(joker != null);
        _jokerButton.Object.SetActive(joker != null && OffersUpgrade && MissingShards > 0);
        if (joker is null) return;

        _topJokersDisplay.SetJokerType(joker.JokerType);
        _jokersDisplay.UpdateInfo(joker.JokerType, MissingShards);
        // Dimmed, not hidden: the click is still needed to propose an offer or name the shortfall.
        _jokerButton.Dimmed = MissingJokers > 0;
    }

    void OnJokersChanged(JokerType type, long change) => RefreshPurchaseInfos();

    void BUTTON_JokerClicked()
    {
        HideBubbles();
        var joker = Card.GetJokerDefinition()!;
        if (MissingJokers <= 0) AskToConfirm(joker, OnConfirmationBubbleWithJokersClicked);
        else if (!_offers.TryOpen(MissingShards, joker.JokerType))
            _notices.ShowMessage(_localization.GetTranslation("upgrade.jokersMissing", MissingJokers));
    }

    // Whoever spends jokers is never sent away for want of coins.
    void OnConfirmationBubbleWithJokersClicked()
    {
        const EAnalyticsPlacementType placement = EAnalyticsPlacementType.card_upgrade_jokers;
        // Shards or jokers may have changed while the bubble was open; RefreshVisual then hides it
        // and reads the amounts anew.
        if (MissingShards < 1 || MissingJokers > 0)
        {
            RefreshVisual();
            return;
        }

        // Comes before the jokers are spent, because the level-up that follows also charges coins.
        GrantMissingCoins(placement);
        _jokers.TransformJokersInto(Card, MissingShards, OnConfirmationBubbleClicked, onFailure: null, placement);
    }
}
