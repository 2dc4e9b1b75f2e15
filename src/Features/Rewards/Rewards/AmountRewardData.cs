using System.Numerics;

namespace Brimvale.Features.Rewards;

/// <summary>The record of a counted reward, which stacks with others of its class.</summary>
public abstract class AmountRewardData<T>(T amount, ERewardType rewardType) : RewardData(rewardType), IAmountRewardInfo
    where T : IBinaryInteger<T>
{
    public T Amount = amount;

    public BigInteger GetAmount() => BigInteger.CreateChecked(Amount);

    public virtual bool TryStackWith(IAmountRewardInfo? other)
    {
        if (other is not RewardData data || data.GetType() != GetType() || data.RewardType != RewardType) return false;
        Amount = T.CreateSaturating(GetAmount() + other.GetAmount());
        return true;
    }

    public override bool Equals(RewardData? other) => base.Equals(other) && other is AmountRewardData<T> same && same.Amount == Amount;
}

/// <summary>Equals every other of its kind, whatever the amount.</summary>
public abstract class AnyAmountRewardData(long amount, ERewardType rewardType) : AmountRewardData<long>(amount, rewardType)
{
    public override bool Equals(RewardData? other) => other?.RewardType == RewardType;
}
