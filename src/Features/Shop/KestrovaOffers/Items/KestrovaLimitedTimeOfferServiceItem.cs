using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.KestrovaOffers;

/// <summary>An offer of the campaign "Core", for one opening of its window.</summary>
public sealed class KestrovaLimitedTimeOfferServiceItem(LiveOffer offer, DateTime end)
    : KestrovaStoreServiceItem(offer, onPurchased: null), ILimitedTimeOfferServiceItem
{
    LimitedTimeOfferInfo Info => field ??=
        new(Config.GetOfferType(), Config.GetRewards(), end, GetFallbackPrice(), GetAnalyticsOfferName());

    public ILimitedTimeOfferInfo GetOfferInfo() => Info;
    public IOfferConfig GetOfferConfig() => Config;
    public DateTime GetExpirationDateTime() => end;
    public bool IsPurchaseInProgress() => false;
    public bool HasReachedPurchaseLimit() => IsAtPurchaseLimit();
    public override bool IsValid() => !IsAtPurchaseLimit() && Info.Rewards.TrueForAll(reward => reward.IsAvailable());

    // The player gets what was shown, and a further purchase needs rewards that haven't been claimed.
    protected override List<IReward> TakeRewards()
    {
        var shown = Info.Rewards;
        Info.Rewards = Config.GetRewards();
        return shown;
    }
}
