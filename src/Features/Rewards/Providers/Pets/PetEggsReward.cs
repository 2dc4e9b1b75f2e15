/*
 * Pays pet eggs into their wallet, leaving availability and value to the shared pet currency
 * reward, and adds a check of whether eggs still serve the player.
 */
using Brimvale.Common.Economy;
using Brimvale.Common.Pets;
using Brimvale.Common.Tutorial;

namespace Brimvale.Features.Rewards.Providers;

public sealed class PetEggsRewardData(long amount) : AnyAmountRewardData(amount, ERewardType.PetEggs);

public sealed class PetEggsReward(PetEggsRewardData data, IPetEggsService wallet, IEconomyService economy,
    ITutorialService tutorial, Lazy<IPetsService> pets) : PetCurrencyReward<PetEggsRewardData>(data, wallet, tutorial)
{
    /// <summary>
    /// False once all pets are at the top level, and also if there are none.
    /// </summary>
    public override bool IsOfUse() => pets.Value.AllPets.Any(pet => !pet.IsMaxLevel);

    /// <summary>
    /// Eggs per diamond, not diamonds per egg: the base divides by it.
    /// </summary>
    protected override float PerDiamond => economy.GetPetEggsPerDiamond();

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetPetEggCurrencyType();
}

public sealed class PetEggsRewardDefinition : AmountRewardDefinition
{
    protected override IReward Create(IRewardsService rewards) => rewards.CreatePetEggsReward(_amount);
}
