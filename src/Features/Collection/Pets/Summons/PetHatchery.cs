/*
 * Draws a summon's copies one by one, first a rarity by its chance at the given summon level and
 * then a pet of that rarity, and claims each copy as a reward. It neither takes payment nor counts
 * the copies; PetsSummonService does both around the call to Hatch.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Pets;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.Pets;

/// <summary>Draws the copies of a summon that is paid for, and hands them out.</summary>
public sealed class PetHatchery(Lazy<IPetsService> pets, Lazy<IRewardsService> rewards, IRandom random)
{
    public PetsSummonResult Hatch(int copies, int summonLevel)
    {
        // ToList fixes the draw; without it each later pass over the sequence would draw other
        // pets.
        var drawn = Enumerable.Range(0, copies).Select(_ => Draw(summonLevel)).ToList();
        // Has to come before the copies are granted, since claiming may change a pet's state and a
        // new pet would no longer be recognised.
        var newPet = Rarest(drawn.Where(pet => pet.State != EPetState.Owned));
        List<IRewardInfo> infos = [.. drawn.SelectMany(Grant)];
        // The last pet is filled only when nothing new was drawn, so a result highlights either a
        // new pet or the rarest known one.
        return new PetsSummonResult(EPurchaseResult.Success, "", newPet, newPet == null ? Rarest(drawn) : null, infos);
    }

    IPetServiceItem Draw(int summonLevel)
    {
        var rarity = random.Draw(pets.Value.AllRarityDefinitions, each => each.GetSummonChanceForSummonLevel(summonLevel));
        return random.Pick(pets.Value.AllPets.Where(pet => pet.PetDefinition.GetRarityDefinition() == rarity).ToList());
    }

    List<IRewardInfo> Grant(IPetServiceItem pet) => rewards.Value.CreateSpecificPetCopyReward(pet.PetDefinition, 1)
        .Claim(EAnalyticsPlacementType.pets_summon, EAnalyticsRewardSourceType.gameplay);

    static IPetServiceItem? Rarest(IEnumerable<IPetServiceItem> pets) => pets.MaxBy(pet => pet.PetDefinition.GetRarityDefinition().Value);
}
