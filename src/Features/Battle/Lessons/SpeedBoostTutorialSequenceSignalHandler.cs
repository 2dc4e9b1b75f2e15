/*
 * Stops the battle's time and points at the speed button, whose highlight routine arrives by
 * signal. IsDue holds the conditions for the lesson, Teach runs it, and MarkAsTaught sets the flag
 * that IsDue reads.
 */
using System.Collections;
using Brimvale.Common.Campaign;
using Brimvale.Common.SpeedBoost;
using Brimvale.Common.TimeScale;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.Features.Battle.Lessons;

/// <summary>Holds the battle until the speed button is pressed.</summary>
public sealed class SpeedBoostTutorialSequenceSignalHandler(LessonStage stage, ISpeedBoostService speedBoost, IMainChapterService chapters,
    ITimeScaleService timeScale) : LessonHandler<QuerySpeedBoostTutorialSequenceSignal, RunSpeedBoostTutorialSequenceSignal>(stage)
{
    readonly Highlighter<Action<Action>> _button = new();

    protected override bool IsDue =>
        speedBoost.IsUnlocked() && chapters.IsChapterLevelInProgress() && !Tutorial.GetIsSpeedBoostTutorialCompleted();

    protected override void ListenToMore() => Listen<SetSpeedBoostHighlightSignal>(signal => _button.Routine = signal.Delegate);

    protected override IEnumerator Teach(RunSpeedBoostTutorialSequenceSignal signal)
    {
        // With the boost already on there is nothing to press, so the lesson ends before it blocks
        // or stops anything.
        if (speedBoost.IsActivated()) yield break;
        Block();
        var standstill = timeScale.CreateAndAddMultiplier(0);
        try
        {
            yield return PointWith(_button);
        }
        finally
        {
            // Also runs when the routine fails or is disposed of midway; a multiplier of 0 left
            // behind would keep the battle at a standstill.
            standstill.Discard();
        }
    }

    protected override void MarkAsTaught() => Tutorial.SetIsSpeedBoostTutorialCompleted(true);
}
