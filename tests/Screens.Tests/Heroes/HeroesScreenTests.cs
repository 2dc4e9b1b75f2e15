/*
 * Plays through the heroes' tab as a player would: levelling, hiring, perks, the tree of perks and
 * the lessons. Most tests set purses, levels and cards through the services, press buttons by
 * name, and then compare the services' state with the texts on screen. They share the game made
 * for each test and the helpers Press and CloseRewards, which let the world run after each input.
 * Tests that need another start make a game of their own and, where they check its errors, do so
 * themselves.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Currencies;
using Brimvale.Common.Heroes;
using Brimvale.Common.Localization;
using Brimvale.Common.MetaStats;
using Brimvale.Common.Numbers;
using Brimvale.Common.Offers;
using Brimvale.Common.PanelService;
using Brimvale.Common.Pets;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Interface;
using Brimvale.Screens.Tests.Tours;
using Brimvale.UI.HeroesPanel;
using Brimvale.UI.Units;
using Brimvale.UI.Widgets;
using static Brimvale.Common.MetaStats.StatVocabulary;

namespace Brimvale.Screens.Tests.Heroes;

public sealed class HeroesScreenTests : IDisposable
{
    readonly TestGame _game = new TestGame().AtHome(chaptersWon: 3);

    InterfaceDriver Player => _game.Player;
    IReadOnlyList<IHeroServiceItem> Roster => _game.Get<IHeroesService>().GetHeroServiceItems();
    IHeroTokensService Tokens => _game.Get<IHeroTokensService>();
    IDiamondsService Diamonds => _game.Get<IDiamondsService>();
    IPlayerLevelService Levels => _game.Get<IPlayerLevelService>();
    IStatValueProvider BattleStats => _game.Get<IMainChapterMetaStatsProvider>().GetMetaStatsContainer();

    public HeroesScreenTests()
    {
        _game.Get<IBlueStarsService>().SetAmount(20);
        // Marks the current level as already seen, so that the game does not take it for a new
        // one.
        Levels.SetLastLevelSeen(Levels.GetPlayerLevel());
    }

    /// <summary>
    /// Runs after each test, so errors gathered by the shared game fail a test whose own checks
    /// have passed.
    /// </summary>
    public void Dispose()
    {
        _game.ThrowOnErrors();
        _game.Dispose();
    }

    [Fact]
    public void ALevelCostsBothPricesOnceAndShowsTheBattlesStats()
    {
        var hero = Roster[0];
        // Prices are read before anything is pressed, because they belong to the current level and
        // change with it.
        var (level, cards) = (hero.GetLevel(), hero.GetHeroCardsRequiredForCurrentLevel());
        var tokens = (int)hero.GetHeroTokensCostInfoForCurrentLevel().GetRequiredAmount();
        Press("heroesTab", "levelUp");
        Assert.Equal(level, hero.GetLevel());
        Snap("short");
        // The first press must leave the level alone for want of cards and lead to an offer
        // instead, which is closed before the purse is filled.
        _game.World.Run(3);
        Assert.True(_game.Get<IPanelService>().IsOpen<IHeroOfferDescriptionPanel>());
        Player.Back();
        hero.SetHeroCards(100);
        Tokens.SetAmount(1000);
        _game.World.Run(1);
        Snap("ready");

        // Two presses without running the world in between imitate a double tap. Only one level
        // may be gained and paid for, which the exact remainders of 100 cards and 1000 tokens
        // prove.
        Player.Press("levelUp");
        Player.Press("levelUp");
        _game.World.Run(0.25f);
        Snap("levelling");

        Assert.Equal((level + 1, 100 - cards, 1000 - tokens), (hero.GetLevel(), hero.GetHeroCardsAmount(), Tokens.GetAmount()));
        _game.World.Run(1);
        var health = NumberFormatter.Format(BattleStats.GetStatValue(SA.Health.GetDefinitionId()));
        Assert.StartsWith($"{health} (+", Player.Find<Text>("health").PlainText);
    }

    [Fact]
    public void MissingTokensAreSoldForDiamonds()
    {
        var tokens = (int)Roster[0].GetHeroTokensCostInfoForCurrentLevel().GetRequiredAmount();
        Roster[0].SetHeroCards(100);
        Tokens.SetAmount(1);
        Diamonds.SetAmount(1000);

        Press("heroesTab", "levelUp", "buy");

        // With one token in the purse only the rest is sold: for a price of 50 tokens, diamonds
        // for 49 would be taken. The purse then holds the full price, so buying tokens does not
        // level the hero by itself.
        var price = _game.Get<ICurrencyConversionService>().GetDiamondsForHeroTokensAmount(tokens - 1);
        Assert.Equal((tokens, 1000 - price), (Tokens.GetAmount(), Diamonds.GetAmount()));
    }

    [Fact]
    public void AHeroHiredEarlyCanBeChosenAndHisChestPaysTheDiamondsBack()
    {
        var woodie = Roster[1];
        var price = woodie.GetDefinition().GetDiamondsValue();
        // One diamond short, so the refusal must name exactly 1 as missing and leave the hero
        // locked.
        Diamonds.SetAmount(price - 1);
        Press("heroesTab", "Woodie");
        Snap("locked");
        Assert.Contains("Joins you at level 4", Player.VisibleTexts);
        Press("hire");
        Assert.False(woodie.IsUnlocked());
        Assert.Contains("Diamonds missing: 1", Player.VisibleTexts);
        Press("close");
        Diamonds.SetAmount(price);

        Press("hire");
        CloseRewards();
        Press("choose");
        Player.Scroll("list", 4);
        _game.World.Run(1);
        Snap("scrolled");
        Press("story");
        Snap("story");
        Press("close", "fightTab");

        Assert.Equal(woodie.GetDefinition().GetDisplayUnitDrawing(), Player.Find<UIUnitDisplay>("hero").Drawing);
        Assert.Equal(0, Diamonds.GetAmount());
        // Levels count from zero here and from one on screen, so level 3 is the "level 4" of the
        // text above. With three rewards opened the next one is Woodie's, and as he is already
        // hired it must pay his price back.
        Levels.SetPlayerLevel(3);
        Levels.SetOpenedRewards(3);
        Levels.OpenNextReward();
        Assert.Equal(price, Diamonds.GetAmount());
    }

    [Fact]
    public void TheChestsBringEveryHeroInTheRostersOrderAndEachHasAStoryAndPerks()
    {
        Levels.SetPlayerLevel(Levels.GetMaxLevel());
        // The limit is included because rewards start at zero: a highest level of 10 would mean
        // eleven chests, numbered 0 to 10.
        while (Levels.GetOpenedRewards() <= Levels.GetMaxLevel())
        {
            Levels.OpenNextReward();
            // Skips the unlocked heroes at the front and allows none after them, so a chest that
            // unlocked the third hero before the second would fail here.
            Assert.DoesNotContain(Roster.SkipWhile(hero => hero.IsUnlocked()), hero => hero.IsUnlocked());
        }

        Assert.All(Roster, hero => Assert.True(hero.IsUnlocked()));
        Press("heroesTab");
        Snap("all");

        foreach (var hero in Roster)
        {
            // Each round ends with nextHero, which is what moves the screen on; the loop's hero
            // only counts the rounds. Texts are checked for overflow after every press, since each
            // hero brings his own.
            foreach (var button in "story close perks skill permaCard bonus ultimate back nextHero".Split(' '))
            {
                Player.PressWhenReady(button);
                _game.World.Run(0.3f);
                Assert.True(Player.OverflowingTexts is [], string.Join('\n', Player.OverflowingTexts));
            }
        }
    }

    [Fact]
    public void APerkIsLearnedFromItsLevelOnAndCountsInBattle()
    {
        var hero = Roster[0];
        var talent = hero.GetPerks()[0];
        // Takes the stat from the perk's own bonus, so the test goes on working if the perk is
        // given another stat.
        var stat = ((IHeroTalentDefinition)talent.GetPerkDefinition()).GetMetaStatBonus().CreateAttributeStatModifiers("").First()
            .StatAttribute.GetDefinitionId();
        Tokens.SetAmount(1500);
        // Level 6 is one too low: learning must fail although the tokens would suffice.
        hero.SetLevel(6);
        Press("heroesTab", "perks", "learn");
        Assert.False(talent.IsAcquired());
        _game.World.Run(3);
        hero.SetLevel(7);
        // Read only after the level is set, because a level may change the stat as well; what
        // differs later comes from the perk.
        var before = BattleStats.GetStatValue(stat);
        Snap("perk");

        Press("learn");
        CloseRewards();

        Assert.Equal(500, Tokens.GetAmount());
        Assert.NotEqual(before, BattleStats.GetStatValue(stat));
        Assert.False(Player.Sees("learn"));
        Snap("learned");
        Press("permaCard");
        Snap("opening-card");
        Press("ultimate");
        Snap("ultimate");
    }

    [Fact]
    public void TheTabOfThePerksForAllHeroesKeepsItsOwnPicture()
    {
        Roster[0].SetLevel(10);
        Tokens.SetAmount(1000);
        Press("heroesTab", "perks", "bonus");
        var tab = Player.Find("bonus").Object.GetComponentInChildren<UITile>()!;
        // Held from before the purchase, so that the last check would notice a picture replaced by
        // learning.
        var picture = tab.Icon;

        Press("learn");
        CloseRewards();

        Assert.Equal((true, picture), (tab.Checked, tab.Icon));
    }

    [Fact]
    public void TheShownHeroStaysWhileHisDeckIsLookedAt()
    {
        Press("heroesTab", "previousHero", "heroDeck", "back");

        // Going back from the first hero wraps round to the last. He must still be shown after the
        // deck closes, while the equipped hero stays the first: looking at a hero does not choose
        // him.
        Assert.Equal(Roster[^1].GetDefinition().GetName(), Player.Find<Text>("heroName").Value);
        Assert.Equal(Roster[0].GetDefinitionId(), _game.Get<IMainChapterService>().GetEquippedHeroId());
    }

    [Fact]
    public void WithTheDeckBuilderTheTreeIsBoughtInOrder()
    {
        using var game = new HeroTreeTour().Start();
        Tour.GoTo(new HeroTreeTour().Stops[0], game);
        var hero = game.Get<IHeroesService>().GetHeroServiceItems()[0];
        game.World.Snap("heroes/tree");

        for (var bought = 1; bought <= 4; bought++)
        {
            game.Player.PressWhenReady("unlock");
            // Ten tries at most, so a reward panel that will not close fails the test instead of
            // hanging it.
            for (var tap = 0; tap < 10 && game.Get<IPanelService>().IsOpen<IRewardPanel>(); tap++)
            {
                game.World.Run(1);
                game.Player.Back();
                game.World.Run(1);
            }

            // Counts only the unbroken run of acquired perks from the start. If the first and
            // third were acquired, this would give 1, so a purchase out of order fails.
            Assert.Equal(bought, hero.GetTreePerks().TakeWhile(node => node.Status == TreePerkStatus.Acquired).Count());
        }

        game.World.Snap("heroes/tree-grown");
        Assert.False(game.Player.CanPress("unlock"));
        // Dispose of this class looks only at _game, so this game's errors must be raised here.
        game.ThrowOnErrors();
    }

    [Fact]
    public void ATalentExplainsItselfAndACardOfTheTreeOpens()
    {
        using var game = new HeroTreeTour().Start();
        Tour.GoTo(new HeroTreeTour().Stops[0], game);
        var nodes = game.Get<IHeroesService>().GetHeroServiceItems()[0].GetTreePerks();
        var talent = (ITalentTreePerkDefinition)nodes[0].Definition;

        // The name is only a label; the button to press is found through the label's parent.
        var branch = game.Player.Find(talent.GetName(game.Get<ILocalizationService>())).Object.Parent!;
        game.Player.Press(branch.GetComponentInChildren<Button>()!);
        game.World.Run(0.5f);
        game.World.Snap("heroes/tree-bubble");
        Assert.Contains("Attack +2%.", game.Player.VisibleTexts);

        game.Player.Tap(new(540, 300));
        game.Player.Find<ScrollView>("list").Offset -= 600;
        game.World.Run(1);
        game.Player.Press(game.Player.Find("card").Object.GetComponentInParent<Button>()!);
        game.World.Run(0.5f);
        Assert.True(game.Get<IPanelService>().IsOpen<IUIHeroSkillCardUpgradePanel>());
        game.ThrowOnErrors();
    }

    [Fact]
    public void FlippingQuicklyEndsWithTheLastHeroAskedFor()
    {
        Press("heroesTab");
        // The world does not run between the presses, so the heroes are asked for faster than they
        // can be shown. Three flips from index 0 must end at index 3, whatever was asked for on
        // the way.
        for (var flip = 0; flip < 3; flip++) Player.Press("nextHero");
        _game.World.Run(1);

        Assert.Equal(Roster[3].GetDefinition().GetDisplayUnitDrawing(), Player.Find<UIUnitDisplay>("hero").Drawing);
    }

    [Fact]
    public void ALessonPointsAtTheLevelUntilItIsPressedAndALockedFeatureNamesItsLevel()
    {
        Roster[0].SetHeroCards(100);
        Tokens.SetAmount(1000);
        Press("heroesTab", "petsLocked");
        Assert.Contains($"Opens at level {Levels.GetFeatureUnlockLevel(FeatureEnum.Pets) + 1}", Player.VisibleTexts);

        var answers = 0;
        Player.Find("levelUp").Object.GetComponentInParent<UIHeroesPanel>()!.HighlightButton(() => answers++);
        _game.World.Run(3);
        Snap("lesson");
        // While the lesson points at one button the others are out of reach. Pressing it must
        // answer once and free them, so that "story" can follow in the same Press.
        Assert.False(Player.CanPress("story"));
        Press("levelUp", "story");

        Assert.Equal((1, 2), (answers, Roster[0].GetLevel()));
    }

    [Fact]
    public void TheLessonOfThePetsUnlocksTheirButtonAndEndsWithItsPress()
    {
        // The level alone does not open the pets while their lesson is not completed, so the
        // button is still "petsLocked" until the highlight turns it into "heroPets".
        Levels.SetPlayerLevel(Levels.GetFeatureUnlockLevel(FeatureEnum.Pets));
        _game.Get<ITutorialService>().SetIsPetsCompleted(false);
        Press("heroesTab");
        List<bool> answers = [];
        Player.Find("petsLocked").Object.GetComponentInParent<UIHeroesPanel>()!.HighlightPetsIcon(answers.Add);
        Press("heroPets");

        Assert.Equal([true], answers);
        Assert.True(_game.Get<IPanelService>().IsOpen<IUIPetsPanel>());
    }

    [Fact]
    public void AHeroWhoseChestCountsAsOpenedJoinsAtHome()
    {
        using var game = new TestGame().SavesLoaded();
        // Set between loading the saves and going home: four opened rewards include Woodie's,
        // numbered 3, though he was never unlocked. Arriving home must make up for that with the
        // hero and not with diamonds.
        game.Get<IPlayerLevelService>().SetOpenedRewards(4);
        game.AtHome(chaptersWon: 3);

        Assert.Equal(2, game.Get<IHeroesService>().UnlockedHeroesCount);
        game.RunUntil(game.Get<IPanelService>().IsOpen<IRewardPanel>);
        Assert.Equal(0, game.Get<IDiamondsService>().GetAmount());
    }

    void CloseRewards()
    {
        for (var tap = 0; tap < 10 && _game.Get<IPanelService>().IsOpen<IRewardPanel>(); tap++)
        {
            Player.Back();
            _game.World.Run(1);
        }
    }

    void Press(params string[] buttons)
    {
        foreach (var button in buttons)
        {
            // PressWhenReady waits for the button, and the run afterwards gives the screen time to
            // change before the next one.
            Player.PressWhenReady(button);
            _game.World.Run(0.6f);
        }
    }

    void Snap(string name) => _game.World.Snap($"heroes/{name}");
}
