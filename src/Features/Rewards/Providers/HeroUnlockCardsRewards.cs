/*
 * Gives cards that count towards unlocking a hero, through two rewards that hand over to each
 * other. The random one finds the hero being unlocked and creates a specific reward for him, or
 * hero tokens if there is none. The specific one fills up that hero and passes any surplus back as
 * a new random reward, so a large amount can run through several heroes.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.Heroes;

namespace Brimvale.Features.Rewards.Providers;

public sealed class SpecificHeroUnlockCardsRewardData(string heroId, int amount)
    : HeroAmountRewardData(heroId, amount, ERewardType.SpecificHeroUnlockCards), ISpecificHeroUnlockCardsInfo;

/// <summary>Cards of which enough bring one hero; the rest goes on to the next.</summary>
public sealed class SpecificHeroUnlockCardsReward(SpecificHeroUnlockCardsRewardData data, IHeroesService heroes, IRewardsService rewards,
    ICurrencyConversionService conversion) : CompoundReward<SpecificHeroUnlockCardsRewardData>(data)
{
    public override bool IsAvailable() =>
        rewardData != null && heroes.Find(rewardData.HeroId) != null && heroes.TryGetHeroBeingUnlocked(out _);

    public override long GetDiamondsValue() => conversion.GetDiamondsForHeroUnlockCardsAmount(rewardData.Amount);

    protected override IRewardInfo? OnClaim()
    {
        // A hero who has left the roster gets nothing, and no further reward is added.
        if (heroes.Find(rewardData.HeroId) is not { } hero) return null;
        // Held at zero for a hero who already has more cards than he needs. Example: he needs 50
        // and has 40, and the amount is 25; 10 are missing, 10 are given, he is unlocked and 15 go
        // on.
        var missing = Math.Max(0, hero.GetTotalUnlockCardsRequiredToUnlock() - hero.GetHeroUnlockCardsAmount());
        var given = Math.Min(rewardData.Amount, missing);
        hero.AddHeroUnlockCardsAmount(given);
        if (given == missing)
        {
            // The cards are used up by the unlock, so the count starts again from zero.
            hero.SetHeroUnlockCardsAmount(0);
            AddReward(rewards.CreateSpecificHeroReward(rewardData.HeroId, 1));
        }

        if (rewardData.Amount > given) AddReward(rewards.CreateRandomHeroUnlockCardsReward(rewardData.Amount - given));
        // Cut down to what this hero took, so that the returned record shows 10 and not 25. It
        // must come after the surplus is worked out, which needs the full amount.
        rewardData.Amount = given;
        return rewardData;
    }
}

public sealed class RandomHeroUnlockCardsRewardData(int amount) : AmountRewardData<int>(amount, ERewardType.HeroUnlockCards);

/// <summary>Unlock cards for whoever is next in the roster; tokens when nobody is.</summary>
public sealed class RandomHeroUnlockCardsReward(RandomHeroUnlockCardsRewardData data, IHeroesService heroes, IRewardsService rewards,
    ICurrencyConversionService conversion) : CompoundReward<RandomHeroUnlockCardsRewardData>(data)
{
    public override bool IsAvailable() => heroes.TryGetHeroBeingUnlocked(out _);
    public override long GetDiamondsValue() => conversion.GetDiamondsForHeroUnlockCardsAmount(rewardData.Amount);

    protected override IRewardInfo? OnClaim()
    {
        // A hero who needs no cards is left out here: the specific reward would give him 0 and
        // send the whole amount back to this one.
        AddReward(heroes.TryGetHeroBeingUnlocked(out var hero) && hero.GetTotalUnlockCardsRequiredToUnlock() > 0
            ? rewards.CreateSpecificHeroUnlockCardsReward(rewardData.Amount, hero.GetDefinitionId())
            : rewards.CreateHeroTokensReward(conversion.GetHeroTokensForDiamondsAmount(rewardData.Amount)));
        return null;
    }
}

public sealed class RandomHeroUnlockCardsRewardDefinition : RewardDefinition
{
    int _amount;

    public override IEnumerable<IReward> GetReward(Container container) =>
        [container.Resolve<IRewardsService>().CreateRandomHeroUnlockCardsReward(_amount)];
}
