/*
 * Drives the card library and the card panel through a simulated game, pressing buttons and
 * comparing service state and visible texts with expected numbers. A typical test sets a card's
 * level and shards with Give, fills the wallet, goes to the deck tab with Press and finds the card
 * with Open, which scrolls the list that Slots reads. Simulated time has to be run for panels and
 * animations to settle, so Press and Open do that after their click. Levels are stored from zero
 * but shown from one, so a card stored at level 4 announces level 6 as its next.
 */
using System.Numerics;
using Brimvale.Common.Campaign;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Cheats;
using Brimvale.Common.Currencies;
using Brimvale.Common.Data;
using Brimvale.Common.Heroes;
using Brimvale.Common.Jokers;
using Brimvale.Common.PanelService;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;
using Brimvale.Engine;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.Engine.Storage;
using Brimvale.Engine.Templates;
using Brimvale.Features.CardUpgrades;
using Brimvale.Features.Cheats;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.UI.CardUpgrades;
using Brimvale.UI.Widgets;

namespace Brimvale.Screens.Tests.Cards;

public sealed class CardUpgradeScreenTests : IDisposable
{
    /// <summary>
    /// xUnit creates a new instance of the class for each test case, so every case starts with its
    /// own game and no wallet or card state carries over.
    /// </summary>
    readonly TestGame _game = new TestGame().AtHome(chaptersWon: 3);

    InterfaceDriver Player => _game.Player;
    ICoinsService Coins => _game.Get<ICoinsService>();
    IJokersService Jokers => _game.Get<IJokersService>();
    ICardUpgradeService Cards => _game.Get<ICardUpgradeService>();
    long Stars => _game.Get<IBlueStarsService>().GetAmount();
    bool IsCardOpen => _game.Get<IPanelService>().IsOpen<IUIHeroSkillCardUpgradePanel>();

    /// <summary>
    /// Raises the errors the game has collected, so a test whose assertions all passed can still
    /// fail here. The check needs a live game and therefore comes before disposal.
    /// </summary>
    public void Dispose()
    {
        _game.ThrowOnErrors();
        _game.Dispose();
    }

    [Fact]
    public void AnUpgradePaysAndGrantsInOneFrameAndADoubleClickBuysOneLevel()
    {
        var card = Give("cm_edge", shards: 7, level: 1);
        Give("ya_parry", shards: 1);
        Coins.SetAmount(500);
        Press("deckTab");
        Snap("library");
        Open(card);
        Snap("card");
        Press("upgrade");
        Snap("question");
        // The button's place is kept because the second tap must hit the same spot even if the
        // button has gone by then. The stars are read here too, as the base for the expected stars
        // + 1.
        var (stars, place) = (Stars, Player.Find("confirm").ScreenRect.Center);

        Player.Tap(place);
        // Going from level 1 to 2 takes 4 of the 7 shards and 40 of the 500 coins and adds one
        // star. The test does not run the world after the tap, so the purchase must not wait for
        // an animation.
        Assert.Equal((2, 3, 460, stars + 1), (card.Level, card.ShardsAmount, Coins.GetAmount(), Stars));
        Player.Tap(place);
        _game.RunUntil(() => !IsCardOpen);

        // The same numbers as after the first tap show that the second one neither paid nor
        // granted anything.
        Assert.Equal((2, 3, 460, stars + 1), (card.Level, card.ShardsAmount, Coins.GetAmount(), Stars));
        Assert.True(Player.Sees("library.empty"));
    }

    /// <summary>
    /// The starting level decides the kind of show: the step from 0 to 1 gets the small one, while
    /// the step from 2 to 3 opens the separate animation panel.
    /// </summary>
    [Theory]
    [InlineData("cm_edge", 0, "small")]
    [InlineData("cm_edge", 2, "full")]
    public void TheShowEndsByItselfAndLeavesACardThatCanGoOnOpen(string id, int level, string show)
    {
        var card = Give(id, shards: 40, level);
        Coins.SetAmount(500);
        Press("deckTab");
        Open(card);
        Press("gains");
        Snap($"{show}-gains");
        Press("upgrade");
        Player.Press("confirm");
        Assert.Equal(show == "full", _game.Get<IPanelService>().IsOpen<IUIHeroSkillCardUpgradeAnimationPanel>());

        for (var picture = 0; picture < 6; picture++)
        {
            // Six steps cover 2.64 seconds of the full show and 1.56 of the small one. No button
            // is pressed meanwhile, so the show has to end without help within that time.
            _game.World.Run(show == "full" ? 0.44f : 0.26f);
            Snap($"{show}-{picture}");
        }

        Assert.True(Player.CanPress("upgrade"));
        // The upgrade stores level + 1, which is shown as level + 2, so the next one reads level +
        // 3. Starting at 0, the text is "Next: level 3".
        Assert.Contains($"Next: level {level + 3}", Player.VisibleTexts);
    }

