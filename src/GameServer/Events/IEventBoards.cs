namespace Brimvale.GameServer;

/// <summary>An event whose world boards can also be asked for as plain leaderboards.</summary>
interface IEventBoards
{
    /// <summary>None if the board is not one of this event's.</summary>
    LeaderboardRecord? FindRecord(string boardId, string userId);
}
