/*
 * Gives cards to one unlocked hero who still has room for some. The claim picks the hero and adds
 * a specific card reward for him, or hero tokens of the same amount when no hero qualifies.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.Heroes;

namespace Brimvale.Features.Rewards.Providers;

public sealed class RandomHeroCardsRewardData(int amount) : AmountRewardData<int>(amount, ERewardType.RandomHeroCards);

/// <summary>Cards for one of the player's heroes, mostly the one who holds fewest; tokens when all are full.</summary>
public sealed class RandomHeroCardsReward(RandomHeroCardsRewardData data, IHeroesService heroes, IRewardsService rewards,
    ICurrencyConversionService conversion, IRandom random) : CompoundReward<RandomHeroCardsRewardData>(data)
{
    const float ChanceOfAnyHero = 0.2f;

    List<IHeroServiceItem> Candidates => [.. heroes.GetHeroServiceItems().Where(hero => hero.IsUnlocked() && hero.GetCardRoom() > 0)];

    /// <summary>
    /// Stricter than the claim: one hero must have room for the whole amount, while the claim
    /// accepts any room above 0. Without a record the amount counts as 1.
    /// </summary>
    public override bool IsAvailable() => Candidates.Any(hero => hero.GetCardRoom() >= (rewardData?.Amount ?? 1));
    public override long GetDiamondsValue() => conversion.GetDiamondsForHeroCardsAmount(rewardData.Amount);

    protected override IRewardInfo? OnClaim()
    {
        // Taken once, so that both picks below choose from the same list.
        var candidates = Candidates;
        if (random.PickOrNone(candidates) is not { } anyHero)
        {
            AddReward(rewards.CreateHeroTokensReward(rewardData.Amount));
            return null;
        }

        // On a tie the later hero wins: of 5, 3 and 3 cards, the second 3. Aggregate throws on an
        // empty list, so the check above must come first.
        var poorest = candidates.Aggregate((least, hero) => hero.GetHeroCardsAmount() <= least.GetHeroCardsAmount() ? hero : least);
        // A roll below 0.2 takes the random hero, who may also be the poorest.
        var target = random.Value() < ChanceOfAnyHero ? anyHero : poorest;
        AddReward(rewards.CreateSpecificHeroCardsReward(target.GetDefinitionId(), rewardData.Amount));
        return null;
    }
}

public sealed class RandomHeroCardsRewardDefinition : RewardDefinition
{
    int _amount;

    public override IEnumerable<IReward> GetReward(Container container) =>
        [container.Resolve<IRewardsService>().CreateRandomHeroCardsReward(_amount)];
}
