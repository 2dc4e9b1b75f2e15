/*
 * Lists the service's limited-time offers as cards while the panel is shown. Showing it subscribes
 * to the service and builds the list; a later change destroys the cards and builds them anew, and
 * hiding ends the subscription. Both ways lead through UpdateLayout, which ignores nested calls
 * and logs failures.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Offers;
using Brimvale.Common.Shop;

namespace Brimvale.UI.Offers;

/// <summary>The day's offers and the live ones in the shop. It closes itself when there are none.</summary>
public sealed class UILimitedTimeOffersPanel : AUIOffersSection, ILimitedTimeOffersPanel
{
    Template<UILimitedTimeOffer> _offerItemPrefab;

    readonly List<UILimitedTimeOffer> _offerItems = [];
    ILimitedTimeOffersService _limitedTimeOffersService;
    bool _isUpdatingLayout;

    void Construct(ILimitedTimeOffersService offers) => _limitedTimeOffersService = offers;

    public override void OnShowStart()
    {
        _limitedTimeOffersService.OnOffersChanged += UpdateLayout;
        UpdateLayout();
    }

    protected override void OnHideStart() => _limitedTimeOffersService.OnOffersChanged -= UpdateLayout;

    void UpdateLayout()
    {
        try
        {
            Rebuild(ref _isUpdatingLayout, ListOffers);
        }
        catch (Exception failure)
        {
            // After a failure the cards made so far stay, unsorted, and the panel stays open.
            // Rebuild has already reset its flag, so the next change can try again.
            Log.Error($"The limited-time offers could not be listed: {failure}");
        }
    }

    void ListOffers()
    {
        Clear(_offerItems);
        // The loop runs over a copy, so a change to the service's collection while cards are made
        // cannot break the enumeration.
        foreach (var offer in _limitedTimeOffersService.GetOffers().ToList())
        {
            var card = _instantiator.Instantiate(_offerItemPrefab, _content);
            // Listed before it is initialized: if Initialize throws, the next Clear still finds
            // the card and destroys it.
            _offerItems.Add(card);
            card.Initialize(offer.GetOfferInfo(), offer.GetCostInfo(), offer.GetOfferConfig(),
                onClick: () => OpenPurchasePanel(offer), onDirectPurchase: () => OnDirectPurchase(offer));
        }

        OfferLists.OrderByPriority([.. _offerItems.Select(card => (card.Object, card.GetOfferConfig().GetShopPopupPriority()))]);
        if (_offerItems.Count == 0) Close();
    }

    void OpenPurchasePanel(ILimitedTimeOfferServiceItem offer) => _sale.Open(offer, EAnalyticsPlacementType.limited_time_offers_shop);

    void OnDirectPurchase(ILimitedTimeOfferServiceItem offer) => _sale.BuyDirectly(offer, EAnalyticsPlacementType.limited_time_offers_shop);
}
