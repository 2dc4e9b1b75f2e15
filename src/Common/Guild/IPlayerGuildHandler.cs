namespace Brimvale.Common.Guild;

/// <summary>
/// The player's own guild and what they may do in it. Each answer of the server makes a new one, so ask
/// <see cref="IGuildService.GetPlayerGuildHandler"/> again on every <see cref="IGuildService.OnGuildChanged"/>.
/// </summary>
public interface IPlayerGuildHandler
{
    /// <summary>Asks for news of chat, jar, experience and raid.</summary>
    void FetchServices();

    ITolvatGuild GetGuild();
    IGuildManagementHandler GetManagementHandler();
    string? GetID();
    IGuildDetails GetGuildDetails();
    IGuildAvatarDefinition GetGuildAvatarIconDefinition();
    bool IsFull();

    /// <summary>The player's own entry in the list of members.</summary>
    IGuildMember? GetPlayer();

    bool PlayerIsLeader();
    bool PlayerIsCoLeader();

    /// <summary>Who takes over if the leader leaves; none when nobody is left.</summary>
    IGuildMember? FindNextLeader();
}
