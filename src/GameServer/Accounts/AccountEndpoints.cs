namespace Brimvale.GameServer;

/// <summary>What players do with their own account: look at it, link and unlink ways to sign in, merge, delete.</summary>
sealed class AccountEndpoints(
    IGameStore store, Sessions sessions, EndedSessions ended, SignInLimit limit, Guilds guilds, BadWordFile badWords, TimeProvider time)
{
    const int MostZarnokIds = 32, MostDevices = 100;

    public void Map(Api api)
    {
        api.ForPlayers("GET /v2/account", request => Describe(request.UserId));
        api.ForPlayers("PUT /v2/account", Update);
        api.ForPlayers("PUT /v2/account/associate_zarnok_id/{id}", request => ChangeZarnokIds(request, Associate));
        api.ForPlayers("DELETE /v2/account/unlink_zarnok_id/{id}", request => ChangeZarnokIds(request, (a, id) => a.ZarnokIds.Remove(id!)));
        api.ForPlayers("POST /v2/account/link/device", request => Link(
            new Identity(Identity.Device, DeviceOf(request), request.UserId, TiedBy: Sessions.SessionOf(request.Token!))));
        api.ForPlayers("POST /v2/account/link/email", limit.On(LinkEmail));
        api.ForPlayers("POST /v2/account/unlink/device", request => Unlink(request.UserId, Identity.Device, DeviceOf(request)));
        api.ForPlayers("POST /v2/account/unlink/email", request => Unlink(request.UserId, Identity.Email, EmailOf(request)));
        api.ForPlayers("POST /v2/account/merge", Merge);
        api.ForPlayers("POST /v2/account/delete", Delete);
    }

    /// <summary>A publisher id only labels an account; it never signs anybody in.</summary>
    public static void Associate(StoredAccount account, string? zarnokId)
    {
        var id = Refusal.Require(zarnokId, "publisher id");
        if (!account.ZarnokIds.Contains(id)) account.ZarnokIds = [.. account.ZarnokIds.TakeLast(MostZarnokIds - 1), id];
    }

    static string DeviceOf(ApiRequest request) => Credentials.DeviceId(request.Body<AccountDevice>());

    static string EmailOf(ApiRequest request) => Credentials.Email(request.Body<AccountEmail>());

    // The devices' ids are left out, since each of them signs in.
    Account Describe(string userId)
    {
        var (account, identities) = store.Transact(data => (data.Account(userId), data.IdentitiesOf(userId)));
        return new Account
        {
            Email = identities.Find(identity => identity.Kind == Identity.Email)?.Name,
            User = new User
            {
                Id = account.Id,
                ZarnokIds = account.ZarnokIds,
                BadgeIds = account.Profile.BadgeIds,
                DisplayName = account.Profile.DisplayName,
                CountryCode = account.Profile.CountryCode,
                AvatarId = account.Profile.AvatarId,
                AvatarUrl = account.Profile.AvatarUrl,
                FrameId = account.Profile.FrameId,
                CreateTime = account.Created.AsTimeText(),
                UpdateTime = account.Updated.AsTimeText(),
            },
        };
    }

    object Update(ApiRequest request)
    {
        var given = request.Body<UpdateAccountRequest>();
        var change = new UpdatePlayerProfileReq { DisplayName = given.DisplayName, AvatarUrl = given.AvatarUrl };
        var words = badWords.Read();
        if (ProfileRules.Check(change, words) != UpdatePlayerProfileResult.SUCCESS)
            throw Refusal.Invalid($"That name can't be used: {ProfileRules.FaultOfName(change, words)}.");
        store.ChangeAccount(request.UserId, account => ProfileRules.Apply(change, account, time.Seconds()));
        return Api.Empty;
    }

    ZarnokAccount ChangeZarnokIds(ApiRequest request, Action<StoredAccount, string?> change)
    {
        var changed = store.ChangeAccount(request.UserId, account => change(account, request.PathValue("id")));
        return new() { Account = Describe(changed.Id), ZarnokIds = [.. changed.ZarnokIds.Select(id => new ZarnokId { Id = id })] };
    }

    object LinkEmail(ApiRequest request)
    {
        var given = request.Body<AccountEmail>();
        var old = store.Transact(data => data.IdentitiesOf(request.UserId)).Find(own => own.Kind == Identity.Email);
        if (old?.Name != Credentials.Email(given)) limit.CountNewAddress(request);
        var email = new Identity(Identity.Email, Credentials.Email(given), request.UserId, Credentials.HashPassword(given.Password));
        var isNewPassword = old == null || !Credentials.PasswordMatches(given.Password, old.PasswordHash);
        var answer = Link(email, isNewPassword ? request.Token : null);
        ended.ListenAgain();
        return answer;
    }

    /// <summary>Whoever knew the old password may have opened sessions, and tied devices of their own to the account.</summary>
    void SendOthersAway(IStoreTransaction data, string userId, string token)
    {
        var session = Sessions.SessionOf(token);
        ended.Add(data, userId, session);
        // A token from before sessions had names doesn't tell which device is the caller's.
        if (TokenClaims.Read(token)!.Session == null) return;
        foreach (var own in data.IdentitiesOf(userId))
        {
            if (own.Kind == Identity.Device && !IsDeviceOf(session, own)) data.DeleteIdentity(own.Kind, own.Name);
        }
    }

    // Until its next start, a device that has joined the account goes on with the session of the e-mail address.
    bool IsDeviceOf(string session, Identity device) => sessions.SessionOfDevice(device.Name) == session || device.TiedBy == session;

    /// <param name="keptToken">Of the only session that goes on; null for all.</param>
    object Link(Identity identity, string? keptToken = null) => store.Transact(data =>
    {
        // Two devices may unlink each other at once, or one link what the other merges away.
        var userId = data.ClaimAccount(identity.UserId).Id;
        if (data.FindIdentity(identity.Kind, identity.Name) is { } known && known.UserId != userId)
            throw Refusal.Taken($"That {identity.Kind} belongs to another account.");
        // An account has any number of devices but one address.
        if (identity.Kind == Identity.Email && data.IdentitiesOf(userId).Find(own => own.Kind == Identity.Email) is { } old)
            data.DeleteIdentity(old.Kind, old.Name);
        if (identity.Kind == Identity.Device && data.IdentitiesOf(userId).Count >= MostDevices)
            throw Refusal.AccountIsFull($"An account has up to {MostDevices} devices.");
        data.PutIdentity(identity);
        if (keptToken != null) SendOthersAway(data, userId, keptToken);
        return Api.Empty;
    });

    object Unlink(string userId, string kind, string name) => store.Transact(data =>
    {
        data.ClaimAccount(userId);
        if (data.FindIdentity(kind, name)?.UserId != userId) throw Refusal.NotFound($"That {kind} is not linked to this account.");
        if (data.IdentitiesOf(userId).Count == 1) throw Refusal.Invalid("The last way to sign in can't be unlinked.");
        data.DeleteIdentity(kind, name);
        return Api.Empty;
    });

    // The caller's progress is the one that the player chose to keep; the other account brings its ways to sign in.
    MergeAccountResponse Merge(ApiRequest request)
    {
        var fromToken = request.Body<MergeAccountRequest>().FromAccountSessionToken;
        var fromId = sessions.UserOf(fromToken);
        if (fromId == request.UserId) throw Refusal.Invalid("An account can't be merged with itself.");
        store.Transact(data =>
        {
            var kept = data.Account(request.UserId);
            foreach (var zarnokId in data.Account(fromId).ZarnokIds) Associate(kept, zarnokId);
            foreach (var identity in data.IdentitiesOf(fromId))
            {
                // The caller has both sessions.
                var isCallers = identity.Kind == Identity.Device && IsDeviceOf(Sessions.SessionOf(fromToken!), identity);
                data.PutIdentity(identity with { UserId = kept.Id, TiedBy = isCallers ? Sessions.SessionOf(request.Token!) : "" });
            }
            data.PutAccount(kept);
            guilds.Forget(data, fromId);
            data.DeleteAccount(fromId);
            return kept;
        });
        return new MergeAccountResponse { Account = Describe(request.UserId) };
    }

    DeleteAccountResponse Delete(ApiRequest request) => store.Transact(data =>
    {
        guilds.Forget(data, request.UserId);
        data.DeleteAccount(request.UserId);
        return new DeleteAccountResponse();
    });
}
