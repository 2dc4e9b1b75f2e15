using Brimvale.Common.Economy;
using Brimvale.Common.Pets;
using Brimvale.Common.Tutorial;

namespace Brimvale.Features.Rewards.Providers;

public sealed class PetEggsRewardData(long amount) : AnyAmountRewardData(amount, ERewardType.PetEggs);

public sealed class PetEggsReward(PetEggsRewardData data, IPetEggsService wallet, IEconomyService economy,
    ITutorialService tutorial) : PetCurrencyReward<PetEggsRewardData>(data, wallet, tutorial)
{
    protected override float PerDiamond => economy.GetPetEggsPerDiamond();

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetPetEggCurrencyType();
}

public sealed class PetEggsRewardDefinition : AmountRewardDefinition
{
    protected override IReward Create(IRewardsService rewards) => rewards.CreatePetEggsReward(_amount);
}
