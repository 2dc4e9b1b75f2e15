/*
 * Tests when the lessons of guild, league, armoury, mine, shop, gift and speed boost are due,
 * where they point, and which flags they leave behind. The constructor builds a game at home with
 * two played tabs, and a child container whose league services are answered by one Facts
 * dictionary. A test sets its conditions, starts a trigger through the tutorial service or by
 * going to the Fight tab, lets the Pupil press, and hands over the delegates that the missing
 * screens would give. Settled then lets the game run before flags are read.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Currencies;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.GameFlow;
using Brimvale.Common.MainMenu;
using Brimvale.Common.Pantheon;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Sequence;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Injection;
using Brimvale.Features.Pantheon.Sequences;
using Brimvale.Features.Sequence;
using Brimvale.UI.MainMenu;

namespace Brimvale.Screens.Tests.Tutorial;

/// <summary>The lessons of guild, league and mine in the real hub, with played tabs and services.</summary>
public sealed class LaterLessonTests : IDisposable
{
    /// <summary>
    /// Answers are looked up by member name without get_. A name that is absent here is answered
    /// with null and noted in Calls, which the armoury test reads.
    /// </summary>
    readonly Facts _facts = new() { ["MatchHistoryCount"] = 2, ["RequiredGamesForArmory"] = 2, ["GetDefinitionId"] = "pike" };
    readonly List<string> _steps = [];
    readonly TestGame _game;
    readonly Container _league;
    readonly Pupil _pupil;

    public LaterLessonTests()
    {
        _game = new TestGame(bind: services =>
        {
            // Each played tab answers with its own panel, says that it is no screen, and gives a
            // completed task for other members, so waiting on it takes no time.
            foreach (var tab in new[] { EMainMenuPanels.Guilds, EMainMenuPanels.EndGame })
                services.BindInstance(Answering.As<IMainMenuTab>((call, _) =>
                    call switch { "get_Tab" => tab, "get_IsScreen" => false, _ => Task.CompletedTask }));
        }).AtHome(chaptersWon: 3);
        _pupil = new Pupil(_game);
        _game.Get<GameConfig>().PantheonConfig.IsEnabled = true;
        _facts["ShouldShowSeasonChangedPopup"] = false;
        // The recruit is answered by the same dictionary as the services that hand it out, so a
        // key set here counts for all of them.
        var recruit = _facts.As<IPantheonUnitServiceItem>();
        (_facts["GetUnitServiceItem"], _facts["AllUnits"], _facts["DefinitionId"]) = (recruit, new[] { recruit }, "pike");
        _facts["ArmoryFtueUnit"] = _facts.As<IPantheonUnitDefinition>();
        // The league's bindings go into a child container, which has to hold the played services
        // before the installer is run and the container started.
        _league = _game.Get<Container>().CreateChild();
        _league.BindInstance(_facts.As<IPantheonSeasonService>());
        _league.BindInstance(_facts.As<IPantheonUnitsService>());
        _league.BindInstance(_facts.As<IPantheonArmoryConfig>());
        _league.Install<LeagueSequencesInstaller>();
        _league.Start();

        // The hub was built before these handlers listened.
        _game.World.Find<MainMenuPanel>()!.OnPanelCreated();
        _game.World.Run(1);
        // The gift's lesson is marked as done before the lessons are added, so that it does not
        // come before the one under test.
        Tutorial.SetIsDailyGiftCompleted(true);
        _game.WithLessons();
    }

    ITutorialService Tutorial => _game.Get<ITutorialService>();

    public void Dispose()
    {
        // The child container goes before the game whose container it was made from.
        _league.Dispose();
        _game.Dispose();
    }

    /// <summary>
    /// Level 15 and chapter 9 are both needed: the second row is one chapter short, the third one
    /// level short.
    /// </summary>
    [Theory]
    [InlineData(15, 9, true)]
    [InlineData(15, 8, false)]
    [InlineData(14, 9, false)]
    public void TheGuildsTabIsPointedAtOnceLevelAndChapterAreReached(int level, int chaptersWon, bool isDue)
    {
        ReachGuilds(level, chaptersWon);

        Tutorial.RunSequence([_game.Get<GuildSequenceTrigger>()]);

        // The tuple is built from left to right, so the press comes first and the flag is read
        // after it. When the lesson is not due, nothing is pressed and the flag stays off.
        Assert.Equal((isDue ? "guildsTab" : "", isDue), (_pupil.Follow(clicks: 1), Settled().GetIsGuildCompleted()));
    }

    [Fact]
    public void TheGuildsTabIsNotPointedAtOnceThePlayerHasFoundIt()
    {
        ReachGuilds(level: 15, chaptersWon: 9);

        _game.Player.PressWhenReady("guildsTab");

        // Opening the tab without being shown is enough to make the lesson no longer due.
        Assert.False(_game.Get<GuildSequenceTrigger>().ShouldTriggerSequence);
    }

    [Fact]
    public void TheLeagueIsDueWithItsStarsAndResumesAfterItsIntroduction()
    {
        var lesson = _game.Get<PantheonSequenceTrigger>();
        var needed = _game.Get<IYellowStarsRewardsConfig>().GetStarsRequiredToUnlockPantheon();
        // One star short is tested first, then the exact number, so the threshold itself counts as
        // reached.
        _game.Get<IYellowStarsService>().SetAmount(needed - 1);
        Assert.False(lesson.ShouldTriggerSequence);
        _game.Get<IYellowStarsService>().SetAmount(needed);
        // With the introduction marked as done, the lesson goes on from the league's tab.
        Tutorial.SetPantheonIntroCompleted(true);

        _game.Player.Press("fightTab");
        Assert.Equal("leagueTab", _pupil.Follow(clicks: 1));
        // The league's tab is a played one and has no screen to offer a button, so the test
        // supplies the step after the tab is pressed.
        lesson.SetDelegate(Step("play"));

        Assert.True(Settled().GetPantheonEnterGameplayCompleted() && _pupil.IsFree);
        Assert.Equal(["play"], _steps);
    }

    [Fact]
    public void TheArmouryGivesItsRecruitAndIsNeverDueWithoutOne()
    {
        var lesson = _game.Get<PantheonArmorySequenceTrigger>();
        Tutorial.SetPantheonIntroCompleted(true);
        Tutorial.SetPantheonGameplayCompleted(true);
        (var recruit, _facts["GetUnitServiceItem"]) = (_facts["GetUnitServiceItem"], null);
        // GetUnitServiceItem answers null for this one check; the recruit is then put back for the
        // rest of the test.
        Assert.False(lesson.ShouldTriggerSequence);
        _facts["GetUnitServiceItem"] = recruit;

        _game.Player.Press("fightTab");
        Assert.Equal("leagueTab", _pupil.Follow(clicks: 1));
        lesson.SetDelegate(Step("armoury"));
        ((IHighlightPantheonBarracksDelegate)lesson).SetDelegate(Step("slot"));
        // This delegate is also told which unit to show. Recording that name proves that the
        // recruit's id, pike, has come through.
        lesson.SetDelegate((unit, done) => Step(unit)(done));
        ((IHighlightPantheonEquipDelegate)lesson).SetDelegate(Step("equip"));
        ((IShowPantheonArmoryMessageDelegate)lesson).SetDelegate(Step("message"));

        Assert.True(Settled().GetPantheonArmoryCompleted() && _pupil.IsFree);
        Assert.Equal(["armoury", "slot", "pike", "equip", "message"], _steps);
        // Calls holds just the members without an answer in the dictionary, in the order they were
        // called: the recruit is unlocked first and marked as new afterwards.
        Assert.Equal(["TryUnlock()", "MarkNotificationAsNew()"], _facts.Calls);
    }

    [Fact]
    public void AMineAmongTheEventsIsAnnouncedOnTheirButton()
    {
        // Set before the mine is added, so that the mine takes its place among the events and the
        // pointer goes to their button.
        _game.Get<GameConfig>().MiningConfig.PlaceInPetsScreen = false;
        _game.WithMine();
        var lesson = _game.Get<MiningSequenceTrigger>();

        Tutorial.RunSequence([lesson]);
        Assert.Equal("events", _pupil.Follow(clicks: 1));
        lesson.SetDelegate(Step("mine"));

        Assert.True(Settled().GetIsMiningCompleted() && _pupil.IsFree);
    }

    [Fact]
    public void TheLeaguesTabOpensWithOneCardLevelMoreThanItsThreshold()
    {
        var step =
            _league.Resolve<IReadOnlyList<IMainMenuTrigger>>().Last(step => step.Step == EMainMenuStep.PantheonStartCollectingStars);
        var cards = _game.Get<ICardUpgradeService>().GetAllItems(ECardUpgradePoolScope.CoreOnly);
        // The loop runs once more than the threshold and checks before each raise. With a
        // threshold of 3, the step is not due after 0, 1, 2 or 3 raises, and the fourth makes it
        // due.
        for (var i = 0; i <= _game.Get<IYellowStarsRewardsConfig>().GetCardUpgradesToStartShowingPantheonIcon(); i++)
        {
            Assert.False(step.ShouldTriggerSequence);
            // Goes round the cards, one level per round. With 4 cards, i = 5 sets the second card
            // to level 2.
            cards[i % cards.Count].SetLevel(i / cards.Count + 1);
        }

        Tutorial.RunSequence([step]);

        Assert.True(Tutorial.GetPantheonStartCollectingStarsCompleted());
    }

    [Fact]
    public void TheShopsLessonAndTheGiftsReminderPlayWhenAQueueAsks()
    {
        Tutorial.SetIsGearCompleted(true);
        Tutorial.RunSequence([_game.Get<ShopSequenceTrigger>()]);
        Assert.Equal(("shopTab", true), (_pupil.Follow(clicks: 1), Settled().GetIsShopCompleted()));

        var reminder = Tutorial.RunSequence([_game.Get<OpenDailyGiftSequenceTrigger>()]);
        _game.World.Run(1);
        // The reminder keeps its queue waiting while its screen is open, and is done soon after
        // the player goes back.
        Assert.False(reminder.IsDone);
        _game.Player.Back();

        _game.RunUntil(() => reminder.IsDone, withinSeconds: 2);
    }

    [Fact]
    public void ABoostThatCameEarlyIsToldAtHome()
    {
        _game.Get<GameConfig>().EarlySpeedBoostConfig.ShouldShowSpeedBoostAfterFirstLoss = true;

        _game.Player.Press("fightTab");

        _game.RunUntil(() => _game.Player.Sees("rewards.speedBoost"), withinSeconds: 2);
        _game.World.Run(1);
        _game.World.Snap("lesson-faster");
    }

    /// <summary>
    /// Brings the player to the given level and chapter. The level is the one the player sees,
    /// while the service counts from zero, hence level - 1.
    /// </summary>
    void ReachGuilds(int level, int chaptersWon)
    {
        var levels = _game.Get<IPlayerLevelService>();
        // A negative unlock level means that the feature is not registered. It is then registered
        // at 14, which the player sees as level 15.
        if (levels.GetFeatureUnlockLevel(FeatureEnum.Guild) < 0)
            levels.RegisterFeature(14, "home.tab.guilds", null, null, "", FeatureEnum.Guild);
        _game.Get<IBlueStarsService>().SetAmount(levels.GetRequiredStarsAtLevel(level - 1));
        _game.Get<IMainChapterService>().SetTopCompletedChapter(chaptersWon);
        Tutorial.SetIsGuildCompleted(false);
    }

    /// <summary>
    /// Makes a delegate that notes its name and reports itself done at once, so the lesson can move
    /// on to its next step.
    /// </summary>
    Action<Action> Step(string name) => done =>
    {
        _steps.Add(name);
        done();
    };

    /// <summary>
    /// Gives the lesson a second to finish and fails on logged errors, so that a flag read from the
    /// result is not read too early.
    /// </summary>
    ITutorialService Settled()
    {
        _game.World.Run(1);
        _game.ThrowOnErrors();
        return Tutorial;
    }
}
