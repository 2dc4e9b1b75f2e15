/*
 * Exercises the barracks of the league: which troops are unlocked and placed, what slots, levels
 * and charms cost, which novelties are marked and how two saves merge. The tests work through the
 * game's services, and Restart disposes the game and starts another on the same folder to show
 * what was saved. Units, Keys and Gnawer look up the current game at each use, but a slot or troop
 * held in a local belongs to the game it came from and must be fetched again after a restart.
 */
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Pantheon;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Tutorial;
using Brimvale.Common.Units;
using Brimvale.Features.Pantheon;

namespace Brimvale.Pantheon.Tests;

public sealed class BarracksTests : IDisposable
{
    readonly TemporaryFolder _folder = new();
    /// <summary>
    /// Not readonly, since Restart replaces it. Dispose ends the game before the folder, because
    /// the game keeps its data there.
    /// </summary>
    TestGame _game;

    public BarracksTests() => _game = Start();

    IPantheonUnitsService Units => _game.Get<IPantheonUnitsService>();
    ICharmKeysService Keys => _game.Get<ICharmKeysService>();
    IPantheonUnitServiceItem Gnawer => Units.GetUnitServiceItem("en_gnawer")!;

    public void Dispose()
    {
        _game.Dispose();
        _folder.Dispose();
    }

    [Fact]
    public void ANewPlayerHasOneTroopInEachPlace()
    {
        Assert.Equal(["bo_miller", "en_broodox", "en_mourner", "en_gnawer", "en_slinger"],
            Units.AllSlots.Select(slot => slot.EquippedPantheonUnitServiceItem?.DefinitionId));
        // Of 29 troops, the five unlocked are as many as the places listed above. The check after
        // it makes sure that the drawing of each troop, locked ones too, exists among the
        // characters.
        Assert.Equal((29, 5), (Units.AllUnits.Count, Units.UnlockedUnits.Count));
        Assert.All(Units.AllUnits, unit => Assert.True(_game.World.Characters.Contains(_game.Get<IPantheonUnitDefinitionsProvider>()
            .GetPantheonUnitDefinition(unit.DefinitionId)!.GetDisplayUnitDrawing())));
    }

    [Fact]
    public void SlotLevelAndCharmEachTakeTheirCurrencyAndLast()
    {
        // The sums cover what succeeds below and no more: one slot, two levels and one charm take
        // 2 of 3 keys, 350 of 400 stars and 300 of 350 coins, leaving 1, 50 and 50.
        Keys.SetAmount(3);
        _game.Get<IYellowStarsService>().SetAmount(400);
        _game.Get<ICoinsService>().SetAmount(350);
        var slot = Gnawer.AllModifierSlots[1];

        // The order matters: a level needs an unlocked slot, and a slot can be unlocked only once.
        Assert.Equal("Not yet unlocked", Try(slot.TryLevelUp));
        Assert.Equal("", Try(slot.TryUnlock));
        Assert.Equal("Already unlocked", Try(slot.TryUnlock));
        Assert.Equal("Not enough currency", Try(Gnawer.AllModifierSlots[2].TryUnlock));
        // Two levels are paid for and the third is refused, so the slot goes from level 1 to the 3
        // that is read after the restart.
        Assert.Equal(["", "", "Not enough currency"], [Try(slot.TryLevelUp), Try(slot.TryLevelUp), Try(slot.TryLevelUp)]);
        Assert.Equal("", Try(slot.GetModifierServiceItem("charm-fang")!.TryUnlock));
        Assert.Equal("Not enough currency", Try(slot.GetModifierServiceItem("charm-acorn")!.TryUnlock));
        // This charm is refused because it isn't available yet, which is a different answer from
        // the lack of currency just before.
        Assert.Equal("Not yet available for unlock", Try(slot.GetModifierServiceItem("charm-burr")!.TryUnlock));
        slot.EquipModifier(slot.GetModifierServiceItem("charm-fang"));

        Restart();
        slot = Gnawer.AllModifierSlots[1];
        Assert.Equal((3, "charm-fang", true), (slot.Level, slot.EquippedModifierServiceItem?.DefinitionId, slot.IsUnlocked));
        Assert.Equal((1, 50, 50),
            (Keys.GetAmount(), _game.Get<IYellowStarsService>().GetAmount(), (int)_game.Get<ICoinsService>().GetAmount()));
    }

