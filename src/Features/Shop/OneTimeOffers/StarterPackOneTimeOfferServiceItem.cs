/*
 * Sells the starter pack under its usual product or, if the config names one, an alternative
 * product. The service calls TryToRemoveNoAdsRewardIfClaimed before it checks validity, and the
 * cost is chosen by the ad rules.
 */
using Brimvale.Common.Costs;
using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;
using Brimvale.Features.Offers;

namespace Brimvale.Features.OneTimeOffers;

/// <summary>The starter pack, which has another price and one reward less for a player without breaks.</summary>
public sealed class StarterPackOneTimeOfferServiceItem : OneTimeOfferServiceItem
{
    readonly IAPProductDefinition? _alternativeProduct;
    readonly IAPCost? _alternativeCost;
    readonly InterstitialRules _breaks;

    public StarterPackOneTimeOfferServiceItem(
        IOneTimeOffersService service, OfferInfo info, StarterPackOfferConfig config, OfferTill till, InterstitialRules breaks)
        : base(service, info, config, till)
    {
        (_alternativeProduct, _breaks) = (config.IAPProductDefinitionWithClaimedNoAds, breaks);
        if (_alternativeProduct != null) _alternativeCost = Store.CreateCost(_alternativeProduct, this);
    }

    /// <summary>
    /// Buying either product uses up the offer, as both sell this one pack.
    /// </summary>
    public override bool HasReachedPurchaseLimit() =>
        base.HasReachedPurchaseLimit() || (_alternativeProduct != null && Store.IsPurchased(_alternativeProduct));

    public void TryToRemoveNoAdsRewardIfClaimed()
    {
        // The list belongs to the saved info, so the reward is gone from there too, though nothing
        // is saved at this point. Null rewards stay.
        if (_breaks.IsPremium || !_breaks.AreShown)
            GetRewards().RemoveAll(reward => reward?.GetRewardData().RewardType == ERewardType.NoAds);
    }

    /// <summary>
    /// Decided at each call, so the cost changes once the player is premium or the config switches
    /// the ads off.
    /// </summary>
    protected override IAPCost GetInternalCost() =>
        _alternativeCost != null && (_breaks.IsPremium || !_breaks.AreSwitchedOn) ? _alternativeCost : base.GetInternalCost();
}
