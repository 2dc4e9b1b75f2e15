namespace Brimvale.Common.Cheats;

/// <summary>Fills the place lists of the running events with made-up players. It works only on a server that takes debug calls.</summary>
public interface IDebugLeaderboardPopulatorService
{
    bool IsRunning { get; }

    /// <param name="onProgress">
    /// Gets the players so far, all of them, and false; at the end those who got in, all of them, and true.
    /// </param>
    Task PopulateInfiniteWavesLeaderboardAsync(int userCount, Action<int, int, bool>? onProgress);

    Task PopulateHighscoreLeaderboardAsync(int userCount, Action<int, int, bool>? onProgress);
}
