using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Rewards;

namespace Brimvale.Common.LiveEvents;

public enum SpecialDaysEventRewardStatus { Locked, AvailableToClaim, Claimed }

/// <summary>A free and a paid present on each of a few days, by the server's clock. Days count from 0; what is left goes by post.</summary>
public interface ISpecialDaysEventService
{
    event Action? OnRewardsStatusesUpdated;
    event Action? OnDateWhenNextRewardWillBeGeneratedUpdated;
    event Action? OnPremiumChanged;
    event Action? OnEventAvailableChanged;
    event Action? OnHasRewardsToClaimChanged;

    bool IsEventAvailable();
    DateTime GetEventEndTime();
    int GetAmountOfDaysWhenYouGetRewards();
    bool IsNewRewardBeingGenerated();
    DateTime GetTimeWhenNextRewardWillBeGenerated();

    bool HasRewardsToClaim();
    SpecialDaysEventRewardStatus GetRewardStatus(int day, bool free);
    List<IRewardInfo> GetRewardsPreviews(int day, bool free);

    /// <summary>Under which the server notes that it was paid.</summary>
    string GetPresentId(int day, bool free);

    /// <summary>Marks a present that waits as claimed and hands it out, for the caller to grant; else nothing.</summary>
    List<IReward> ClaimReward(int day, bool free);

    /// <summary>The paid track counts whether it is bought or not. -1 when there is none, like the next.</summary>
    int GetFirstAvailabelToClaimItemIndex();

    int GetLastAvailableToClaimOrClaimedItemIndex();
    void ResetRewardsClaimed();

    bool IsPremiumPurchased();
    IAPCost GetPremiumCost();
    string GetPremiumPrice();
    void TryPurchasePremium(Action<PurchaseResult>? callback, OfferAnalyticsData? offerAnalyticsData);

    /// <summary>Whether the store has still to answer.</summary>
    bool IsPurchaseDeferred();

    string GetPendingPurchaseId();
}
