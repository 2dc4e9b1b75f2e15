/*
 * Pays ever stones into their wallet; the shared pet currency reward handles availability and
 * value, and this code supplies the rate and the analytics name.
 */
using Brimvale.Common.Economy;
using Brimvale.Common.Pets;
using Brimvale.Common.Tutorial;

namespace Brimvale.Features.Rewards.Providers;

public sealed class EverStonesRewardData(long amount) : AnyAmountRewardData(amount, ERewardType.EverStones);

public sealed class EverStonesReward(EverStonesRewardData data, IEverStonesService wallet, IEconomyService economy,
    ITutorialService tutorial) : PetCurrencyReward<EverStonesRewardData>(data, wallet, tutorial)
{
    /// <summary>
    /// Divides the amount, and the result is rounded up: at 10 per diamond, 25 stones are worth 3.
    /// </summary>
    protected override float PerDiamond => economy.GetEverStonesPerDiamond();

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetEverStoneCurrencyType();
}

public sealed class EverStonesRewardDefinition : AmountRewardDefinition
{
    protected override IReward Create(IRewardsService rewards) => rewards.CreateEverStonesReward(_amount);
}
