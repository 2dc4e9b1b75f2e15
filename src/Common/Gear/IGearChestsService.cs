using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Rewards;

namespace Brimvale.Common.Gear;

public enum GearChestType { Rare, Epic }

/// <summary>The three chests that gear comes out of.</summary>
public interface IGearChestsService
{
    /// <summary>A chest has become free, or the last free one was opened.</summary>
    event Action? OnFreeGearChestsAvailableStateChanged;

    IGearChestServiceItem GetRareChestServiceItem();
    IGearChestServiceItem GetEpicChestServiceItem();
    IGearSGradeChestServiceItem GetSGradeChestServiceItem();
}

/// <summary>A chest that gives one ordinary piece for a key, or now and then for a break.</summary>
public interface IGearChestServiceItem
{
    GearChestType GetChestType();
    IGearChestItemConfig GetGearChestItemConfig();
    uint GetKeysAmount();

    /// <summary>1 when the next chest is the certain one.</summary>
    int GetOpensCountUntillGuaranteedRarity();

    DateTime GetRewardedVideoResetTime();
    bool CanOpenRewardedVideoChest();
    bool CanBeOpened() => GetKeysAmount() > 0 || CanOpenRewardedVideoChest();

    /// <summary>Opens a chest for every key. Without keys nothing happens and nobody is called.</summary>
    void TryPurchaseWithKeys(Action<RewardPurchaseResult>? onPurchaseResult, EAnalyticsPlacementType placementType);

    void TryPurchaseWithRewardedVideo(Action<RewardPurchaseResult>? onPurchaseResult, EAnalyticsPlacementType placementType);
}

/// <summary>The chest that may hold an S-grade piece. Its opens fill a bar, and a full bar is a pick out of the day's pool.</summary>
public interface IGearSGradeChestServiceItem
{
    event Action? OnPoolRefresh;

    IGearSGradeChestConfig Config { get; }
    int OpensCountForPoolReward { get; }
    int CurrentPoolProgress { get; }
    int CurrentAvailablePoolRewards { get; }
    IReadOnlyList<ISGradeGearDefinition> CurrentPoolDefinitions { get; }

    /// <summary>By the server's clock.</summary>
    DateTime PoolRefreshTime { get; }

    int GetRemainingOpensCountForGuaranteedEpicGear();
    int GetRemainingOpensCountForGuaranteedSGradeGear();
    Cost GetOpen1SKeyCost();
    Cost GetOpen10SKeyCost();

    /// <summary>Grants the pieces at once. The caller pays.</summary>
    IReadOnlyList<IRewardInfo> OpenAndClaimRewards(int count);

    /// <summary>Spends a pick on a piece of the pool, which is then drawn anew.</summary>
    IReadOnlyList<IRewardInfo> ClaimPoolReward(ISGradeGearDefinition selectedDefinition);
}
