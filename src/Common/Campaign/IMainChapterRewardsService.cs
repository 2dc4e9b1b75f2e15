using Brimvale.Common.Rewards;

namespace Brimvale.Common.Campaign;

/// <summary>Turns the purple stars gathered in a battle into its reward. The caller claims what it gets.</summary>
public interface IMainChapterRewardsService
{
    List<IReward> GetWinRewards(int chapterIndex);

    /// <summary>Nothing for a battle lost in its first wave.</summary>
    List<IReward> GetLoseRewards(int waveIndex);
}
