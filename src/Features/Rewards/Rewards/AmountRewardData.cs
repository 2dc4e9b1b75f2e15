using System.Numerics;

namespace Brimvale.Features.Rewards;

/// <summary>The record of a counted reward, which stacks with others of its class.</summary>
public abstract class AmountRewardData<T>(T amount, ERewardType rewardType) : RewardData(rewardType), IAmountRewardInfo
    where T : IBinaryInteger<T>
{
    public T Amount = amount;

    /// <summary>Which card, pet or slot it is an amount of, where a kind has several. Others neither stack with it nor equal it.</summary>
    protected virtual object? Subject => null;

    public BigInteger GetAmount() => BigInteger.CreateChecked(Amount);

    public virtual bool TryStackWith(IAmountRewardInfo? other)
    {
        if (other is not AmountRewardData<T> data || data.GetType() != GetType() || !IsOfTheSame(data)) return false;
        Amount = T.CreateSaturating(GetAmount() + other.GetAmount());
        return true;
    }

    public override bool Equals(RewardData? other) => other is AmountRewardData<T> same && IsOfTheSame(same) && same.Amount == Amount;

    bool IsOfTheSame(AmountRewardData<T> other) => other.RewardType == RewardType && Equals(other.Subject, Subject);
}

/// <summary>Equals every other of its kind, whatever the amount.</summary>
public abstract class AnyAmountRewardData(long amount, ERewardType rewardType) : AmountRewardData<long>(amount, rewardType)
{
    public override bool Equals(RewardData? other) => other?.RewardType == RewardType;
}
