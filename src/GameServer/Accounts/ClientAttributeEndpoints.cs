/*
 * Keeps a player's platform, version, install source and time of last activity on the stored
 * account, and answers questions about them. Map ties each route to its handler. The start of a
 * session writes the values through ChangeAccount, and the other handlers read or clear them.
 * Attributes are only for the player they belong to, while the time of last activity can be asked
 * for any player.
 */
namespace Brimvale.GameServer;

/// <summary>Remembers on what, and when, a player last played.</summary>
sealed class ClientAttributeEndpoints(IGameStore store, TimeProvider time)
{
    public void Map(Api api)
    {
        api.ForPlayers("POST /v2/session/init", OnSessionInit);
        api.ForPlayers("POST /v2/user/client/attributes", Attributes);
        api.ForPlayers("POST /v2/user/client/attributes/delete", Forget);
        api.ForPlayers("POST /v2/user/last_active_time", LastActive);
    }

    OnSessionInitResp OnSessionInit(ApiRequest request)
    {
        var given = request.Body<OnSessionInitReq>();
        // Read once, so that all values written by this call carry the same time.
        var now = time.Seconds();
        store.ChangeAccount(request.UserId, account =>
        {
            account.LastActive = now;
            // A missing platform becomes empty text, which the shortest length of 0 lets through,
            // as with the version below.
            account.Client.Platform = new() { Platform = Refusal.Require(given.Platform ?? "", "platform", 0), UpdatedUnix = now };
            account.Client.Version = new() { Version = Refusal.Require(given.Version ?? "", "version", 0), UpdatedUnix = now };
            // A start without an install source leaves the one stored earlier in place.
            if (given.InstallSource is { Length: > 0 } source)
                account.Client.InstallSource = new() { InstallSource = Refusal.Require(source, "install source"), UpdatedUnix = now };
        });
        return new OnSessionInitResp();
    }

    GetUserClientAttributesResp Attributes(ApiRequest request)
    {
        request.RequireOwn(request.Body<GetUserClientAttributesReq>().UserId);
        return new() { UserId = request.UserId, ClientAttributes = store.Transact(data => data.Account(request.UserId)).Client };
    }

    DeleteUserClientAttributesResp Forget(ApiRequest request)
    {
        request.RequireOwn(request.Body<DeleteUserClientAttributesReq>().UserId);
        // LastActive lies on the account itself, outside Client, and so outlasts this.
        store.ChangeAccount(request.UserId, account => account.Client = new ClientAttributes());
        return new DeleteUserClientAttributesResp();
    }

    // Anybody may ask: it also stands in the public profile.
    GetUserLastActiveTimeResp LastActive(ApiRequest request)
    {
        // Without an id, the caller's own time is meant.
        var userId = request.Body<GetUserLastActiveTimeReq>().UserId ?? request.UserId;
        var account = store.Transact(data => data.FindAccount(userId)) ?? throw Refusal.NotFound("There is no such player.");
        return new() { UserId = userId, LastActiveTimeUnix = account.LastActive };
    }
}
