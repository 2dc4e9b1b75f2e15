namespace Brimvale.Common.Players;

/// <summary>How often each chapter was lost since it was last won, and how long the running attempt took. Chapters count from 0.</summary>
public interface IPlayerStatisticService
{
    event Action? OnChapterLose;
    event Action? OnChapterWin;

    void RegisterLose(int chapterIndex);
    void RegisterWin(int chapterIndex);
    int GetLoseCountOnChapter(int chapterIndex);

    /// <summary>Returns the new total.</summary>
    float AddToCurrentChapterDuration(float waveDuration);

    void ClearCurrentChapterDuration();
}
