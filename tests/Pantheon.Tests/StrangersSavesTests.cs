/*
 * Feeds hand-written save documents to PantheonBotSnapshotBuilder and checks the opponent that
 * comes out. Build passes one set of documents for both source players, "a" and "b", along with a
 * hero and 900 blue stars. Unreadable documents must count as missing, while readable ones are cut
 * down to known items, allowed levels and existing places. Expected limits are taken from the
 * running game's own definitions, so the tests follow changes to most of the balance data.
 */
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using Brimvale.Common.MetaStats;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Pets;
using Brimvale.Features.Pantheon.Opponents;
using Newtonsoft.Json.Linq;

namespace Brimvale.Pantheon.Tests;

/// <summary>What other players' saves can do to a match: nothing but make an opponent as strong as the game allows.</summary>
public sealed class StrangersSavesTests : IDisposable
{
    readonly TestGame _game = new TestGame().SavesLoaded();

    PantheonBotSnapshotBuilder Builder => _game.Get<PantheonBotSnapshotBuilder>();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// The texts range from empty and half-written JSON to valid JSON with wrong types.
    /// 99999999999999999999 is more than a 64-bit integer can hold, and "$type" and "$ref" are
    /// names that Json.NET can treat as instructions.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("[1, 2]")]
    [InlineData("{ \"Heroes\": ")]
    [InlineData("{ \"Heroes\": \"all of them\", \"Pets\": 7, \"GearItems\": {}, \"Units\": true }")]
    [InlineData("{ \"$format\": 2 }")]
    [InlineData("{ \"$format\": 99999999999999999999 }")]
    [InlineData("{ \"$type\": \"System.IO.FileInfo\", \"$ref\": \"1\" }")]
    public void ADocumentThatCannotBeReadCountsAsMissing(string text)
    {
        var snapshot = Build(new() { ["HeroesData"] = text, ["GearData"] = text, ["PetsData"] = text, ["PantheonUnitsData"] = text });

        Assert.False(snapshot.Hero.HasRemoteData || snapshot.Gear.HasRemoteData || snapshot.Pets.HasRemoteData
            || snapshot.PantheonUnits.HasRemoteData);
        // What does not come from the documents, the joined user ids and the stars, must still be
        // there.
        Assert.Equal(("a|b", 900), (snapshot.SourceUserId, snapshot.BlueStars.Amount));
        // Bad input from another player is an expected case, so it must not be logged as an error
        // either.
        _game.ThrowOnErrors();
    }

    /// <summary>
    /// The document is well-formed and its hero list is merely empty, so its length of over 300,000
    /// characters is what gets it turned away.
    /// </summary>
    [Fact]
    public void AHugeDocumentIsNotEvenRead() => Assert.False(Build(new()
    {
        ["HeroesData"] = new JObject { ["Heroes"] = new JArray(), ["Padding"] = new string('x', 300_000) }.ToString(),
    }).Hero.HasRemoteData);

