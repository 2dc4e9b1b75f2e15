using Brimvale.Common.Campaign;
using Brimvale.Common.Players;

namespace Brimvale.Desktop.StandIns;

/// <summary>Until losses are recorded by chapter, the running losing streak counts for the first chapter not yet won.</summary>
public sealed class LossesFromStreak(IMainChapterService chapters) : IPlayerStatisticService
{
    public int GetLoseCountOnChapter(int chapterIndex) =>
        chapterIndex == chapters.GetTopCompletedChapter() ? chapters.GetLoseStreak(daily: false) : 0;
}
