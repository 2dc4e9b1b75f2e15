using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Rewards;

namespace Brimvale.Common.LiveEvents;

/// <summary>A weekly row of steps, free or with a toll, that are taken in order. It goes by the device's clock.</summary>
public interface IBountyRoadService
{
    /// <summary>Another road has come, or a save was loaded. A step that is taken raises only its own event.</summary>
    event Action? OnAllBountyRoadItemsChanged;

    event Action? OnAvailableChanged;
    event Action? OnIsOfferChanged;

    /// <summary>The steps in sight; only the first can be taken.</summary>
    IReadOnlyList<IBountyRoadServiceItem> BountyRoadItems { get; }

    bool IsUnlockedRevamp();
    bool GetIsAvailable();
    DateTime GetActiveStateEndTime();
    int GetBountyRoadRewardsCount();
    int GetCurrentBountyRoadIndex();

    /// <summary>Whether there is a road that the player has not looked at since the start.</summary>
    bool GetIsOfferChanged();

    void SetIsOfferChanged(bool isOfferChanged);

    /// <summary>Whether a toll has been paid on this road.</summary>
    bool GetIsAnyStepPurchased();

    OfferAnalyticsData? GetOfferAnalyticsDataForCurrentItem(IBountyRoadServiceItem? item);

    /// <summary>Forgets the schedule too, and starts with the first road.</summary>
    void ResetService();

    /// <summary>Back to the first reward of the first road.</summary>
    void ResetClaimedRewards();
}

public interface IBountyRoadServiceItem
{
    event Action? OnPurchased;

    bool IsFree { get; }
    ICostInfo? CostInfo { get; }
    IReadOnlyList<IReward> Rewards { get; }
    IReadOnlyList<IRewardInfo> RewardsPreview { get; }

    void TryPurchase(Action<RewardPurchaseResult>? purchaseCallback, OfferAnalyticsData? offerAnalyticsData);
}
