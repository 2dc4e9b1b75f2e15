/*
 * Signs players in by device id or by e-mail address and password, and renews sessions from a
 * refresh token. Map wires the three routes; each sign-in finds or makes an account in the store
 * and ends in Sessions.Open. For an existing account, the number of the latest session end is
 * asked before the credentials are looked at and goes into the tokens. Limits on calls, new
 * addresses and new accounts come from SignInLimit, those on password guesses from PasswordTries.
 */
using System.Globalization;

namespace Brimvale.GameServer;

/// <summary>Turns a device id, or an e-mail address and its password, into a session.</summary>
sealed class SignInEndpoints(
    IGameStore store, Sessions sessions, EndedSessions ended, SignInLimit limit, TimeProvider time, bool allowsDebugCalls)
{
    /// <summary>Testers' made-up players: anybody could guess the rest of such an id.</summary>
    const string MadeUpPlayer = "debug_";

    /// <summary>
    /// It holds no counts itself: the tries are in the store, unlike those of SignInLimit, which
    /// each process keeps in memory.
    /// </summary>
    readonly PasswordTries _tries = new(store, time);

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
        // The permit for a new account is lazy and made outside the transaction, so a known device
        // uses none up, and one request takes at most one.
        var (latestEnd, allowsAccount) = (ended.Latest(), limit.AllowsAccount(request));
        var (userId, isNew) = store.Transact(data =>
        {
            var known = data.FindIdentity(Identity.Device, deviceId);
            var account = known != null ? data.Account(known.UserId) : NewAccount(request, allowsAccount);
            if (request.Query("zarnok_id") is { Length: > 0 } zarnokId) AccountEndpoints.Associate(account, zarnokId);
            // A missing or unreadable offset leaves the account's stored one as it was.
            if (int.TryParse(request.Query("utc_offset"), CultureInfo.InvariantCulture, out var offset)) account.UtcOffset = offset;
            account.SignIn(time.Seconds());
            data.PutAccount(account);
            if (known == null) data.PutIdentity(new Identity(Identity.Device, deviceId, account.Id));
            return (account.Id, known == null);
        });
        // The session's name is derived from the device id, so signing in again on the same device
        // continues the same session for EndedSessions, which compares names.
        return sessions.Open(userId, isNew, sessions.SessionOfDevice(deviceId), latestEnd);
    }

    // Hashing takes a while on purpose, so it stays outside the transactions.
    Session WithEmail(ApiRequest request)
    {
        var given = request.Body<AccountEmail>();
        var (email, latestEnd) = (Credentials.Email(given), ended.Latest());
        // The answer to who would take an unknown address tells whether it is one.
        if (MayCreate(request)) limit.CountNewAddress(request);
        var known = store.Transact(data => data.FindIdentity(Identity.Email, email));
        // With create=false an unknown address goes on to the password check below, and is refused
        // there like a wrong password.
        if (known == null && MayCreate(request)) return WithNewEmail(request, email, given.Password);

        // Whoever guesses addresses gets the same answers, as late, for those that nobody has.
        var caller = PasswordTries.CallerOf(request, sessions.SessionOfFormer(given.FormerSession, known?.UserId));
        _tries.Count(email, caller);
        // The password is compared first even when the address is unknown, against a hash that
        // belongs to nobody. Testing known == null first would skip the slow hashing and so tell
        // by the time taken that there is no such account.
        if (!Credentials.PasswordMatches(given.Password, known?.PasswordHash ?? Credentials.Nobodys) || known == null)
            throw Refusal.Unauthenticated("The address or the password is wrong.");
        // Only this caller's tries are dropped, so the right password after four wrong ones starts
        // from zero again, while five wrong ones within a minute make the sixth try fail in Count.
        _tries.Forget(email, caller);
        return sessions.Open(known.UserId, created: false, session: null, latestEnd);
    }

    Session WithNewEmail(ApiRequest request, string email, string? password)
    {
        var account = NewAccount(request, limit.AllowsAccount(request));
        // Hashed before the transaction starts, and nothing is stored yet.
        var identity = new Identity(Identity.Email, email, account.Id, Credentials.HashPassword(password));
        store.Transact(data =>
        {
            // Looked up again, since another request may have taken the address after WithEmail
            // found it free. Throwing here comes before either write, so no account is left
            // without its identity.
            if (data.FindIdentity(Identity.Email, email) != null) throw Refusal.Taken("The e-mail address is in use.");
            data.PutAccount(account);
            data.PutIdentity(identity);
            return account;
        });
        return sessions.Open(account.Id, created: true, session: null, ended.Latest());
    }

    /// <summary>
    /// Creating is the default: only the exact text "false" turns it off.
    /// </summary>
    static bool MayCreate(ApiRequest request) => request.Query("create") != "false";

    StoredAccount NewAccount(ApiRequest request, Lazy<bool> isAllowed)
    {
        // This comes before isAllowed.Value, because reading that value uses up one of the
        // address's permits for the day.
        if (!MayCreate(request)) throw Refusal.NotFound("There is no such account.");
        if (!isAllowed.Value) throw Refusal.TooOften("Too many new accounts. Wait a day.");
        var now = time.Seconds();
        return new StoredAccount { Id = Guid.NewGuid().ToString(), Created = now, Updated = now, LastActive = now };
    }
}
