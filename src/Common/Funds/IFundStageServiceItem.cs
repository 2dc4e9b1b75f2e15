using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Localization;
using Brimvale.Common.Rewards;

namespace Brimvale.Common.Funds;

/// <summary>
/// One stretch of a fund. Its level indexes count from 1, and 0 is none. A claim marks the level and hands the reward out ungranted:
/// pass it to <see cref="IRewardsService.OpenRewards"/> in the same frame.
/// </summary>
public interface IFundStageServiceItem
{
    event Action<IFundStageServiceItem>? OnClaimStateChanged;
    event Action<IFundStageServiceItem>? OnTrackPurchased;
    event Action<IFundStageServiceItem>? OnProgressLevelChanged;
    event Action<IFundStageServiceItem>? OnProgressPercentageChanged;

    IReadOnlyList<IFundTrackServiceItem> TrackItems { get; }
    EFundType FundType { get; }
    EFundStageProgressionType StageProgressionType { get; }

    /// <summary>Has {0} for the stage's number.</summary>
    StringWithTranslation DisplayName { get; }

    int StageNumber { get; }
    int TotalLevels { get; }
    int ProgressPoints { get; }

    /// <summary>The chapter of the next level.</summary>
    int CurrentProgressLevel { get; }

    int CurrentProgressLevelIndex { get; }
    float CurrentNormalizedProgression { get; }
    bool IsClaimable { get; }
    bool IsPassed { get; }
    bool IsPreviousStagePassed { get; }

    IFundTrackServiceItem? GetTrackItem(string trackId);
    IFundTrackServiceItem? GetTrackItem(EFundTrackType type);

    /// <summary>The chapter of the level after this one.</summary>
    int GetLevelForIndex(int levelIndex);

    /// <summary>Moves on to the last level at or before this chapter, and never back.</summary>
    bool TrySetCurrentProgressLevel(int progressLevel);

    bool TryAddProgressPoints(int actionsCompleted);

    /// <summary>Goes to this chapter's level, also back; only the levels before it stay claimed.</summary>
    void ResetToChapter(int chapter);

    bool GetFundTrackIsPurchased(EFundTrackType type);
    bool GetRewardClaimed(EFundTrackType type, int levelIndex);
    IRewardInfo? GetRewardInfo(EFundTrackType type, int levelIndex);

    /// <summary>0 when there is none.</summary>
    int GetFirstUnclaimedRewardLevel();

    IReadOnlyList<IReward>? TryClaimReward(EFundTrackType type, int levelIndex);
    IReadOnlyList<IReward> TryClaimAllRewards();
    void TryPurchase(EFundTrackType type, Action<PurchaseResult>? callback);
    bool TryRestoreTrackForProductId(string productId);
}

/// <summary>One track of a stage. Whether a level is reached is the stage's to know.</summary>
public interface IFundTrackServiceItem
{
    event Action<IFundTrackServiceItem>? OnPurchased;
    event Action<IFundTrackServiceItem, int>? OnClaimed;

    string TrackId { get; }
    EFundTrackType FundTrackType { get; }
    StringWithTranslation DisplayName { get; }
    bool IsFree { get; }
    bool IsPurchased { get; }
    ICostInfo? CostInfo { get; }

    /// <summary>How many times its price the track's rewards are worth.</summary>
    float PurchaseValue { get; }

    IReadOnlyList<bool> ClaimedLevels { get; }

    bool IsRewardClaimed(int levelIndex);
    IRewardInfo? GetRewardInfo(int levelIndex);
    bool HasClaimableRewardForLevel(int levelIndex);
    bool HasClaimableRewardUntilLevel(int untilLevelIndex);
    IReadOnlyList<IReward>? ClaimReward(int levelIndex);
    void ResetClaimUntilLevel(int levelIndex);

    /// <param name="shown">The display from which it is bought.</param>
    void TryPurchase(Action<PurchaseResult>? callback, OfferAnalyticsData? shown = null);

    bool TryRestore(string productId);
    OfferAnalyticsData? GetOfferAnalyticsDataForTrack();
}
