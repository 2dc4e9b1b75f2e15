/*
 * Adds the price, the immediate rewards and the purchase and renew buttons to the free card's
 * view. The base class's Initialize calls ShowTerms once and then UpdateVisuals, which runs again
 * on the card's events and whenever the view is enabled. A click on the card claims if a daily
 * reward is ready and otherwise goes on to the purchase, where a payment that is still pending
 * opens its own panel instead of starting another.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.GiftCards;
using Brimvale.Common.Localization;
using Brimvale.Common.Purchases;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Common.RewardsDisplay;

namespace Brimvale.UI.GiftCards;

/// <summary>A gift card that is bought and renewed.</summary>
public sealed class UIGiftCardItem : UIGiftCardItemFree
{
    Text _cardValueText, _cardBenefitsText, _durationText;
    UIRewardTiles _immediateRewardsContainer;
    SceneObject _purchaseButton, _renewButton, _nonPurchasedState, _purchasedState;
    SceneObject? _valueTag;
    Text _purchaseButtonPriceText, _purchaseButtonOldPriceText, _renewButtonText;

    ILocalizationService _localization;
    IOffersAnalyticsService _analytics;
    OfferAnalyticsData? _shown;

    void Construct(ILocalizationService localization, IOffersAnalyticsService analytics) =>
        (_localization, _analytics) = (localization, analytics);

    protected override void OnEnabled()
    {
        // There is no card to draw until Initialize has set one.
        if (_card != null) UpdateVisuals(_card);
    }

    protected override void ShowTerms(IGiftCardServiceItem card)
    {
        base.ShowTerms(card);
        // Kept so that the click and the purchase report the same offer as the showing. It is null
        // if the card has no such data, and then neither showing nor click is tracked.
        if ((_shown = card.GetOfferAnalyticsData()) != null) _analytics.TrackOfferShown(_shown);
        _immediateRewardsContainer.SetRewards([.. card.GetImmediateRewards().Select(reward => reward.GetPreview())]);
        // Rounded up to a whole number, so a value of 4.2 is shown as 5.
        _cardValueText.SetKey("common.timesValue", (int)MathF.Ceiling(card.CardRewardsValue));
    }

    protected override void UpdateVisuals(IGiftCardServiceItem card)
    {
        base.UpdateVisuals(card);
        _cardBenefitsText.Value = string.Join("<br>",
            card.CardBenefitsDescriptions.Select(line => $"<b>•</b>   <size=80%>{_localization.GetTranslation(line)}</size>"));
        // Only a bought card that runs out counts its days down. A lifetime card, or one not
        // bought, shows its full duration.
        if (card is { IsPurchased: true, IsLifetime: false })
            _durationText.SetKey(card.DaysLeftDescription.Key, card.RemainingDurationDays);
        else _durationText.SetKey(card.DurationDescription.Key, card.CardDurationDays);
        ShowPrice(card);

        var isClaimable = card.CanClaimDailyReward;
        // A bought lifetime card keeps its claim button, which the base class dims between claims.
        // A timed card shows the button only while a reward is ready, and then hides the other
        // two: once today's reward is taken, an active card shows the renew button instead.
        _claimButton.Object.SetActive(card.IsLifetime ? card.IsPurchased : isClaimable);
        _renewButton.SetActive(card is { IsLifetime: false, IsActive: true } && !isClaimable);
        _purchaseButton.SetActive(!card.IsPurchased && !isClaimable);
        _purchasedState.SetActive(card.IsPurchased);
        _nonPurchasedState.SetActive(!card.IsPurchased);
    }

    void ShowPrice(IGiftCardServiceItem card)
    {
        var price = card.CostInfo?.GetCostTextWithIcon() ?? "";
        _purchaseButtonPriceText.Value = price;
        _renewButtonText.SetKey("giftCard.renew", price);
        // Only a store price gets a crossed-out worth. A price of 4.99 with a value of 3 makes
        // 14.97, which is rounded up to 15 before JustBelow makes the text. Any other cost leaves
        // null, which empties the text and hides the tag.
        var worth = card.CostInfo is IAPCost cost
            ? StorePrices.JustBelow(MathF.Ceiling(cost.GetAmount() * card.CardRewardsValue), cost, cost.GetProductDefinition())
            : null;
        _purchaseButtonOldPriceText.Value = worth != null ? $"<s>{worth}</s>" : "";
        _valueTag?.SetActive(worth != null && !card.IsPurchased);
    }

    void BUTTON_OnCardClick()
    {
        if (_card is { CanClaimDailyReward: true }) BUTTON_OnClaimClick();
        else BUTTON_OnPurchaseRenewClick();
    }

    void BUTTON_OnPurchaseRenewClick()
    {
        // A free card or an owned lifetime card has nothing to sell. A timed card passes even
        // while it is active, which is how it is renewed.
        if (_card is null or { IsFree: true } or { IsLifetime: true, IsPurchased: true }) return;
        if (_card.IsPurchaseDeferred())
        {
            _panels.Open<IDeferredPurchasePanel>(new UIDeferredPurchasePanelData(null, _card.GetPendingPurchaseId()));
            return;
        }

        if (_shown != null) _analytics.TrackOfferClicked(_shown);
        _card.TryPurchase(result =>
        {
            // A failure opens nothing. Any other result short of success counts as deferred, and
            // its panel gets the purchase's identifier.
            if (result.HasSucceeded) _panels.Open<IRewardPanel>(new UIRewardPanelData(result.Rewards));
            else if (result.Result != EPurchaseResult.Failure)
                _panels.Open<IDeferredPurchasePanel>(new UIDeferredPurchasePanelData(null, result.PurchaseId));
        }, _shown);
    }
}