    [Fact]
    public void OnlyAnUnlockedTroopOfItsKindTakesAPlace()
    {
        var place = Units.GetSlotServiceItem(UnitGradeType.Boss, UnitAttackType.Ranged)!;
        var toad = Units.GetUnitServiceItem("bo_toadking")!;
        // The toad is still locked, so this does nothing. The gnawer is unlocked but no boss, so
        // it is turned away too, and one assertion covers both refusals.
        place.EquipPantheonUnit(toad);
        toad.TryUnlock();
        place.EquipPantheonUnit(Gnawer);
        Assert.Equal("bo_miller", place.EquippedPantheonUnitServiceItem!.DefinitionId);

        place.EquipPantheonUnit(toad);
        Restart();
        // Asked for as ranged before and as melee now, the place is the same: bosses share one
        // place whatever their attack.
        place = Units.GetSlotServiceItem(UnitGradeType.Boss, UnitAttackType.Melee)!;
        Assert.Equal("bo_toadking", place.EquippedPantheonUnitServiceItem?.DefinitionId);
        Assert.Contains("bo_toadking", _game.Get<IPantheonService>().GetUnitsToSpawnForBotLane().Select(unit => unit.GetDefinitionId()));
    }

    [Fact]
    public void ASaveThatIsFarAlreadyGetsItsTroopsAndKeysOnce()
    {
        // As if the levels had been reached before they brought anything for the league
        _game.Get<IPlayerLevelService>().SetLastLevelSeen(45);
        // With nothing marked as received, the next start owes the keys for all the levels already
        // reached.
        Keys.SetBlueStarsKeysReceived(0);

        // As if the barracks' save had been lost after the armoury's lesson
        _game.Get<ITutorialService>().SetPantheonArmoryCompleted(true);

        Restart();
        // The first start hands over 12 keys and brings the unlocked troops to 18. The second must
        // find that recorded and leave the keys at 12.
        Assert.Equal((12, 18), (Keys.GetAmount(), Units.UnlockedUnits.Count));
        Restart();
        Assert.Equal(12, Keys.GetAmount());
    }

    [Fact]
    public void TheMarkOfANewTroopGoesWithAClickAndThatOfACharmWhenItIsSeen()
    {
        var news = _game.Get<IPantheonNotificationsService>();
        // The charms a new player starts with count as news, so they are marked as seen to begin
        // without any notification.
        foreach (var charm in Gnawer.AllModifierSlots[0].AllModifiers) charm.MarkAsSeen();
        Assert.False(news.HasAnyNotification());

        Units.GetUnitServiceItem("en_newt")!.TryUnlock();
        Assert.True(news.HasNewUnitsNotification());
        news.ProcessPantheonUnitClicked("en_newt");
        Assert.False(news.HasAnyNotification());

        // This score brings a new charm but no troop, so there is news in general and none about
        // units.
        _game.Get<IPantheonSeasonService>().SetScore(700);
        Assert.Equal((true, false), (news.HasAnyNotification(), news.HasNewUnitsNotification()));
    }

    [Fact]
    public void TwoDevicesKeepTheBestOfBoth()
    {
        var (own, theirs) = (Barracks("charm-fang", level: 2, "en_gnawer"), Barracks("charm-acorn", level: 4, "en_husk"));
        theirs.Units[0].IsFavorite = true;
        theirs.Units.Add(new("en_newt", EPantheonUnitState.Unlocked));

        own.MergeWith(theirs);

        var slot = own.Units[0].ModifierSlots[0];
        // Each value has its own rule: the higher level wins (4 over 2), the own charm stays in
        // its slot, and a favourite on either side is a favourite.
        Assert.Equal((4, "charm-fang", true), (slot.Level, slot.EquippedModifierDefinitionId, own.Units[0].IsFavorite));
        // The troop in the place comes from the other device, unlike the charm above, and a troop
        // that only the other device has is added. Seen charms are united, the own ones first.
        Assert.Equal((2, "en_husk"), (own.Units.Count, own.Slots[0].EquippedUnitDefinitionId));
        Assert.Equal(["charm-fang", "charm-acorn"], own.ModifiersGeneralData.SeenModifiers);

        static PantheonUnitsData Barracks(string charm, int level, string equipped) => new()
        {
            Units =
            [
                new("en_gnawer", EPantheonUnitState.Unlocked)
                {
                    ModifierSlots =
                        [new(0, EPantheonUnitModifierSlotState.Unlocked) { Level = level, EquippedModifierDefinitionId = charm }],
                },
            ],
            Slots = [new("slot-melee", equipped)],
            ModifiersGeneralData = new() { SeenModifiers = [charm] },
        };
    }

    /// <summary>
    /// The answer must come within the call, or result is still null and reading its message
    /// throws. An empty message means success.
    /// </summary>
    static string Try(Action<Action<PurchaseResult>> purchase)
    {
        PurchaseResult? result = null;
        purchase(answer => result = answer);
        return result!.Message;
    }

    void Restart()
    {
        // A moment is played before the game ends so that the last changes can reach the folder.
        _game.World.Run(0.1f);
        _game.Dispose();
        _game = Start();
    }

    TestGame Start() => new TestGame(dataFolder: _folder.Path).SavesLoaded();
}
