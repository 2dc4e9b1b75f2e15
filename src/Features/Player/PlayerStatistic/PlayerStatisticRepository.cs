/*
 * Reads and writes the player's statistics data and has changes saved. A chapter without an entry
 * counts as zero losses.
 */
namespace Brimvale.Features.PlayerStatistic;

public sealed class PlayerStatisticRepository(IDataHandler handler, PlayerStatisticData data)
    : DataRepository<PlayerStatisticData>(handler, data)
{
    public int GetLoseCountOnChapter(int chapterIndex) => _data.Find(chapterIndex)?.LoseCount ?? 0;

    public void SetLoseCountOnChapter(int chapterIndex, int loseCount)
    {
        if (_data.Find(chapterIndex) is { } entry) entry.LoseCount = loseCount;
        else _data.LoseCountOnChapter.Add(new ChapterLoseCount(chapterIndex, loseCount));
        // The count changes inside a list entry, not through Change, so it needs its own save.
        Save();
    }

    /// <summary>
    /// Returns the new total: 30 stored plus a wave of 12.5 gives 42.5.
    /// </summary>
    public float AddToCurrentChapterDuration(float waveDuration)
    {
        Change(ref _data.CurrentChapterDuration, _data.CurrentChapterDuration + waveDuration);
        return _data.CurrentChapterDuration;
    }

    public void ClearCurrentChapterDuration() => Change(ref _data.CurrentChapterDuration, 0);
}
