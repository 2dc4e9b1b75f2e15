namespace Brimvale.Common.LiveEvents;

/// <summary>The race for purple stars.</summary>
public interface IChapterRaceService : ILiveEvent
{
    ChapterRacePlayerInfo? LocalPlayer { get; }

    /// <summary>The player's progress as the race's shortcut last showed it.</summary>
    int LastSeenTotalNewChapters { get; }
}
