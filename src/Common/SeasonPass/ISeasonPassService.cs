using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Rewards;

namespace Brimvale.Common.SeasonPass;

public enum SeasonPassTier { Free, PremiumTier1, PremiumTier2 }

/// <summary>The season's track of rewards. Purple stars are its experience; every level past the last is an end chest.</summary>
public interface ISeasonPassService : IPurpleStarsDestination
{
    /// <summary>A season has begun, or a save was loaded.</summary>
    event Action? OnSeasonChanged;

    event Action? OnXPChanged;
    event Action? OnLevelChanged;
    event Action<SeasonPassTier, int>? OnRewardClaimed;
    event Action? OnEndChestClaimed;
    event Action? OnPremiumTierUnlocked;
    event Action? OnPurpleStarCollected;

    /// <summary>A screen adds, while it shows, what names the place to which the next star flies.</summary>
    event Func<Transform?>? ResolveTarget;

    // The season. Its times are the device's.
    int GetCurrentSeason();
    DateTime GetSeasonStartTime();
    DateTime GetSeasonEndTime();
    bool IsSeasonPassActivated();

    /// <summary>Whether these are the last days, in which stars count several times.</summary>
    bool IsSeasonPassFrenzy();

    /// <summary>Whether the date lies in a later season (never an earlier), or a merge has shown that the last one still owes.</summary>
    bool ShouldChangeSeason();

    /// <summary>Grants all that was left unclaimed, and starts the season that the date is in, if that is a later one.</summary>
    List<IRewardInfo> ChangeSeasonAndGetRewards();

    // Experience
    int GetCurrentTotalXP();
    int GetCurrentUnlockedLevel(bool clamped);
    int GetLevelsCount();
    int GetLevelStartXP(int level);
    int GetLevelUpXP(int fromLevel);
    int GetLevelForXP(int xp);

    /// <summary>The experience that so many purple stars are worth now; 0 until the player has been shown the pass.</summary>
    int GetTotalGainXPForBase(int amount);

    /// <param name="offset">-1 asks about the gain that has just been counted.</param>
    int GetDailyBonusAmount(int offset);

    /// <summary>Counts a gain of so many stars, with its bonus, up to the day's last end chest.</summary>
    void AddXP(int xp);

    void SetXP(int xp);

    /// <summary>Only a table with a price for levels has one.</summary>
    Cost GetLevelPurchaseCost();

    void UnlockNextLevel();

    // Rewards
    bool DoesRewardExists(SeasonPassTier tier, int level);

    /// <summary>A new, unclaimed reward at each call.</summary>
    IReward? GetReward(SeasonPassTier tier, int level);

    bool GetRewardClaimed(SeasonPassTier tier, int level);

    /// <summary>Whether the level is reached, the track is the player's, and its reward is there and unclaimed.</summary>
    bool CanClaimReward(SeasonPassTier tier, int level);

    /// <summary>For a caller that grants the reward itself, in the same frame.</summary>
    EAnalyticsPlacementType MarkRewardClaimed(SeasonPassTier tier, int level);

    /// <summary>Grants nothing unless <see cref="CanClaimReward"/>.</summary>
    List<IRewardInfo> ClaimReward(SeasonPassTier tier, int level);

    bool GetUnclaimedRewardAvailable();

    /// <summary>0 when there is none; one past the last level for the end chests.</summary>
    int GetFirstUnclaimedRewardLevel();

    /// <summary>Uses up the next of the written-down packs that stand in for a new player's first.</summary>
    ISeasonPassTutoStep? GetNextTutoPack();

    // End chests
    int GetEndChestUnclaimedCount();
    int GetEndChestMaxDailyAmount();

    /// <summary>How many more can be unlocked today.</summary>
    int GetEndChestRemainingCount();

    List<IReward> GetEndChestRewards();
    List<IRewardInfo> ClaimEndChestRewards();

    // The paid tracks, which last for one season.
    bool TierIsUnlocked(SeasonPassTier tier);
    ICostInfo GetPremiumTier1PurchaseCost();
    ICostInfo GetPremiumTier2PurchaseCost();
    ICostInfo GetPremiumUpgradeCost();

    /// <param name="shown">The display from which it is bought.</param>
    void TryPurchaseTier(SeasonPassTier tier, Action<PurchaseResult>? onResult, EAnalyticsPlacementType placement,
        OfferAnalyticsData? shown = null);

    OfferAnalyticsData GetOfferDataForTier(SeasonPassTier tier, EAnalyticsPlacementType placement);

    /// <summary>Gives the first paid track without a purchase.</summary>
    void ActivatePremium();

    /// <summary>Whether the save is from before the revamp, and its count of seasons is ahead of today's.</summary>
    bool IsOldSeasonHigherThanNewOne();

    /// <summary>Starts the season that the date is in.</summary>
    void MigrateRevampSeason();

    /// <summary>The same, keeping the level that was reached and a paid track.</summary>
    void MigrateToRevamp();
}
