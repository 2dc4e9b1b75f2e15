using System.Globalization;

namespace Brimvale.GameServer;

/// <summary>Turns a device id, or an e-mail address and its password, into a session.</summary>
sealed class SignInEndpoints(IGameStore store, Sessions sessions, SignInLimit limit, TimeProvider time, bool allowsDebugCalls)
{
    const int PasswordTriesAMinute = 5;

    /// <summary>Testers' made-up players: anybody could guess the rest of such an id.</summary>
    const string MadeUpPlayer = "debug_";

    public void Map(Api api)
    {
        api.ForGames("POST /v2/account/authenticate/device", limit.On(WithDevice));
        api.ForGames("POST /v2/account/authenticate/email", limit.On(WithEmail));
        api.ForGames("POST /v2/account/session/refresh", request => sessions.Refresh(request.Body<SessionRefreshRequest>().Token));
    }

    Session WithDevice(ApiRequest request)
    {
        var deviceId = Credentials.DeviceId(request.Body<AccountDevice>());
        if (!allowsDebugCalls && deviceId.StartsWith(MadeUpPlayer, StringComparison.Ordinal))
            throw Refusal.Forbidden("This server takes no test calls.");
        var (userId, isNew) = store.Transact(data =>
        {
            var known = data.FindIdentity(Identity.Device, deviceId);
            var account = known != null ? data.Account(known.UserId) : NewAccount(request);
            if (request.Query("zarnok_id") is { Length: > 0 } zarnokId) AccountEndpoints.Associate(account, zarnokId);
            if (int.TryParse(request.Query("utc_offset"), CultureInfo.InvariantCulture, out var offset)) account.UtcOffset = offset;
            account.LastActive = time.Seconds();
            data.PutAccount(account);
            if (known == null) data.PutIdentity(new Identity(Identity.Device, deviceId, account.Id));
            return (account.Id, known == null);
        });
        return sessions.Open(userId, isNew);
    }

    // Hashing takes a while on purpose, so it stays outside the transactions.
    Session WithEmail(ApiRequest request)
    {
        var given = request.Body<AccountEmail>();
        var email = Credentials.Email(given);
        if (store.Transact(data => data.FindIdentity(Identity.Email, email)) is { } known)
        {
            store.ChangeAccount(known.UserId, CountPasswordTry);
            if (!Credentials.PasswordMatches(given.Password, known.PasswordHash)) throw Refusal.Unauthenticated("The password is wrong.");
            store.ChangeAccount(known.UserId, owner => owner.PasswordTries.Clear());
            return sessions.Open(known.UserId, created: false);
        }
        var account = NewAccount(request);
        var identity = new Identity(Identity.Email, email, account.Id, Credentials.HashPassword(given.Password));
        store.Transact(data =>
        {
            if (data.FindIdentity(Identity.Email, email) != null) throw Refusal.Taken("The e-mail address is in use.");
            data.PutAccount(account);
            data.PutIdentity(identity);
            return account;
        });
        return sessions.Open(account.Id, created: true);
    }

    // Before the password is looked at, so that tries sent side by side all count.
    void CountPasswordTry(StoredAccount account)
    {
        var now = time.Seconds();
        account.PasswordTries.RemoveAll(tried => Math.Abs(now - tried) >= 60);
        if (account.PasswordTries.Count >= PasswordTriesAMinute) throw Refusal.TooOften("Too many tries. Wait a minute.");
        account.PasswordTries.Add(now);
    }

    StoredAccount NewAccount(ApiRequest request)
    {
        if (request.Query("create") == "false") throw Refusal.NotFound("There is no such account.");
        var now = time.Seconds();
        return new StoredAccount { Id = Guid.NewGuid().ToString(), Created = now, Updated = now, LastActive = now };
    }
}
