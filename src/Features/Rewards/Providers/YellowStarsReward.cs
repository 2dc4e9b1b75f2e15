using System.Numerics;
using Brimvale.Common.Currencies;

namespace Brimvale.Features.Rewards.Providers;

public sealed class YellowStarsRewardData(long amount) : AmountRewardData<long>(amount, ERewardType.YellowStar);

public sealed class YellowStarsReward(YellowStarsRewardData data, IYellowStarsService wallet)
    : CurrencyReward<YellowStarsRewardData>(data)
{
    protected override void OnClaim() => wallet.AddAmount(int.CreateSaturating(rewardData.Amount));

    protected override BigInteger GetBalance() => wallet.GetAmount();

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetYellowStarCurrencyType();
}

public sealed class YellowStarsRewardDefinition : RewardDefinition
{
    int _amount;

    public override IEnumerable<IReward> GetReward(Container container)
    {
        yield return container.Resolve<IRewardsService>().CreateYellowStarsReward(_amount);
    }
}
