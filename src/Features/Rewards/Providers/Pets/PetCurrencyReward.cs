using Brimvale.Common.Pets;
using Brimvale.Common.Tutorial;

namespace Brimvale.Features.Rewards.Providers;

/// <summary>An amount of one of the pets' currencies. Nothing offers it to a player who has not met the pets yet.</summary>
public abstract class PetCurrencyReward<T>(T data, IPetCurrencyService wallet, ITutorialService tutorial) : WalletReward<T>(data, wallet)
    where T : AnyAmountRewardData
{
    protected abstract float PerDiamond { get; }

    public override bool IsAvailable() => tutorial.GetIsPetsCompleted();

    public override long GetDiamondsValue() => (long)MathF.Ceiling(rewardData.Amount / PerDiamond);
}
