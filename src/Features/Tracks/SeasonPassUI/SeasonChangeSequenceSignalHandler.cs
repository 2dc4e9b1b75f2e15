using Brimvale.Common.PanelService;
using Brimvale.Common.SeasonPass;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.UI.SeasonPass;

/// <summary>Changes the season when the player comes home in a new one, and shows what the old one still owed.</summary>
public sealed class SeasonChangeSequenceSignalHandler(SignalBus bus, ISeasonPassService pass, IPanelService panels)
    : SequenceSignalHandler<QuerySeasonChangeSequenceSignal, RunSeasonChangeSequenceSignal>(bus)
{
    protected override bool ShouldRun => pass.ShouldChangeSeason();

    protected override void Run(RunSeasonChangeSequenceSignal signal)
    {
        var wasBought = pass.TierIsUnlocked(SeasonPassTier.PremiumTier1) || pass.TierIsUnlocked(SeasonPassTier.PremiumTier2);
        var left = pass.ChangeSeasonAndGetRewards();
        if (wasBought || left.Count > 0) panels.Open<ISeasonPassSeasonChangePanel>(new SeasonChangePanelData(left, signal.OnCompleted));
        else signal.OnCompleted();
    }
}
