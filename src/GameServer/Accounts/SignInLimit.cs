using System.Net;
using System.Threading.RateLimiting;

namespace Brimvale.GameServer;

/// <summary>
/// How often one address may sign in, which takes the server's time to hash passwords, and make accounts, each of which has room for
/// saves. Each process counts for itself.
/// </summary>
sealed class SignInLimit(GameServerSettings settings) : IDisposable
{
    const int MostNewAddresses = 10;

    readonly PartitionedRateLimiter<IPAddress> _signIns = Limiter(settings.SignInsAMinute, TimeSpan.FromMinutes(1));
    readonly PartitionedRateLimiter<IPAddress> _newAddresses = Limiter(MostNewAddresses, TimeSpan.FromMinutes(1));
    readonly PartitionedRateLimiter<IPAddress> _accounts = Limiter(settings.AccountsADay, TimeSpan.FromDays(1));

    int _hasWarned;

    public void Dispose()
    {
        _signIns.Dispose();
        _newAddresses.Dispose();
        _accounts.Dispose();
    }

    public Func<ApiRequest, object> On(Func<ApiRequest, object> handler) => request =>
        Takes(_signIns, request) ? handler(request) : throw Refusal.TooOften("Too many tries. Wait a minute.");

    /// <summary>Whoever ties an e-mail address to an account learns whether it is taken, so that nobody asks for a whole list.</summary>
    public void CountNewAddress(ApiRequest request)
    {
        if (!Takes(_newAddresses, request)) throw Refusal.TooOften("Too many addresses. Wait a minute.");
    }

    /// <summary>Whether the caller may make an account. It counts once, when it is first asked.</summary>
    public Lazy<bool> AllowsAccount(ApiRequest request) => new(() => Takes(_accounts, request));

    static PartitionedRateLimiter<IPAddress> Limiter(int most, TimeSpan window) => PartitionedRateLimiter.Create<IPAddress, string>(
        address => RateLimitPartition.GetFixedWindowLimiter(HomeOf(address), _ => new() { PermitLimit = most, Window = window }));

    bool Takes(PartitionedRateLimiter<IPAddress> limiter, ApiRequest request)
    {
        if (request.RemoteAddress is not { } address || IPAddress.IsLoopback(address) || limiter.AttemptAcquire(address).IsAcquired)
            return true;
        if (request.MayComeThroughUnknownProxy && Interlocked.Exchange(ref _hasWarned, 1) == 0)
            settings.Log($"Players are refused because all who come through {address} count as one. "
                + "If that is your proxy, name it with --proxy.");
        return false;
    }

    // Whoever has one IPv6 address has all those that begin with the same 8 bytes.
    public static string HomeOf(IPAddress? address) => Convert.ToHexString([.. address?.GetAddressBytes().Take(8) ?? []]);
}
