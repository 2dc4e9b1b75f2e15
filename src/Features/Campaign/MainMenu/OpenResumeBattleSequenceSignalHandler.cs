using Brimvale.Common.Campaign;
using Brimvale.Common.MainMenu;
using Brimvale.Common.PanelService;
using Brimvale.Engine.Injection;
using Brimvale.Launcher.GameFlow.Signals;

namespace Brimvale.Launcher.GameFlow.UI;

public sealed class OpenResumeBattleSequenceSignalHandler(
    SignalBus signalBus, IPanelService panelService, IMainChapterService chapters, IMainChaptersBattleService battle)
    : SequenceSignalHandler<QueryOpenResumeBattleSequenceSignal, RunOpenResumeBattleSequenceSignal>(signalBus)
{
    protected override bool ShouldRun => chapters.IsChapterLevelInProgress() && battle.GetPlayerUnitWithStats() is not null;

    protected override void Run(RunOpenResumeBattleSequenceSignal signal) =>
        panelService.Open<IResumeBattlePanel>(new UIResumeBattlePanelData(resume =>
        {
            signal.SetShouldBreakAfterComplete(resume);
            signal.OnCompleted();
        }));
}
