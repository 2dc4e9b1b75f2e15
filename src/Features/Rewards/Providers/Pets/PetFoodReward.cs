using Brimvale.Common.Economy;
using Brimvale.Common.Pets;
using Brimvale.Common.Tutorial;

namespace Brimvale.Features.Rewards.Providers;

public sealed class PetFoodRewardData(long amount) : PetCurrencyRewardData(amount, ERewardType.PetFood);

public sealed class PetFoodReward(PetFoodRewardData data, IPetFoodService wallet, IEconomyService economy,
    ITutorialService tutorial) : PetCurrencyReward<PetFoodRewardData>(data, wallet, tutorial)
{
    protected override float PerDiamond => economy.GetPetFoodPerDiamond();

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetPetFoodCurrencyType();
}

public sealed class PetFoodRewardDefinition : RewardDefinition
{
    int _amount;

    public override IEnumerable<IReward> GetReward(Container container)
    {
        yield return container.Resolve<IRewardsService>().CreatePetFoodReward(_amount);
    }
}
