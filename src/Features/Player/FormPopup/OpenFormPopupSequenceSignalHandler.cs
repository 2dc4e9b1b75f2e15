/*
 * Runs the invitation as one step of a signal sequence. A cleared chapter sets the win flag,
 * ShouldRun combines it with progress, dates and the saved campaign ID, and Run opens the form,
 * which marks the campaign as shown.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Popups;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.Features.FormPopup;

/// <summary>Invites a seasoned player once in each campaign, when they come home from a win.</summary>
public sealed class OpenFormPopupSequenceSignalHandler(SignalBus signalBus, IFormPopupService form, IMainChapterService chapters)
    : SequenceSignalHandler<QueryOpenFormPopupSequenceSignal, RunOpenFormPopupSequenceSignal>(signalBus)
{
    const int FirstChapter = 10;

    /// <summary>
    /// A top completed chapter of 9 gives 9 + 1 = 10 and qualifies; 8 does not.
    /// </summary>
    protected override bool ShouldRun => chapters.GetTopCompletedChapter() + 1 >= FirstChapter && form.GetWinBool()
        && !form.GetIsFormAlreadyShown() && form.AccurateDatesForForm();

    protected override void ListenToMore() => Listen<ChapterClearedSignal>(_ => form.SetWinBool(true));

    protected override void Run(RunOpenFormPopupSequenceSignal signal)
    {
        form.OpenFormPopup();
        signal.OnCompleted();
    }
}
