/*
 * Passes each question about the local player on to the player, guild and wardrobe services when
 * it is asked; only the user id is fixed when the object is made.
 */
using Brimvale.Common.Customization;
using Brimvale.Common.Guild;
using Brimvale.Common.Players;

namespace Brimvale.Features.Users;

/// <summary>The local player as they are at each moment: chats and rankings keep it while name, face and frame change.</summary>
public sealed class OwnUserInfo(string userId, IPlayerInfoService player, IUserGuildInfoProvider guild, ICustomizationService? wardrobe)
    : IUserInfo
{
    public string UserID => userId;
    public bool IsLocalPlayer => true;
    /// <summary>
    /// Empty until a custom name is set, whatever GetPlayerName would return by then.
    /// </summary>
    public string Name => player.PlayerCustomNameIsSet() ? player.GetPlayerName() : "";
    public IPlayerAvatarIconDefinition? AvatarIconDefinition => player.GetAvatarIconDefinition(player.GetEquippedAvatarIconId());

    /// <summary>
    /// Null if there is no customization service, so callers need a fallback of their own.
    /// </summary>
    public IPlayerAvatarDefinition? GetAvatarDefinition() => wardrobe?.EquippedAvatar.Definition;
    public IPlayerFrameDefinition? GetFrameDefinition() => wardrobe?.EquippedFrame.Definition;

    /// <summary>
    /// Holds without asking the provider, which returns a guild object even when nothing is stored.
    /// </summary>
    public bool HasGuild() => true;
    public string GetGuildID() => guild.GetUserGuildInfo().GetID();
    public string GetGuildName() => guild.GetUserGuildInfo().GetName();
    public string GetGuildBackgroundIconID() => guild.GetUserGuildInfo().GetBackgroundIconID();
    public string GetGuildMainIconID() => guild.GetUserGuildInfo().GetMainIconID();
}
