using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;

namespace Brimvale.GameServer;

/// <summary>Issues and checks signed tokens. The secret is made once and kept in the store, so sessions outlast a restart.</summary>
sealed class Sessions(IGameStore store, EndedSessions ended, TimeProvider time)
{
    const string SecretSetting = "token_secret";
    const string ForCalls = "session";
    const string ForRefresh = "refresh";
    const int SessionSeconds = 24 * 3600;
    const int RefreshSeconds = 30 * 24 * 3600;

    // The database may be away at the start.
    readonly Lazy<byte[]> _secret =
        new(() => Convert.FromBase64String(store.Transact(KeptSecret)), LazyThreadSafetyMode.PublicationOnly);

    /// <param name="session">See <see cref="SessionOf"/>; null for one of its own.</param>
    /// <param name="latestEnd">As it was before the sign-in was checked.</param>
    public Session Open(string userId, bool created, string? session, long latestEnd)
    {
        session ??= Guid.NewGuid().ToString("N");
        return new()
        {
            UserId = userId,
            Created = created,
            Token = Issue(userId, ForCalls, SessionSeconds, session, latestEnd),
            RefreshToken = Issue(userId, ForRefresh, RefreshSeconds, session, latestEnd),
        };
    }

    public Session Refresh(string? refreshToken)
    {
        var latestEnd = ended.Latest();
        var claims = Check(refreshToken, ForRefresh);
        return Open(Existing(claims.UserId!), created: false, SessionOf(refreshToken!, claims), latestEnd);
    }

    /// <summary>The owner of a session token that is ours and in date. The account may have been deleted since.</summary>
    public string UserOf(string? token) => Check(token, ForCalls).UserId!;

    public string Existing(string userId) =>
        store.Ask(data => data.HasAccount(userId)) ? userId : throw Refusal.Unauthenticated("The account no longer exists.");

    /// <summary>The session of a checked token.</summary>
    public static string SessionOf(string token) => SessionOf(token, TokenClaims.Read(token)!);

    /// <summary>The name of all sessions that a device opens. It doesn't tell the device's id, which would sign anybody in.</summary>
    public string SessionOfDevice(string deviceId) =>
        Convert.ToHexString(HMACSHA256.HashData(_secret.Value, Encoding.UTF8.GetBytes($"device {deviceId}")))[..32];

    /// <summary>The session of a <see cref="FormerSession"/> with that account, however long ago; null for anything else.</summary>
    public string? SessionOfFormer(string? proof, string? userId) =>
        proof?.LastIndexOf('.') is > 0 and var end && TokenClaims.Read(proof) is { } claims && claims.UserId == userId
        && IsSame(FormerSession.ProofOf(Sign(proof[..end])), proof)
            ? SessionOf(proof, claims)
            : null;

    // Tokens from before sessions had names stand for themselves.
    static string SessionOf(string token, TokenClaims claims) =>
        claims.Session ?? Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(token)))[..32];

    static string KeptSecret(IStoreTransaction data)
    {
        if (data.FindSetting(SecretSetting) is { } kept) return kept;
        var secret = Convert.ToBase64String(RandomNumberGenerator.GetBytes(32));
        data.PutSetting(SecretSetting, secret);
        return secret;
    }

    static string Encode(string json) => Base64Url.EncodeToString(Encoding.UTF8.GetBytes(json));

    static bool IsSame(string one, string other) =>
        CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(one), Encoding.UTF8.GetBytes(other));

    string Issue(string userId, string use, int seconds, string session, long latestEnd)
    {
        var claims = new TokenClaims
        {
            UserId = userId,
            Use = use,
            Expires = time.Seconds() + seconds,
            Session = session,
            SessionEnd = latestEnd,
        };

        // Two devices that sign in within one second must not get the same token: gifts tell them apart by it.
        var header = $$"""{"alg":"HS256","typ":"JWT","nonce":"{{Guid.NewGuid():N}}"}""";
        return Sign($"{Encode(header)}.{Encode(ApiJson.Write(claims))}");
    }

    string Sign(string content) =>
        $"{content}.{Base64Url.EncodeToString(HMACSHA256.HashData(_secret.Value, Encoding.UTF8.GetBytes(content)))}";

    bool IsSigned(string? token) => token?.LastIndexOf('.') is > 0 and int end && IsSame(Sign(token[..end]), token);

    TokenClaims Check(string? token, string use)
    {
        if (!IsSigned(token) || TokenClaims.Read(token) is not { UserId: not null } claims || claims.Use != use)
            throw Refusal.Unauthenticated("The token is not valid.");
        if (claims.Expires <= time.Seconds()) throw Refusal.Unauthenticated("The token has expired.");
        if (ended.Include(claims, SessionOf(token!, claims))) throw Refusal.Unauthenticated("A new password has ended this session.");
        return claims;
    }
}
