/*
 * Runs the sequences that open popups on the way home and checks which panels open and which calls
 * are made. Tests set answers in _facts, which stands behind nearly all services bound in _hub, a
 * child of the game's container. RunToItsEnd resolves a trigger from _hub and plays it through the
 * game's real tutorial service. Panels end up in _opened through Note, which also closes them so
 * that the sequence can go on, while calls such as "ResetService()" are read from _facts.Calls.
 * Facts must be set before the trigger runs.
 */
using Brimvale.Common.Accounts;
using Brimvale.Common.BattleRush;
using Brimvale.Common.Currencies;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Guild;
using Brimvale.Common.InfiniteWaves;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.MainMenu;
using Brimvale.Common.PanelService;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Rewards;
using Brimvale.Common.Sequence;
using Brimvale.Common.Time;
using Brimvale.Common.Tutorial;
using Brimvale.Core.PanelService;
using Brimvale.Engine.Injection;
using Brimvale.Features.Events.Sequences;
using Brimvale.Features.Guilds.Sequences;
using Brimvale.Features.Pantheon.Sequences;
using Brimvale.Features.Rewards.Providers;
using Brimvale.Features.Sequence;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;
using Brimvale.UI.Panels;

namespace Brimvale.Screens.Tests.Tutorial;

/// <summary>What events, the raid and the league's season open when the player comes home, against played services.</summary>
public sealed class ReturnPopupTests : IDisposable
{
    readonly TestGame _game = new TestGame().SavesLoaded();
    /// <summary>
    /// In order of opening. An entry is null when a panel was opened without data.
    /// </summary>
    readonly List<UIPanelData?> _opened = [];
    readonly Container _hub;
    /// <summary>
    /// Answers by member name alone, so one entry serves every interface that has a member of that
    /// name. These are the defaults, and a test overwrites those it cares about before running its
    /// trigger.
    /// </summary>
    readonly Facts _facts = new()
    {
        ["ServerTimeAvailable"] = true,
        ["IsReachable"] = true,
        ["IsOpen"] = false,
        ["CanClaimRoadmapRewards"] = true,
        ["ShouldTriggerIntroPopup"] = true,
        ["HasBattleToResume"] = true,
        ["ReachedWave"] = 7,
        ["ShouldOpenOnMainMenu"] = true,
        ["ShouldTriggerOnboarding"] = true,
        ["GetPendingBattleResult"] = PendingBattleResult.Lose,
        ["IsUnlockedRevamp"] = true,
        ["OpenHUBScreen"] = Task.CompletedTask,
        ["OpenGuildBossRaidPanel"] = Task.CompletedTask,
        ["MyPlayer"] = new TolvatRacePlayerInfo(true, "me", "Me", null, null, null) { TierReached = 2 },
        ["GetCachedPlayersTotalBalls"] = new Dictionary<string, long> { ["me"] = 10 },
        ["GetTierForTotalCollectedBalls"] = 1,
    };

    public ReturnPopupTests()
    {
        _hub = _game.Get<Container>().CreateChild();
        // Set here because a field initializer cannot refer to the instance method Note. A
        // delegate as a fact is called with the arguments of the call.
        _facts["Open"] = (object?[] arguments) => Note((UIPanelData?)arguments[0]);
        // The raid's data is answered from the same facts, so "State" can be set there like any
        // other entry.
        _facts["GetBossRaidData"] = _facts.As<IGuildBossRaidData>();
        Play<IPanelService, IDateTimeService, IAccountService>();
        Play<IInfiniteWavesService, IInfiniteWavesBattleService, ITolvatHighScoreService>();
        Play<ITolvatRaceService, IChapterRaceService, IBattleRushService>();
        Play<IGuildService, IGuildBossRaidService, IGuildBossRaidTransitionService>();
        Play<IGuildPanelHandler, IGuildBossRaidNotificationsService, IBountyRoadService>();
        _hub.BindInstance(_facts.As<IPantheonSeasonService>());
        _hub.BindInstance(_facts.As<IRewardsService>());
        _hub.Install<EventSequencesInstaller>();
        _hub.Install<RaidSequencesInstaller>();
        _hub.BindAll<PantheonSeasonChangeSequenceSignalHandler>();
        // Starts only after the services and the installers are bound, so that what starts finds
        // its services in place.
        _hub.Start();

        void Play<T1, T2, T3>() where T1 : class where T2 : class where T3 : class
        {
            _hub.BindInstance(_facts.As<T1>());
            _hub.BindInstance(_facts.As<T2>());
            _hub.BindInstance(_facts.As<T3>());
        }
    }

