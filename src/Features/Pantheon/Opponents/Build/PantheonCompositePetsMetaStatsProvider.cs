/*
 * Works out a pet team's modifiers from plain pet, slot and build data.
 * GetMetaStatAttributeModifiers finds the equipped pets, has BuildBasicModifiersForPet raise the
 * basic stats of each, adds these up by attribute and appends the remaining build stats. Nothing
 * is cached, so each call computes everything again.
 */
using Brimvale.Common.Pets;

namespace Brimvale.Features.Pantheon.Opponents;

/// <summary>
/// What a team of pets gives its hero. Each brings its rarity's basic stats, raised by the passives of all owned pets, by its own build and
/// by its level. What the builds hold of other stats goes to the hero as it is.
/// </summary>
public sealed class PantheonCompositePetsMetaStatsProvider(IReadOnlyList<PantheonPetState> pets, IReadOnlyList<PantheonPetSlotState> slots,
    IReadOnlyDictionary<string, IReadOnlyList<PantheonPetBuildSlotState>> buildSlotsByPet, IPetsDefinitionProvider petsDefinitionProvider,
    IPetsBuildStatDefinitionProvider petsBuildStatDefinitionProvider) : AFixedMetaStatsProvider
{
    const int LevelsPerPassive = 5;

    public override IEnumerable<MetaStatModifier> GetMetaStatAttributeModifiers()
    {
        var equipped = GetEquippedPetStates();
        var merged = new Dictionary<StatAttribute, MetaStatModifier>();
        foreach (var basic in equipped.SelectMany(BuildBasicModifiersForPet))
        {
            // Adds to the object made for the first pet with this attribute, whose type and source
            // id stay: 10 and 15 become one modifier of 25.
            if (!merged.TryAdd(basic.StatAttribute, basic)) merged[basic.StatAttribute].Modifier.Value += basic.Modifier.Value;
        }

        // A build stat that matches a basic stat of its pet has already raised it as a percentage,
        // so passing it on as well would count it twice.
        var rolled = equipped.SelectMany(pet => BuildModifiersOf(pet.DefinitionId));
        return [.. merged.Values, .. rolled.Where(modifier => !merged.ContainsKey(modifier.StatAttribute))];
    }

    List<PantheonPetState> GetEquippedPetStates()
    {
        // The last entry wins if a pet id is repeated. Slots without a known pet are skipped.
        var known = new Dictionary<string, PantheonPetState>();
        foreach (var pet in pets) known[pet.DefinitionId] = pet;
        return [.. slots.Select(slot => known.GetValueOrDefault(slot.EquippedPetDefinitionId)).OfType<PantheonPetState>()];
    }

    IEnumerable<MetaStatModifier> BuildBasicModifiersForPet(PantheonPetState pet)
    {
        if (petsDefinitionProvider.GetPetDefinition(pet.DefinitionId)?.GetRarityDefinition() is not { } rarity) yield break;

        var rolled = BuildModifiersOf(pet.DefinitionId).ToList();
        // The rate is a fraction, turned into percent here, and level 1 adds nothing: a rate of
        // 0.02 at level 11 gives 0.02 * 100 * 10 = 20.
        var byLevel = rarity.BasicStatsBonusPerLevel * 100 * (pet.Level - 1);
        // If the rarity lists an attribute more than once, its last entry counts.
        foreach (var basic in rarity.BasicStatsBonus.Modifiers.GroupBy(modifier => modifier.StatAttribute).Select(same => same.Last()))
        {
            // Passives, level and build are added up first and applied once: 10 + 20 + 5 = 35
            // percent turns a basic 200 into 270.
            var percent = PassivesOf(basic.StatAttribute) + byLevel;
            foreach (var modifier in rolled)
            {
                if (modifier.StatAttribute == basic.StatAttribute) percent += modifier.Modifier.Value;
            }
            yield return new(basic.StatAttribute, new StatModifier(basic.Value * (1 + percent / 100), basic.Type), pet.DefinitionId);
        }
    }

    /// <summary>
    /// Sums over owned pets whether or not they are equipped, so a pet outside the team still
    /// strengthens it.
    /// </summary>
    BigFloat PassivesOf(StatAttribute attribute)
    {
        var sum = BigFloat.Zero;
        foreach (var pet in pets)
        {
            if (pet.State != EPetState.Owned || petsDefinitionProvider.GetPetDefinition(pet.DefinitionId) is not { } definition) continue;
            // Each step reached adds its own bonus: a pet at level 12 brings those of levels 5 and
            // 10, one at level 4 none.
            for (var level = LevelsPerPassive; level <= pet.Level; level += LevelsPerPassive)
            {
                var passive = definition.GetRarityDefinition().GetPassiveBonusForLevel(level);
                foreach (var modifier in passive?.Modifiers ?? [])
                {
                    if (modifier.StatAttribute == attribute) sum += modifier.Value;
                }
            }
        }
        return sum;
    }

    /// <summary>
    /// A pet without build data gives an empty sequence.
    /// </summary>
    IEnumerable<MetaStatModifier> BuildModifiersOf(string petId) =>
        buildSlotsByPet.GetValueOrDefault(petId, []).Select(CreateBuildModifier).OfType<MetaStatModifier>();

    /// <summary>
    /// Null for an unknown stat or a grade that the stat lacks; BuildModifiersOf filters it out.
    /// </summary>
    MetaStatModifier? CreateBuildModifier(PantheonPetBuildSlotState slot) =>
        petsBuildStatDefinitionProvider.GetPetBuildStatDefinition(slot.EquippedBuildStatId) is { } stat
        && stat.HasGrade(slot.EquippedBuildStatGradeId)
            ? stat.CreateAttributeStatModifier(stat.GetDefinitionId(), slot.EquippedBuildStatGradeId, slot.EquippedBuildStatPercentile)
            : null;
}
