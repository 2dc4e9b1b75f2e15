using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;

namespace Brimvale.GameServer;

/// <summary>Issues and checks signed tokens. The secret is made once and kept in the store, so sessions outlast a restart.</summary>
sealed class Sessions(IGameStore store, TimeProvider time)
{
    const string SecretSetting = "token_secret";
    const string ForCalls = "session";
    const string ForRefresh = "refresh";
    const int SessionSeconds = 24 * 3600;
    const int RefreshSeconds = 30 * 24 * 3600;

    // The database may be away at the start.
    readonly Lazy<byte[]> _secret =
        new(() => Convert.FromBase64String(store.Transact(KeptSecret)), LazyThreadSafetyMode.PublicationOnly);

    public Session Open(string userId, bool created) => new()
    {
        UserId = userId,
        Created = created,
        Token = Issue(userId, ForCalls, SessionSeconds),
        RefreshToken = Issue(userId, ForRefresh, RefreshSeconds),
    };

    public Session Refresh(string? refreshToken) => Open(Existing(Check(refreshToken, ForRefresh)), created: false);

    /// <summary>The owner of a session token that is ours and in date. The account may have been deleted since.</summary>
    public string UserOf(string? token) => Check(token, ForCalls);

    public string Existing(string userId) =>
        store.Ask(data => data.HasAccount(userId)) ? userId : throw Refusal.Unauthenticated("The account no longer exists.");

    static string KeptSecret(IStoreTransaction data)
    {
        if (data.FindSetting(SecretSetting) is { } kept) return kept;
        var secret = Convert.ToBase64String(RandomNumberGenerator.GetBytes(32));
        data.PutSetting(SecretSetting, secret);
        return secret;
    }

    static string Encode(string json) => Base64Url.EncodeToString(Encoding.UTF8.GetBytes(json));

    string Issue(string userId, string use, int seconds)
    {
        var claims = new TokenClaims { UserId = userId, Use = use, Expires = time.Seconds() + seconds };

        // Two devices that sign in within one second must not get the same token: gifts tell them apart by it.
        var header = $$"""{"alg":"HS256","typ":"JWT","nonce":"{{Guid.NewGuid():N}}"}""";
        return Sign($"{Encode(header)}.{Encode(ApiJson.Write(claims))}");
    }

    string Sign(string content) =>
        $"{content}.{Base64Url.EncodeToString(HMACSHA256.HashData(_secret.Value, Encoding.UTF8.GetBytes(content)))}";

    bool IsSigned(string? token) =>
        token?.LastIndexOf('.') is > 0 and int end
        && CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(Sign(token[..end])), Encoding.UTF8.GetBytes(token));

    string Check(string? token, string use)
    {
        if (!IsSigned(token) || TokenClaims.Read(token) is not { UserId: { } userId } claims || claims.Use != use)
            throw Refusal.Unauthenticated("The token is not valid.");
        if (claims.Expires <= time.Seconds()) throw Refusal.Unauthenticated("The token has expired.");
        return userId;
    }
}
