using Brimvale.Common.Rewards;

namespace Brimvale.Common.LiveEvents;

/// <summary>The race for purple stars.</summary>
public interface IChapterRaceService : ILiveEvent
{
    /// <summary>The player first, then the rivals as they were made. Their numbers are those of the last forced update.</summary>
    IReadOnlyList<ChapterRacePlayerInfo> Players { get; }

    /// <summary>None until the list of participants has been made.</summary>
    ChapterRacePlayerInfo? MyPlayer { get; }

    /// <summary>The player's progress as the race's shortcut last showed it.</summary>
    int LastSeenTotalNewChapters { get; }

    /// <summary>The player has looked at this race. Until then all rivals dawdle.</summary>
    bool RaceEntered { get; }

    List<IRewardInfo> GetRewardInfosForRank(int rank);

    /// <summary>Pays the final place and ends the race at once; the callback follows the last reward screen.</summary>
    void ClaimRewards(Action? callbackClaim);

    /// <summary>Notes where everybody stands, so that the next look starts from there.</summary>
    void SaveLastChapterNumberShownForAllPlayers();

    void SaveLastSeenTotalNewChapters();
    void EnterRace();
}