    public void Dispose()
    {
        // The child container goes before the game it was made from.
        _hub.Dispose();
        _game.Dispose();
    }

    [Theory]
    [InlineData(typeof(InfiniteWavesClaimRewardsSequenceTrigger), LiveEventState.ActiveJoined, typeof(UIInfiniteWavesPanelData))]
    [InlineData(typeof(InfiniteWavesLeaderboardSequenceTrigger), LiveEventState.FinishedUnclaimed,
        typeof(UIInfiniteWavesLeaderboardPanelData))]
    [InlineData(typeof(OpenTolvatHighscoreJoinSequenceTrigger), LiveEventState.ActiveNotJoined, typeof(UIHighscoreEventJoinPanelData))]
    [InlineData(typeof(TolvatHighscoreClaimRewardSequenceTrigger), LiveEventState.FinishedUnclaimed, typeof(UITimedEventsPanelData))]
    [InlineData(typeof(TolvatRaceClaimRewardSequenceTrigger), LiveEventState.FinishedUnclaimed, typeof(UITolvatRaceRankingsPanelData))]
    [InlineData(typeof(TolvatRaceNewTierSequenceTrigger), LiveEventState.ActiveJoined, typeof(UITolvatRaceTiersPanelData))]
    [InlineData(typeof(ChapterRaceClaimRewardSequenceTrigger), LiveEventState.FinishedUnclaimed, typeof(UIChapterRaceLeaderboardPanelData))]
    public void AnEventShowsItsPanelInItsStateAndOnlyWithTheServersTime(Type trigger, LiveEventState state, Type panel)
    {
        // Three runs: the wrong state with the server's time, the right state without it, then
        // both together. Nothing may have opened after the first two, so the single panel must
        // come from the third.
        _facts["EventState"] = LiveEventState.Inactive;
        RunToItsEnd(trigger);
        (_facts["EventState"], _facts["ServerTimeAvailable"]) = (state, false);
        RunToItsEnd(trigger);
        Assert.Empty(_opened);

        _facts["ServerTimeAvailable"] = true;
        RunToItsEnd(trigger);

        // IsType asks for exactly this type, and Single also rejects a second panel.
        Assert.IsType(panel, Assert.Single(_opened));
    }

    [Fact]
    public void ARaceThatThePlayerHasNeverLookedAtOpensNothing()
    {
        _facts["EventState"] = LiveEventState.ActiveJoined;
        // No total is cached for "me". With the default total of 10, the same trigger opens the
        // tiers panel in the test above.
        _facts["GetCachedPlayersTotalBalls"] = new Dictionary<string, long>();

        RunToItsEnd(typeof(TolvatRaceNewTierSequenceTrigger));

        Assert.Empty(_opened);
    }

    [Theory]
    [InlineData(true, 1, "")]
    [InlineData(false, 0, "EndAttempt(7)")]
    public void AnInterruptedRunIsOfferedOrEndedWithItsEvent(bool isOngoing, int panels, string calls)
    {
        _facts["IsOngoing"] = isOngoing;
        // An ongoing run comes with an active event and gives one panel and no recorded call.
        // Otherwise the event is over, and the attempt is ended at wave 7, the ReachedWave fact.
        _facts["EventState"] = isOngoing ? LiveEventState.ActiveJoined : LiveEventState.FinishedUnclaimed;

        RunToItsEnd(typeof(InfiniteWavesOpenResumeBattleSequenceTrigger));

        Assert.Equal((panels, calls), (_opened.Count, string.Join(' ', _facts.Calls)));
    }

