using System.Collections;
using Brimvale.Common.GameFlow;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.Features.Lessons;

/// <summary>Points at the Shop tab. No queue asks for it at present: the tab opens by chapter.</summary>
public sealed class ShopSequenceSignalHandler(LessonStage stage) : LessonHandler<QueryShopSequenceSignal, RunShopSequenceSignal>(stage)
{
    protected override bool IsDue => !Tutorial.GetIsShopCompleted() && Tutorial.GetIsGearCompleted();

    protected override void ListenToMore() => Listen<SetShopHighlightTabSignal>(signal => HighlightTab = signal.Delegate);

    protected override IEnumerator Teach(RunShopSequenceSignal signal)
    {
        Block();
        yield return PointAtTab(EMainMenuPanels.Shop, signal.SequenceTrigger);
    }

    protected override void MarkAsTaught() => Tutorial.SetIsShopCompleted(true);
}
