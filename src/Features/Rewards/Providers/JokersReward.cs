using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Jokers;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.Rewards.Providers;

public sealed class JokersRewardData(long amount, JokerType jokerType)
    : AmountRewardData<long>(amount, ERewardType.SpecificJokerType), ISpecificJokersRewardInfo
{
    public JokerType JokerType = jokerType;

    public JokerType GetJokerType() => JokerType;

    public override bool TryStackWith(IAmountRewardInfo? other) =>
        (other as JokersRewardData)?.JokerType == JokerType && base.TryStackWith(other);

    public override bool Equals(RewardData? other) => base.Equals(other) && (other as JokersRewardData)?.JokerType == JokerType;
}

public sealed class JokersReward(JokersRewardData data, IJokersService wallet) : CurrencyReward<JokersRewardData>(data)
{
    protected override void OnClaim() => wallet.AddAmount(rewardData.JokerType, rewardData.Amount);

    protected override BigInteger GetBalance() => wallet.GetAmount(rewardData.JokerType);

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetJokerCurrencyType(rewardData.JokerType);
}
