/*
 * Pays diamonds into their wallet; the shared wallet reward does the work, and only the record's
 * type, the analytics name and the factory call are supplied here.
 */
using Brimvale.Common.Currencies;

namespace Brimvale.Features.Rewards.Providers;

public sealed class DiamondsRewardData(long amount) : AmountRewardData<long>(amount, ERewardType.Diamonds);

public sealed class DiamondsReward(DiamondsRewardData data, IDiamondsService wallet) : WalletReward<DiamondsRewardData>(data, wallet)
{
    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetDiamondCurrencyType();
}

public sealed class DiamondsRewardDefinition : AmountRewardDefinition
{
    protected override IReward Create(IRewardsService rewards) => rewards.CreateDiamondsReward(_amount);
}
