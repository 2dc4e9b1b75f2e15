using Brimvale.Common.Analytics;

namespace Brimvale.Common.CardUpgrades;

/// <summary>Reports how the player's cards grow.</summary>
public interface ICardUpgradeAnalyticsService
{
    /// <summary>To be called when the card has its new level.</summary>
    void TrackCardUpgraded(ICardUpgradeServiceItem serviceItem);

    void TrackCardReceived(ICardUpgradeServiceItem serviceItem, int amount, EAnalyticsPlacementType rewardSource);
}