    [Theory]
    [InlineData(true, true, EGuildBossRaidState.OnGoing, true, false)]
    [InlineData(true, true, EGuildBossRaidState.Disabled, true, true)]
    [InlineData(true, false, EGuildBossRaidState.OnGoing, true, true)]
    [InlineData(false, true, EGuildBossRaidState.OnGoing, false, true)]
    public void TheWayBackFromARaidNeverLeavesItsOverlayWaiting(
        bool isFetched, bool hasGuild, EGuildBossRaidState state, bool isRequestCleared, bool isOverlayRefused)
    {
        // The overlay waits for this task, so a way back that ends early has to complete it with
        // false.
        var overlay = new TaskCompletionSource<bool>();
        (_facts["State"], _facts["ConsumeRaidOpenCompletionSource"]) = (state, overlay);
        // Null stands for a player without a guild.
        _facts["GetPlayerGuildHandler"] = hasGuild ? _facts.As<IPlayerGuildHandler>() : null;
        // The fetch is handed two callbacks, of which the first is called when the data arrives
        // and the second when it does not.
        _facts["FetchGuildData"] = (object?[] answers) => ((Action)answers[isFetched ? 0 : 1]!).DynamicInvoke();

        RunToItsEnd(typeof(OpenGuildRaidBossSequenceTrigger));
        RunToItsEnd(typeof(OpenGuildBossRaidOnboardingSequenceTrigger));

        // The request is cleared whenever the fetch succeeds, even without a guild. The overlay is
        // refused in all rows but the first, and one panel opens only when there is both data and
        // a guild, as in the first two rows.
        Assert.Equal((isRequestCleared, isOverlayRefused, isFetched && hasGuild),
            (_facts.Calls.Contains("SetShouldOpenOnMainMenu(False)"), overlay.Task is { IsCompleted: true, Result: false },
                _opened.Count == 1));
    }

    [Fact]
    public void TheRoadIsStartedOnceAndTheRushIsReopened()
    {
        var road = _hub.Resolve<IReadOnlyList<IMainMenuTrigger>>().Single(step => step.Step == EMainMenuStep.BountyRoad);

        // The road is queued twice, yet ResetService may be called only once, so the second turn
        // must be passed over. The one panel comes from the rush. No time is run here, so all this
        // has to be done when RunSequence returns.
        _game.Get<ITutorialService>().RunSequence([road, road, _game.Get<OpenBattleRushSequenceTrigger>()]);

        Assert.Equal(("ResetService()", 1), (Assert.Single(_facts.Calls), _opened.Count));
    }

