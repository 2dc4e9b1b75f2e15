/*
 * Sends yellow stars flying to a receiver panel, after claiming them or for a reward already at
 * hand. Both public methods end in Animate, which adds to the open panel's data or opens a new
 * panel.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Currencies;
using Brimvale.Common.Rewards;
using Brimvale.UI.Panels;

namespace Brimvale.Features.YellowStars;

public sealed class YellowStarsAnimationService(IYellowStarsService stars, ScenePanels panels, ILog log) : IYellowStarsAnimationService
{
    /// <summary>
    /// Kept after the panel has gone; the panel sets IsClosed on it to say so.
    /// </summary>
    YellowStarsReceiverPanelData? _currentReceiverPanelData;

    public void ClaimAndAnimateYellowStarsReward(int starsAmount, Vector2 startingPosition, EAnalyticsPlacementType placementType)
    {
        // The claim comes first, and a refused one, such as for zero stars, shows nothing.
        if (stars.ClaimYellowStarsReward(starsAmount, placementType) != null) Animate(starsAmount, startingPosition, placementType);
    }

    public void AnimateYellowStarsReward(IRewardInfo? rewardInfo, Vector2 startingPosition, EAnalyticsPlacementType placementType)
    {
        if (rewardInfo is IAmountRewardInfo counted) Animate((int)counted.GetAmount(), startingPosition, placementType);
        else if (rewardInfo == null) log.Warning("Cannot animate null reward info");
        else log.Warning("Yellow stars reward info does not implement IAmountRewardInfo");
    }

    void Animate(int amount, Vector2 position, EAnalyticsPlacementType placement)
    {
        // Without a current panel host the animation is dropped, though a claim stands.
        if (panels.Current == null) return;
        // Matches null as well as closed data.
        if (_currentReceiverPanelData is not { IsClosed: false })
        {
            panels.Current.Open<YellowStarsReceiverPanel>(_currentReceiverPanelData = new YellowStarsReceiverPanelData(placement));
        }

        _currentReceiverPanelData.AddAnimation(position, amount);
    }
}
