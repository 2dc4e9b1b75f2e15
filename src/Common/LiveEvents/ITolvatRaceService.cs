namespace Brimvale.Common.LiveEvents;

/// <summary>The race for balls.</summary>
public interface ITolvatRaceService : ILiveEvent
{
    /// <summary>None until the list of participants has been made.</summary>
    TolvatRacePlayerInfo? MyPlayer { get; }

    /// <summary>Each runner's balls as the player last saw them, by id.</summary>
    IReadOnlyDictionary<string, long> GetCachedPlayersTotalBalls();

    int GetTierForTotalCollectedBalls(long total);
}
