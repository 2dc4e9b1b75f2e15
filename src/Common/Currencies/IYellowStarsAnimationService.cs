using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Rewards;

namespace Brimvale.Common.Currencies;

/// <summary>Lets yellow stars burst from a place in the window and fly to their counter.</summary>
public interface IYellowStarsAnimationService
{
    void ClaimAndAnimateYellowStarsReward(int starsAmount, Vector2 startingPosition, EAnalyticsPlacementType placementType);

    /// <summary>For stars that are claimed already.</summary>
    void AnimateYellowStarsReward(IRewardInfo? rewardInfo, Vector2 startingPosition, EAnalyticsPlacementType placementType);
}
