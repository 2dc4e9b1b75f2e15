/*
 * Teaches the way to the skins in two pointed steps: first the Heroes tab, then a button whose
 * highlight routine arrives by signal. The lesson is due only once the gear and heroes lessons are
 * done and the configured chapter has been completed.
 */
using System.Collections;
using Brimvale.Common.Campaign;
using Brimvale.Common.GameFlow;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.Features.Lessons;

/// <summary>Leads to the wardrobe.</summary>
public sealed class SkinsSequenceSignalHandler(LessonStage stage, IMainChapterService chapters)
    : LessonHandler<QuerySkinsSequenceSignal, RunSkinsSequenceSignal>(stage)
{
    readonly Highlighter<Action<Action>> _skinsButton = new();

    protected override bool IsDue => !Tutorial.GetIsSkinsCompleted() && Tutorial.GetIsGearCompleted() && Tutorial.GetIsHeroesCompleted()
        && chapters.GetTopCompletedChapter() >= Tutorial.GetChapterNumberForSkins();

    protected override void ListenToMore()
    {
        Listen<SetSkinsHighlightTabSignal>(signal => HighlightTab = signal.Delegate);
        Listen<SetSkinsHighlightSignal>(signal => _skinsButton.Routine = signal.Delegate);
    }

    protected override IEnumerator Teach(RunSkinsSequenceSignal signal)
    {
        // Drops a routine left by an earlier signal, so that the second step can only use one that
        // arrives after this lesson has begun.
        _skinsButton.Routine = null;
        Block();
        yield return PointAtTab(EMainMenuPanels.Heroes, signal.SequenceTrigger);
        yield return PointWith(_skinsButton);
    }

    protected override void MarkAsTaught() => Tutorial.SetIsSkinsCompleted(true);
}