    [Fact]
    public void TwentyEightUpgradesTakeUnderAMinuteWithClicksAThirdOfASecondApart()
    {
        foreach (var hero in _game.Get<IHeroesService>().GetHeroServiceItems()) hero.Unlock();
        var cards = Cards.GetUnlockedItems().Take(28).ToList();
        // Each card gets just the shards of its first level, so it can be upgraded once.
        foreach (var card in cards) card.AddShards(card.GetShardsRequiredForLevelUp(0));
        Coins.SetAmount(5000);
        Press("deckTab");
        var (start, first) = (_game.World.Clock.RealTime, Slots()[0].GetButton().ScreenRect.Center);

        foreach (var _ in cards)
        {
            // The same screen position is tapped in each round, so the test depends on the list
            // moving a card that can still be upgraded into the first place.
            Player.Tap(first);
            _game.World.Run(0.33f);
            // Together with the tap on the card this makes four clicks of 0.33 seconds, or 1.32
            // per round and about 37 for 28 cards. The rest of the minute is slack for time the
            // clicks themselves use.
            foreach (var button in new[] { "upgrade", "confirm", "skip" }) Press(button, 0.33f);
        }

        Assert.All(cards, card => Assert.Equal(1, card.Level));
        Assert.InRange(_game.World.Clock.RealTime - start, 0, 60);
    }

    [Fact]
    public void JokersFinishALevelOnceThereAreEnough()
    {
        var card = Give("ya_parry", shards: 1, level: 2);
        _game.Get<IPlayerLevelService>().SetPlayerLevel(8);
        Jokers.SetAmount(JokerType.Hero, 2);
        Coins.SetAmount(100);
        Press("deckTab");
        Open(card);
        Press("useJokers");
        // One shard and two jokers make 3 of the 4 that this level needs.
        Assert.Contains("Jokers missing: 1", Player.VisibleTexts);

        Jokers.SetAmount(JokerType.Hero, 5);
        _game.World.Run(2);
        Press("useJokers");
        Snap("jokers");
        Press("confirm");

        // The card's own shard is used up first and 3 of the 5 jokers fill the gap, leaving 2. The
        // level costs 60 of the 100 coins.
        Assert.Equal((3, 0, 2, 40), (card.Level, card.ShardsAmount, Jokers.GetAmount(JokerType.Hero), Coins.GetAmount()));
    }

    [Fact]
    public void AnOpenCardShowsTheLevelThatAnotherDeviceBrings()
    {
        var card = Give("cm_edge", shards: 9, level: 1);
        Coins.SetAmount(500);
        Press("deckTab");
        Open(card);
        Press("upgrade");

        // The repository is recognised by the type of data it saves. Single makes the test fail if
        // none or several of them hold card upgrades.
        var repository = _game.Get<IDataHandler>().GetRepositories().Single(known => known.GetDataToSave() is CardUpgradeDatas);
        var merged = (CardUpgradeDatas)repository.GetDataToSave();
        // Merges level 4 into the data at hand and then passes the result to the repository as
        // found data, while the question for the old level is still open.
        merged.MergeWith(new CardUpgradeDatas { CardUpgrades = [new() { DefinitionId = "cm_edge", Level = 4, ShardsAmount = 2 }] });
        repository.OnDataFound(merged);
        _game.World.Run(0.5f);

        Assert.Contains("Next: level 6", Player.VisibleTexts);
        // Both must be false: the question asked for the old level has closed, and the new level
        // cannot be bought with what the card now has.
        Assert.False(Player.Sees("confirm") || Player.CanPress("upgrade"));
    }

    [Fact]
    public void AMilestoneAheadIsLockedAndTheLastLevelSellsNothing()
    {
        // The first card has ample shards, so a hidden upgrade button cannot be put down to a lack
        // of them. Level 15 is the last level of the second card.
        var (card, best) = (Give("cm_edge", shards: 50, level: 4), Give("ya_parry", shards: 0, level: 15));
        Coins.SetAmount(500);
        Press("deckTab");
        Open(card);

        Player.Scroll("strip", -1);
        // Drags 400 units to the left to bring a later milestone into view. The coordinates are
        // fixed, so they depend on where the layout puts the strip.
        Player.Drag(new Vector2(900, 740), new Vector2(500, 740));
        _game.World.Run(0.5f);
        Snap("ahead");
        Assert.True(Player.Sees("lockedLevel") && !Player.Sees("upgrade"));

        Press("back");
        Open(best);
        Snap("highest");
        Assert.True(Player.Sees("upgrade.highest") && !Player.Sees("upgrade") && !Player.Sees("useJokers"));
    }

