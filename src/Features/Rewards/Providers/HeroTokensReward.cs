using System.Numerics;
using Brimvale.Common.Currencies;
using Brimvale.Common.Heroes;

namespace Brimvale.Features.Rewards.Providers;

public sealed class HeroTokensRewardData(int amount) : AmountRewardData<int>(amount, ERewardType.HeroTokens);

public sealed class HeroTokensReward(HeroTokensRewardData data, IHeroTokensService wallet, ICurrencyConversionService conversion)
    : CurrencyReward<HeroTokensRewardData>(data)
{
    public override long GetDiamondsValue() => conversion.GetDiamondsForHeroTokensAmount(rewardData.Amount);

    protected override void OnClaim() => wallet.AddAmount(rewardData.Amount);

    protected override BigInteger GetBalance() => wallet.GetAmount();

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetHeroTokenCurrencyType();
}

public sealed class HeroTokensRewardDefinition : RewardDefinition
{
    int _amount;

    public override IEnumerable<IReward> GetReward(Container container)
    {
        yield return container.Resolve<IRewardsService>().CreateHeroTokensReward(_amount);
    }
}
