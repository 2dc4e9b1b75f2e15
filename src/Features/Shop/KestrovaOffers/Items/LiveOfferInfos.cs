using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.KestrovaOffers;

/// <summary>What a panel shows of a live offer; its rewards are new at every call.</summary>
public abstract class LiveOfferInfo(KestrovaOfferConfig config) : IOfferInfo
{
    bool _isPurchased;

    protected KestrovaOfferConfig Config => config;

    public EOfferType GetOfferType() => config.GetOfferType();
    public List<IReward> GetRewards() => config.GetRewards();
    public bool IsOfferPurchased() => _isPurchased;
    public void SetIsPurchased(bool isPurchased) => _isPurchased = isPurchased;
}

public sealed class OneTimeWrappedOfferInfo(KestrovaOfferConfig config) : LiveOfferInfo(config);

public class KestrovaEndlessOfferInfo(KestrovaOfferConfig config) : LiveOfferInfo(config), IKestrovaOfferInfo
{
    public DateTime GetExpirationDate() => DateTime.MaxValue;
    public virtual float GetPrice() => Config.GetIAPProductDefinition().GetFallbackPrice();
    public string GetAnalyticsOfferName() => Config.GetAnalyticsOfferName();
}

/// <summary>It is the item that knows when the offer ends.</summary>
public sealed class KestrovaGuildOfferInfo(KestrovaOfferConfig config, int tokens) : KestrovaEndlessOfferInfo(config)
{
    public override float GetPrice() => tokens;
}