    [Fact]
    public void TheCardsOfAHeroWhoHasNotJoinedCanOnlyBeLookedAt()
    {
        // First throws if every hero is already unlocked, so the starting state must keep at least
        // one locked.
        var hero = _game.Get<IHeroesService>().GetHeroServiceItems().First(hero => !hero.IsUnlocked());
        _game.Get<IPanelService>().Open<IUIHeroSkillCardsPanel>(new UIHeroSkillCardsPanelData(hero.GetDefinition()));
        _game.World.Run(1);
        Snap("hero");
        var card = Slots()[0].Card;
        // Shards and coins are plentiful, which leaves the locked hero as the reason for the
        // absent upgrade button.
        card.AddShards(50);
        Coins.SetAmount(500);

        Open(card);

        Snap("hero-locked");
        Assert.True(Player.Sees("upgrade.heroLocked") && !Player.Sees("upgrade"));
    }

    [Fact]
    public void TheWholeCollectionScrollsThroughAFewRowsWithTheEquippedHerosCardsFirst()
    {
        foreach (var hero in _game.Get<IHeroesService>().GetHeroServiceItems()) hero.Unlock();
        _game.Get<IMainChapterService>().SetTopCompletedChapter(100);
        Press("deckTab");
        List<ICardUpgradeServiceItem> seen = [];

        // The loop has no condition of its own. It checks the end only after reading the slots, so
        // the cards at the last offset are collected before it stops.
        for (var list = Player.Find<RecycledList>("list"); ; list.Offset += 200)
        {
            _game.World.Step();
            // Except reads all of seen into a set before it yields its first card, so adding to
            // seen while it runs is harmless, and cards still visible from the previous step are
            // not added twice.
            seen.AddRange(Slots().Select(slot => slot.Card).Except(seen));
            if (list.Offset >= list.MaxOffset) break;
        }

        Snap("library-end");
        Assert.Equal(Cards.GetUnlockedItems().Count, seen.Count);
        Assert.StartsWith("ya_", seen[0].DefinitionId);
        // Inactive slots count as well, so this limits how many slot objects exist. The list must
        // reuse a few of them instead of creating one per card.
        Assert.InRange(Player.Find("list").Object.GetComponentsInChildren<CardSlot>(includeInactive: true).Count(), 9, 18);
    }

    [Fact]
    public void ALessonLeadsFromTheLibraryToTheUpgradeAndPaysItsCoins()
    {
        var (card, steps) = (Give("cm_edge", shards: 2), 0);
        Action<Action>? highlight = null;
        // Subscribed before the deck tab is pressed, because the delegate called below must have
        // arrived by then. A later signal replaces it.
        _game.Get<SignalBus>().Subscribe<SetCardUpgradeHighlightSignal>(signal => highlight = signal.Delegate);
        Coins.SetAmount(20);
        Press("deckTab");

        highlight!(() => steps++);
        _game.World.Run(1);
        Snap("lesson");
        Open(card);
        // With the wallet emptied, the upgrade below can succeed only if the lesson covers its
        // price.
        Coins.SetAmount(0);
        highlight(() => steps++);
        _game.World.Run(1);
        Press("upgrade");
        Press("confirm");

        // Each of the two callbacks ran once, and the card reached its first level.
        Assert.Equal((2, 1), (steps, card.Level));
    }

    [Fact]
    public void BadgesFollowWhatCanBePaid()
    {
        var badge = Make("deck-button-badge");
        var tab = Player.Find("deckTab").Object.GetComponentInChildren<DeckTabBarNotificationRevamp>()!;
        Give("cm_edge", shards: 2);

        // The first level costs 20 coins: 19 is just too little, 20 is enough, and 0 checks that
        // both badges go out again.
        foreach (var coins in new[] { 19, 20, 0 })
        {
            Coins.SetAmount(coins);
            _game.World.Run(0.1f);
            Assert.Equal((coins == 20, coins == 20), (tab.IsNotificationActive(), badge.Children.Single().ActiveSelf));
        }
    }

