/*
 * Keeps one button for each kind of one-time offer and changes only what differs. A layout first
 * removes buttons whose kind is no longer offered, then adds the missing kinds. Buttons remember
 * their kind, not the offer, and look the offer up when clicked.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Offers;

namespace Brimvale.UI.FightPanel.Shortcuts;

/// <summary>One button for each kind of bundle. They ask for no room, and stay until the bundle is bought.</summary>
public sealed class UIOneTimeOffersShortcuts : AUIOffersShortcuts
{
    IOneTimeOffersService _offers;
    /// <summary>
    /// Used only for its change event; the offers themselves come from the other service.
    /// </summary>
    IKestrovaOffersService _liveOffers;

    protected override EAnalyticsPlacementType Placement => EAnalyticsPlacementType.one_time_offers_shortcut;

    void Construct(IOneTimeOffersService offers, IKestrovaOffersService liveOffers) => (_offers, _liveOffers) = (offers, liveOffers);

    public override void SubscribeEvents()
    {
        UpdateLayout();
        _offers.OnOffersChanged += UpdateLayout;
        _liveOffers.OnOffersChanged += UpdateLayout;
    }

    public override void UnsubscribeEvents()
    {
        _offers.OnOffersChanged -= UpdateLayout;
        _liveOffers.OnOffersChanged -= UpdateLayout;
    }

    protected override void PlaceShortcuts()
    {
        var offers = _offers.GetOffers();
        // Must come before the loop, which treats the buttons still in the list as current.
        Remove(shortcut => Find(offers, shortcut.GetOfferType()) == null);
        foreach (var offer in offers)
        {
            var (config, offerType) = (offer.GetOfferConfig(), offer.GetOfferInfo().GetOfferType());
            // The edge is fixed by kind, without asking the container whether there is room.
            var edge = offerType == EOfferType.NoAds_OneTime ? EShortcutAlignment.Left : EShortcutAlignment.Right;
            // A button that exists is left as it is, and a kind without a template is passed over.
            if (HasShortcut(offerType) || Add<UIOneTimeOfferShortcut>(offerType, edge) is not { } shortcut) continue;

            shortcut.Initialize(offer.GetOfferInfo().GetRewards(), config, config.GetOfferValueDefinition(), () => OpenCurrent(offerType));
            // Reached only for a new button, so later layouts don't warm up the same kind again.
            _sale.Warmup(offerType);
        }
    }

    static IOneTimeOfferServiceItem? Find(List<IOneTimeOfferServiceItem> offers, EOfferType offerType) =>
        offers.Find(offer => offer.GetOfferInfo().GetOfferType() == offerType);

    // The button outlives its offer when the service makes its offers anew.
    void OpenCurrent(EOfferType offerType)
    {
        // Does nothing if the offer has gone by the time of the click.
        if (Find(_offers.GetOffers(), offerType) is { } offer) OpenPurchasePanel(offer);
    }
}
