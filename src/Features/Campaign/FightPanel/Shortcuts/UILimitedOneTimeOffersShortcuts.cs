/*
 * Rebuilds the buttons of one-time offers that expire whenever their service reports a change.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Offers;

namespace Brimvale.UI.FightPanel.Shortcuts;

/// <summary>One button for each offer that is made once and runs out, while there is room.</summary>
public sealed class UILimitedOneTimeOffersShortcuts : AUIOffersShortcuts
{
    ILimitedOneTimeOffersService _offers;

    protected override EAnalyticsPlacementType Placement => EAnalyticsPlacementType.limited_one_time_offers_shortcut;

    void Construct(ILimitedOneTimeOffersService offers) => _offers = offers;

    public override void SubscribeEvents()
    {
        // The first layout comes before the subscription, so a change announced during it isn't
        // heard here.
        UpdateLayout();
        _offers.OnOffersChanged += UpdateLayout;
    }

    public override void UnsubscribeEvents() => _offers.OnOffersChanged -= UpdateLayout;

    /// <summary>
    /// Kinds aren't compared, so two offers of one kind get two buttons, each opening its own
    /// offer.
    /// </summary>
    protected override void PlaceShortcuts() => PlaceAnew(_offers.GetOffers(), (offer, edge) =>
        Add<UILimitedOneTimeOfferShortcut>(offer.GetOfferType(), edge)?.Initialize(offer, () => OpenPurchasePanel(offer)));
}
