/*
 * Describes one player level, with its rewards, the features it unlocks and a flag that can be
 * switched on but not off again.
 */
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.BlueStars;

public sealed class PlayerLevelServiceItem(int level, RewardDefinition defaultReward) : IPlayerLevelServiceItem
{
    readonly List<IFeatureUnlockData> _features = [];
    /// <summary>
    /// Null means the default reward still applies, while an empty list means the level has no
    /// reward.
    /// </summary>
    List<RewardDefinition>? _uniqueRewards;

    public int Level => level;
    /// <summary>
    /// Builds a new list on each read, so a caller that changes it doesn't alter the level.
    /// </summary>
    public List<RewardDefinition> Rewards => _uniqueRewards == null ? [defaultReward] : [.. _uniqueRewards];
    public IReadOnlyList<IFeatureUnlockData> Features => _features;
    public bool ForceOpen { get; private set; }

    /// <summary>The level loses its default reward, even if none is added.</summary>
    public void AddRewards(IEnumerable<RewardDefinition> rewards) => (_uniqueRewards ??= []).AddRange(rewards);

    public void AddFeatureUnlock(IFeatureUnlockData feature) => _features.Add(feature);

    public void SetForceOpen() => ForceOpen = true;
}
