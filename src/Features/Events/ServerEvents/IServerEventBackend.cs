using Brimvale.Common.LiveEvents;

namespace Brimvale.Features.Events.ServerEvents;

/// <summary>The calls that every event of the server has. A call that fails is logged and answers null.</summary>
public interface IServerEventBackend
{
    bool IsReachable { get; }

    Task<BackendEventContext?> Sync();

    /// <summary>
    /// Closes the player's ended round; it is collected for only one caller, ever. The context is that of the next round.
    /// </summary>
    Task<(bool IsCollected, BackendEventContext Context)?> End(string roundId);
}
