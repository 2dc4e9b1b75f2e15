/*
 * Describes a pet summon from the kind asked for to its outcome. PetsSummonResult hands the
 * purchase result and message to its base class and adds the pets and rewards, so callers can
 * treat a summon as any other purchase.
 */
using Brimvale.Common.Costs;
using Brimvale.Common.Definitions;
using Brimvale.Common.Rewards;

namespace Brimvale.Common.Pets;

public enum EPetsSummonType
{
    /// <summary>
    /// Being -1, this is not the enum's default: an unset field holds 0, which is Rv.
    /// </summary>
    None = -1,
    Rv = 0,
    SmallPetEggs = 1,
    BigX1PetEggs = 3,
    BigX3PetEggs = 5,
    BigX5PetEggs = 7,
    BigX10PetEggs = 9,
    Cheat1000Copies = 11,
    Cheat10000Copies = 12,
}

/// <summary>What a battle shows of an equipped pet.</summary>
public sealed record PetMetaData(IDefinitionIdProvider IdObject, string Name, string Icon, int EquippedIndex);

/// <summary>How a summon ended, with what hatched.</summary>
public sealed class PetsSummonResult(EPurchaseResult result, string message, IPetServiceItem? newPetSummoned,
    IPetServiceItem? bestPetSummoned, List<IRewardInfo> rewards) : PurchaseResult(result, message)
{
    public IPetServiceItem? NewPetSummoned { get; } = newPetSummoned;
    public IPetServiceItem? BestPetSummoned { get; } = bestPetSummoned;
    public List<IRewardInfo> Rewards { get; } = rewards;

    /// <summary>
    /// Both pets are null and the reward list is new and empty, so callers can loop over Rewards
    /// without checking for failure first.
    /// </summary>
    public static PetsSummonResult Fail(string errorMessage) => new(EPurchaseResult.Failure, errorMessage, null, null, []);
}