    /// <summary>
    /// The fill is the level's share of the span between its neighbouring milestones: level 4 lies
    /// between 3 and 6, which gives (4 - 3) / (6 - 3) = 1/3. A level on a milestone fills its span
    /// to 1 and does not start the next at 0.
    /// </summary>
    [Theory]
    [InlineData(4, 1 / 3f)]
    [InlineData(6, 1)]
    [InlineData(9, 1)]
    public void ABarByMilestonesGlidesToTheLevelsPlaceBetweenTwo(int level, float amount)
    {
        var bar = Make("card-level-bar").GetComponent<UICardUpgradeSlider>()!;
        var milestone = Make("card-milestone").GetComponent<UICardUpgradeMilestone>()!;

        milestone.DisplayLevel(level);
        milestone.Refresh(isNext: true);
        bar.StartRoutine(bar.AnimateValueRoutine(level, 9, [3, 6, 9], () => milestone.Refresh(isNext: false)));
        _game.World.Run(0.6f);

        Assert.Equal(amount, bar.Object.GetComponentInChildren<UIProgressBar>()!.Amount, 0.001f);
        Assert.Equal(Vector2.Zero, milestone.Transform.LocalPosition);
    }

    [Fact]
    public void TheCheatButtonsShowOnlyWhenSwitchedOn()
    {
        var card = Give("cm_edge", shards: 0);
        Press("deckTab");
        Assert.False(Player.Sees("maxAll"));

        _game.Get<IStoredSettings>().SetInt(CheatsService.CheatsAllowedKey, 1);
        _game.Get<ICheatsService>().SetCheatButtonsEnabled(true);
        _game.World.Run(0.2f);
        foreach (var button in new[] { "longTexts", "maxAll", "resetAll" }) Press(button, 0.1f);
        Open(card);
        foreach (var button in new[] { "Top level", "Level 1", "Level +5", "Shards", "Jokers", "No jokers" }) Press(button, 0.1f);
        Snap("cheats");

        // "Level 1" stores 0 and "Level +5" raises that to 5, so the order of the buttons matters
        // for the result.
        Assert.Equal((5, 22), (card.Level, card.ShardsAmount));
    }

    [Fact]
    public void ABundleFromTheShelfIsShownAsItsShards()
    {
        _game.World.Run(1.5f);
        var page = _game.Get<IInstantiator>().Create<CardCheats>();

        page.GetCheats().OfType<CheatButton>().Single(cheat => cheat.Label.Contains("shards-casket")).Run();
        _game.World.Run(2);

        Snap("bundle");
        Assert.True(_game.Get<IPanelService>().IsOpen<IRewardPanel>());
    }

    /// <summary>
    /// Places the template under the play button's object, so the home screen must be there when
    /// this is called.
    /// </summary>
    SceneObject Make(string template) =>
        _game.Get<IInstantiator>().Instantiate(_game.Get<ContentCatalog>().Template(template), Player.Find("play").Object);

    /// <summary>
    /// The level is set, but the shards are added to what the card already has. The exact counts in
    /// the tests therefore assume a card that starts without any.
    /// </summary>
    ICardUpgradeServiceItem Give(string id, int shards, int level = 0)
    {
        var card = Cards.GetServiceItem(id)!;
        card.SetLevel(level);
        card.AddShards(shards);
        return card;
    }

    /// <summary>
    /// Returns the active slots row by row, since reused slots may lie inactive or out of order. Y
    /// is rounded so that tiny differences within a row do not upset the order by X.
    /// </summary>
    List<CardSlot> Slots() =>
    [
        .. Player.Find("list").Object.GetComponentsInChildren<CardSlot>().Where(slot => slot.IsActiveAndEnabled)
            .OrderBy(slot => MathF.Round(slot.Transform.Position.Y)).ThenBy(slot => slot.Transform.Position.X),
    ];

    /// <summary>
    /// Scrolls forward from the current offset until the card's slot can be pressed; merely being
    /// in the list is not enough. It does not scroll back, and the assertion ends the search at the
    /// bottom instead of looping forever.
    /// </summary>
    void Open(ICardUpgradeServiceItem card)
    {
        CardSlot? slot;
        while ((slot = Slots().Find(shown => shown.Card == card && Player.CanPress(shown.GetButton()))) is null)
        {
            var list = Player.Find<RecycledList>("list");
            Assert.True(list.Offset < list.MaxOffset, $"The list has no {card.DefinitionId}.");
            list.Offset += 400;
            _game.World.Step();
        }

        Player.Press(slot.GetButton());
        _game.World.Run(0.6f);
    }

    /// <summary>
    /// The deck tab is waited for, while other buttons must be pressable at once. The time run
    /// afterwards lets the next lookup see a settled screen.
    /// </summary>
    void Press(string button, float thenSeconds = 0.6f)
    {
        if (button == "deckTab") Player.PressWhenReady(button);
        else Player.Press(button);
        _game.World.Run(thenSeconds);
    }

    void Snap(string name) => _game.World.Snap($"card-upgrades/{name}");
}
