namespace Brimvale.Common.Guild;

/// <summary>What is said and asked in the player's guild.</summary>
public interface IGuildFeedService
{
    event Action? OnJoinRequestReceived;

    List<IGuildJoinRequest> GetGuildJoinRequests();
}
