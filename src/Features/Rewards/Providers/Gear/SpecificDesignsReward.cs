/*
 * Pays designs for one gear slot into the designs wallet. The record holds the amount and the
 * slot, and the reward uses that slot for the payment, the balance, the analytics name and the
 * question of whether the designs are of use.
 */
using System.Numerics;
using Brimvale.Common.Currencies;
using Brimvale.Common.Gear;

namespace Brimvale.Features.Rewards.Providers;

public sealed class SpecificDesignsRewardData(int amount, GearSlotType gearSlotType)
    : AmountRewardData<int>(amount, ERewardType.SpecificDesigns), ISpecificDesignsRewardInfo
{
    public GearSlotType GearSlotType = gearSlotType;

    /// <summary>
    /// Tells the base record what the amount counts, which the amount and the reward type alone
    /// don't say.
    /// </summary>
    protected override object Subject => GearSlotType;

    public GearSlotType GetGearSlotType() => GearSlotType;
}

public sealed class SpecificDesignsReward(SpecificDesignsRewardData data, IDesignsService wallet, ICurrencyConversionService conversion,
    Lazy<IGearService> gear) : CurrencyReward<SpecificDesignsRewardData>(data)
{
    /// <summary>
    /// False once the slot has reached the highest level that any rarity allows: with a top level
    /// of 50, a slot at 49 still counts.
    /// </summary>
    public override bool IsOfUse() => gear.Value.CanSlotGrow(rewardData.GearSlotType);

    public override long GetDiamondsValue() => conversion.GetDiamondsForDesignsAmount(rewardData.Amount);

    protected override void OnClaim() => wallet.AddDesigns(rewardData.GearSlotType, rewardData.Amount);

    protected override BigInteger GetBalance() => wallet.GetDesignsAmount(rewardData.GearSlotType);

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetDesignCurrencyType(rewardData.GearSlotType);
}

public sealed class SpecificDesignRewardDefinition : RewardDefinition
{
    GearSlotType _gearSlotType;
    int _amount;

    public override IEnumerable<IReward> GetReward(Container container)
    {
        yield return container.Resolve<IRewardsService>().CreateSpecificDesignsReward(_amount, _gearSlotType);
    }
}