    [Fact]
    public void LevelsAndPlacesStayWithinWhatTheGameAllows()
    {
        var gear = _game.Get<IGearService>();
        // The second item is a pair of boots despite its variable's name. With a slot of its own
        // it can be worn beside the weapon.
        var (sword, sSword) = (gear.RegularGearDefinitions.First(item => item.SlotType == GearSlotType.Weapon),
            gear.SGradeGearDefinitions.First(item => item.SlotType == GearSlotType.Boots));
        var top = gear.AllRarityDefinitions.MaxBy(rarity => rarity.Rarity)!;
        var pet = _game.Get<IPetsDefinitionProvider>().GetPetsDefinitions().First(pet => !pet.IsPetActor());
        var (petId, swordId) = (pet.GetDefinitionId(), sword.GetDefinitionId());
        // Each list mixes one usable entry with broken ones: nulls, unknown ids, duplicates, and
        // numbers far outside their range. The usable entry must survive its neighbours.
        var snapshot = Build(new()
        {
            ["HeroesData"] = $$"""
                {
                  "Heroes": [null, {
                    "DefinitionId": "{{Hero.GetDefinitionId()}}", "Level": 2000000000,
                    "Perks": [null, { "PerkId": "of-the-gods", "IsEquipped": true }]
                  }]
                }
                """,
            ["GearData"] = $$"""
                {
                  "GearSlots": [{ "SlotType": 0, "Level": 2000000000 }, { "SlotType": 77, "Level": -4 }],
                  "GearItems": [
                    { "DescriptionId": "{{swordId}}", "Rarity": {{top.Rarity}}, "IsEquipped": true },
                    { "DescriptionId": "{{swordId}}", "Rarity": {{top.Rarity}}, "IsEquipped": true },
                    { "DescriptionId": "{{swordId}}", "Rarity": 4000, "IsEquipped": true },
                    { "DescriptionId": "excalibur", "IsEquipped": true }
                  ],
                  "SGradeItems": [{ "DefinitionId": "{{sSword.GetDefinitionId()}}", "EnchantmentLevel": 2000000000, "IsEquipped": true }]
                }
                """,
            ["PetsData"] = $$"""
                {
                  "Pets": [{ "DefinitionId": "{{petId}}", "Level": 2000000000, "State": 12 }, { "DefinitionId": "dragon" }],
                  "Slots": [
                    { "SlotIndex": 0, "EquippedPetDefinitionId": "{{petId}}" }, { "SlotIndex": 0, "EquippedPetDefinitionId": "{{petId}}" },
                    { "SlotIndex": 1, "EquippedPetDefinitionId": "{{petId}}" }, { "SlotIndex": 500, "EquippedPetDefinitionId": "{{petId}}" }
                  ]
                }
                """,
        });

        // The level of two billion is cut to the hero's maximum, and the unknown perk is dropped.
        Assert.Equal((_game.Get<IHeroesService>().GetMaxHeroLevel(), 0), (snapshot.Hero.SelectedHeroLevel, snapshot.Hero.Perks.Count));
        // Of four worn swords one remains: the second is a duplicate, the third has rarity 4000
        // and the fourth has an unknown id. Its level comes from gear slot 0, cut to what the
        // rarity allows.
        Assert.Equal([new EquippedRegularGearItemInfo(swordId, top.Rarity, top.MaxLevel)], snapshot.Gear.EquippedRegularGearItems);
        var worn = Assert.Single(snapshot.Gear.EquippedSGearItems);
        // The save has no level for the boots' slot, so they stay at level 1. The enchantment ends
        // at the number of bonuses that the definition lists.
        Assert.Equal((2, 1, sSword.EnhancementBonuses.Count), (worn.RarityIndex, worn.Level, worn.EnchantmentLevel));
        // State 12 does not exist and falls back to Owned, and the unknown dragon disappears.
        Assert.Equal([(petId, pet.MaxLevel, (int)EPetState.Owned)], snapshot.Pets.Pets
            .Select(owned => (owned.DefinitionId, owned.Level, owned.State)));
        // The pet keeps the first slot that names it. Slot 1 stays but is emptied, since one pet
        // cannot be in two slots, and slot 500 is left out.
        Assert.Equal([petId, ""], snapshot.Pets.Slots.Select(slot => slot.EquippedPetDefinitionId));
    }

