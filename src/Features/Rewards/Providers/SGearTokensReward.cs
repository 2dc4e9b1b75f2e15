using System.Numerics;
using Brimvale.Common.Currencies;
using Brimvale.Common.Economy;

namespace Brimvale.Features.Rewards.Providers;

public sealed class SGearTokensRewardData(long amount) : AmountRewardData<long>(amount, ERewardType.SGearTokens)
{
    /// <summary>The same kind, whatever the amount.</summary>
    public override bool Equals(RewardData? other) => other?.RewardType == RewardType;
}

public sealed class SGearTokensReward(SGearTokensRewardData data, ISGearTokensService wallet, IEconomyService economy)
    : CurrencyReward<SGearTokensRewardData>(data)
{
    public override long GetDiamondsValue() => (long)MathF.Ceiling(rewardData.Amount / economy.GetSGearTokensPerDiamond());

    protected override void OnClaim() => wallet.AddAmount(rewardData.Amount);

    protected override BigInteger GetBalance() => wallet.Amount;

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetSGearTokenCurrencyType();
}

public sealed class SGearTokensRewardDefinition : RewardDefinition
{
    int _amount;

    public int Amount => _amount;

    public override IEnumerable<IReward> GetReward(Container container)
    {
        yield return container.Resolve<IRewardsService>().CreateSGearTokensReward(_amount);
    }
}
