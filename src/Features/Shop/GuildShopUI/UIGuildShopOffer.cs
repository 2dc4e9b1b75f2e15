/*
 * Shows a timed guild offer and keeps its price colour in step with whether the cost can be paid,
 * listening to that cost only while the card is enabled.
 */
using Brimvale.Common.Costs;
using Brimvale.Common.Offers;
using Brimvale.UI.Offers;

namespace Brimvale.UI.GuildShop;

/// <summary>The card of an offer that is paid in guild tokens.</summary>
public sealed class UIGuildShopOffer : AUITimedOffer
{
    ICostInfo? _cost;

    public void SetData(IKestrovaGuildOfferServiceItem offer, Action onClick)
    {
        // Lets go of the old cost before the field is overwritten; afterwards there would be no
        // way to unsubscribe from it.
        Listen(false);
        _cost = offer.GetCostInfo();
        Listen(Object.ActiveInHierarchy);
        Show(offer.GetOfferInfo().GetRewards(), offer.GetExpirationDate(), isServerTime: true, _cost, offer.GetOfferConfig(),
            onClick: null, onDirectPurchase: onClick);
    }

    protected override void OnEnabled() => Listen(true);
    protected override void OnDisabled() => Listen(false);

    /// <summary>What the goods are worth is rounded up to ten tokens.</summary>
    protected override void UpdatePrices(ICostInfo cost, OfferValueDefinition? worth)
    {
        base.UpdatePrices(cost, worth);
        UpdateAffordability();
        // Struck out only when the goods are worth more than the price: a cost of 250 with a worth
        // of 1.5 makes 375, shown as 380.
        _oldPriceText.ShowStruck(worth is { Value: > 1 }
            ? $"{(long)Math.Ceiling((double)cost.GetRequiredAmount() * worth.Value / 10) * 10}"
            : null);
    }

    void Listen(bool listen)
    {
        if (_cost == null) return;
        // Removing first keeps the handler from being added twice when SetData and OnEnabled both
        // ask to listen.
        _cost.OnAffordableChanged -= UpdateAffordability;
        if (listen) _cost.OnAffordableChanged += UpdateAffordability;
    }

    void UpdateAffordability() => _costText.Color = _cost!.IsAffordable() ? Engine.Color.White : TextPainter.DefaultLightRedColor;
}
