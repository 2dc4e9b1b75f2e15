/*
 * Makes sure that the season pass has a reward to claim, then blocks input and points twice
 * through one highlighter, whose routine comes by signal.
 */
using System.Collections;
using Brimvale.Common.SeasonPass;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.Features.Lessons;

/// <summary>Opens the season pass, with its first level as a gift, and takes that level's reward.</summary>
public sealed class SeasonPassSequenceSignalHandler(LessonStage stage, ISeasonPassService pass)
    : LessonHandler<QuerySeasonPassSequenceSignal, RunSeasonPassSequenceSignal>(stage)
{
    readonly Highlighter<Action<Action>> _element = new();

    protected override bool IsDue => !Tutorial.GetIsSeasonPassCompleted() && pass.IsSeasonPassActivated();

    protected override void ListenToMore() => Listen<SetSeasonPassHighlightSignal>(signal => _element.Routine = signal.Delegate);

    protected override IEnumerator Teach(RunSeasonPassSequenceSignal signal)
    {
        // Only a pass still at level 0 has its experience set, so progress already made isn't
        // overwritten. This must precede the next check, which would otherwise end the lesson for
        // want of a reward.
        if (pass.GetCurrentUnlockedLevel(clamped: false) == 0) pass.SetXP(pass.GetLevelUpXP(1));
        if (!pass.GetUnclaimedRewardAvailable()) yield break;
        Block();
        yield return PointWith(_element);
        yield return PointWith(_element);
    }

    protected override void MarkAsTaught() => Tutorial.SetIsSeasonPassCompleted(true);
}
