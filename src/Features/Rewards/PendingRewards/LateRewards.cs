using Brimvale.Common.CardUpgrades;
using Brimvale.Core.PanelService;
using Brimvale.UI.Panels;

namespace Brimvale.Features.Rewards;

/// <summary>Keeps for the hub what was granted when the scene that was to show it had gone, as by a late answer of the store.</summary>
public sealed class LateRewards(ScenePanels panels, IPendingRewardsService pending) : IInitializable, IDisposable
{
    public void Initialize() => panels.OnTooLate += Keep;

    public void Dispose() => panels.OnTooLate -= Keep;

    void Keep(UIPanelData data)
    {
        var rewards = data switch
        {
            UIRewardPanelData shown => shown.RewardInfos,
            CardPackOpenPanelData pack => pack.PredefinedRewards,
            _ => null,
        };
        if (rewards != null) pending.AddPendingRewards(rewards);
    }
}
