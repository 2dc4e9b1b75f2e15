/*
 * Gives an amount of one kind of mining tool. The tools service holds the stock: OnClaim raises it
 * and GetBalance reads it, both by the ToolType in the data. The same type selects the diamond
 * value and the analytics currency, so all four must keep using it.
 */
using System.Numerics;
using Brimvale.Common.Currencies;
using Brimvale.Common.Mining;

namespace Brimvale.Features.Rewards.Providers;

public sealed class SpecificMiningToolRewardData(int amount, MiningToolType toolType)
    : AmountRewardData<int>(amount, ERewardType.MiningTool), ISpecificMiningToolRewardInfo
{
    public MiningToolType ToolType = toolType;

    /// <summary>
    /// Boxed as an object, an enum still compares by value, so two rewards for the same tool have
    /// equal subjects.
    /// </summary>
    protected override object Subject => ToolType;

    public MiningToolType GetMiningToolType() => ToolType;
}

public sealed class SpecificMiningToolReward(SpecificMiningToolRewardData data, IMiningToolsService tools,
    ICurrencyConversionService conversion) : CurrencyReward<SpecificMiningToolRewardData>(data)
{
    public override long GetDiamondsValue() => conversion.GetDiamondsForMiningTool(rewardData.Amount, rewardData.ToolType);

    protected override void OnClaim() => tools.IncreaseMiningToolAmount(rewardData.ToolType, rewardData.Amount);

    protected override BigInteger GetBalance() => tools.GetMiningToolAmount(rewardData.ToolType);

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetMiningToolCurrencyType(rewardData.ToolType);
}

public sealed class SpecificMiningToolRewardDefinition : RewardDefinition
{
    MiningToolType toolType;
    int _amount;

    public override IEnumerable<IReward> GetReward(Container container)
    {
        yield return container.Resolve<IRewardsService>().CreateSpecificMiningToolReward(_amount, toolType);
    }
}
