namespace Brimvale.Common.Guild;

/// <summary>What is said and asked in the player's guild.</summary>
public interface IGuildFeedService
{
    event Action? OnDataChanged;
    event Action? OnJoinRequestReceived;

    void SetGuildID(string? newID);

    /// <summary>Oldest first; join requests come last.</summary>
    List<IGuildChatMessageData> GetChatMessageDatas(bool includeJoinRequests);

    List<IGuildJoinRequest> GetGuildJoinRequests();
    IGuildFeedConfig GetConfig();

    /// <param name="onFailure">The message was refused or got no answer: give the player their words back.</param>
    void SendChatMessage(string content, Action? onSuccess = null, Action? onFailure = null);

    void FetchFeed(bool displayError, Action? onFailure = null);
}

public interface IGuildFeedConfig
{
    int GetChatBigFeedMessagesCount();
    int GetChatSmallFeedMessagesCount();

    /// <summary>How often an open chat asks for news.</summary>
    int GetChatRefreshDelaySeconds();

    int GetBigFeedDelaySeconds();
}
