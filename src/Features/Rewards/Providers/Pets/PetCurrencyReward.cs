using System.Numerics;
using Brimvale.Common.Pets;
using Brimvale.Common.Tutorial;

namespace Brimvale.Features.Rewards.Providers;

public abstract class PetCurrencyRewardData(long amount, ERewardType rewardType) : AmountRewardData<long>(amount, rewardType)
{
    /// <summary>The same kind, whatever the amount.</summary>
    public override bool Equals(RewardData? other) => other?.RewardType == RewardType;
}

/// <summary>An amount of one of the pets' currencies. Nothing offers it to a player who has not met the pets yet.</summary>
public abstract class PetCurrencyReward<T>(T data, IPetCurrencyService wallet, ITutorialService tutorial) : CurrencyReward<T>(data)
    where T : PetCurrencyRewardData
{
    protected abstract float PerDiamond { get; }

    public override bool IsAvailable() => tutorial.GetIsPetsCompleted();

    public override long GetDiamondsValue() => (long)MathF.Ceiling(rewardData.Amount / PerDiamond);

    protected override void OnClaim() => wallet.AddAmount(rewardData.Amount);

    protected override BigInteger GetBalance() => wallet.Amount;
}
