/*
 * Plays the hub's lessons and the battle's speed lesson through a real TestGame, with Pupil
 * following the pointer and Lesson saying how many steps and clicks to expect and whether the
 * lesson counts as taught. FollowToItsEnd makes the undisturbed run whose deeds the restart test
 * compares with, and AwaitStandstill brings a battle to its speed lesson. Tests that close and
 * reopen the game pass the same TemporaryFolder to each TestGame, so progress carries over only
 * through what was saved. Game time moves on only when a test runs the world, directly or through
 * helpers such as Follow and RunUntil.
 */
using System.Numerics;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Currencies;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Jokers;
using Brimvale.Common.PanelService;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;
using Brimvale.Common.Settings;
using Brimvale.Common.SpeedBoost;
using Brimvale.Common.Tutorial;
using Brimvale.Core.Constants;
using Brimvale.Engine;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.Features.Sequence;
using Brimvale.Launcher.GameFlow.Signals;

namespace Brimvale.Screens.Tests.Tutorial;

/// <summary>Every lesson of the hub at every one of its steps: followed, left by Escape, and cut off by closing the game.</summary>
public sealed class LessonTests
{
    public static TheoryData<string> Names => [.. Lesson.All.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void OnlyItsTargetsTakeClicksAndClosingTheGameAtAnyStepChangesNothing(string name)
    {
        var lesson = Lesson.All[name];
        // The undisturbed run has a game of its own, so it leaves no saves in the folder created
        // next.
        var deeds = FollowToItsEnd(name, lesson);
        using var folder = new TemporaryFolder();
        var game = lesson.Begin(folder.Path);
        // With 2 clicks in a lesson, the rounds make 1 and then 2 clicks, each in a newly loaded
        // game. Follow(3) still runs on the last game before the bound ends the loop, which lets
        // that game finish the lesson. The variable is reassigned on the way, hence try and
        // finally instead of using.
        try
        {
            // Each start gets one click further than the last.
            for (var clicks = 1; new Pupil(game).Follow(clicks) != "" && clicks <= lesson.Clicks; clicks++)
            {
                game.World.Step();
                // The old game must let go of the folder before the next one loads from it.
                game.Dispose();
                game = new TestGame(dataFolder: folder.Path).WithLessons().Loaded();
            }

            Assert.Equal((true, true, deeds), (new Pupil(game).IsFree, lesson.IsTaught(game), lesson.Deeds(game)));
            Assert.Empty(game.Log.Warnings);
        }
        finally
        {
            game.Dispose();
        }
    }

    [Fact]
    public void JokersThatSufficeOnlyForHeroesWhoAreYetToJoinTeachNothing()
    {
        // The with expression copies the lesson, so the shared entry in Lesson.All keeps its own
        // Prepare.
        var lesson = Lesson.All["jokers"] with
        {
            Prepare = game =>
            {
                // Only unlocked cards are raised to level 3. Locked ones keep their level, and so
                // their lower needs.
                foreach (var card in game.Get<ICardUpgradeService>().GetUnlockedItems()) card.SetLevel(3);
                game.Get<IJokersService>().SetAmount(JokerType.Hero, 2);
                game.Get<ICoinsService>().SetAmount(500);
            },
        };
        using var game = lesson.Begin();

        game.World.Run(3);

        // Free but not taught means that the lesson never began, since one ended by Escape would
        // count as taught.
        Assert.Equal((true, false), (new Pupil(game).IsFree, lesson.IsTaught(game)));
    }

    [Theory]
    [MemberData(nameof(Names))]
    public void EscapeAtAnyStepFreesThePlayerAndCountsAsTaught(string name)
    {
        var lesson = Lesson.All[name];
        using var game = lesson.Begin();
        var pupil = new Pupil(game);
        for (var clicks = 0; clicks < lesson.Clicks; clicks++)
        {
            pupil.Follow(clicks);
            // No pointer means that the lesson has nothing more to show, so there is no step left
            // to escape from.
            if (pupil.AwaitPointer() == null) break;

            game.Player.Back();
            game.World.Run(1);

            Assert.True(pupil.IsFree && lesson.IsTaught(game), $"after {clicks} clicks");
            // One game serves all rounds. Escape has just marked the lesson as taught, so it has
            // to be set up again before the next round.
            lesson.Repeat(game);
        }
        game.ThrowOnErrors();
    }

    [Theory]
    [MemberData(nameof(Names))]
    public void WildPressingLocksNobodyInAndLeavesNothingBehind(string name)
    {
        using var game = Lesson.All[name].Begin();
        // The seed is the length of the name, 6 for "heroes", so a failing series of presses can
        // be played again.
        var (pupil, random) = (new Pupil(game), new SeededRandom(name.Length));
        var monkey = new Monkey(game, random, _ => { });
        pupil.AwaitPointer();
        for (var moves = 0; moves < 60 && !pupil.IsFree; moves++)
        {
            // About half the moves tap the target, so the lesson also advances. The rest, and any
            // move without a target, are left to the monkey.
            if (random.Next(2) == 0 && pupil.Target is { } target) game.Player.Tap(target.ScreenRect.Center);
            else monkey.Act();
            game.World.Run(random.Range(0f, 0.4f));
        }
        // Sixty moves may end in the middle of the lesson, so the rest is followed properly to
        // show that it can still be finished.
        pupil.Follow();
        Assert.True(pupil.IsFree);

        // The hub has to be left first, because the check below looks at what still holds
        // destroyed objects.
        game.Get<IGameFlowService>().GoToBattleSceneLoader();
        game.ArriveAt(ScenesNames.BATTLE);

        Assert.Empty(game.Log.Warnings);
        Assert.DoesNotContain(new Leftovers(game).Destroyed, holders => holders.Contains("Sequence"));
    }

    [Fact]
    public void ATargetThatNeverComesOpensTheTabAfterTenSeconds()
    {
        var lesson = Lesson.All["heroes"];
        using var game = lesson.Begin();
        var pupil = new Pupil(game);
        var bus = game.Get<SignalBus>();
        // Whenever a lesson asks for its target, the request is withdrawn at once. Without the
        // null check this handler would answer its own signal without end.
        bus.Subscribe<SetHeroesHighlightSignal>(signal =>
        {
            if (signal.Delegate != null) bus.Fire(new SetHeroesHighlightSignal(null));
        });
        pupil.Follow(clicks: 1);

        // The limit of ten seconds lies between the two checks, at 9 and at 9 + 2 = 11 seconds.
        game.World.Run(9);
        Assert.False(game.Player.CanPress("fightTab"));
        game.World.Run(2);

        Assert.True(lesson.IsTaught(game) && game.Player.CanPress("fightTab"));
    }

    [Fact]
    public void NobodyWalksIntoABattleBetweenTheChestAndLevelUp()
    {
        using var game = Lesson.All["chest"].Begin();
        var levels = game.Get<IPlayerLevelService>();
        // Level 1 as the last one seen leaves the level-up to 2 still to be shown.
        levels.SetLastLevelSeen(1);
        var freeFrames = 0;
        // Looks at every frame, because a gap of a single frame between the opened chest and the
        // level-up would be enough to press play.
        game.World.FrameEnded.Add(() => freeFrames += levels.GetOpenedRewards() == 3 && levels.GetLastLevelSeen() == 1
            && game.Get<IRewardIconsService>().InRewardFlow() && game.Player.CanPress("play") ? 1 : 0);

        new Pupil(game).Follow();

        // Seeing level 2 proves that the level-up was reached, so the zero does not come from a
        // lesson that stopped early.
        Assert.Equal((2, 0), (levels.GetLastLevelSeen(), freeFrames));
    }

    [Fact]
    public void ALessonWaitsForAPopupThatWasThereFirst()
    {
        var lesson = Lesson.All["gift"];
        using var game = lesson.Begin();
        game.Get<IPanelService>().Open<ISettingsPanel>(new UISettingsPanelData());
        var pupil = new Pupil(game);
        Assert.Null(pupil.AwaitPointer());

        game.Player.Back();

        // A full count of steps shows that waiting behind the settings cost the lesson none of
        // them.
        Assert.Equal(lesson.Steps, pupil.Follow());
    }

    [Fact]
    public void AStepThatFailsLetsGoAndTheQueuePlaysAgain()
    {
        var lesson = Lesson.All["gift"];
        using var game = lesson.Begin();
        // The lesson hands its pointer to this delegate, which throws in place of showing a
        // target.
        game.Get<SignalBus>().Fire(new SetDailyGiftHighlightSignal(_ => throw new InvalidOperationException("broken")));

        game.World.Run(2);

        Assert.Contains("broken", Assert.Single(game.Log.Errors));
        Assert.True(lesson.IsTaught(game) && game.Player.CanPress("play"));
        // A trigger that still counted as running would hold up the queue.
        Assert.False(game.Get<DailyGiftSequenceTrigger>().IsRunning);
    }

    [Theory]
    [InlineData(4, "speed")]
    [InlineData(5, "speed")]
    [InlineData(4, "Escape")]
    [InlineData(4, "restart")]
    public void TheBattleStandsStillUntilTheSpeedButtonIsPressed(int chapter, string answer)
    {
        using var folder = new TemporaryFolder();
        var game = new TestGame(dataFolder: folder.Path).InChapter(chapter).WithLessons();
        // The first game is closed at the standstill with the lesson unanswered. The second
        // resumes that battle before lessons are switched on, and must come to the same standstill
        // below.
        if (answer == "restart")
        {
            AwaitStandstill(game);
            game.Dispose();
            game = new TestGame(dataFolder: folder.Path).Loaded();
            game.Player.PressWhenReady("resume");
            game.WithLessons();
        }
        using (game)
        {
            AwaitStandstill(game);
            game.World.Snap("lesson-speed");
            Assert.False(game.Player.CanPress("pause"));

            if (answer == "Escape") game.Player.Back();
            else game.Player.Press("speed");
            game.World.Run(2);

            // Both answers teach the lesson and set the clock going. The scale may exceed 1,
            // because pressing the button also activates the boost, which Escape does not.
            Assert.True(game.Get<ITutorialService>().GetIsSpeedBoostTutorialCompleted() && game.World.Clock.TimeScale >= 1);
            Assert.Equal(answer != "Escape", game.Get<ISpeedBoostService>().IsActivated());
            game.ThrowOnErrors();
        }
    }

    static void AwaitStandstill(TestGame game)
    {
        // The battle either stops at once or first offers something to skip. In the second case
        // the clock must keep running for 5 seconds while the skip button is there, and may stop
        // only after it is pressed.
        game.RunUntil(() => game.World.Clock.TimeScale == 0 || game.Player.CanPress("skip"));
        if (game.Player.CanPress("skip"))
        {
            game.World.Run(5);
            Assert.NotEqual(0, game.World.Clock.TimeScale);
            game.Player.Press("skip");
            game.RunUntil(() => game.World.Clock.TimeScale == 0);
        }
        // Fifteen seconds are longer than the ten after which a lesson without a target gives up,
        // so the standstill has to outlast that limit.
        game.World.Run(15);
        Assert.Equal((0, "speed"), (game.World.Clock.TimeScale, new Pupil(game).Target?.Object.Name));
    }

    static string FollowToItsEnd(string name, Lesson lesson)
    {
        using var game = lesson.Begin();
        var step = 0;
        var pressed = new Pupil(game).Follow(look: target =>
        {
            // This tap near the right edge comes before the real click. If it moved the lesson on,
            // the steps pressed would no longer match lesson.Steps.
            game.Player.Tap(new Vector2(game.World.Screen.Size.X - 4, 1100));
            game.World.Run(0.7f);
            game.World.Snap($"lesson-{name}-{++step}");
            // Controls inside the target may take clicks too, so the test is for being within it,
            // not for being the same object.
            Assert.All(game.World.FindAll<Control>().Where(game.Player.CanPress),
                control => Assert.True(control.Object.IsWithin(target.Object), $"{control.Object.Path} takes clicks"));
        });
        game.World.Snap($"lesson-{name}-end");

        Assert.Equal((lesson.Steps, true), (pressed, lesson.IsTaught(game)));
        Assert.Empty(game.Log.Warnings);
        return lesson.Deeds(game);
    }
}
