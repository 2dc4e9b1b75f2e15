/*
 * Runs the lesson on the gift calendar once enough chapters are completed: it resets the gift
 * service, blocks input and points twice through the same highlighter, whose routine comes by
 * signal.
 */
using System.Collections;
using Brimvale.Common.Campaign;
using Brimvale.Common.DailyGift;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.Features.Lessons;

/// <summary>Starts the calendar of gifts and takes its first day.</summary>
public sealed class DailyGiftSequenceSignalHandler(LessonStage stage, IDailyGiftService gifts, IMainChapterService chapters)
    : LessonHandler<QueryDailyGiftSequenceSignal, RunDailyGiftSequenceSignal>(stage)
{
    readonly Highlighter<Action<Action>> _element = new();

    /// <summary>
    /// With a configured chapter index of 3, a top completed chapter of 2 is enough, since 2 + 1
    /// reaches 3.
    /// </summary>
    protected override bool IsDue =>
        !Tutorial.GetIsDailyGiftCompleted() && chapters.GetTopCompletedChapter() + 1 >= Tutorial.GetChapterIndexForDailyGift();

    protected override void ListenToMore() => Listen<SetDailyGiftHighlightSignal>(signal => _element.Routine = signal.Delegate);

    protected override IEnumerator Teach(RunDailyGiftSequenceSignal signal)
    {
        // One claimed day ends the lesson here, before ResetService can touch a calendar already
        // in use.
        if (Enumerable.Range(0, gifts.GetGiftsCount()).Any(day => gifts.GetRewardStatus(day) == DailyGiftStatus.Claimed)) yield break;
        gifts.ResetService();
        Block();
        yield return PointWith(_element);
        yield return PointWith(_element);
    }

    protected override void MarkAsTaught() => Tutorial.SetIsDailyGiftCompleted(true);
}
