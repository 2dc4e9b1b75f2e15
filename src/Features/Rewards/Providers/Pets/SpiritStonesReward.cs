/*
 * Pays spirit stones into their wallet; value and availability come from the shared pet currency
 * reward, to which this code hands the wallet, the tutorial service and the rate.
 */
using Brimvale.Common.Economy;
using Brimvale.Common.Pets;
using Brimvale.Common.Tutorial;

namespace Brimvale.Features.Rewards.Providers;

public sealed class SpiritStonesRewardData(long amount) : AnyAmountRewardData(amount, ERewardType.SpiritStones);

public sealed class SpiritStonesReward(SpiritStonesRewardData data, ISpiritStonesService wallet, IEconomyService economy,
    ITutorialService tutorial) : PetCurrencyReward<SpiritStonesRewardData>(data, wallet, tutorial)
{
    /// <summary>
    /// The base divides by this and rounds up, so even one stone is worth at least 1 diamond.
    /// </summary>
    protected override float PerDiamond => economy.GetSpiritStonesPerDiamond();

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetSpiritStoneCurrencyType();
}

public sealed class SpiritStonesRewardDefinition : AmountRewardDefinition
{
    protected override IReward Create(IRewardsService rewards) => rewards.CreateSpiritStonesReward(_amount);
}
