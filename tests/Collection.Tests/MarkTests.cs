/*
 * Fills a bag at random, follows the game's own recommendations and checks that the hero never
 * loses by it. Advice pairs the name of a mark with the action it suggests; the main test picks
 * one at random, carries it out, steps the world and compares Strength before and after.
 * WearWhatIsMarked follows the equip marks alone and fails when they go round in circles. The
 * other tests build small bags by hand, where the right marks are known beforehand.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;
using Brimvale.Common.Currencies;
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using Brimvale.Common.Pets;
using Brimvale.Common.PlayerLevel;
using Brimvale.UI.HeroesPanel;

namespace Brimvale.Collection.Tests;

/// <summary>
/// Whatever a mark recommends must leave the hero at least as strong, in numbers and in the rarities and powers of his gear.
/// A new mark that recommends something is one more line in <see cref="Advice"/>.
/// </summary>
public sealed class MarkTests : IDisposable
{
    readonly TestGame _game = new TestGame().WithTeam("Pip", "Huff").SavesLoaded().WithLevelOf(FeatureEnum.Pets);
    /// <summary>
    /// The fixed seed keeps the draws the same from run to run. An added or removed draw shifts all
    /// later bags.
    /// </summary>
    readonly Random _random = new(7);

    IGearService Gear => _game.Get<IGearService>();
    IPetsService Team => _game.Get<IPetsService>();
    IHeroServiceItem Hero => _game.Get<IHeroesService>().GetHeroServiceItem(_game.Get<IMainChapterService>().GetEquippedHeroId())!;

    string Worn => string.Join(", ", Gear.EquippedItems.Select(item =>
        $"{item.Definition.GetDefinitionId()} {item.RarityDefinition.Rarity}+{PowersOf(item)}"));

    public void Dispose() => _game.Dispose();

    [Fact]
    public void WhoFollowsTheMarksNeverGetsWeaker()
    {
        HashSet<string> followed = [];
        for (var bag = 0; bag < 30; bag++)
        {
            FillTheBag();
            // The advice is gathered anew for each step, because following one mark can clear or
            // raise others; an empty list ends the bag early.
            for (var step = 0; step < 12 && Advice().ToArray() is [_, ..] advice; step++)
            {
                var (mark, follow) = advice[_random.Next(advice.Length)];
                var (before, wornBefore) = (Strength(), Worn);
                follow();
                _game.World.Step();
                followed.Add(mark);
                Assert.False(Strength().Zip(before).Any(pair => pair.First < pair.Second),
                    $"{mark}: {string.Join(" | ", before)} became {string.Join(" | ", Strength())}\n{wornBefore}\n{Worn}");
            }

            WearWhatIsMarked();
        }

        // Each kind must have come up at least once, or a mark that never shows would pass
        // unnoticed. A new name in Advice has to be added here too, in sorted order.
        Assert.Equal(["gear to wear", "level of a hero", "level of a pet", "level of a slot", "room for a pet"], followed.Order());
    }

    [Fact]
    public void TheMarksPutOnTheWholeOfARarerSet()
    {
        EmptyTheBag();
        foreach (var slot in Enum.GetValues<GearSlotType>()) Gear.EquipItem(Add(Gear.AllSetDefinitions[0], slot, "gear-common"));
        // ToList adds the pieces now and once; a lazy query would add new ones each time it is
        // enumerated.
        var bought = Enum.GetValues<GearSlotType>().Select(slot => Add(Gear.AllSetDefinitions[1], slot, "gear-epic")).ToList();
        WearWhatIsMarked();
        Assert.All(bought, piece => Assert.True(piece.IsEquipped));
    }

    /// <summary>
    /// The S-grade ring is Rare, 2, with one power, so it counts 3: Epic with 3 ties and isn't
    /// marked, Legendary with 4 is. Enhanced, the ring counts 4, and then Legendary ties and just
    /// Mythic with 5 beats it.
    /// </summary>
    [Theory]
    [InlineData("gear-epic", false, false)]
    [InlineData("gear-legendary", true, false)]
    [InlineData("gear-mythic", true, true)]
    public void ARarerPieceIsMarkedUnlessItCostsAsManyPowers(string rarity, bool beatsOnePower, bool beatsTwo)
    {
        EmptyTheBag();
        var rare = Gear.AddSGradeItem(Gear.GetSGradeDefinitionForSetAndSlot(Gear.AllSetDefinitions[0], GearSlotType.Ring));
        Gear.EquipItem(rare);
        var next = Add(Gear.AllSetDefinitions[1], GearSlotType.Ring, rarity);
        var marks = _game.Get<IGearNotificationsService>();
        Assert.Equal(beatsOnePower, marks.GetItemEquipNotificationState(next));

        _game.Get<IGearEnhanceService>().EnhanceWithoutConsuming(rare);
        Assert.Equal(beatsTwo, marks.GetItemEquipNotificationState(next));
    }

    /// <summary>
    /// An S-grade piece has one power even at enchantment level 0; other pieces have none.
    /// </summary>
    static int PowersOf(IGearServiceItem item) => item is ISGradeGearServiceItem sGrade ? sGrade.SGradeEnchantmentLevel + 1 : 0;

    IGearServiceItem Add(IGearSetDefinition set, GearSlotType slot, string rarity) => Gear.AddRegularItem(
        Gear.GetDefinitionForSetAndSlot(set, slot), Gear.AllRarityDefinitions.First(each => each.GetDefinitionId() == rarity));

    /// <summary>Until no mark is left, which must be so before any piece has had its second turn.</summary>
    void WearWhatIsMarked()
    {
        var marks = _game.Get<IGearNotificationsService>();
        // The budget is one turn a piece: with 6 pieces, a seventh mark fails the test instead of
        // looping for ever.
        for (var left = Gear.AllItems.Count; Gear.AllItems.FirstOrDefault(marks.GetItemEquipNotificationState) is { } next; left--)
        {
            Assert.True(left > 0, $"The marks go on for ever: {Worn}");
            Gear.EquipItem(next);
        }
    }

    /// <summary>
    /// Evaluated lazily, so the caller gathers it into an array before following anything; an
    /// action could otherwise change what is still being walked.
    /// </summary>
    IEnumerable<(string Mark, Action Follow)> Advice()
    {
        var (gear, pets) = (_game.Get<IGearNotificationsService>(), _game.Get<IPetNotificationsService>());
        foreach (var item in Gear.AllItems.ToArray())
        {
            if (gear.GetItemEquipNotificationState(item)) yield return ("gear to wear", () => Gear.EquipItem(item));
            // The level belongs to the slot, so pieces that merely lie in the bag are not asked.
            if (item.IsEquipped && gear.GetItemLevelUpNotificationState(item))
                yield return ("level of a slot", () => Gear.LevelUpSlotForItem(item));
        }

        if (pets.EquipSlotAvailable)
        {
            // First throws when there is no spare pet, so an available slot must mean that one is
            // there.
            var (room, next) = (Team.GetFirstEmptyEquipableSlotServiceItem()!, Team.OwnedPets.First(pet => !pet.IsEquipped));
            yield return ("room for a pet", () => room.EquipPet(next));
        }

        foreach (var pet in Team.OwnedPets.Where(pet => pets.GetPetNotificationStatesProvider(pet)!.LevelUpAvailable))
            yield return ("level of a pet", () => pet.TryLevelUp(null));
        if (Hero.CanLevelUp()) yield return ("level of a hero", () => Hero.TryPurchaseLevelUp(null, EAnalyticsPlacementType.auto_resolve));
    }

    /// <summary>
    /// The two numbers are compared apart, so a gain in power can't hide a loss in the worn gear.
    /// There, a Rare S-grade piece with two powers counts 2 + 2 = 4.
    /// </summary>
    BigFloat[] Strength() =>
    [
        _game.Get<IPlayerPowerService>().GetHeroTruePower(Hero.GetDefinition(), includePetsFeature: true),
        Gear.EquippedItems.Sum(item => item.RarityDefinition.Rarity + PowersOf(item)),
    ];

    void EmptyTheBag()
    {
        // Copied first, because removing a piece changes the list being walked.
        foreach (var item in Gear.RegularItems.ToArray()) Gear.RemoveRegularItem(item);
        foreach (var item in Gear.SGradeItems.ToArray()) Gear.RemoveSGradeItem(item);
    }

    void FillTheBag()
    {
        EmptyTheBag();
        for (var i = 0; i < 25; i++)
            Gear.AddRegularItem(Pick(Gear.RegularGearDefinitions), Pick(Gear.AllRarityDefinitions));
        for (var i = 0; i < 4; i++)
        {
            var item = Gear.AddSGradeItem(Pick(Gear.SGradeGearDefinitions));
            for (var power = _random.Next(4); power > 0; power--) Gear.IncreaseSGradeItemEnchantmentLevel(item);
        }

        // Mostly of one set, as players do.
        var set = Pick(Gear.AllSetDefinitions);
        foreach (var slot in Enum.GetValues<GearSlotType>())
        {
            Gear.SetSlotLevel(slot, _random.Next(1, 90));
            _game.Get<IDesignsService>().SetDesignsAmount(slot, 300);
            Gear.AddRegularItem(Gear.GetDefinitionForSetAndSlot(set, slot), Pick(Gear.AllRarityDefinitions));
            var others = Gear.AllItems.Where(item => item.Definition.SlotType == slot).ToArray();
            // Three times in four a piece of the chosen set is worn; the one added just above
            // guarantees that First finds a match.
            Gear.EquipItem(_random.Next(4) > 0 ? others.First(item => item.Definition.SetDefinition == set) : Pick(others));
        }

        // Emptying the slots gives the room mark a chance in each new bag. The copies, food,
        // coins, tokens and cards are there to pay for the level marks.
        foreach (var slot in Team.AllSlots) slot.UnequipPet();
        foreach (var pet in Team.OwnedPets) pet.AddCopies(5);
        _game.Get<IPetFoodService>().AddAmount(500);
        _game.Get<ICoinsService>().SetAmount(10_000_000);
        _game.Get<IHeroTokensService>().SetAmount(100_000);
        Hero.SetLevel(_random.Next(1, 20));
        Hero.SetHeroCards(Hero.GetMaxHeroCardsHeroCanHave());
    }

    T Pick<T>(IReadOnlyList<T> choices) => choices[_random.Next(choices.Count)];
}
