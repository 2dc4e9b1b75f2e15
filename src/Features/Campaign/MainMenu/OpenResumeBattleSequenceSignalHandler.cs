/*
 * Opens the resume panel as a step of a sequence, if there is a battle to resume, and completes
 * the signal once the player has answered.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.MainMenu;
using Brimvale.Common.PanelService;
using Brimvale.Engine.Injection;
using Brimvale.Launcher.GameFlow.Signals;

namespace Brimvale.Launcher.GameFlow.UI;

public sealed class OpenResumeBattleSequenceSignalHandler(
    SignalBus signalBus, IPanelService panelService, IMainChaptersBattleService battle)
    : SequenceSignalHandler<QueryOpenResumeBattleSequenceSignal, RunOpenResumeBattleSequenceSignal>(signalBus)
{
    protected override bool ShouldRun => battle.HasBattleToResume();

    protected override void Run(RunOpenResumeBattleSequenceSignal signal) =>
        panelService.Open<IResumeBattlePanel>(new UIResumeBattlePanelData(resume =>
        {
            // Set before OnCompleted, so that the answer is there when the sequence goes on.
            signal.SetShouldBreakAfterComplete(resume);
            signal.OnCompleted();
        }));
}
