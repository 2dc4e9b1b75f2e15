/*
 * Pays out yellow stars: the WalletReward base gets the amount and the wallet service, and this
 * reward adds just the analytics currency name.
 */
using Brimvale.Common.Currencies;

namespace Brimvale.Features.Rewards.Providers;

public sealed class YellowStarsRewardData(long amount) : AmountRewardData<long>(amount, ERewardType.YellowStar);

public sealed class YellowStarsReward(YellowStarsRewardData data, IYellowStarsService wallet)
    : WalletReward<YellowStarsRewardData>(data, wallet)
{
    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetYellowStarCurrencyType();
}

public sealed class YellowStarsRewardDefinition : AmountRewardDefinition
{
    /// <summary>
    /// The amount comes from the AmountRewardDefinition base.
    /// </summary>
    protected override IReward Create(IRewardsService rewards) => rewards.CreateYellowStarsReward(_amount);
}
