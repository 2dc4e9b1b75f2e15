/*
 * Fetches the profile the server shows and sends the local one if they differ. Signing in and
 * loading the saves can finish in either order, so both start Compare, and its guard lets a
 * request out only when both are done.
 */
using BackendHttp;
using Brimvale.Common.Data;
using Brimvale.Common.Players;
using Brimvale.Engine.Injection;
using Zarnok.Backend.Server;

namespace Brimvale.Features.Users;

/// <summary>After signing in, sends the player's name, face and frame if the server shows others.</summary>
public sealed class ProfilePublisher(BackendServer server, IDataHandler saves, IPlayerInfoService player, IUserInfoService users,
    IUserInfoBackendService backend) : IInitializable, IDisposable
{
    public void Initialize()
    {
        server.OnUserAuthenticated += Compare;
        saves.WhenAllDataLoaded(Compare);
    }

    public void Dispose() => server.OnUserAuthenticated -= Compare;

    void Compare()
    {
        if (server.IsOnline && saves.IsAllDataLoaded()) backend.GetPlayerProfile(PublishIfOther, onFailure: null);
    }

    void PublishIfOther(IBackendPlayerData? shown)
    {
        var own = users.GetPlayerUserInfo();
        // With no profile shown the name compares as null. Against a real name that is a
        // difference, and the || stops before shown is used again.
        if (shown?.GetDisplayName() != player.GetPlayerName() || shown.GetAvatarId() != own.GetAvatarDefinition()?.GetDefinitionId()
            || shown.GetFrameId() != own.GetFrameDefinition()?.GetDefinitionId())
            users.UpdateServerPlayerProfile();
    }
}
