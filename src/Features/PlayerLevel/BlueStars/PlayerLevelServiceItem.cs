/*
 * Collects what one level gives: its rewards, its features and whether its chest is forced open.
 * It starts with the default reward, which PlayerLevelService replaces when it registers rewards
 * of the level's own.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.BlueStars;

public sealed class PlayerLevelServiceItem(int level, RewardDefinition defaultReward) : IPlayerLevelServiceItem
{
    readonly List<IFeatureUnlockData> _features = [];
    readonly List<RewardDefinition> _rewards = [];
    readonly List<RewardDefinition> _defaultRewards = [defaultReward];

    public int Level => level;
    /// <summary>
    /// Builds a new list on every read, with registered rewards before the default one; changing
    /// that list does not change the level.
    /// </summary>
    public List<RewardDefinition> Rewards => [.. _rewards, .. _defaultRewards];
    public IReadOnlyList<IFeatureUnlockData> Features => _features;
    public bool ForceOpen { get; private set; }

    public void AddRewards(IEnumerable<RewardDefinition> rewards, bool replaceDefaults)
    {
        // Happens even if the new rewards are empty, which leaves a level without any.
        if (replaceDefaults) _defaultRewards.Clear();
        _rewards.AddRange(rewards);
    }

    /// <summary>
    /// Packs the loose values into a FeatureUnlockData and hands it to the other overload, so both
    /// ways fill the same list.
    /// </summary>
    public void AddFeatureUnlock(StringWithTranslation nameTranslation, Template? levelUpVisual, Template? unlockPrefab, string featureIcon,
        FeatureEnum featureEnum) => AddFeatureUnlock(new FeatureUnlockData
        {
            NameTranslation = nameTranslation,
            LevelUpVisual = levelUpVisual,
            UnlockVisual = unlockPrefab,
            FeatureIcon = featureIcon,
            FeatureEnum = featureEnum,
        });

    public void AddFeatureUnlock(IFeatureUnlockData feature) => _features.Add(feature);

    public void SetForceOpen() => ForceOpen = true;
}
