/*
 * Gives cards to one hero and sends those he has no room for to others.
 * SpecificHeroCardsReward.OnClaim splits the amount by the hero's card room, adds a random hero
 * cards reward for the excess and writes the given share back to the data, which the
 * ITrackableReward members read. Of the two definitions, one names the hero and the other lets the
 * service draw him.
 */
using System.Numerics;
using Brimvale.Common.Currencies;
using Brimvale.Common.Heroes;

namespace Brimvale.Features.Rewards.Providers;

/// <summary>An amount that belongs to one hero, and stacks only with that hero's.</summary>
public abstract class HeroAmountRewardData(string heroId, int amount, ERewardType rewardType) : AmountRewardData<int>(amount, rewardType)
{
    public string HeroId = heroId;

    protected override object Subject => HeroId;

    public string GetHeroId() => HeroId;
}

public sealed class SpecificHeroCardsRewardData(string heroId, int amount)
    : HeroAmountRewardData(heroId, amount, ERewardType.SpecificHeroCards), ISpecificHeroCardsRewardInfo;

/// <summary>Cards of one hero; those that all his remaining levels cannot use go to the others.</summary>
public sealed class SpecificHeroCardsReward(SpecificHeroCardsRewardData data, IHeroesService heroes, IRewardsService rewards,
    ICurrencyConversionService conversion, IAnalyticsService analytics)
    : CompoundReward<SpecificHeroCardsRewardData>(data), ITrackableReward
{
    IHeroServiceItem? Hero => rewardData == null ? null : heroes.Find(rewardData.HeroId);

    /// <summary>
    /// Stricter than OnClaim: the whole amount must fit, though a claim can split it. A null
    /// rewardData makes Hero null, so Amount is not reached.
    /// </summary>
    public override bool IsAvailable() => Hero is { } hero && hero.IsUnlocked() && hero.GetCardRoom() >= rewardData.Amount;
    public override long GetDiamondsValue() => conversion.GetDiamondsForHeroCardsAmount(rewardData.Amount);

    IAnalyticsService ITrackableReward.GetAnalyticsService() => analytics;
    BigInteger ITrackableReward.GetBalance() => Hero?.GetHeroCardsAmount() ?? 0;
    string ITrackableReward.GetCurrencyType() => analytics.GetCurrencyTypeProvider().GetHeroCardCurrencyType(rewardData.HeroId);
    BigInteger ITrackableReward.GetClaimedAmount() => rewardData.Amount;

    protected override IRewardInfo? OnClaim()
    {
        // With 50 cards and room for 30, he gets 30 and a random reward takes 20. A hero not found
        // has room 0, so all 50 go on.
        var given = Math.Min(Hero?.GetCardRoom() ?? 0, rewardData.Amount);
        if (rewardData.Amount > given) AddReward(rewards.CreateRandomHeroCardsReward(rewardData.Amount - given));
        if (given < 1) return null;
        // A given of 1 or more means that Hero was found, hence the !.
        Hero!.AddHeroCards(given);
        rewardData.Amount = given;
        return rewardData;
    }
}

public sealed class SpecificHeroCardsRewardDefinition : RewardDefinition
{
    HeroDefinition _heroDefinition;
    int _amount;

    public override IEnumerable<IReward> GetReward(Container container)
    {
        // A hero without a definition in the service gives an empty result.
        if (container.Resolve<IHeroesService>().GetHeroDefinition(_heroDefinition.Id) == null) yield break;
        yield return container.Resolve<IRewardsService>().CreateSpecificHeroCardsReward(_heroDefinition, _amount);
    }
}

/// <summary>The hero is chosen when the reward is made, so that its preview can name him.</summary>
public sealed class RandomSpecificHeroCardsRewardDefinition : RewardDefinition
{
    int _amount;

    /// <summary>
    /// No yield here: the hero is drawn when GetReward is called, and going through the result
    /// twice gives the same reward.
    /// </summary>
    public override IEnumerable<IReward> GetReward(Container container) =>
        container.Resolve<IRewardsService>().CreateRandomSpecificHeroCardsReward(_amount) is { } reward ? [reward] : [];
}
