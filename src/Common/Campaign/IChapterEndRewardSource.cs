using Brimvale.Common.Rewards;

namespace Brimvale.Common.Campaign;

/// <summary>Adds rewards of its own to the result of a chapter battle. Chapters count from 1, waves from 0.</summary>
public interface IChapterEndRewardSource
{
    IEnumerable<IReward> CreateWinRewards(int chapter);
    IEnumerable<IReward> CreateLoseRewards(int chapter, int waveIndex);
}
