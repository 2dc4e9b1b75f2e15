/*
 * Checks what runs over time in a World: delays, tweens, sequences, routines, tasks and easing
 * curves. Each test starts something, steps the world by hand and looks at how far it got, so the
 * results don't depend on the speed of the machine. Several also check how waiting work ends,
 * either with the object that owns it or with a failure that reaches the log. Host is an empty
 * component that gives such work an owner.
 */
using System.Collections;
using System.Numerics;

namespace Brimvale.Engine.Tests;

public sealed class TimeTests : IDisposable
{
    readonly World _world = new();

    public static TheoryData<Ease> Easings => [.. Enum.GetValues<Ease>()];

    public void Dispose() => _world.Dispose();

    [Theory]
    [InlineData(1f, false, 30)]
    [InlineData(2f, false, 15)]
    [InlineData(0f, true, 30)]
    public void HalfASecondFollowsItsClock(float timeScale, bool real, int frames)
    {
        _world.Clock.TimeScale = timeScale;
        var delay = real ? _world.Scheduler.RealDelay(0.5f) : _world.Scheduler.Delay(0.5f);
        var tween = _world.Tweens.Over(0.5f, _ => { }).InRealTime(real);
        // Stops at whichever ends first, so the check below proves that both end in the same
        // frame. Half a second is 30 frames of 1/60, or 15 at double speed.
        _world.RunUntil(() => delay.IsCompleted || !tween.IsActive);
        Assert.Equal((frames, true, false), (_world.Clock.Frame, delay.IsCompleted, tween.IsActive));
    }

    [Fact]
    public void ARoutineStopsWithItsObjectAndRunsItsFinallyBlocks()
    {
        var host = _world.CreateObject().AddComponent<Host>();
        var (turns, cleanedUp) = (0, false);
        var routine = host.StartRoutine(Outer());
        _world.Step();
        // The routine is waiting inside Inner when its object is switched off. The next step must
        // not add a turn, and the outer routine has to be closed as well, or its finally block
        // would never run.
        host.Object.SetActive(false);
        _world.Step();
        Assert.Equal((2, true, true), (turns, cleanedUp, routine.IsDone));

        IEnumerator Outer()
        {
            try { yield return Inner(); }
            finally { cleanedUp = true; }
        }

        IEnumerator Inner()
        {
            for (turns = 1; ; turns++) yield return null;
        }
    }

    [Fact]
    public void TasksResumeOnTheMainThreadAndUnawaitedFailuresAreLogged()
    {
        var thread = Environment.CurrentManagedThreadId;
        var work = Work();
        work.LogFailure("Work: ");
        Assert.Throws<InvalidOperationException>(() => _world.RunUntil(work));
        // The failure reaches the log through a continuation of its own, which needs one more step
        // after RunUntil has thrown.
        _world.Step();
        Assert.Contains($"Work: System.InvalidOperationException: on {thread}", Assert.Single(((MemoryLog)_world.Log).Errors));

        static async Task Work()
        {
            // Leaves the main thread for a moment. The number in the message is read after the
            // await, so it shows where the task resumed.
            await Task.Run(() => Thread.Sleep(1));
            throw new InvalidOperationException($"on {Environment.CurrentManagedThreadId}");
        }
    }

    [Fact]
    public void WaitsAndTweensEndQuietlyWithTheirOwner()
    {
        var host = _world.CreateObject().AddComponent<Host>();
        var delay = _world.Scheduler.Delay(1, host.Lifetime);
        var tween = host.Transform.ScaleTo(2, 1).OnComplete(() => Assert.Fail("completed"));
        // A wait that is cancelled with its owner is no failure, so the log must stay empty.
        // Running 2 seconds outlasts both the wait and the tween.
        delay.LogFailure();
        host.Object.Destroy();
        _world.Run(2);
        Assert.True(delay.IsCanceled && !tween.IsActive);
        Assert.Empty(((MemoryLog)_world.Log).Errors);
    }

    [Fact]
    public void ASequenceStartsEachTweenFromWhereTheLastEndedEvenInOneLongFrame()
    {
        var transform = _world.CreateObject().Transform;
        var between = Vector2.Zero;
        _world.Tweens.Sequence()
            .Then(transform.MoveLocalTo(new Vector2(10, 0), 0.1f))
            .Call(() => between = transform.LocalPosition)
            .Then(transform.MoveLocalTo(new Vector2(20, 0), 0.2f).Eased(Ease.Linear))
            .With(transform.PunchScale(Vector2.One, 0.05f));
        // One frame of 0.2 seconds ends the first move after 0.1 and leaves 0.1 for the second,
        // half its length: from 10 to 20 that is 15. Had the second taken its start when it was
        // built, at 0, it would stand at 10. The punch lasts 0.05 and must have put the scale
        // back.
        _world.Step(0.2f);
        Assert.Equal(new Vector2(10, 0), between);
        Assert.Equal(15, transform.LocalPosition.X, 3);
        Assert.Equal(Vector2.One, transform.LocalScale);
    }

    [Theory]
    [MemberData(nameof(Easings))]
    public void EveryCurveLeadsFromZeroToOne(Ease ease)
    {
        Assert.Equal(0, ease.Evaluate(0), 0.002);
        Assert.Equal(1, ease.Evaluate(1), 0.002);
    }

    /// <summary>
    /// The values follow from the usual formulas: 1 - 0.5² is 0.75, and 4 * 0.25³ is 0.0625. The
    /// curves that swing below 0 or above 1 are tested where they do so.
    /// </summary>
    [Theory]
    [InlineData(Ease.EaseOutQuad, 0.5f, 0.75f)]
    [InlineData(Ease.EaseInOutCubic, 0.25f, 0.0625f)]
    [InlineData(Ease.EaseInBack, 0.5f, -0.0877f)]
    [InlineData(Ease.EaseOutBounce, 0.5f, 0.7656f)]
    [InlineData(Ease.EaseOutElastic, 0.15f, 1.3536f)]
    public void CurvesHaveTheirKnownValues(Ease ease, float t, float expected) => Assert.Equal(expected, ease.Evaluate(t), 0.001);

    sealed class Host : Component;
}
