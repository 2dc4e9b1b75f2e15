namespace Brimvale.Common.LiveEvents;

/// <summary>The race for purple stars.</summary>
public interface IChapterRaceService : ILiveEvent
{
    /// <summary>None until the list of participants has been made.</summary>
    ChapterRacePlayerInfo? MyPlayer { get; }

    /// <summary>The player's progress as the race's shortcut last showed it.</summary>
    int LastSeenTotalNewChapters { get; }
}
