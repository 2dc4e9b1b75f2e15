/*
 * Pays pet food into its wallet on top of the shared pet currency reward, to which it adds the
 * food rate and a test of whether any pet can still grow.
 */
using Brimvale.Common.Economy;
using Brimvale.Common.Pets;
using Brimvale.Common.Tutorial;

namespace Brimvale.Features.Rewards.Providers;

public sealed class PetFoodRewardData(long amount) : AnyAmountRewardData(amount, ERewardType.PetFood);

public sealed class PetFoodReward(PetFoodRewardData data, IPetFoodService wallet, IEconomyService economy,
    ITutorialService tutorial, Lazy<IPetsService> pets) : PetCurrencyReward<PetFoodRewardData>(data, wallet, tutorial)
{
    /// <summary>
    /// A single pet below the top level is enough, and the pets service is resolved only when this
    /// is asked.
    /// </summary>
    public override bool IsOfUse() => pets.Value.AllPets.Any(pet => !pet.IsMaxLevel);

    /// <summary>
    /// Used as a divisor, so a higher rate makes the same food worth fewer diamonds.
    /// </summary>
    protected override float PerDiamond => economy.GetPetFoodPerDiamond();

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetPetFoodCurrencyType();
}

public sealed class PetFoodRewardDefinition : AmountRewardDefinition
{
    protected override IReward Create(IRewardsService rewards) => rewards.CreatePetFoodReward(_amount);
}
