using Brimvale.Common.Currencies;
using Brimvale.Common.Economy;

namespace Brimvale.Features.Rewards.Providers;

public sealed class SGearTokensRewardData(long amount) : AnyAmountRewardData(amount, ERewardType.SGearTokens);

public sealed class SGearTokensReward(SGearTokensRewardData data, ISGearTokensService wallet, IEconomyService economy)
    : WalletReward<SGearTokensRewardData>(data, wallet)
{
    public override long GetDiamondsValue() => (long)MathF.Ceiling(rewardData.Amount / economy.GetSGearTokensPerDiamond());

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetSGearTokenCurrencyType();
}

public sealed class SGearTokensRewardDefinition : AmountRewardDefinition
{
    public int Amount => _amount;

    protected override IReward Create(IRewardsService rewards) => rewards.CreateSGearTokensReward(_amount);
}
