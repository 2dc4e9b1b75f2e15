/*
 * Rebuilds the buttons of limited-time offers on each change, with at most one button for each
 * kind.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Offers;

namespace Brimvale.UI.FightPanel.Shortcuts;

/// <summary>One button for each kind among the day's and the live offers, while there is room.</summary>
public sealed class UILimitedTimeOffersShortcuts : AUIOffersShortcuts
{
    ILimitedTimeOffersService _offers;

    protected override EAnalyticsPlacementType Placement => EAnalyticsPlacementType.limited_time_offers_shortcut;

    void Construct(ILimitedTimeOffersService offers) => _offers = offers;

    public override void SubscribeEvents()
    {
        UpdateLayout();
        _offers.OnOffersChanged += UpdateLayout;
    }

    public override void UnsubscribeEvents() => _offers.OnOffersChanged -= UpdateLayout;

    protected override void PlaceShortcuts() => PlaceAnew(_offers.GetOffers(), (offer, edge) =>
    {
        // All buttons were removed before this pass, so a match means an earlier offer in the same
        // list: the first of a kind wins. Offers without a config are skipped.
        if (offer.GetOfferConfig() is not { } config || HasShortcut(config.GetOfferType())) return;

        // The countdown uses server time only for live offers, recognised by their config's type.
        Add<UILimitedTimeOfferShortcut>(config.GetOfferType(), edge)?.Initialize(offer.GetOfferInfo().GetRewards(), config,
            config.GetOfferValueDefinition(), offer.GetExpirationDateTime(), config is IKestrovaOfferConfig,
            () => OpenPurchasePanel(offer));
    });
}
