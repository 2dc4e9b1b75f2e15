using System.Net;
using System.Threading.RateLimiting;

namespace Brimvale.GameServer;

/// <summary>
/// How often one address may make accounts and try passwords, which take the server's time to hash. Each process counts for itself.
/// </summary>
sealed class SignInLimit(GameServerSettings settings)
{
    readonly PartitionedRateLimiter<IPAddress> _limiter = PartitionedRateLimiter.Create<IPAddress, string>(address =>
        RateLimitPartition.GetFixedWindowLimiter(HomeOf(address), _ =>
            new() { PermitLimit = settings.SignInsAMinute, Window = TimeSpan.FromMinutes(1) }));

    public Func<ApiRequest, object> On(Func<ApiRequest, object> handler) => request =>
    {
        if (request.RemoteAddress is { } address && !IPAddress.IsLoopback(address) && !_limiter.AttemptAcquire(address).IsAcquired)
            throw Refusal.TooOften("Too many tries. Wait a minute.");
        return handler(request);
    };

    // Whoever has one IPv6 address has all those that begin with the same 8 bytes.
    public static string HomeOf(IPAddress? address) => Convert.ToHexString([.. address?.GetAddressBytes().Take(8) ?? []]);
}
