/*
 * Counts the losses on a chapter since its last win and tells listeners when a battle ends. The
 * counts and the chapter's duration live in the repository; this class adds the rules for winning
 * and losing.
 */
using Brimvale.Common.Players;

namespace Brimvale.Features.PlayerStatistic;

public sealed class PlayerStatisticService(PlayerStatisticRepository repository) : IPlayerStatisticService
{
    public event Action? OnChapterLose;
    public event Action? OnChapterWin;

    public void RegisterLose(int chapterIndex)
    {
        SetLoseCountOnChapter(chapterIndex, GetLoseCountOnChapter(chapterIndex) + 1);
        // Raised after the count is stored, so a handler already reads the new one.
        OnChapterLose?.Invoke();
    }

    public void RegisterWin(int chapterIndex)
    {
        // After three losses a win brings the count back to 0.
        SetLoseCountOnChapter(chapterIndex, 0);
        OnChapterWin?.Invoke();
    }

    public int GetLoseCountOnChapter(int chapterIndex) => repository.GetLoseCountOnChapter(chapterIndex);
    public void SetLoseCountOnChapter(int chapterIndex, int loseCount) => repository.SetLoseCountOnChapter(chapterIndex, loseCount);
    public float AddToCurrentChapterDuration(float waveDuration) => repository.AddToCurrentChapterDuration(waveDuration);
    public void ClearCurrentChapterDuration() => repository.ClearCurrentChapterDuration();
}
