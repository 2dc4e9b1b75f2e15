using System.Collections;
using Brimvale.Common.MainMenu;
using Brimvale.Common.PanelService;

namespace Brimvale.Features.Rewards;

/// <summary>Shows the rewards that were granted when no screen could.</summary>
public sealed class ShowPendingRewardsSequenceTriggerRevamp(IPendingRewardsService pending, IPanelService panels) : IMainMenuTrigger
{
    public EMainMenuStep Step => EMainMenuStep.ShowPendingRewards;
    public Action? OnFinishedDelegate { get; set; }
    public bool ShouldTriggerSequence => pending.GetPendingRewards().Count > 0;
    public bool ShouldBreakSequenceAfterComplete => false;

    public IEnumerator TriggerSequence()
    {
        if (!ShouldTriggerSequence) yield break;

        // Taken out before they are shown: what comes meanwhile would otherwise stack onto them and go unseen.
        var shown = pending.GetPendingRewards().ToList();
        pending.RemovePendingRewards(shown);

        var isClosed = false;
        panels.Open<IRewardPanel>(new UIRewardPanelData(shown, () => isClosed = true));
        yield return Wait.Until(() => isClosed);
    }
}
