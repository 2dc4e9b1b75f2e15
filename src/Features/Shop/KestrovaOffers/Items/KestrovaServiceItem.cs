/*
 * Forms the base of the live offer items. Subclasses decide on validity, cost and payment, and a
 * paid offer ends in ClaimRewardsWithPlacement, which records the purchase, claims the rewards and
 * tells the owner. The purchase limits are judged by the repository's counts. Construct must
 * supply that repository before the first claim or limit check.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;
using Zarnok.Live.Offers;

namespace Brimvale.Features.KestrovaOffers;

/// <summary>An offer of the SDK together with what the game has made of it.</summary>
public sealed record LiveOffer(Offer Feature, KestrovaOfferConfig Config);

/// <summary>What the four kinds of live offer share: their reports to the SDK, and the claim of their rewards.</summary>
public abstract class KestrovaServiceItem(LiveOffer offer, Action? onPurchased) : IOfferServiceItem
{
    IKestrovaOffersRepository _offersRepository;
    bool _isPurchaseDeferred;

    public KestrovaOfferConfig Config => offer.Config;

    protected abstract EAnalyticsRewardSourceType RewardSource { get; }

    public abstract bool IsValid();
    public abstract void TryPurchase(Action<RewardPurchaseResult>? callback, OfferAnalyticsData offerAnalyticsData);
    public abstract ICostInfo GetCostInfo();
    public abstract string? GetPendingPurchaseId();

    /// <summary>
    /// Virtual, as is the product id below, because an offer paid in tokens answers from its own
    /// price.
    /// </summary>
    public virtual float GetFallbackPrice() => Config.GetIAPProductDefinition().GetFallbackPrice();
    public virtual string GetProductIdBody() => Config.GetIAPProductDefinition().GetProductIdBody();
    public float GetFullPrice() => Config.GetNoDiscountPrice();
    public string GetAnalyticsOfferName() => Config.GetAnalyticsOfferName();
    public void OfferShownCallback() => offer.Feature.SetStatus(nameof(FeatureStatus.Shown));
    public void OfferClickedCallback() => offer.Feature.SetStatus(nameof(FeatureStatus.PurchaseStarted));
    public void OfferClosedCallback() => offer.Feature.SetStatus(nameof(FeatureStatus.Closed));
    public virtual void SetPurchaseDeferred(bool isDeferred) => _isPurchaseDeferred = isDeferred;
    public bool IsPurchaseDeferred() => _isPurchaseDeferred;

    /// <summary>
    /// Asks for availability separately, since IsValid of a one-time offer looks only at the
    /// purchase limits.
    /// </summary>
    public bool CanBeBought() => IsValid() && Config.IsAvailable();

    public GrantedRewards ClaimRewardsWithPlacement(EAnalyticsPlacementType placement)
    {
        // Recorded before the claims, so whatever runs during them or in onPurchased comes after
        // the purchase is on record.
        _offersRepository.RecordPurchase(GetAnalyticsOfferName(), Config.GetPurchaseGroupId());
        GrantedRewards granted = new();
        // TakeRewards is called once per purchase, because an override may hand out its stored
        // rewards and put new ones in their place.
        foreach (var reward in TakeRewards()) granted.Add(reward, reward.Claim(placement, RewardSource));
        // Runs after the last claim. Limited-time items pass no handler, hence the null check.
        onPurchased?.Invoke();
        return granted;
    }

    /// <summary>The rewards of one purchase, unclaimed.</summary>
    protected virtual List<IReward> TakeRewards() => Config.GetRewards();

    /// <summary>
    /// Reaching either limit is enough. With a daily limit of 3, two purchases leave the offer open
    /// and the third closes it. The daily count goes by offer name, while the group count goes by
    /// the group id and can span several offers.
    /// </summary>
    protected bool IsAtPurchaseLimit() =>
        _offersRepository.GetDailyPurchaseCount(GetAnalyticsOfferName()) >= Config.GetDailyPurchaseLimit() ||
        (Config.GetPurchaseGroupId() is not "" and var group &&
            _offersRepository.GetGlobalPurchaseCount(group) >= Config.GetGlobalPurchaseGroupLimit());

    /// <summary>
    /// Runs after the constructors, so no field initializer here or in a subclass can use the
    /// repository.
    /// </summary>
    void Construct(IKestrovaOffersRepository offersRepository) => _offersRepository = offersRepository;
}
