using Brimvale.Common.Data;
using Brimvale.Common.Localization;
using Brimvale.Common.Rewards;

namespace Brimvale.Common.PlayerLevel;

/// <summary>The level that the blue stars give, with each level's chest and features. Levels count from 0 and are shown from 1.</summary>
public interface IPlayerLevelService : IRepositoryContainer
{
    event Action? OnPlayerLevelChanged;
    event Action? OnPlayerStarsChanged;
    event Action? OnNewLevelSeen;
    event Action? OnRewardsOpenedChanged;
    event Action? OnOnboardingShownChanged;

    IPlayerLevelConfig Config { get; }

    int GetPlayerLevel();
    void SetPlayerLevel(int level);
    bool IsMaxLevel();
    int GetMaxLevel();
    long GetRequiredStarsForNextLevel();

    /// <summary>The count at which a level is reached; 0 for level 0 and beyond the last.</summary>
    long GetRequiredStarsAtLevel(int level);

    long GetMissingStarsForNextLevel();
    int GetLevelFromStars(long stars);

    /// <summary>The last level whose level-up screen was shown.</summary>
    int GetLastLevelSeen();

    void SetLastLevelSeen(int level);
    IReadOnlyList<IPlayerLevelServiceItem> GetAllLevel();

    /// <summary>Grants the next level's chest and returns what was in it; nothing if that level is not reached.</summary>
    List<IRewardInfo> OpenNextReward();

    /// <summary>The level whose chest opens next.</summary>
    int GetOpenedRewards();

    void SetOpenedRewards(int openedRewardsCount);

    /// <summary>Whether the power panel has ever been shown.</summary>
    bool GetHasShownOnboarding();

    void SetHasShownOnboarding(bool shown);

    /// <summary>Puts rewards into a level's chest in place of the usual ones.</summary>
    void RegisterReward(int level, bool forceOpen, IEnumerable<RewardDefinition> rewards);

    void RegisterFeature(int unlockLevel, StringWithTranslation nameTranslation, Template? levelUpVisual, Template? unlockVisual,
        string featureIcon, FeatureEnum featureEnum);

    /// <summary>-1 for a feature that no level lists, which is open from the start.</summary>
    int GetFeatureUnlockLevel(FeatureEnum featureEnum);

    bool IsFeatureLevelReached(FeatureEnum featureEnum);

    /// <summary>The same, but no for a feature that no level lists: the game doesn't have it.</summary>
    bool HasUnlocked(FeatureEnum featureEnum) => GetFeatureUnlockLevel(featureEnum) >= 0 && IsFeatureLevelReached(featureEnum);
}

/// <summary>One level: its chest and what it unlocks.</summary>
public interface IPlayerLevelServiceItem
{
    int Level { get; }
    List<RewardDefinition> Rewards { get; }
    IReadOnlyList<IFeatureUnlockData> Features { get; }

    /// <summary>Whether the player is led to open this chest.</summary>
    bool ForceOpen { get; }

    /// <param name="replaceDefaults">The level loses its usual reward, even if none is added.</param>
    void AddRewards(IEnumerable<RewardDefinition> rewards, bool replaceDefaults);

    void AddFeatureUnlock(StringWithTranslation nameTranslation, Template? levelUpVisual, Template? unlockPrefab, string featureIcon,
        FeatureEnum featureEnum);

    void SetForceOpen();
}
