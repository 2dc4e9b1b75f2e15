namespace Brimvale.Common.Guild;

/// <summary>The experience of the player's guild.</summary>
public interface IGuildProgressionService
{
    long GetCurrentXp();
    int GetCurrentLevel();

    /// <summary>What each member has brought in this week, by user id; none until it has been fetched.</summary>
    IReadOnlyDictionary<string, long>? GetPlayerWeeklyXp();
}
