using Brimvale.Common.Analytics;

namespace Brimvale.Common.Rewards;

/// <summary>A reward that reports its claim in its own way.</summary>
public interface ICustomTrackingReward
{
    void TrackAnalytics(EAnalyticsPlacementType placement, EAnalyticsRewardSourceType rewardSource);
}
