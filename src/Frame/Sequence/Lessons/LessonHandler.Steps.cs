using System.Collections;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Sequence;
using Brimvale.Common.Tutorial;

namespace Brimvale.Launcher.GameFlow.UI;

public abstract partial class LessonHandler<TQuery, TRun>
{
    const float DELEGATE_WAIT_TIMEOUT = 10;

    object? _blocker;

    /// <summary>The hub's way of pointing at a tab.</summary>
    protected Action<EMainMenuPanels, Action, ISequenceTrigger>? HighlightTab { get; set; }

    /// <summary>What the last step that can be broken off has answered.</summary>
    protected bool WasPressed { get; private set; }

    /// <summary>From here to the lesson's end only what is pointed at takes clicks.</summary>
    protected void Block()
    {
        var blocker = _blocker = new object();
        stage.Overlay.ActivateInputBlocker(() => _blocker != blocker);
    }

    protected void Unblock() => _blocker = null;

    protected IEnumerator PointAtTab(EMainMenuPanels tab, ISequenceTrigger trigger)
    {
        var highlight = HighlightTab ?? throw new InvalidOperationException($"[Tutorial] {GetType().Name} has no way to point at a tab.");
        return UntilDone(done => highlight(tab, done, trigger));
    }

    protected IEnumerator PointWith(Highlighter<Action<Action>> highlighter) => PointWith(highlighter, (routine, done) => routine(done));

    protected IEnumerator PointWith(Highlighter<Action<Action<bool>>> highlighter) => PointWith(highlighter, (routine, done) =>
        routine(wasPressed =>
        {
            WasPressed = wasPressed;
            done();
        }));

    protected IEnumerator PointWith<TRoutine>(Highlighter<TRoutine> highlighter, Action<TRoutine, Action> call) where TRoutine : Delegate
    {
        yield return WaitFor(() => highlighter.Routine != null);
        yield return UntilDone(done => call(highlighter.Take(), done));
    }

    /// <summary>Waits for something that the game has to bring about, and gives the lesson up if it doesn't.</summary>
    protected IEnumerator WaitFor(Func<bool> condition)
    {
        // A blocker keeps its own time, which stands still behind rewards.
        for (var waited = 0f; !condition(); waited += _blocker == null ? stage.World.Clock.RealDeltaTime : 0)
        {
            if (waited > DELEGATE_WAIT_TIMEOUT) GiveUp(ELessonInterruption.TimedOut);
            yield return null;
        }
    }
}
