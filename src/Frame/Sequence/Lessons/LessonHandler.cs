using System.Collections;
using Brimvale.Common.GameFlow;
using Brimvale.Common.MainMenu;
using Brimvale.Common.PanelService;
using Brimvale.Common.Rewards;
using Brimvale.Common.Tutorial;
using Brimvale.Launcher.GameFlow.Signals;

namespace Brimvale.Launcher.GameFlow.UI;

/// <summary>
/// A lesson: derive, say when it is due, list its steps and set its flag. However it ends, by Escape, a target that does not come or
/// a failure, it counts as taught and lets the player go. Only leaving the scene ends it without its flag.
/// </summary>
public abstract partial class LessonHandler<TQuery, TRun>(LessonStage stage)
    : WaitingSequenceHandler<TQuery, TRun>(stage.SignalBus, stage.World.Scheduler) where TQuery : ISequenceQuery where TRun
        : ISequenceRunSignal
{
    Routine? _teaching;
    bool _isDisposed;

    protected ITutorialService Tutorial => stage.Tutorial;
    protected IPanelService Panels => stage.Panels;
    protected abstract bool IsDue { get; }
    protected sealed override bool ShouldRun => stage.Switch.IsOn && IsDue;

    /// <summary>The queue goes on after such a lesson, but only once the player is back on the Fight tab.</summary>
    protected virtual bool LeadsBackHome => false;

    protected bool IsHomeInFront => IsInFront<IFightPanel>();
    protected bool AreIconsFlying => stage.Icons.InRewardFlow();
    protected bool HasLeftHome => stage.Visit is { Tab: not EMainMenuPanels.Fight };

    public override void Dispose()
    {
        _isDisposed = true;
        _teaching?.Stop();
        base.Dispose();
    }

    protected abstract IEnumerator Teach(TRun signal);

    /// <summary>A lesson without a flag comes again while its reason lasts.</summary>
    protected virtual void MarkAsTaught() { }

    protected bool IsInFront<TPanel>() => Panels.IsTopPanelOfType(typeof(TPanel));
    protected void Track(string step) => stage.Analytics.TrackTutorialStep(step);

    protected sealed override IEnumerator Play(TRun signal)
    {
        var tab = stage.Visit?.Tab;
        if (tab == EMainMenuPanels.Fight) yield return WaitForHome();
        if (tab != stage.Visit?.Tab || !ShouldRun) yield break;
        yield return _teaching = stage.World.Scheduler.Start(TeachAndLetGo(signal));
        if (LeadsBackHome) yield return Wait.Until(() => IsHomeInFront || HasLeftHome);
    }

    // No pointer over a popup that was there first; and flying rewards land before the player may walk away from the lesson.
    IEnumerator WaitForHome()
    {
        while ((!IsHomeInFront || AreIconsFlying) && !HasLeftHome)
        {
            if (IsHomeInFront || IsInFront<IRewardFlyPanel>())
            {
                stage.Overlay.ActivateInputBlocker(HaveRewardsLanded);
                yield return Wait.Until(HaveRewardsLanded);
            }
            if (!IsHomeInFront) yield return null;
        }

        bool HaveRewardsLanded() => !Panels.IsOpen<IRewardFlyPanel>() && !AreIconsFlying;
    }

    IEnumerator TeachAndLetGo(TRun signal)
    {
        stage.Overlay.OnInterrupted += GiveUp;
        try
        {
            yield return Teach(signal);
        }
        finally
        {
            stage.Overlay.OnInterrupted -= GiveUp;
            Unblock();
            if (!_isDisposed)
            {
                MarkAsTaught();
                (signal as ICompletableRunSignal)?.SetIsCompleted(true);
            }
        }
    }

    void GiveUp(ELessonInterruption reason)
    {
        stage.World.Log.Info($"[Tutorial] {GetType().Name} ends early: {reason}.");
        _teaching?.Stop();
    }
}
