/*
 * Turns the raw storage of up to two players into one PantheonBotSnapshot. BuildSnapshotInstance
 * reads each document by its storage key through DeserializeStorageData and hands it to its own
 * Build method, or to the gear reader. Each document fails alone: spoilt pets leave the hero and
 * the troops intact, and the part concerned is returned with its first argument false. The Build
 * methods drop repeated entries first, then look up what is left in this game's services and
 * definitions. No state is kept between calls.
 */
using Brimvale.Common.Data;
using Brimvale.Common.Heroes;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Pets;
using Brimvale.Common.Units;

namespace Brimvale.Features.Pantheon.Opponents;

/// <summary>
/// Makes a snapshot from other players' saves, and trusts none of it. What this game doesn't know is left out, levels are held within
/// what it allows, and of everything that has one place only the first entry counts.
/// </summary>
public sealed class PantheonBotSnapshotBuilder(IJsonSerializer serializer, PantheonBotSnapshotGearReader gear, IHeroesService heroes,
    IPetsService pets, IPetsBuildService petBuilds, IPetsDefinitionProvider petDefinitions, IPantheonUnitsService troops,
    IPantheonUnitDefinitionsProvider troopDefinitions, IPantheonUnitSlotDefinitionsProvider troopSlots)
{
    /// <summary>In characters. The server sends no larger ones, but it may be anybody's.</summary>
    const int LargestDocument = 256 * 1024;

    /// <summary>
    /// The highest $format that is accepted. A document without one keeps the field's default of 1
    /// and passes, while a 2 is refused even if its text could be read.
    /// </summary>
    const int KnownFormat = 1;

    /// <param name="targetScore">The opponent's blue stars.</param>
    /// <param name="blueStarsStorage">Hero, gear and pets; nothing if nobody was found, or couldn't be read.</param>
    /// <param name="pantheonStorage">Cards and troops.</param>
    public PantheonBotSnapshot BuildSnapshotInstance(string opponentHeroDefinitionId, long targetScore, string blueStarsSourceUserId,
        string pantheonSourceUserId, Dictionary<string, string>? blueStarsStorage, Dictionary<string, string>? pantheonStorage) => new(
            $"{blueStarsSourceUserId}|{pantheonSourceUserId}",
            new PantheonBotSnapshotBlueStarsData(targetScore),
            BuildHero(DeserializeStorageData<StrangersHeroes>(blueStarsStorage, "HeroesData"), opponentHeroDefinitionId),
            gear.Read(DeserializeStorageData<StrangersGear>(blueStarsStorage, "GearData")),
            BuildPets(DeserializeStorageData<StrangersPets>(blueStarsStorage, "PetsData")),
            BuildPetBuilds(DeserializeStorageData<StrangersPetBuilds>(blueStarsStorage, "PetsBuildData")),
            BuildCards(DeserializeStorageData<StrangersCards>(pantheonStorage, "PantheonHeroSelectedCardsData")),
            BuildTroops(DeserializeStorageData<StrangersTroops>(pantheonStorage, "PantheonUnitsData")));

    /// <summary>Nothing for a document that is missing, spoilt, too large or from a newer game.</summary>
    internal T? DeserializeStorageData<T>(Dictionary<string, string>? storageByKey, string storageKey) where T : AStrangersDocument
    {
        // One pattern covers no storage at all, a missing key, empty text and text of more than
        // 262,144 characters. The length is checked before parsing, so an oversized text costs no
        // parsing work.
        if (storageByKey?.GetValueOrDefault(storageKey) is not { Length: > 0 and <= LargestDocument } text) return null;
        try
        {
            // The type pattern also turns away a null result, which is what the JSON text "null"
            // gives.
            return serializer.Deserialize<T>(text) is { Format: <= KnownFormat } document ? document : null;
        }
        catch (Exception)
        {
            // Whatever the reader finds wrong with a stranger's text, there is just nothing to be had from it.
            return null;
        }
    }

    PantheonBotSnapshotHeroData BuildHero(StrangersHeroes? document, string opponentHeroId)
    {
        // False tells a document that couldn't be had from one that was read and is merely empty,
        // which gives true.
        if (document == null) return new(false, 0, []);

        var owned = document.Heroes.DistinctBy(hero => hero.AnyId).ToList();
        // A match on DefinitionId wins over one on Id, wherever they stand in the list. The second
        // search is for entries that carry the hero's id only in Id.
        var opponent = owned.Find(hero => hero.DefinitionId == opponentHeroId) ?? owned.Find(hero => hero.Id == opponentHeroId);
        // Level 0 is kept for a hero that the save doesn't hold. One that is held gets at least 1:
        // with a maximum of 100, a saved -3 becomes 1 and a saved 500 becomes 100.
        var level = opponent == null ? 0 : Math.Clamp(opponent.Level, 1, heroes.GetMaxHeroLevel());
        // Perks are gathered for all heroes in the save, not just for the opponent's.
        return new(true, level, [.. owned.SelectMany(BuildPerks)]);
    }

    // A hero wears one talent, one skill and one permanent card.
    IEnumerable<PantheonBotSnapshotHeroPerkData> BuildPerks(StrangersHeroes.Hero hero)
    {
        if (heroes.GetHeroDefinition(hero.AnyId) is not { } definition) yield break;

        // Repeats must go before ToDictionary, which throws on a second equal key, and the lists
        // joined in PerksOf may name the same perk more than once.
        var known = PerksOf(definition).DistinctBy(perk => perk.GetDefinitionId()).ToDictionary(perk => perk.GetDefinitionId());
        var worn = new HashSet<EHeroPerkType>();
        foreach (var perk in hero.Perks.DistinctBy(perk => perk.PerkId))
        {
            if (!known.TryGetValue(perk.PerkId, out var perkDefinition)) continue;
            var kind = perkDefinition.GetPerkType();
            // Bonuses and ultimate cards need no place. For other kinds, Add returns false once
            // the kind is taken, so of two equipped talents the first stays equipped and the
            // second doesn't. IsEquipped is tested before Add so that a perk that isn't worn can't
            // use up the place.
            var hasPlace = kind is EHeroPerkType.HeroBonus or EHeroPerkType.UltimateCard || (perk.IsEquipped && worn.Add(kind));
            // A perk that lost its place is still listed, only as not equipped.
            yield return new(definition.GetDefinitionId(), perk.PerkId, perk.IsEquipped && hasPlace);
        }
    }

    static IEnumerable<IHeroPerkDefinition> PerksOf(IHeroDefinition hero) =>
    [
        .. hero.GetTalents(), .. hero.GetSkills(), .. hero.GetPermaCards(deckbuilding: false), .. hero.GetPermaCards(deckbuilding: true),
        .. hero.GetBonuses(), .. hero.GetUltimateSkills(),
    ];

    PantheonBotSnapshotPetsData BuildPets(StrangersPets? document)
    {
        if (document == null) return new(false, [], []);

        // The saved state is reduced to two values: anything above 0 counts as owned, and 0 or
        // less as not owned. Pets that FindPet refuses are left out altogether.
        var owned = from pet in document.Pets.DistinctBy(pet => pet.DefinitionId)
                    let definition = FindPet(pet.DefinitionId)
                    where definition != null
                    select new PantheonBotSnapshotPetData(pet.DefinitionId, Math.Clamp(pet.Level, 1, definition.MaxLevel),
                        (int)(pet.State > 0 ? EPetState.Owned : EPetState.NotOwned));
        // Remembers which pets already have a slot, so that one pet can't stand in two. The query
        // below changes this set while it runs, so it must be enumerated only once, as the return
        // does; on a second pass each pet would seem taken and its slot would come out empty.
        var inTheTeam = new HashSet<string>();
        // Unknown slots are filtered out before Add is reached, so they can't claim a pet. If
        // slots 0 and 1 both name the same pet, the one listed first gets it and the other is
        // kept, but empty.
        var slots = from slot in document.Slots.DistinctBy(slot => slot.SlotIndex)
                    where pets.AllSlots.Any(known => known.SlotIndex == slot.SlotIndex)
                    let takesIt = FindPet(slot.EquippedPetDefinitionId) != null && inTheTeam.Add(slot.EquippedPetDefinitionId)
                    select new PantheonBotSnapshotPetSlotData(slot.SlotIndex, takesIt ? slot.EquippedPetDefinitionId : "");
        return new(true, [.. owned], [.. slots]);
    }

    /// <summary>
    /// Gives null both for an id without a definition and for a pet actor, so callers need only one
    /// check.
    /// </summary>
    IPetDefinition? FindPet(string id) => petDefinitions.GetPetDefinition(id) is { } pet && !pet.IsPetActor() ? pet : null;

    PantheonBotSnapshotPetsBuildData BuildPetBuilds(StrangersPetBuilds? document)
    {
        if (document == null) return new(false, []);
        // The pet's own service item serves as the template for its slots. A pet without one is
        // skipped, while a pet whose slots are all refused stays with an empty list.
        return new(true,
        [
            .. from build in document.PetBuilds.DistinctBy(build => build.PetDefinitionId)
            let own = petBuilds.GetPetBuildServiceItem(build.PetDefinitionId)
            where own != null
            select new PantheonBotSnapshotPetBuildData(build.PetDefinitionId,
                [.. build.CurrentBuildSlots.DistinctBy(slot => slot.BuildSlotIndex).Where(slot => Takes(own, slot)).Select(Roll)]),
        ]);
    }

    /// <summary>
    /// A slot needs an index that the pet has and a stat that offers the saved grade. An unknown
    /// stat makes the expression null, and comparing with true turns that into a refusal.
    /// </summary>
    bool Takes(IPetBuildServiceItem own, StrangersPetBuilds.Slot slot) =>
        own.CurrentBuildSlots.Any(known => known.BuildSlotIndex == slot.BuildSlotIndex)
        && petBuilds.GetPetBuildStatDefinition(slot.EquippedBuildStatId)?.HasGrade(slot.EquippedBuildStatGradeId) == true;

    static PantheonBotSnapshotPetBuildSlotData Roll(StrangersPetBuilds.Slot slot)
    {
        var percentile = slot.EquippedBuildStatPercentile;
        // NaN needs its own test because Math.Clamp hands it back unchanged, and it would spread
        // into whatever is calculated from it. Other values are held to 0 to 1, so 1.7 becomes 1
        // and infinity does too.
        return new(slot.BuildSlotIndex, slot.EquippedBuildStatId, slot.EquippedBuildStatGradeId,
            float.IsNaN(percentile) ? 0 : Math.Clamp(percentile, 0, 1));
    }

    // What a hero may begin with is known where the hero is made.
    static PantheonBotSnapshotPantheonHeroSelectedCardsData BuildCards(StrangersCards? document) => new(document != null,
    [
        .. from slot in document?.HeroSelectedCardSlots.DistinctBy(slot => (slot.HeroId, slot.SlotIndex)) ?? []
        where slot.HeroId != ""
        select new PantheonBotSnapshotPantheonHeroSelectedCardSlotData(slot.HeroId, slot.SlotIndex, slot.EquippedCardDefinitionId),
    ]);

    PantheonBotSnapshotPantheonUnitsData BuildTroops(StrangersTroops? document)
    {
        if (document == null) return new(false, [], []);

        // The error log is switched off because a troop that this game doesn't know is an expected
        // case here, not a fault in its definitions.
        var units = from troop in document.Units.DistinctBy(troop => troop.DefinitionId)
                    let own = troops.GetUnitServiceItem(troop.DefinitionId, logErrorIfNotFound: false)
                    where own != null
                    select new PantheonBotSnapshotPantheonUnitData(troop.DefinitionId, [.. BuildCharmSlots(troop, own)]);
        // Goes through this game's slots and not the saved ones, so the result has one entry for
        // each slot definition. Saved slots with other ids are ignored, and a troop that Takes
        // refuses is replaced by the default one.
        var slots = from place in troopSlots.GetPantheonUnitSlotDefinitions()
                    let sent = document.Slots.Find(slot => slot.DefinitionId == place.GetDefinitionId())?.EquippedUnitDefinitionId ?? ""
                    select new PantheonBotSnapshotPantheonUnitSlotData(
                        place.GetDefinitionId(), Takes(place, sent) ? sent : TroopOfEverybody(place));
        return new(true, [.. units], [.. slots]);
    }

    /// <summary>
    /// The grade must match in every case. The attack type is compared only outside the boss slot,
    /// so a boss of any attack type fits there.
    /// </summary>
    bool Takes(IPantheonUnitSlotDefinition place, string troopId) =>
        troopDefinitions.GetPantheonUnitDefinition(troopId) is { } troop && troop.UnitGradeType == place.GradeType
        && (place.GradeType == UnitGradeType.Boss || troop.UnitAttackType == place.AttackType);

    // A wave needs every kind. The stranger's game may have troops that this one doesn't know.
    string TroopOfEverybody(IPantheonUnitSlotDefinition place) => troopDefinitions
        .GetPantheonUnitDefinition(place.GradeType, place.AttackType, isUnlockedByDefault: true)?.GetDefinitionId() ?? "";

    /// <summary>
    /// Checks a troop's saved charm slots against those of its service item. Slots and charms that
    /// the item lacks are dropped, levels are held from 1 to the slot's maximum, and an equipped
    /// charm that the slot doesn't offer leaves the slot empty.
    /// </summary>
    static IEnumerable<PantheonBotSnapshotPantheonUnitModifierSlotData> BuildCharmSlots(
        StrangersTroops.Troop troop, IPantheonUnitServiceItem own) =>
        from slot in troop.ModifierSlots.DistinctBy(slot => slot.SlotIndex)
        let place = own.AllModifierSlots.FirstOrDefault(known => known.SlotIndex == slot.SlotIndex)
        where place != null
        let charms = from charm in slot.Modifiers.DistinctBy(charm => charm.DefinitionId)
                     where place.AllModifiers.Any(known => known.DefinitionId == charm.DefinitionId)
                     select new PantheonBotSnapshotPantheonUnitModifierData(charm.DefinitionId,
                         Math.Clamp(charm.State, (int)EPantheonUnitModifierState.Locked, (int)EPantheonUnitModifierState.Unlocked))
        select new PantheonBotSnapshotPantheonUnitModifierSlotData(slot.SlotIndex, Math.Clamp(slot.Level, 1, place.MaxLevel),
            (int)(slot.State > 0 ? EPantheonUnitModifierSlotState.Unlocked : EPantheonUnitModifierSlotState.Locked),
            place.AllModifiers.Any(known => known.DefinitionId == slot.EquippedModifierDefinitionId)
                ? slot.EquippedModifierDefinitionId
                : "",
            [.. charms]);
}
