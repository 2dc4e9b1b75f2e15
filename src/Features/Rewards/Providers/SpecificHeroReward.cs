/*
 * Unlocks one hero at a given level, or pays for a duplicate. OnClaim takes the hero from the
 * service, unlocks him or adds a diamonds reward, then turns leftover unlock cards into a random
 * reward and raises his level if needed. GetDiamondsValue prices the whole package: unlock cards,
 * hero cards and hero tokens.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.Economy;
using Brimvale.Common.Heroes;

namespace Brimvale.Features.Rewards.Providers;

public sealed class SpecificHeroRewardData(string heroId, int level) : RewardData(ERewardType.SpecificHero), ISpecificHeroRewardInfo
{
    public string HeroId = heroId;
    public int Level = level;

    public string GetHeroId() => HeroId;

    public int GetLevel() => Level;

    public override bool Equals(RewardData? other) => other is SpecificHeroRewardData same && same.HeroId == HeroId && same.Level == Level;
}

/// <summary>Unlocks a hero; a player who has that hero gets its price in diamonds.</summary>
public sealed class SpecificHeroReward(SpecificHeroRewardData data, IHeroesService heroes, IRewardsService rewards,
    ICurrencyConversionService conversion, IEconomyService economy) : CompoundReward<SpecificHeroRewardData>(data)
{
    public override bool IsAvailable() =>
        rewardData != null && heroes.GetHeroDefinition(rewardData.HeroId) != null && !heroes.IsHeroUnlocked(rewardData.HeroId);

    public override long GetDiamondsValue()
    {
        // Level-ups are counted from 0: level 3 gives 0 and 1, while level 1 or less gives none
        // and leaves just the unlock cards to price.
        var levelUps = Enumerable.Range(0, Math.Max(rewardData.Level - 1, 0)).ToList();
        // Summed as long and then capped at the int range, so a large total does not wrap round.
        var tokens = int.CreateSaturating(levelUps.Sum(level => (long)economy.GetHeroTokensCostPerHeroLevel(level)));
        var unlockCards = heroes.GetHeroServiceItem(rewardData.HeroId)?.GetTotalUnlockCardsRequiredToUnlock() ?? 0;
        return conversion.GetDiamondsForHeroUnlockCardsAmount(unlockCards)
            + conversion.GetDiamondsForHeroCardsAmount(levelUps.Sum(economy.GetHeroCardsCostPerHeroLevel))
            + conversion.GetDiamondsForHeroTokensAmount(tokens);
    }

    protected override IRewardInfo? OnClaim()
    {
        // A hero that the service does not find yields null, and nothing is granted.
        if (heroes.GetHeroServiceItem(rewardData.HeroId) is not { } hero) return null;

        if (hero.IsUnlocked()) AddReward(rewards.CreateDiamondsReward(hero.GetDefinition().GetDiamondsValue()));
        else heroes.UnlockHero(rewardData.HeroId);
        if (hero.GetHeroUnlockCardsAmount() is > 0 and var collected)
        {
            // They are his no longer, or each further copy of him would pass them on again.
            hero.SetHeroUnlockCardsAmount(0);
            AddReward(rewards.CreateRandomHeroUnlockCardsReward(collected));
        }

        // Raises only: a hero at level 5 keeps it when the reward says 3. A duplicate with a
        // higher level still lifts him, on top of the diamonds.
        if (rewardData.Level > hero.GetLevel()) hero.SetLevel(rewardData.Level);
        return rewardData;
    }
}

public sealed class SpecificHeroRewardDefinition : RewardDefinition, ISpecificHeroRewardDefinition
{
    HeroDefinition _heroDefinition;

    /// <summary>Whoever joins late is of use at once, and so are his cards.</summary>
    int _level = 1;

    public string HeroId => _heroDefinition.Id;

    public override IEnumerable<IReward> GetReward(Container container)
    {
        yield return container.Resolve<IRewardsService>().CreateSpecificHeroReward(_heroDefinition, _level);
    }
}
