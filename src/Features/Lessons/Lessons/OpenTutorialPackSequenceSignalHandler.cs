using System.Collections;
using Brimvale.Common.PurpleStars;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.Features.Lessons;

/// <summary>Points at a training pack that is full.</summary>
public sealed class OpenTutorialPackSequenceSignalHandler(LessonStage stage, IPurpleStarsDailyPacksService packs)
    : LessonHandler<QueryOpenTutorialPackSequenceSignal, RunOpenTutorialPackSequenceSignal>(stage)
{
    readonly Highlighter<Action<Action>> _pack = new();

    protected override bool IsDue => packs.IsTrainingPack() && packs.CanOpenTrainingPack();
    protected override bool LeadsBackHome => true;

    protected override void ListenToMore() => Listen<SetOpenTutorialPackHighlightSignal>(signal => _pack.Routine = signal.Delegate);

    // The row of packs blocks input itself, and its routine serves every pack.
    protected override IEnumerator Teach(RunOpenTutorialPackSequenceSignal signal)
    {
        yield return WaitFor(() => _pack.Routine != null);
        yield return UntilDone(_pack.Routine!);
    }
}
