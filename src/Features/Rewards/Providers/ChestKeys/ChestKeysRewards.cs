/*
 * Pays chest keys of three grades, rare, epic and S, through one keys service. The grades share a
 * record class, in which the reward type tells them apart, and each has a reward class that calls
 * its own add, balance and price methods. The abstract definition hands its amount to a subclass,
 * which only chooses the grade that the rewards service is to create.
 */
using System.Numerics;
using Brimvale.Common.Currencies;
using Brimvale.Common.Economy;

namespace Brimvale.Features.Rewards.Providers;

/// <summary>The record of all three grades of key.</summary>
public sealed class ChestKeysRewardData(uint amount, ERewardType rewardType) : AmountRewardData<uint>(amount, rewardType);

/// <summary>
/// The record's reward type is not checked here. The class alone decides which keys are paid, so
/// whoever creates the reward must make the two agree.
/// </summary>
public sealed class RareChestKeysReward(ChestKeysRewardData data, IChestKeysService keys, IEconomyService economy)
    : CurrencyReward<ChestKeysRewardData>(data)
{
    /// <summary>
    /// The economy prices rare keys under the name of blue ones. The cast makes the product a long:
    /// 3 keys at 50 diamonds are worth 150.
    /// </summary>
    public override long GetDiamondsValue() => rewardData.Amount * (long)economy.GetBlueKeyDiamondsCost();
    protected override void OnClaim() => keys.AddRareKeysAmount(rewardData.Amount);
    protected override BigInteger GetBalance() => keys.GetRareKeysAmount();
    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetRareCrateKeyCurrencyType();
}

public sealed class EpicChestKeysReward(ChestKeysRewardData data, IChestKeysService keys, IEconomyService economy)
    : CurrencyReward<ChestKeysRewardData>(data)
{
    /// <summary>
    /// Epic keys are priced under the name of purple ones.
    /// </summary>
    public override long GetDiamondsValue() => rewardData.Amount * (long)economy.GetPurpleKeyDiamondsCost();
    protected override void OnClaim() => keys.AddEpicKeysAmount(rewardData.Amount);
    protected override BigInteger GetBalance() => keys.GetEpicKeysAmount();
    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetEpicCrateKeyCurrencyType();
}

public sealed class SChestKeysReward(ChestKeysRewardData data, IChestKeysService keys, IEconomyService economy)
    : CurrencyReward<ChestKeysRewardData>(data)
{
    public override long GetDiamondsValue() => rewardData.Amount * economy.GetSKeyDiamondsCost();
    protected override void OnClaim() => keys.AddSKeysAmount(rewardData.Amount);
    protected override BigInteger GetBalance() => keys.GetSKeysAmount();
    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetSKeyCurrencyType();
}

public abstract class AChestKeysRewardDefinition : RewardDefinition
{
    /// <summary>
    /// Unsigned, so a definition can't hold a negative number of keys.
    /// </summary>
    uint _amount;

    /// <summary>
    /// An iterator, so the reward is made when the result is enumerated and not at the call.
    /// </summary>
    public override IEnumerable<IReward> GetReward(Container container)
    {
        yield return Create(container.Resolve<IRewardsService>(), _amount);
    }

    protected abstract IReward Create(IRewardsService rewards, uint amount);
}

public sealed class RareChestKeyRewardDefinition : AChestKeysRewardDefinition
{
    protected override IReward Create(IRewardsService rewards, uint amount) => rewards.CreateRareChestKeysReward(amount);
}

public sealed class EpicChestKeysRewardDefinition : AChestKeysRewardDefinition
{
    protected override IReward Create(IRewardsService rewards, uint amount) => rewards.CreateEpicChestKeysReward(amount);
}

public sealed class SChestKeysRewardDefinition : AChestKeysRewardDefinition
{
    protected override IReward Create(IRewardsService rewards, uint amount) => rewards.CreateSChestKeysReward(amount);
}
