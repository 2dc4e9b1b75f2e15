/*
 * Pays hero tokens into their wallet, with three definitions that differ in how they settle the
 * amount. One takes its configured number, one converts a number of diamonds, and one chooses
 * between two numbers by chapter progress. Each settles it when its rewards are enumerated, so the
 * reward itself carries a fixed count.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Currencies;
using Brimvale.Common.Heroes;

namespace Brimvale.Features.Rewards.Providers;

public sealed class HeroTokensRewardData(int amount) : AmountRewardData<int>(amount, ERewardType.HeroTokens);

public sealed class HeroTokensReward(HeroTokensRewardData data, IHeroTokensService wallet, ICurrencyConversionService conversion,
    Lazy<IHeroesService> heroes) : WalletReward<HeroTokensRewardData>(data, wallet)
{
    /// <summary>
    /// One hero below the top level is enough, whether unlocked or not; with an empty roster it is
    /// false.
    /// </summary>
    public override bool IsOfUse() => heroes.Value.GetHeroServiceItems().Any(hero => !hero.IsMaxLevel());

    public override long GetDiamondsValue() => conversion.GetDiamondsForHeroTokensAmount(rewardData.Amount);

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetHeroTokenCurrencyType();
}

public sealed class HeroTokensRewardDefinition : RewardDefinition
{
    int _amount;

    public override IEnumerable<IReward> GetReward(Container container)
    {
        // The configured number is only the input; the prize service decides the amount that is
        // given.
        var amount = container.Resolve<IHeroTokenPrizes>().GetAmount(_amount);
        yield return container.Resolve<IRewardsService>().CreateHeroTokensReward(amount);
    }
}

public sealed class HeroTokensFromDiamondsRewardDefinition : RewardDefinition
{
    int _amountInDiamonds;

    public override IEnumerable<IReward> GetReward(Container container)
    {
        // Uses the conversion rate at the moment of creation; a later change of rate leaves the
        // reward's amount alone.
        var amount = container.Resolve<ICurrencyConversionService>().GetHeroTokensForDiamondsAmount(_amountInDiamonds);
        yield return container.Resolve<IRewardsService>().CreateHeroTokensReward(amount);
    }
}

/// <summary>Gives another amount to a player who is still in the early chapters.</summary>
public sealed class HeroTokensFtueRewardDefinition : RewardDefinition
{
    int _amount;
    int _amountFtue;
    int _maxChapterFtue = 29;

    public override IEnumerable<IReward> GetReward(Container container)
    {
        // The limit itself is no longer early: with 29, a top completed chapter of 28 gets the
        // early amount and 29 the usual one.
        var isEarly = container.Resolve<IMainChapterService>().GetTopCompletedChapter() < _maxChapterFtue;
        var amount = container.Resolve<IHeroTokenPrizes>().GetAmount(isEarly ? _amountFtue : _amount);
        yield return container.Resolve<IRewardsService>().CreateHeroTokensReward(amount);
    }
}