    [Fact]
    public void ANewRoadIsShownOnlyAfterABattle()
    {
        (_facts["GetIsAvailable"], _facts["GetIsOfferChanged"]) = (true, true);
        // A bus of its own keeps the game's other handlers from hearing the signals fired here.
        var (bus, tutorial) = (new SignalBus(), _game.Get<ITutorialService>());
        using var handler =
            new OpenBountyRoadSequenceSignalHandler(bus, tutorial, _facts.As<IBountyRoadService>(), _game.Get<ScenePanels>());
        var trigger = new OpenBountyRoadSequenceTrigger(bus);
        // The handler has to be initialized before the first signal, or it would miss that battle.
        handler.Initialize();
        bus.Fire(new BattleStartedSignal());
        Assert.False(trigger.ShouldTriggerSequence);

        // The first battle changed nothing, because the road's lesson was not completed yet. The
        // same signal after this line makes the trigger ready.
        tutorial.SetIsBountyRoadCompleted(true);
        bus.Fire(new BattleStartedSignal());

        Assert.True(trigger.ShouldTriggerSequence);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ASeasonPaysItsLeaguesRewardsOnlyAfterABattle(bool hasPlayed)
    {
        var tutorial = _game.Get<ITutorialService>();
        // The league's earlier lessons count as done, so that only the change of season is under
        // test.
        tutorial.SetPantheonIntroCompleted(true);
        tutorial.SetPantheonGameplayCompleted(true);
        tutorial.SetPantheonArmoryCompleted(true);
        _facts["ShouldShowSeasonChangedPopup"] = true;
        _facts["CatchUp"] = Task.CompletedTask;
        // The 9 and hasPlayed are expected again in the panel's data, as LeaguePosition and
        // HasReward.
        _facts["PreviousSeasonSummary"] = new PantheonPreviousSeasonSummary("Tin", default, 0, 9, hasPlayed);
        _facts["PreviousSeasonSummaryId"] = 2;
        (_facts["AllLeagueItems"], _facts["LeagueType"]) = (new[] { _facts.As<IPantheonSeasonLeagueItem>() }, default(EPantheonLeagueType));
        // The null entry must be skipped: two definitions give one reward, so paid is 1 and not 2.
        _facts["SeasonEndRewardDefinitions"] = new RewardDefinition?[] { null, new DiamondsRewardDefinition() };
        // Made by the game's own service, because the one bound in _hub answers from these facts.
        _facts["CreateDiamondsReward"] = _game.Get<IRewardsService>().CreateDiamondsReward(5);
        var paid = 0;
        // Counts the rewards in the first argument and calls the third at once, as if the player
        // had closed them. Without that call the sequence would keep waiting.
        _facts["OpenRewards"] = (object?[] arguments) =>
        {
            paid += ((IEnumerable<IReward>)arguments[0]!).Count();
            return ((Action)arguments[2]!).DynamicInvoke();
        };

        RunToItsEnd(typeof(PantheonSeasonChangeSequenceTrigger));

        var shown = Assert.IsType<UIPantheonSeasonEndedPanelData>(Assert.Single(_opened));
        Assert.Equal((hasPlayed, 9, hasPlayed ? 1 : 0), (shown.HasReward, shown.LeaguePosition, paid));
        // The popup is marked as shown exactly once, whether or not anything was paid.
        Assert.Equal(["MarkSeasonChangedPopupShown()"], _facts.Calls);
    }

    [Fact]
    public void TheLeaguesIntroductionIsNotedWhenItShowsAndThePointerWaitsForItsEnd()
    {
        var (bus, tutorial) = (new SignalBus(), _game.Get<ITutorialService>());
        _game.Get<GameConfig>().PantheonConfig.IsEnabled = true;
        tutorial.SetIsPantheonUnlockedByYellowStars(true);
        (_facts["IsOpen"], _facts["IsTopPanelOfType"]) = (true, true);
        // Clock, saves and settings are the game's own, while panels, overlay and analytics answer
        // from the facts.
        var stage = new LessonStage(bus, _game.World, _facts.As<IPanelService>(), _facts.As<ITutorialPanelUtility>(), tutorial,
            _facts.As<ITutorialAnalyticsService>(), _facts.As<IRewardIconsService>(), new LessonSwitch { IsOn = true });
        using var handler = new PantheonSequenceSignalHandler(stage, _game.Get<GameConfig>(), _game.Get<IYellowStarsService>(),
            _game.Get<IYellowStarsRewardsConfig>(), _facts.As<IPantheonSeasonService>());
        var lesson = new PantheonSequenceTrigger(bus);
        handler.Initialize();
        // This pointer is done as soon as it is shown, so only the open introduction can hold up
        // the queue.
        lesson.SetDelegate((Action done) => done());

        var queue = tutorial.RunSequence([lesson]);
        _game.World.Run(12);
        // Note has already called the panel's callbacks, but IsOpen still says true. The
        // introduction is therefore noted while the pointer has yet to come, even after 12
        // seconds.
        Assert.Equal((1, true, false), (_opened.Count, tutorial.GetPantheonIntroCompleted(), tutorial.GetPantheonEnterGameplayCompleted()));

        // The only change made here, so the end of the queue must follow from the introduction
        // being closed.
        _facts["IsOpen"] = false;
        _game.RunUntil(() => queue.IsDone, withinSeconds: 1);
        Assert.True(tutorial.GetPantheonEnterGameplayCompleted());
    }

    // Every panel is closed as soon as it has opened.
    object? Note(UIPanelData? data)
    {
        // Recorded before the callbacks run, because one of them may open the next panel and the
        // order would be lost.
        _opened.Add(data);
        // Looks through the data's properties for delegates and skips those that are null. An
        // Action<bool> is called with false and any other delegate without arguments, so one that
        // needs different arguments would throw here.
        foreach (var close in data?.GetType().GetProperties().Select(property => property.GetValue(data)).OfType<Delegate>() ?? [])
            close.DynamicInvoke(close is Action<bool> ? [false] : []);
        // Becomes the answer to the call of Open.
        return null;
    }

    void RunToItsEnd(Type trigger)
    {
        // The trigger is resolved from _hub, so it works with the facts, but it is played by the
        // game's real queue.
        var queue = _game.Get<ITutorialService>().RunSequence([(ISequenceTrigger)_hub.Resolve(trigger)]);
        // The sequence gets one second to finish, so a trigger that never reports its end cannot
        // hang the test.
        _game.RunUntil(() => queue.IsDone, withinSeconds: 1);
    }
}
