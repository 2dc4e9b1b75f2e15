using Brimvale.Common.Players;
using Brimvale.Common.Rewards;

namespace Brimvale.Common.LiveEvents;

/// <summary>A live event whose rounds, groups and places the game server keeps.</summary>
public interface IServerEvent : ILiveEvent
{
    bool IsReachable { get; }

    /// <summary>The server has answered since the game started, so the boards are its own.</summary>
    bool HasBoards { get; }

    /// <summary>The player's group, best first.</summary>
    IReadOnlyList<IRankedUserInfo> GetLocalLeaderboardPlayers();

    /// <summary>The world's best.</summary>
    IReadOnlyList<IRankedUserInfo> GetGlobalLeaderboardPlayers();

    IRankedUserInfo? GetMyLocalPlayer();

    /// <summary>None while the player has no place in the world.</summary>
    IRankedUserInfo? GetMyGlobalPlayer();

    /// <summary>Answers whether the server was heard.</summary>
    Task<bool> SyncWithBackend();

    /// <summary>Answers whether the player is in the running round now.</summary>
    Task<bool> JoinRound();

    /// <summary>Collects the ended round and grants its prizes, which may be none. Null if nothing was collected: try again.</summary>
    Task<GrantedRewards?> ClaimLeaderboardRewards();
}
