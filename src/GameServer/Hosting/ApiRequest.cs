using System.Net;
using System.Security.Cryptography;
using System.Text;
using Microsoft.AspNetCore.Http;
using Newtonsoft.Json;

namespace Brimvale.GameServer;

/// <summary>A call whose credentials have been checked.</summary>
sealed class ApiRequest(HttpContext http, string userId, ReadOnlyMemory<byte> body)
{
    /// <summary>The owner of the token; empty in calls that need none.</summary>
    public string UserId { get; } = userId;

    public string? Token => TokenIn(http.Request.Headers.Authorization.ToString());

    /// <summary>The same for all calls of one session, and of no use to whoever reads it.</summary>
    public string TokenHash => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(http.Request.Headers.Authorization.ToString())));

    /// <summary>The caller's own, if a trusted proxy stands between.</summary>
    public IPAddress? RemoteAddress =>
        http.Connection.RemoteIpAddress is { IsIPv4MappedToIPv6: true } mapped ? mapped.MapToIPv4() : http.Connection.RemoteIpAddress;

    /// <summary>What trusted proxies say is taken out of the header. If more is left, the address may be that of many callers.</summary>
    public bool MayComeThroughUnknownProxy => http.Request.Headers.ContainsKey("X-Forwarded-For");

    public string? Query(string key) => http.Request.Query[key].FirstOrDefault();

    public string? PathValue(string key) => http.Request.RouteValues[key] as string;

    public T Body<T>() where T : class
    {
        try
        {
            // The stricter reader needs a fifth of the memory.
            var content = body.Length > HeavyCalls.Limit
                ? StoreJson.Read<T?>(body.Span)
                : ApiJson.Read<T>(Encoding.UTF8.GetString(body.Span));
            return content ?? throw Refusal.Invalid("The request has no body.");
        }
        catch (Exception failure) when (failure is JsonException or System.Text.Json.JsonException)
        {
            throw Refusal.Invalid("The request's body can't be read.");
        }
    }

    /// <summary>Refuses a call that names another player; naming nobody means the caller.</summary>
    public void RequireOwn(string? named)
    {
        if (!string.IsNullOrEmpty(named) && named != UserId) throw Refusal.NotYours();
    }

    public static string? TokenIn(string header) => header.StartsWith("Bearer ", StringComparison.Ordinal) ? header[7..] : null;
}
