using Brimvale.Common.Rewards;

namespace Brimvale.Common.Offers;

/// <summary>Makes an offer on the spot for a player who is short of what a hero needs; none if nothing fits.</summary>
public interface IHeroUpgradeOffersService
{
    IHeroUpgradeOfferServiceItem? GenerateOffer(string heroId, int heroLevel, int maxAllowedHeroCards, int currentHeroCards);
    IBasicHeroUnlockOfferServiceItem? GenerateHeroUnlockOffer(string heroId);
}

public interface IHeroUpgradeOfferServiceItem : IOfferServiceItem
{
    IOfferConfig GetOfferConfig();
    List<IReward> GetRewards();
}

public interface IBasicHeroUnlockOfferServiceItem : IOfferServiceItem
{
    IOfferConfig GetOfferConfig();
    List<IReward> GetRewards();
}
