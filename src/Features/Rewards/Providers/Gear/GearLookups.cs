using Brimvale.Common.Definitions;
using Brimvale.Common.Gear;

namespace Brimvale.Features.Rewards.Providers;

/// <summary>Finds what a reward's record names; a name that is unknown is a failure.</summary>
static class GearLookups
{
    public static T GetGear<T>(this IReadOnlyList<T> definitions, string id) where T : IGearDefinition => Get(definitions, "Gear", id);

    public static IGearRarityDefinition GetRarity(this IGearService gear, string id) => Get(gear.AllRarityDefinitions, "Rarity", id);

    public static IGearRarityDefinition GetRarity(this IGearService gear, int rank) =>
        gear.AllRarityDefinitions.First(rarity => rarity.Rarity == rank);

    /// <summary>Whether the best piece that there may be could still rise in that slot.</summary>
    public static bool CanSlotGrow(this IGearService gear, GearSlotType slot) =>
        gear.GetSlotLevel(slot) < gear.AllRarityDefinitions.Max(rarity => rarity.MaxLevel);

    public static IReward CreateSpecificGearReward(this IRewardsService rewards, IGearDefinition piece, IGearRarityDefinition rarity) =>
        rewards.CreateSpecificGearReward(piece.GetDefinitionId(), rarity.GetDefinitionId());

    static T Get<T>(IReadOnlyList<T> definitions, string kind, string id) where T : IDefinitionIdProvider =>
        definitions.FirstOrDefault(definition => definition.GetDefinitionId() == id)
        ?? throw new KeyNotFoundException($"{kind} definition with id {id} not found");
}
