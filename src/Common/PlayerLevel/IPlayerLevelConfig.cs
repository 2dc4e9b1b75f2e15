using Brimvale.Common.RewardPacks;
using Brimvale.Common.Rewards;

namespace Brimvale.Common.PlayerLevel;

/// <summary>The designers' table of levels.</summary>
public interface IPlayerLevelConfig
{
    /// <summary>The chest of every level that has no rewards of its own.</summary>
    RewardDefinition DefaultRewardDefinition { get; }

    /// <summary>Ascending; entry k is the count at which level k + 1 is reached.</summary>
    IReadOnlyList<long> StarsPerLevel { get; }

    /// <summary>The look of the level chest.</summary>
    RewardPackDefinition LevelUpPackVisual { get; }

    /// <summary>Shown by the panels like a level's feature, though no level unlocks it.</summary>
    IFeatureUnlockData ArmoryFeatureUnlock { get; }

    IReadOnlyList<ILevelDatas> GetLevelData();
}

/// <summary>A level with rewards or features of its own.</summary>
public interface ILevelDatas
{
    int Level { get; }
    IUniqueAdditionalRewards UniqueRewards { get; }
    IReadOnlyList<IFeatureUnlockData> FeatureUnlocks { get; }
}

public interface IUniqueAdditionalRewards
{
    bool ForceOpen { get; }
    IReadOnlyList<RewardDefinition> Rewards { get; }
}
