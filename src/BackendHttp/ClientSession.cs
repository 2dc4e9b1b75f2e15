using System.Buffers.Text;
using System.Text;
using Newtonsoft.Json;

namespace BackendHttp;

/// <summary>A signed-in player's token and what it says of itself; only the server can check its signature.</summary>
public sealed class ClientSession
{
    public required string Token { get; init; }
    public required string UserId { get; init; }

    /// <summary>In seconds since 1970.</summary>
    public required long ExpireTime { get; init; }

    public string? RefreshToken { get; init; }

    /// <summary>The sign-in made a new account.</summary>
    public bool Created { get; init; }

    public bool HasExpired(long now) => now >= ExpireTime;

    /// <summary>Reads a token; null when it is none.</summary>
    public static ClientSession? Restore(string? token, string? refreshToken = null, bool created = false)
    {
        if (TokenClaims.Read(token) is not { UserId: { Length: > 0 } userId } claims) return null;
        return new() { Token = token!, UserId = userId, ExpireTime = claims.Expires, RefreshToken = refreshToken, Created = created };
    }
}

/// <summary>The middle of a token's three dot-separated pieces.</summary>
public sealed class TokenClaims
{
    [JsonProperty("uid")] public string? UserId { get; set; }
    [JsonProperty("exp")] public long Expires { get; set; }

    /// <summary>What the token is good for: calls, or getting a new session.</summary>
    [JsonProperty("use")] public string? Use { get; set; }

    /// <summary>The same for all tokens of a device, and no secret.</summary>
    [JsonProperty("sid")] public string? Session { get; set; }

    /// <summary>The number of the last new password that the server had taken by then.</summary>
    [JsonProperty("end")] public long SessionEnd { get; set; }

    public static TokenClaims? Read(string? token)
    {
        if (token?.Split('.') is not [_, var claims, _]) return null;
        try
        {
            return ApiJson.Read<TokenClaims>(Encoding.UTF8.GetString(Base64Url.DecodeFromChars(claims)));
        }
        catch (Exception error) when (error is FormatException or JsonException)
        {
            return null;
        }
    }
}
