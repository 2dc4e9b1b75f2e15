using System.Numerics;
using Brimvale.Common.Currencies;

namespace Brimvale.Features.Rewards.Providers;

public sealed class DiamondsRewardData(long amount) : AmountRewardData<long>(amount, ERewardType.Diamonds);

public sealed class DiamondsReward(DiamondsRewardData data, IDiamondsService wallet) : CurrencyReward<DiamondsRewardData>(data)
{
    protected override void OnClaim() => wallet.AddAmount(rewardData.Amount);

    protected override BigInteger GetBalance() => wallet.GetAmount();

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetDiamondCurrencyType();
}

public sealed class DiamondsRewardDefinition : RewardDefinition
{
    int _amount;

    public override IEnumerable<IReward> GetReward(Container container)
    {
        yield return container.Resolve<IRewardsService>().CreateDiamondsReward(_amount);
    }
}
