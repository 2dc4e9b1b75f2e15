using Brimvale.Common.DailyGift;
using Brimvale.Common.GrowthHub;
using Brimvale.Common.PanelService;
using Brimvale.Common.Tutorial;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.Features.Lessons;

/// <summary>Opens the calendar when a new gift has come. No queue asks for it at present: the shortcut's badge does the calling.</summary>
public sealed class OpenDailyGiftSequenceSignalHandler(SignalBus signalBus, IDailyGiftService gifts, ITutorialService tutorial,
    IPanelService panels) : SequenceSignalHandler<QueryOpenDailyGiftSequenceSignal, RunOpenDailyGiftSequenceSignal>(signalBus)
{
    protected override bool ShouldRun => tutorial.GetIsDailyGiftCompleted() && gifts.GetIsDailyGiftChanged();

    protected override void Run(RunOpenDailyGiftSequenceSignal signal) =>
        panels.Open<IDailyGiftPanel>(new UIDailyGiftPanleData(signal.OnCompleted));
}
