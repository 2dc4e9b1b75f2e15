using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Pets;

namespace Brimvale.Features.Pets;

/// <summary>
/// What the team gives the hero. Each pet brings its rarity's basic stats, raised by one sum of per cents: the passives of all owned
/// pets, the team's builds, and its own level. What the builds hold of other stats goes to the hero as it is.
/// </summary>
public sealed class PetsMetaStatsProvider : IMetaStatsProvider
{
    const string BasicSource = "pets_base_modifier";

    readonly IPetsService _pets;
    readonly IPetsBuildService _builds;
    readonly GameConfig _gameConfig;

    public PetsMetaStatsProvider(IPetsService pets, IPetsBuildService builds, GameConfig gameConfig)
    {
        (_pets, _builds, _gameConfig) = (pets, builds, gameConfig);
        pets.OnPetsListChanged += Announce;
        pets.OnAnyPetLevelChanged += Announce;
        pets.OnEquippedPetChanged += Announce;
        builds.OnAnyNewPetBuildApplied += Announce;
        builds.OnPetBuildsListChanged += Announce;
    }

    public event Action? OnStatsChanged;

    public IEnumerable<MetaStatModifier> GetMetaStatAttributeModifiers()
    {
        if (!_gameConfig.PetsConfig.IsEnabled) return [];

        var rolled = _pets.EquippedPets
            .SelectMany(pet => _builds.GetPetBuildServiceItem(pet.PetDefinition.GetDefinitionId())?.CurrentBuildSlots ?? [])
            .Select(slot => slot.CreateMetaStatModifier()).OfType<MetaStatModifier>().ToList();
        var basics = _pets.EquippedPets
            .SelectMany(pet => pet.PetDefinition.GetRarityDefinition().BasicStatsBonus.Modifiers, (pet, basic) => (pet, basic))
            .ToLookup(each => each.basic.StatAttribute);
        return
        [
            .. basics.Select(stat => Sum(stat.Key, stat.First().basic.Type, stat.Select(each => each.pet))),
            .. rolled.Where(modifier => !basics.Contains(modifier.StatAttribute)),
        ];
    }

    MetaStatModifier Sum(StatAttribute attribute, StatModType type, IEnumerable<IPetServiceItem> givers)
    {
        var shared = _pets.GetBasicPassivesAddPercentageStatValueFromAllPets(attribute)
            + _builds.GetBasicBuildsAddPercentageStatValueFromPets(attribute, _pets.EquippedPets);
        var sum = BigFloat.Zero;
        foreach (var pet in givers)
        {
            var percent = shared + pet.GetBasicRarityAddPercentageStatValueAtLevel(attribute, pet.Level);
            sum += pet.GetBaseBasicRarityStatValue(attribute) * (percent / 100 + 1);
        }

        return new MetaStatModifier(attribute, new StatModifier(sum, type), BasicSource);
    }

    void Announce() => OnStatsChanged?.Invoke();
}
