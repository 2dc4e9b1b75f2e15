/*
 * Pairs one configured offer with the rewards it currently gives, which FomoOffersService replaces
 * through SetRewards.
 */
using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;
using Brimvale.Features.Offers;

namespace Brimvale.Features.FomoOffers;

public sealed class FomoOfferServiceItem(IFomoOfferConfig config, List<IReward> rewards, OfferTill till)
    : AOfferServiceItem<IFomoOfferConfig>(config, PurchaseIdOf(config), till), IFomoOfferServiceItem
{
    List<IReward> _rewards = rewards;

    public static bool IsRandomHeroCards(IReward reward) => reward.GetRewardData().RewardType == ERewardType.RandomHeroCards;

    public IFomoOfferConfig GetOfferConfig() => Config;

    public override List<IReward> GetRewards() => _rewards;

    public void SetRewards(List<IReward> fitted) => _rewards = fitted;

    /// <summary>
    /// One claimed or useless reward spoils the whole offer. Random hero cards skip the
    /// availability test; the service turns them into a certain hero's cards or diamonds before it
    /// hands the offer out.
    /// </summary>
    public override bool IsValid() =>
        _rewards.TrueForAll(reward => !reward.IsClaimed() && reward.IsOfUse() && (IsRandomHeroCards(reward) || reward.IsAvailable()));

    /// <summary>
    /// Static because it runs for the base constructor's arguments, before there is an instance.
    /// </summary>
    static string PurchaseIdOf(IOfferConfig config) =>
        OfferPurchaseIdUtility.CreateFomoPurchaseId(config.GetAnalyticsOfferName(), config.GetIAPProductDefinition().GetProductIdBody());
}
