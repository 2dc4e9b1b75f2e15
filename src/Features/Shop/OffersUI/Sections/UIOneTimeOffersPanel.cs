/*
 * Keeps three kinds of entry in one column: bundle cards, limited cards, and a season pass item
 * that is switched on and off rather than created. Showing the panel subscribes to three services
 * and fills each part; afterwards an event from a service refreshes the part it belongs to. The
 * bundle and limited rebuilds also sort the whole column by priority. Each refresh ends by
 * checking whether the panel has anything left to show, and hiding the panel removes the
 * subscriptions.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Offers;
using Brimvale.Common.SeasonPass;
using Brimvale.Common.Shop;
using Brimvale.Common.Tutorial;

namespace Brimvale.UI.Offers;

/// <summary>What the shop sells once: bundles, offers that run out, and the season's pass. Empty, it closes itself.</summary>
public sealed class UIOneTimeOffersPanel : AUIOffersSection, IOneTimeOffersPanel
{
    const EAnalyticsPlacementType LimitedPlacement = EAnalyticsPlacementType.limited_one_time_offers_shop;

    Template<UILimitedOneTimeOffer> _limitedOneTimeOfferItemPrefab;
    Template<UISpeedBoostOffer> _speedBoostOfferPrefab;
    List<OfferTemplate> _offerItemPrefabs = [];
    UISeasonPassShopItem seasonPassOffer;

    readonly List<UIOneTimeOffer> _offerItems = [];
    readonly List<UILimitedOneTimeOffer> _limitedOneTimeOffers = [];
    IOneTimeOffersService _oneTimeOffersService;
    ILimitedOneTimeOffersService _limitedOneTimeOffersService;
    ISeasonPassService _seasonPassService;
    ITutorialService _tutorialService;
    /// <summary>
    /// The first flag holds off closing during the first fill. The other two are separate, so a
    /// rebuild of one list does not block a rebuild of the other.
    /// </summary>
    bool _isInitialized, _isUpdatingOffers, _isUpdatingLimitedOneTimeOffers;

    /// <summary>
    /// Worked out anew at each use from the tutorial and the pass, so it can change without any
    /// call to this panel.
    /// </summary>
    bool CanShowSeasonPass =>
        _tutorialService.GetIsSeasonPassCompleted() && !_seasonPassService.TierIsUnlocked(SeasonPassTier.PremiumTier1);

    void Construct(IOneTimeOffersService once, ILimitedOneTimeOffersService limited, ISeasonPassService pass, ITutorialService tutorial) =>
        (_oneTimeOffersService, _limitedOneTimeOffersService, _seasonPassService, _tutorialService) = (once, limited, pass, tutorial);

    public override void OnShowStart()
    {
        _oneTimeOffersService.OnOffersChanged += UpdateOffers;
        _limitedOneTimeOffersService.OnOffersChanged += UpdateLimitedOneTimeOffers;
        _seasonPassService.OnPremiumTierUnlocked += UpdateSeasonPassOffer;
        UpdateLimitedOneTimeOffers();
        // Must come before UpdateOffers, whose sort includes the pass item only while it is
        // active. That last sort is the first to see all three parts in their new state.
        UpdateSeasonPassOffer();
        UpdateOffers();
        // Closing is allowed only from here on: before this, a part could be empty merely because
        // its turn had not come.
        _isInitialized = true;
        CloseIfEmpty();
    }

    protected override void OnHideStart()
    {
        // Reset so that the next showing again fills all its parts before it may close.
        _isInitialized = false;
        _oneTimeOffersService.OnOffersChanged -= UpdateOffers;
        _limitedOneTimeOffersService.OnOffersChanged -= UpdateLimitedOneTimeOffers;
        _seasonPassService.OnPremiumTierUnlocked -= UpdateSeasonPassOffer;
    }

    void UpdateOffers() => Rebuild(ref _isUpdatingOffers, () =>
    {
        Clear(_offerItems);
        // FindAll drops the invalid offers and makes a new list, so the loop does not depend on
        // the service's own.
        foreach (var offer in _oneTimeOffersService.GetOffers().FindAll(offer => offer.IsValid()))
        {
            var card = _instantiator.Instantiate<UIOneTimeOffer>(GetOfferPrefab(offer), _content);
            _offerItems.Add(card);
            card.Initialize(offer);
        }

        ReorderOffersByPriority();
        CloseIfEmpty();
    });

    void UpdateLimitedOneTimeOffers() => Rebuild(ref _isUpdatingLimitedOneTimeOffers, () =>
    {
        Clear(_limitedOneTimeOffers);
        foreach (var offer in _limitedOneTimeOffersService.GetOffers().ToList())
        {
            var card = _instantiator.Instantiate(_limitedOneTimeOfferItemPrefab, _content);
            _limitedOneTimeOffers.Add(card);
            card.Initialize(offer, () => _sale.Open(offer, LimitedPlacement), () => _sale.BuyDirectly(offer, LimitedPlacement));
        }

        ReorderOffersByPriority();
        CloseIfEmpty();
    });

    /// <summary>
    /// Unlocking the first premium tier hides the item, and if no cards stand beside it the panel
    /// closes as well.
    /// </summary>
    void UpdateSeasonPassOffer()
    {
        seasonPassOffer.Object.SetActive(CanShowSeasonPass);
        CloseIfEmpty();
    }

    /// <summary>
    /// A speed boost is recognised by its interface before its offer type matters, so it needs no
    /// row in the template list. For another offer, a type without a row throws, which ends the
    /// rebuild with the cards made so far.
    /// </summary>
    Template GetOfferPrefab(IOneTimeOfferServiceItem offer)
    {
        var offerType = offer.GetOfferInfo().GetOfferType();
        return offer is ISpeedBoostOneTimeOfferServiceItem ? _speedBoostOfferPrefab
            : OfferTemplate.Find(_offerItemPrefabs, offerType)?.Prefab
                ?? throw new InvalidOperationException($"Offer item prefab not found for offer type {offerType}");
    }

    /// <summary>
    /// Both lists are sorted together, so a limited card can stand between two bundles. A hidden
    /// pass item is left out.
    /// </summary>
    void ReorderOffersByPriority()
    {
        List<(SceneObject, int)> entries =
        [
            .. _offerItems.Select(card => (card.Object, card.GetOfferServiceItem().GetOfferConfig().GetShopPopupPriority())),
            .. _limitedOneTimeOffers.Select(card => (card.Object, card.GetOfferConfig().GetShopPopupPriority())),
        ];
        if (seasonPassOffer.Object.ActiveSelf) entries.Add((seasonPassOffer.Object, seasonPassOffer.GetShopPriority()));
        OfferLists.OrderByPriority(entries);
    }

    /// <summary>
    /// With no cards at all, a pass that can be shown still keeps the panel open.
    /// </summary>
    void CloseIfEmpty()
    {
        if (_isInitialized && _offerItems.Count + _limitedOneTimeOffers.Count == 0 && !CanShowSeasonPass) Close();
    }
}
