/*
 * Adds copies of one pet, found by the id in the record each time it is needed. A pet that is not
 * found makes the reward unavailable and worth 0.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.Pets;

namespace Brimvale.Features.Rewards.Providers;

public sealed class SpecificPetCopyRewardData(string petId, int amount)
    : AmountRewardData<int>(amount, ERewardType.SpecificPetCopy), ISpecificPetCopyRewardInfo
{
    public string PetId = petId;

    protected override object Subject => PetId;

    public string GetPetId() => PetId;
}

/// <summary>Copies of one pet, the first of which makes it the player's.</summary>
public sealed class SpecificPetCopyReward(SpecificPetCopyRewardData data, IPetsService pets, ICurrencyConversionService conversion)
    : CompoundReward<SpecificPetCopyRewardData>(data)
{
    /// <summary>
    /// Tolerates a missing record, so availability can be asked without one.
    /// </summary>
    IPetServiceItem? Pet => pets.GetPetServiceItem(rewardData?.PetId);

    public override bool IsAvailable() => Pet != null;

    public override long GetDiamondsValue() => Pet is { } pet
        ? conversion.GetDiamondsForSpecificRarityPetCopyAmount(pet.PetDefinition.GetRarityDefinition().Value, rewardData.Amount)
        : 0;

    protected override IRewardInfo? OnClaim()
    {
        // An unknown pet or an amount below 1 changes nothing, and null is returned in place of
        // the record.
        if (Pet is not { } pet || rewardData.Amount < 1) return null;
        pet.AddCopies(rewardData.Amount);
        return rewardData;
    }
}
