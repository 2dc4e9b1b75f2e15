using Brimvale.Common.Rewards;

namespace Brimvale.Common.Campaign;

/// <summary>The pack that a chapter gives when it is won for the first time.</summary>
public interface IChapterRewardsService
{
    /// <summary>Claims the pack of a chapter, numbered from 1, and returns what was in it.</summary>
    /// <param name="definitionID">The pack's identifier; null when the chapter gives none.</param>
    List<IRewardInfo> CollectChapterRewards(int chapterIndex, out string? definitionID);
}
