using Brimvale.Common.PatchNote;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.Features.PatchNote;

/// <summary>The news never come unasked. It is game-wide, since battles end in other scenes than the hub.</summary>
public sealed class OpenPatchNotePopupSequenceSignalHandler(SignalBus signalBus, IPatchNoteService patchNotes)
    : SequenceSignalHandler<QueryOpenPatchNotePopupSequenceSignal, RunOpenPatchNotePopupSequenceSignal>(signalBus)
{
    protected override bool ShouldRun => false;

    protected override void ListenToMore() => Listen<BattleEndedSignal>(_ => patchNotes.SetBattleEnded());

    protected override void Run(RunOpenPatchNotePopupSequenceSignal signal)
    {
        patchNotes.OpenWebViewPopup();
        signal.OnCompleted();
    }
}
