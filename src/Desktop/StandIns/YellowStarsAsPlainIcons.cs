/*
 * Passes yellow star rewards to the general reward icons, either claiming them first or taking a
 * reward that the caller already has.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Currencies;
using Brimvale.Common.Rewards;

namespace Brimvale.Desktop.StandIns;

/// <summary>Until yellow stars have their receiver, they fly like any other reward.</summary>
sealed class YellowStarsAsPlainIcons(IYellowStarsService stars, IRewardIconsService icons) : IYellowStarsAnimationService
{
    /// <summary>
    /// The claim is finished before any icon starts, and the reward it returns, not starsAmount,
    /// decides what flies.
    /// </summary>
    public void ClaimAndAnimateYellowStarsReward(int starsAmount, Vector2 startingPosition, EAnalyticsPlacementType placementType) =>
        AnimateYellowStarsReward(stars.ClaimYellowStarsReward(starsAmount, placementType), startingPosition, placementType);

    public void AnimateYellowStarsReward(IRewardInfo? rewardInfo, Vector2 startingPosition, EAnalyticsPlacementType placementType)
    {
        // Without a reward nothing flies.
        if (rewardInfo != null) icons.AnimateRewards([new RewardIconData(rewardInfo, startingPosition)]);
    }
}
