/*
 * Pays blue stars into their wallet: the definition has the rewards service make the reward, and
 * the reward supplies the base class with the payment, the balance and the analytics name.
 */
using System.Numerics;
using Brimvale.Common.PlayerLevel;

namespace Brimvale.Features.Rewards.Providers;

public sealed class BlueStarsRewardData(long amount) : AmountRewardData<long>(amount, ERewardType.BlueStar);

/// <summary>
/// Overrides no diamonds value, so the one of the base class stands.
/// </summary>
public sealed class BlueStarsReward(BlueStarsRewardData data, IBlueStarsService wallet) : CurrencyReward<BlueStarsRewardData>(data)
{
    protected override void OnClaim() => wallet.AddAmount(rewardData.Amount);

    protected override BigInteger GetBalance() => wallet.GetAmount();

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetBlueStarCurrencyType();
}

public sealed class BlueStarsRewardDefinition : AmountRewardDefinition
{
    protected override IReward Create(IRewardsService rewards) => rewards.CreateBlueStarsReward(_amount);
}