    /// <summary>
    /// The same boots are worn twice, once by the player through the gear service and once by the
    /// opponent through a save, and must yield equal modifiers at the same slot level.
    /// </summary>
    [Fact]
    public void GearOfTheTopGradeDoesForAnOpponentWhatItDoesForThePlayer()
    {
        var gear = _game.Get<IGearService>();
        var boots = gear.AddSGradeItem(gear.SGradeGearDefinitions.First(item => item.SlotType == GearSlotType.Boots));
        gear.EquipItem(boots);
        var snapshot = Build(new()
        {
            ["GearData"] = $$"""
                {
                  "GearSlots": [{ "SlotType": {{(int)GearSlotType.Boots}}, "Level": {{boots.GetMaxLevel()}} }],
                  "SGradeItems": [{ "DefinitionId": "{{boots.Definition.GetDefinitionId()}}", "IsEquipped": true }]
                }
                """,
        });
        // The opponent's modifiers are read before the player's slot is raised, so their level can
        // only come from the save.
        var theirs = Describe(snapshot.Gear.MetaStatModifiers);
        gear.SetSlotLevel(GearSlotType.Boots, boots.GetMaxLevel());

        // Without this check two empty lists would pass as equal.
        Assert.True(theirs.Count > 2);
        Assert.Equal(Describe(gear.GetMetaStatsProvider().GetMetaStatAttributeModifiers()), theirs);

        // Sorted texts make the comparison independent of the order in which modifiers are listed.
        static List<string> Describe(IEnumerable<MetaStatModifier> modifiers) =>
            [.. modifiers.Select(modifier => $"{modifier.StatAttribute} {modifier.Modifier.Type} {modifier.Modifier.Value}").Order()];
    }

    /// <summary>
    /// The save puts the same toad in each place and gives it four charm slots, three of which
    /// break a rule.
    /// </summary>
    [Fact]
    public void EveryPlaceHasATroopOfItsKindAndEachWearsACharmOnlyOnce()
    {
        var places = _game.Get<IPantheonUnitSlotDefinitionsProvider>().GetPantheonUnitSlotDefinitions();
        var troops = _game.Get<IPantheonUnitsService>();
        var toad = troops.GetUnitServiceItem("bo_toadking")!;
        var charm = toad.AllModifierSlots[0].AllModifiers[0].DefinitionId;
        var snapshot = Build(new()
        {
            ["PantheonUnitsData"] = new JObject
            {
                ["Units"] = new JArray(new JObject
                {
                    ["DefinitionId"] = toad.DefinitionId,
                    ["ModifierSlots"] = new JArray(
                        CharmSlot(0, 900, charm), CharmSlot(0, 1, charm), CharmSlot(40, 1, charm), CharmSlot(1, -3, "spell")),
                }),
                ["Slots"] = new JArray(places.Select(place => new JObject
                {
                    ["DefinitionId"] = place.GetDefinitionId(),
                    ["EquippedUnitDefinitionId"] = toad.DefinitionId,
                })),
            }.ToString(),
        });

        // The toad keeps the first place, and the other four are filled with other troops instead
        // of copies or gaps.
        Assert.Equal(["bo_toadking", "en_broodox", "en_mourner", "en_gnawer", "en_slinger"],
            snapshot.PantheonUnits.Slots.Select(slot => slot.EquippedUnitDefinitionId));
        // Slot 0 keeps its first entry with level 900 cut to the maximum, and its repetition is
        // dropped, as is slot 40. Slot 1 is raised from level -3 to 1 and loses the unknown charm.
        Assert.Equal([(0, toad.AllModifierSlots[0].MaxLevel, charm), (1, 1, "")], Assert.Single(snapshot.PantheonUnits.Units).ModifierSlots
            .Select(slot => (slot.SlotIndex, slot.Level, slot.EquippedModifierDefinitionId)));
    }

    /// <summary>
    /// The charm is listed under Modifiers as well as worn, so "spell" is refused for being unknown
    /// and not for being absent from the save.
    /// </summary>
    static JObject CharmSlot(int index, int level, string charm) => new()
    {
        ["SlotIndex"] = index,
        ["Level"] = level,
        ["State"] = 1,
        ["EquippedModifierDefinitionId"] = charm,
        ["Modifiers"] = new JArray(new JObject { ["DefinitionId"] = charm, ["State"] = 2 }),
    };

    IHeroDefinition Hero => _game.Get<IHeroesService>().GetHeroDefinitions()[0];

    /// <summary>
    /// Documents that a test leaves out of the dictionary are simply missing for the builder.
    /// </summary>
    PantheonBotSnapshot Build(Dictionary<string, string> saves) =>
        Builder.BuildSnapshotInstance(Hero.GetDefinitionId(), 900, "a", "b", saves, saves);
}
