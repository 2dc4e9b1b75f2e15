/*
 * Saved statistics: losses per chapter and the running time of the current chapter. Find is the
 * lookup for both the merge and the repository, and it relies on one entry per chapter.
 */
namespace Brimvale.Features.PlayerStatistic;

public sealed class PlayerStatisticData : BaseData
{
    public List<ChapterLoseCount> LoseCountOnChapter = [];
    public float CurrentChapterDuration;

    public ChapterLoseCount? Find(int chapterIndex)
    {
        foreach (var entry in LoseCountOnChapter)
        {
            if (entry.ChapterIndex == chapterIndex) return entry;
        }
        return null;
    }

    /// <summary>
    /// The higher count wins: 3 here and 5 there gives 5. Unknown chapters are added as the other
    /// side's own entry objects.
    /// </summary>
    public override void MergeWith(BaseData data)
    {
        foreach (var other in ((PlayerStatisticData)data).LoseCountOnChapter)
        {
            if (Find(other.ChapterIndex) is { } own) own.LoseCount = Math.Max(own.LoseCount, other.LoseCount);
            else LoseCountOnChapter.Add(other);
        }
    }
}

public sealed class ChapterLoseCount(int chapterIndex, int loseCount)
{
    public int ChapterIndex = chapterIndex;
    public int LoseCount = loseCount;
}
