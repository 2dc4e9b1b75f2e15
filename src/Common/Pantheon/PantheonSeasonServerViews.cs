using Brimvale.Common.Players;

namespace Brimvale.Common.Pantheon;

public enum EPantheonSeasonState { DISABLED, PREVIEW, ONGOING, FINISHED }

/// <summary>The season as the server tells it.</summary>
public interface IPantheonSeasonServerData
{
    /// <summary>In UTC, like the end.</summary>
    DateTime StartTime { get; }

    DateTime EndTime { get; }
    EPantheonSeasonState State { get; }
    IPantheonLeaderboardData? SeasonLeaderboardData { get; }

    /// <summary>The ranking of the player's own league.</summary>
    IPantheonLeaderboardData? SeasonLeagueLeaderboardData { get; }

    int CurrentSeasonId { get; }
}

public interface IPantheonLeaderboardData
{
    /// <summary>Nothing for a player who is not ranked.</summary>
    IPantheonLeaderboardItemData? PlayerLeaderboardItem { get; }

    IReadOnlyList<IPantheonLeaderboardItemData> TopLeaderboardItems { get; }

    /// <summary>Those right before and after the player, where they were asked for.</summary>
    IReadOnlyList<IPantheonLeaderboardItemData> NeighbourLeaderboardItems { get; }
}

public interface IPantheonLeaderboardItemData
{
    IRankedUserInfo RankedUserInfo { get; }
}
