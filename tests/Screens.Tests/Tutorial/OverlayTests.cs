/*
 * Drives the tutorial overlay with its input blocker, hand, arrow and flying icon, and checks what
 * can be pressed while each is shown and after it ends. The constructor brings a new game home for
 * each test, disposes the card and gear handlers so that tests can answer those signals
 * themselves, and records interruptions from then on. Most overlay calls take a function that says
 * when they are over, so a test ends a pointer by changing a captured variable. Time passes
 * through World.Run or Look, and Player presses and reads the screen.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;
using Brimvale.Common.GameFlow;
using Brimvale.Common.MainMenu;
using Brimvale.Common.PanelService;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;
using Brimvale.Common.Sequence;
using Brimvale.Common.Tutorial;
using Brimvale.Core.Constants;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.Engine.Templates;
using Brimvale.Features.Lessons;
using Brimvale.Features.Sequence;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.UI.MainMenu;
using Brimvale.UI.Notifications;
using Brimvale.UI.Widgets;

namespace Brimvale.Screens.Tests.Tutorial;

/// <summary>The lessons' overlay in the real hub, which is given a Cards tab and a lesson for it.</summary>
public sealed class OverlayTests : IDisposable
{
    readonly TestGame _game;
    readonly List<ELessonInterruption> _interruptions = [];
    /// <summary>
    /// Arrives with SetCardUpgradeHighlightTabSignal and is null until then, so that signal must
    /// come before the lesson runs.
    /// </summary>
    Action<EMainMenuPanels, Action, ISequenceTrigger>? _highlightTab;

    public OverlayTests()
    {
        _game = new TestGame(bind: services =>
        {
            // Calls are answered by member name, with property reads arriving as "get_" and the
            // name. Whatever is not listed gets a completed task.
            services.BindInstance(Answering.As<IMainMenuTab>((call, _) => call switch
            {
                "get_Tab" => EMainMenuPanels.Deck,
                "get_IsScreen" => false,
                _ => Task.CompletedTask,
            }));
            // Subscribes while services are being bound, before AtHome, since a later subscription
            // could miss the delegate sent as the hub starts.
            services.Resolve<SignalBus>().Subscribe<SetCardUpgradeHighlightTabSignal>(signal => _highlightTab = signal.Delegate);
        }).AtHome();
        _game.Get<CardUpgradeSequenceSignalHandler>().Dispose();
        _game.Get<GearSequenceSignalHandler>().Dispose();
        _game.World.Run(1);
        Overlay.OnInterrupted += _interruptions.Add;
    }

    ITutorialPanelUtility Overlay => _game.Get<ITutorialPanelUtility>();
    InterfaceDriver Player => _game.Player;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ATabIsAnnouncedPointedAtAndAloneTakesTheClick()
    {
        var (isTaught, runs, laterSteps) = (false, 0, 0);
        var badge = AddBadge("fightTab/icon");
        var bus = _game.Get<SignalBus>();
        // Counts queries from the offers step, which must stay at 0 while the card lesson has its
        // turn.
        bus.Subscribe<QueryOpenOffersSequenceSignal>(_ => laterSteps++);
        // Wants the lesson until it is taught, so a second query is answered with false and runs
        // stays at 1.
        bus.Subscribe<QueryCardUpgradeSequenceSignal>(query => query.OnResult(!isTaught));
        bus.Subscribe<RunCardUpgradeSequenceSignal>(run =>
        {
            runs++;
            // The tab's action calls Finish only 0.2 seconds after the click. The blocker watches
            // isTaught and so covers that gap as well.
            Overlay.ActivateInputBlocker(() => isTaught);
            _highlightTab!(EMainMenuPanels.Deck, () => _game.World.Tweens.Call(0.2f, Finish), run.SequenceTrigger);

            void Finish()
            {
                // Set before OnCompleted, because a query raised by the completion would otherwise
                // be told that the lesson is still wanted.
                isTaught = true;
                run.OnCompleted();
            }
        });
        Player.Press("deckTab");
        Assert.Contains("Open a card pack first", Player.VisibleTexts);
        Look("badge", 3);

        Player.Press("fightTab");
        Look("new", 12);
        Assert.Contains("New: Cards", Player.VisibleTexts);
        Player.Press("goOn");
        // Short enough to catch the icon on its way to the tab.
        Look("icon-flies", 0.38f);
        // Twelve seconds exceed the ten-second limit, and the empty list of interruptions at the
        // end shows that a lesson with a visible target is not timed out.
        Look("arrow", 12);
        Assert.False(Player.CanPress("play") || Player.CanPress("fightTab") || badge.Enabled);

        Player.Press("deckTab");
        _game.World.Run(1);
        Assert.True(Player.CanPress("play") && badge.Enabled);
        Assert.False(_game.Get<IPanelService>().IsOpen<ITutorialPanel>());
        Assert.Equal((1, 0), (runs, laterSteps));
        Assert.Empty(_interruptions);
    }

    [Fact]
    public void PointersFollowTheirTargetsInAWindowOfAnyShape()
    {
        Show("hand", isOver => Overlay.ShowHand(Player.Find("play").Object, isOver));
        Show("hand-wide", isOver => Overlay.ShowHand(Player.Find("menu").Object, isOver, mirrorX: true), width: 1200);
        Show("arrow-below", isOver => Overlay.ShowArrow(Player.Find("profile").Object, isOver));
        Show("arrow-left", isOver => Overlay.ShowArrow(Player.Find("menu").Object, isOver, Direction.Left, useFade: false));

        void Show(string name, Action<Func<bool>> point, int width = 540)
        {
            // The pointer reads this captured variable through the function passed to it. Setting
            // it to true ends the pointer, and the last half second lets it go before the next one
            // is shown.
            var isOver = false;
            point(() => isOver);
            _game.World.Run(1);
            _game.World.Snap($"lesson-{name}", width);
            Look(name, 0.6f, width);
            // Only the arrow shown with useFade: false leaves other controls open to clicks. The
            // other three pointers block "sign".
            Assert.Equal(name == "arrow-left", Player.CanPress("sign"));
            isOver = true;
            _game.World.Run(0.5f);
        }
    }

    [Fact]
    public void AnIconFliesToItsPlaceWhileTheGameStandsStill()
    {
        var landings = 0;
        var icon = new IconMovingData("icon-gear", Player.Find("gearTab"), () => landings++);
        var panels = _game.Get<IPanelService>();
        // With the clock's scale at 0, the flight must run on time that the scale does not touch.
        _game.World.Clock.TimeScale = 0;
        panels.Open<ITutorialPanel>(new UITutorialPanelData { IconMovingData = icon });
        Look("moving-icon", 0.68f);
        _game.World.Run(1);
        // One landing, and a panel that has closed itself after 0.68 + 1 seconds.
        Assert.Equal((1, false), (landings, panels.IsOpen<ITutorialPanel>()));
    }

    [Theory]
    [InlineData(ELessonInterruption.Escape)]
    [InlineData(ELessonInterruption.TimedOut)]
    [InlineData(ELessonInterruption.TargetLost)]
    public void NobodyIsLockedIn(ELessonInterruption reason)
    {
        var target = Player.Find("sign").Object;
        // Escape gets both blocker and arrow. TimedOut gets the blocker alone, so no target ever
        // comes, and TargetLost gets the arrow alone, whose target is switched off below.
        if (reason != ELessonInterruption.TargetLost) Overlay.ActivateInputBlocker(() => false);
        if (reason != ELessonInterruption.TimedOut) Overlay.ShowArrow(target, () => false);
        // Nine seconds stay under the limit of ten, and the 1.5 seconds after the interruption
        // bring the total to 10.5, past it.
        _game.World.Run(9);
        Assert.False(Player.CanPress("play"));

        if (reason == ELessonInterruption.Escape) Player.Back();
        if (reason == ELessonInterruption.TargetLost) target.SetActive(false);
        _game.World.Run(1.5f);

        Assert.Equal([reason], _interruptions);
        Assert.True(Player.CanPress("play"));
        // The target must not stay sorted above the rest of the screen. A canvas that has been
        // removed altogether passes too.
        Assert.False(target.GetComponent<Canvas>()?.OverrideSorting ?? false);
        _game.ThrowOnErrors();
    }

    [Fact]
    public void LeavingTheSceneEndsALessonSoThatItCanComeAgain()
    {
        var bus = _game.Get<SignalBus>();
        bus.Subscribe<QueryGearSequenceSignal>(query => query.OnResult(true));
        // This hand never reports an end, so only leaving the scene can stop the lesson.
        bus.Subscribe<RunGearSequenceSignal>(_ => Overlay.ShowHand(Player.Find("play").Object, () => false));
        var lesson = _game.Get<GearSequenceTriggerRevamp>();
        Player.Press("fightTab");
        _game.RunUntil(() => lesson.IsRunning);

        Player.PressWhenReady("play");
        _game.ArriveAt(ScenesNames.BATTLE);
        Assert.False(lesson.IsRunning || _game.Get<IPanelService>().IsOpen<ITutorialPanel>());
    }

    [Fact]
    public void ARewardThatALessonOpensTakesClicksAndTheLessonWaitsBehindIt()
    {
        var rewards = _game.Get<IRewardsService>();
        // Neither the blocker nor the hand ever ends by itself, so the lesson must still be there
        // when the reward closes.
        Overlay.ActivateInputBlocker(() => false);
        Overlay.ShowHand(Player.Find("play").Object, () => false);
        rewards.OpenReward(rewards.CreateCoinsReward(5), EAnalyticsPlacementType.mail);
        // The reward stays open past the ten-second limit, and that wait must not count as an
        // interruption.
        _game.World.Run(15);
        Assert.False(Player.CanPress("play"));

        // Back has to close the reward and not the lesson. Afterwards "play" can be pressed but
        // "sign" cannot, which shows the hand still at work.
        Player.Back();
        _game.World.Run(2);
        Assert.Empty(_interruptions);
        Assert.True(Player.CanPress("play"));
        Assert.False(Player.CanPress("sign"));
    }

    [Fact]
    public void TabsOpenWithoutLeavingTheHubAndTipsNameTheRealLevels()
    {
        var tutorial = _game.Get<ITutorialService>();
        // The tip names one level more than the stored number, so a stored 4 has to read "level
        // 5".
        var heroes = _game.Get<IPlayerLevelService>().GetFeatureUnlockLevel(FeatureEnum.Heroes) + 1;
        Assert.Equal($"Heroes open at level {heroes}", tutorial.GetHeroesUnlockTip());

        var tab = Player.Find<UITabBarButton>("deckTab");
        Assert.True(tab.IsLocked);
        // The tab found before the change is asked again, so it must unlock in place without the
        // hub being reloaded.
        _game.Get<IMainChapterService>().SetTopCompletedChapter(1);
        Assert.False(tab.IsLocked);
    }

    Graphic AddBadge(string place)
    {
        var holder = Player.Find(place).Object;
        // The provider is added and made active before the badge is created under the same holder.
        holder.AddComponent<NotificationProvider>().SetNotificationActive(true);
        return _game.Get<IInstantiator>().Instantiate<UIBadge>(_game.Get<ContentCatalog>().Template("notification-badge"), holder);
    }

    void Look(string name, float afterSeconds, int width = 540)
    {
        // Waits first, so the picture shows the state after that time, and any error logged on the
        // way fails the test here.
        _game.World.Run(afterSeconds);
        _game.World.Snap($"lesson-{name}", width);
        _game.ThrowOnErrors();
    }
}
