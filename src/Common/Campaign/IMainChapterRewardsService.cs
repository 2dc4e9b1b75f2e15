using Brimvale.Common.Rewards;

namespace Brimvale.Common.Campaign;

/// <summary>Turns the purple stars gathered in a battle into its reward.</summary>
public interface IMainChapterRewardsService
{
    List<IReward> GetWinRewards(int chapterIndex);

    /// <summary>Nothing for a battle lost in its first wave.</summary>
    List<IReward> GetLoseRewards(int waveIndex);

    /// <summary>Takes them out of the battle's wallet, and lets them fly at home. The caller claims what it gets.</summary>
    List<IReward> TakeWinRewards(int chapterIndex);

    List<IReward> TakeLoseRewards(int waveIndex);
}
