using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;
using Brimvale.Common.Utilities;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.LimitedOneTimeOffers;

public abstract class LimitedOneTimeOfferConfig : OfferConfigBase, ILimitedOneTimeOfferConfig
{
    int _popupPriority = ShopPopupPriority.Default.Value;

    public override int GetShopPopupPriority() => _popupPriority;
}

/// <summary>Made for each hero who is sold for money until a date; he comes before its rewards.</summary>
public sealed class HeroLimitedOneTimeOfferConfig : LimitedOneTimeOfferConfig
{
    int _heroLevel;

    public int GetHeroLevel() => _heroLevel;
}

/// <summary>Sells its first reward, which is S-tokens, for a while after the player has come to S-grade gear.</summary>
public sealed class SGearTokensLimitedOneTimeOfferConfig : LimitedOneTimeOfferConfig
{
    UDuration _offerLifetime = new() { Days = 14 };

    public TimeSpan OfferLifetime => _offerLifetime.ToTimeSpan();

    public override List<IReward> GetRewards(Container container) => [.. base.GetRewards(container).Take(1)];
}

public sealed class LimitedOneTimeOffersConfig : Definition
{
    List<LimitedOneTimeOfferConfig> _limitedOneTimeOfferConfigs = [];

    public List<LimitedOneTimeOfferConfig> GetLimitedOneTimeOfferConfigs() => _limitedOneTimeOfferConfigs;
}
