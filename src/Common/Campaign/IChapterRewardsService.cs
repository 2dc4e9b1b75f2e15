using Brimvale.Common.Rewards;

namespace Brimvale.Common.Campaign;

/// <summary>The pack that a chapter gives when it is won for the first time.</summary>
public interface IChapterRewardsService
{
    /// <summary>Claims the pack of a chapter, numbered from 1, and returns what was in it.</summary>
    /// <param name="definitionIDs">What the pack looks like, click by click; empty when the chapter gives none.</param>
    List<IRewardInfo> CollectChapterRewards(int chapterIndex, out List<string> definitionIDs);
}
