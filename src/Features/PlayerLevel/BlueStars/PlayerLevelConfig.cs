/*
 * Defines the star thresholds of the levels and the rewards and features that come with them.
 * PlayerLevelService builds its list of levels from these values, and relies on the rising order
 * that OnLoaded enforces.
 */
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.RewardPacks;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.BlueStars;

public sealed class PlayerLevelConfig : Definition, IPlayerLevelConfig
{
    /// <summary>
    /// Index 0 holds the threshold of level 1. With 10 and 25, ten stars give level 1, twenty-five
    /// give level 2, and 2 is the highest level.
    /// </summary>
    List<long> _starsPerLevel = [];
    RewardDefinition _defaultPackDefinition;
    RewardPackDefinition _levelUpPackVisual;
    List<LevelData> _levelDatas = [];
    FeatureUnlockData _armoryFeatureUnlock;

    public RewardDefinition DefaultRewardDefinition => _defaultPackDefinition;
    public IReadOnlyList<long> StarsPerLevel => _starsPerLevel;
    public RewardPackDefinition LevelUpPackVisual => _levelUpPackVisual;
    public IFeatureUnlockData ArmoryFeatureUnlock => _armoryFeatureUnlock;

    public IReadOnlyList<ILevelDatas> GetLevelData() => _levelDatas;

    protected override void OnLoaded()
    {
        // Compares each threshold with its successor; equal values are refused too, while an empty
        // or single-entry list passes.
        if (_starsPerLevel.Zip(_starsPerLevel.Skip(1)).Any(pair => pair.First >= pair.Second))
        {
            throw new FormatException("Each level must need more stars than the one before.");
        }
    }

    public sealed class LevelData : ILevelDatas
    {
        int _level;
        UniqueAdditionalRewards _uniqueRewards = new();
        List<FeatureUnlockData> _featureUnlocks = [];

        public int Level => _level;
        public IUniqueAdditionalRewards UniqueRewards => _uniqueRewards;
        public IReadOnlyList<IFeatureUnlockData> FeatureUnlocks => _featureUnlocks;
    }

    /// <summary>
    /// A level listed in the configuration loses the default reward even if its list here is empty,
    /// because the service clears the default before adding these.
    /// </summary>
    public sealed class UniqueAdditionalRewards : IUniqueAdditionalRewards
    {
        bool _forceOpen;
        List<RewardDefinition> _rewards = [];

        public bool ForceOpen => _forceOpen;
        public IReadOnlyList<RewardDefinition> Rewards => _rewards;
    }
}
