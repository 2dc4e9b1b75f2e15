using Brimvale.Common.Pantheon;

namespace Brimvale.Features.Pantheon;

/// <summary>The league's calls to the game server. Exactly one of a call's callbacks runs.</summary>
public interface IPantheonBackendService
{
    /// <summary>There is a server to ask.</summary>
    bool IsInitialized { get; }

    void SyncSeason(int leagueId, long score, Action<IPantheonSeasonServerData>? successCallback, Action? failCallback);
    void GetSeasonLeaderboard(int seasonId, Action<IPantheonLeaderboardData>? successCallback, Action? failCallback);
    void EndSeason(int newLeagueId, long score, Action<IPantheonSeasonServerData>? successCallback, Action? failCallback);

    /// <summary>For testers: sets the calendar of everybody on the server.</summary>
    void DebugSetSeasonConfig(long seasonStartUnix, int seasonLengthDays, Action? successCallback = null, Action? failCallback = null);
}
