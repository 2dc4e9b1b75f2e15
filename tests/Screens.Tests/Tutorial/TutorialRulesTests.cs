/*
 * Checks three rules of the tutorials and the chapter race. The first test starts a whole TestGame
 * with one content file replaced, while the other two build the class under test on recorded or
 * scripted services and need no game. In the last two, recorded calls or a raised event are the
 * evidence, so they hold even if nothing is drawn.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Time;
using Brimvale.Common.Tutorial;
using Brimvale.Engine;
using Brimvale.Engine.Templates;
using Brimvale.Features.Sequence;
using Brimvale.Launcher.GameFlow.States;

namespace Brimvale.Screens.Tests.Tutorial;

public sealed class TutorialRulesTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnlyADevelopmentBuildTakesTheForcedFlags(bool isDevelopmentBuild)
    {
        // This JSON takes the place of the lesson file below. It names the pets flag but not the
        // Pantheon one, which lets the assertion tell forced flags from untouched ones.
        const string Forced = """
            { "type": "TutorialConfig", "debugMode": true, "_debugTutorialData": { "IsPetsCompleted": true, "IsEndGameCompleted": true } }
            """;
        var content = ContentCatalog.Of(ContentFolder.Locate()).With("data/lessons/feature-openings.json", Forced);
        using var game = new TestGame(content: content,
            bind: services => services.Resolve<World>().Application.IsDevelopmentBuild = isDevelopmentBuild).SavesLoaded();

        var tutorial = game.Get<ITutorialService>();
        // Only the first value follows the build type. The second stays false in both cases, which
        // shows that debug mode does not complete lessons the forced data leaves out.
        Assert.Equal((isDevelopmentBuild, false), (tutorial.GetIsPetsCompleted(), tutorial.GetPantheonStartCollectingStarsCompleted()));
    }

    [Fact]
    public void TheDemonstrationSparesSixLessonsBeforeItGoesOn()
    {
        // The tutorial calls and the transition end up in one list, so the assertion also fixes
        // their order: six flags first, then the move to the next state.
        var facts = new Facts();
        var state = new GameModeSelectionState(facts.As<IAnalyticsService>(), facts.As<ITutorialService>());
        state.SetTransition(() => facts.Calls.Add("on"));

        state.OnDemoModeSelected();

        Assert.Equal(
            [.. "PlayChapter Shop Gear Heroes SeasonPass DailyGift".Split(' ').Select(flag => $"SetIs{flag}Completed(True)"), "on"],
            facts.Calls);
    }

    [Theory]
    [InlineData(LiveEventState.ActiveJoined, 3f, true, true)]
    [InlineData(LiveEventState.ActiveJoined, 2.9f, true, false)]
    [InlineData(LiveEventState.ActiveJoined, 3f, false, false)]
    [InlineData(default(LiveEventState), 3f, true, false)]
    public void TheRaceTellsOfWholeStepsThatWereNotSeen(LiveEventState state, float progress, bool hasServerTime, bool isDue)
    {
        var player = new ChapterRacePlayerInfo(true, "me", "Me", default, null, null, null) { NewPurpleStarProgression = progress };
        // Members not named here answer 2, which puts the steps already seen at 2. Progress 3 is
        // therefore a new step, while 2.9 has only two whole steps and tells nothing.
        var race = Answering.As<IChapterRaceService>((call, _) => call switch
        {
            "get_EventState" => state,
            "get_MyPlayer" => player,
            _ => 2,
        });
        var trigger = new ChapterRaceNewChapterCompletedSequenceTrigger(Answering.As<IDateTimeService>((_, _) => hasServerTime), race);
        var told = false;
        trigger.OnSequenceTriggered += () => told = true;

        // The event is expected by the time the first MoveNext returns, and its false result means
        // that the sequence ends without waiting for a frame.
        if (trigger.ShouldTriggerSequence) Assert.False(trigger.TriggerSequence().MoveNext());
        Assert.Equal(isDue, told);
    }
}
