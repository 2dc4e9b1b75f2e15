/*
 * Tests the armoury, its barracks and the starting cards through the real interface, and checks
 * the services behind it for the result. Each test has its own game at home with 24 chapters won.
 * OpenBarracks goes through OpenArmoury, which first marks the league's lessons as done, so that
 * the tests meet no tutorial unless they want one. PressAll and PressCharm wait a second after
 * each press, so the next press finds the screen that the last one opened.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.PanelService;
using Brimvale.Common.Pantheon;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Tutorial;
using Brimvale.Common.Units;
using Brimvale.Engine.Interface;
using Brimvale.Features.Sequence;
using Brimvale.UI.Pantheon;
using Brimvale.UI.Widgets;

namespace Brimvale.Screens.Tests.League;

/// <summary>The armoury in the whole game, with the troops and charms of the real barracks.</summary>
public sealed class ArmouryTests : IDisposable
{
    readonly TestGame _game = new TestGame().AtHome(chaptersWon: 24);

    InterfaceDriver Player => _game.Player;
    ITutorialService Tutorial => _game.Get<ITutorialService>();
    IPantheonUnitsService Units => _game.Get<IPantheonUnitsService>();
    IPantheonNotificationsService Notifications => _game.Get<IPantheonNotificationsService>();
    IPantheonUnitServiceItem Gnawer => Units.GetUnitServiceItem("en_gnawer")!;
    IPantheonUnitServiceItem Hound => Units.GetUnitServiceItem("en_packhound")!;

    /// <summary>
    /// Looking for errors here gives every test that check at its end, and it has to come before
    /// the game is gone.
    /// </summary>
    public void Dispose()
    {
        _game.ThrowOnErrors();
        _game.Dispose();
    }

    [Fact]
    public void AfterTwoMatchesTheLessonSendsTheFirstRecruitIntoTheOpponentsLane()
    {
        // Only the league's earlier lessons are marked as done. The armoury's own stays open, as
        // it is the one under test.
        KnowTheLeague();
        var season = _game.Get<IPantheonSeasonService>();
        // Two wins are entered straight into the season, which saves playing two matches before
        // the lesson is due.
        for (var match = 0; match < 2; match++) season.ProcessMatchResult(victoryWaves: 2, losingWave: 0, isWin: true);
        _game.WithLessons();
        Player.Press("leagueTab");
        _game.World.Run(1);
        Tutorial.RunSequence([_game.Get<PantheonArmorySequenceTrigger>()]);

        var pressed = new Pupil(_game).Follow();

        Assert.Equal("armoury barracks pick equip", pressed);
        Assert.True(Tutorial.GetPantheonArmoryCompleted() && Hound.IsEquipped);
        // The troop has to reach the list that is sent into the other lane, not just carry the
        // mark of being equipped.
        Assert.Contains(_game.Get<IPantheonService>().GetUnitsToSpawnForBotLane(), unit => unit.GetDefinitionId() == "en_packhound");
        Assert.False(Notifications.HasNewUnitsNotification());
    }

    [Fact]
    public void ThePlaceAndTheFilterOfAKindBelongTogether()
    {
        OpenBarracks();
        Assert.Contains("(5/29)", Player.VisibleTexts);
        // The same button works as a switch: the first press narrows the list to the niche's kind,
        // the second brings all troops back.
        Player.Press("five/melee/pick");
        _game.World.Run(1);
        Assert.Equal((true, false), (Player.Sees("league.barracks.melee"), Player.Sees("league.barracks.all")));
        Player.Press("five/melee/pick");
        _game.World.Run(1);
        Assert.True(Player.Sees("league.barracks.all"));

        Player.Press("favourites");
        _game.World.Run(1);
        Assert.True(Player.Sees("league.barracks.noFavourites"));
        // The mark is set through the service while the filtered list is open, so the list has to
        // notice the change by itself. One favourite then makes the count (1/1).
        Gnawer.SetFavorite(true);
        _game.World.Run(1);
        Assert.Contains("(1/1)", Player.VisibleTexts);
    }

    [Fact]
    public void ANewTroopIsMarkedUntilItIsClickedAndEquippedFromItsNiche()
    {
        // Both calls come before the barracks open, so the mark is there when the list is first
        // shown.
        Hound.TryUnlock();
        Hound.MarkNotificationAsNew();
        OpenBarracks();
        Assert.True(Player.Sees("league.new"));

        Player.Press("Pack Hound");
        _game.World.Run(1);
        Assert.Equal((false, false), (Player.Sees("league.new"), Hound.HasNewNotification));
        Player.Press("equip");
        _game.World.Run(1);

        // Equipping also closes the details, and the next check asks the niche itself, so troop
        // and slot must agree.
        Assert.Equal((true, false), (Hound.IsEquipped, Player.Sees("details")));
        Assert.Equal(Hound, Units.GetSlotServiceItem(UnitGradeType.Normal, UnitAttackType.Melee)!.EquippedPantheonUnitServiceItem);
    }

    [Fact]
    public void SlotsLevelsAndCharmsEachTakeTheirCurrency()
    {
        // The amounts are chosen to run out. Opening the second slot and raising it use both keys
        // and 100 of the 150 stars, and the 50 left are too few for another upgrade. The fang
        // takes 300 of the 310 coins, and the 10 left can't pay for the next charm, which leads to
        // the exchange.
        _game.Get<ICharmKeysService>().SetAmount(2);
        _game.Get<IYellowStarsService>().SetAmount(150);
        _game.Get<ICoinsService>().SetAmount(310);
        OpenBarracks();
        Assert.True(Notifications.HasAnyNotification());
        PressAll("Gnawer", "details", "secondSlot", "unlock", "upgrade");
        Assert.Equal((0, 50), (_game.Get<ICharmKeysService>().GetAmount(), _game.Get<IYellowStarsService>().GetAmount()));
        Assert.False(Player.CanPress("upgrade"));

        PressCharm("charm-fang");
        PressAll("buy");
        Assert.Equal(10, _game.Get<ICoinsService>().GetAmount());
        // The charm is pressed a second time because buying doesn't equip it. Only now does its
        // button offer that.
        PressCharm("charm-fang");
        PressAll("equip");

        // Index 1 is the second slot, the one that was opened above. It stands at level 2 after
        // the one upgrade.
        var slot = Gnawer.AllModifierSlots[1];
        Assert.Equal((true, 2, "charm-fang"), (slot.IsUnlocked, slot.Level, slot.EquippedModifierServiceItem?.DefinitionId));
        Assert.Contains("+9% Attack", Player.VisibleTexts);

        // Coins that are missing can be exchanged, and the charm still waits.
        PressCharm("charm-acorn");
        Player.Press("buy");
        _game.World.Run(1);
        Assert.True(_game.Get<IPanelService>().IsOpen<ICurrencyExchangePanel>());

        // A charm that was looked at is new in no slot of any troop.
        Assert.False(Notifications.HasAnyNotification());
    }

    [Fact]
    public void CharmsThatWereSeenNoLongerMarkTheTroopsBehind()
    {
        OpenBarracks();
        Assert.NotEqual(0, MarkedTroops());
        // Only one troop's first slot is opened, yet the marks must vanish from all troops, since
        // a charm counts as seen everywhere.
        PressAll("Gnawer", "details", "firstSlot", "back", "close");
        Assert.Equal(0, MarkedTroops());
    }

    [Fact]
    public void StartingCardsFitTheirEnergyAndAFullHandSwapsOne()
    {
        OpenArmoury();
        PressAll("startingCards");
        var hero = _game.Get<IPantheonHeroSelectionService>().GetPlayerHeroDefinition(EPantheonGameModeType.Main)!.GetDefinitionId();
        var slots = _game.Get<IPantheonHeroSelectedCardsService>().GetAllCardSlotsForHero(hero);
        // All slots must be filled at the start. That is why the new card has to ask for a place
        // below, and PriceOf relies on it too.
        Assert.All(slots, slot => Assert.False(string.IsNullOrEmpty(slot.EquippedCardDefinitionId)));

        // The path keeps the search to the grid, as opposed to cards shown elsewhere. No prices
        // are compared: it is the first card that isn't dimmed, so the choice follows the grid's
        // order.
        var cheapest = _game.World.FindAll<UIPantheonHeroCardItem>().First(card => card.Object.Path.Contains("grid") && !card.IsDimmed);
        var id = cheapest.SkillCardDefinition.GetDefinitionId();
        Player.Press(cheapest.GetComponent<Box>()!);
        _game.World.Run(1);
        PressAll("action");
        Assert.True(Player.Sees("league.cards.chooseSlot"));
        PressAll("third");

        // The slots were fetched before the swap and are read again after it, so they must show
        // the change. Index 2 is the button "third".
        Assert.Equal((id, false), (slots[2].EquippedCardDefinitionId, Player.Sees("league.cards.chooseSlot")));
        Assert.True(slots.Sum(slot => PriceOf(hero, slot)) <= _game.Get<IPantheonService>().PreselectedHeroCardsEnergyLimit);
    }

    [Fact]
    public void ALevelThatWasReachedBeforeTheLeagueStillBringsItsTroops()
    {
        using var saves = new TemporaryFolder();
        // The inner block closes this game before the next ones open the same folder.
        using (var before = new TestGame(dataFolder: saves.Path).AtHome(chaptersWon: 24))
        {
            var levels = before.Get<IPlayerLevelService>();
            // Together these lines build the save of a player who has the stars of level 44 and
            // has already seen that level, but has received no keys for it.
            before.Get<IBlueStarsService>().SetAmount(levels.GetRequiredStarsAtLevel(44));
            levels.SetLastLevelSeen(44);
            before.Get<ICharmKeysService>().SetBlueStarsKeysReceived(0);
            before.World.Run(1);
        }

        var owned = new List<(int Troops, long Keys)>();
        // The first start has to hand out what was missed, and the second must find the same 17
        // troops and 8 keys. A higher count would mean that the gifts were given twice.
        for (var start = 0; start < 2; start++)
        {
            using var after = new TestGame(dataFolder: saves.Path).AtHome();
            owned.Add((after.Get<IPantheonUnitsService>().UnlockedUnits.Count, after.Get<ICharmKeysService>().GetAmount()));
        }

        Assert.Equal((17, 8), owned[0]);
        Assert.Equal(owned[0], owned[1]);
    }

    /// <summary>
    /// Counts badges that are shown, not troops in the data, so it tells what the player sees on
    /// the list behind.
    /// </summary>
    int MarkedTroops() =>
        _game.World.FindAll<UIBadge>().Count(badge => badge.Object.Name == "charmNews" && badge.IsActiveAndEnabled);

    /// <summary>
    /// The slot knows only the card's id, so the price is looked up among the hero's cards. The
    /// slot must hold one of them, or Find has nothing to return.
    /// </summary>
    int PriceOf(string hero, IPantheonHeroSelectedCardSlotServiceItem slot) => _game.Get<IPantheonHeroSelectedCardsService>()
        .GetAllHeroSkillCardDefinitions(hero).Find(card => card.GetDefinitionId() == slot.EquippedCardDefinitionId)!.GetPantheonPrice();

    /// <summary>
    /// Leaves out the armoury's lesson on purpose: the lesson's test needs it open, and OpenArmoury
    /// closes it itself.
    /// </summary>
    void KnowTheLeague()
    {
        Tutorial.SetPantheonStartCollectingStarsCompleted(true);
        Tutorial.SetPantheonIntroCompleted(true);
        Tutorial.SetPantheonEnterGameplayCompleted(true);
        Tutorial.SetPantheonGameplayCompleted(true);
    }

    void OpenArmoury()
    {
        KnowTheLeague();
        Tutorial.SetPantheonArmoryCompleted(true);
        PressAll("leagueTab", "armoury");
        _game.World.Run(2);
    }

    void OpenBarracks()
    {
        OpenArmoury();
        PressAll("barracks");
    }

    void PressAll(params string[] buttons)
    {
        foreach (var button in buttons)
        {
            Player.PressWhenReady(button);
            _game.World.Run(1);
        }
    }

    /// <summary>
    /// Looks for the list entry by the charm's id instead of by a button's name. The list must be
    /// open and hold the charm, or First throws.
    /// </summary>
    void PressCharm(string id)
    {
        var charm = _game.World.FindAll<UIPantheonUnitModifierListItem>().First(item => item.ModifierServiceItem.DefinitionId == id);
        Player.Press(charm.GetComponent<Box>()!);
        _game.World.Run(1);
    }
}
