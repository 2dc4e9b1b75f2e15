/*
 * Holds what the two kinds of hero offer share: the config, the current rewards and an analytics
 * name for each hero. The sealed classes add only their own interfaces, so that the kinds can be
 * told apart by type.
 */
using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;
using Brimvale.Features.Offers;

namespace Brimvale.Features.HeroUpgradeOffers;

/// <summary>One hero's offer. It can be bought again and again, and gets new rewards whenever it is asked for.</summary>
public abstract class AHeroOfferServiceItem(IOfferConfig config, string heroId, string purchaseId, OfferTill till)
    : AOfferServiceItem<IOfferConfig>(config, purchaseId, till)
{
    /// <summary>
    /// Empty until UpdateData first supplies a list.
    /// </summary>
    List<IReward> _rewards = [];

    public IOfferConfig GetOfferConfig() => Config;

    public override List<IReward> GetRewards() => _rewards;

    /// <summary>
    /// The hero's id keeps offers from one config apart in analytics: a config named "upgrade" and
    /// a hero "h1" give "upgrade_h1".
    /// </summary>
    public override string GetAnalyticsOfferName() => $"{Config.GetAnalyticsOfferName()}_{heroId}";

    public void UpdateData(List<IReward> rewards) => _rewards = rewards;
}

public sealed class HeroUpgradeOfferServiceItem(IOfferConfig config, string heroId, string purchaseId, OfferTill till)
    : AHeroOfferServiceItem(config, heroId, purchaseId, till), IHeroUpgradeOfferServiceItem;

public sealed class BasicHeroUnlockOfferServiceItem(IOfferConfig config, string heroId, string purchaseId, OfferTill till)
    : AHeroOfferServiceItem(config, heroId, purchaseId, till), IBasicHeroUnlockOfferServiceItem;
