using Brimvale.Engine.Platform;

namespace Zarnok;

/// <summary>The one address that the SDK may call, for every kind of server: the game's own.</summary>
/// <param name="address">Scheme, host and port; null when the game runs without a server.</param>
public sealed class PublisherHosts(Uri? address, Device device)
{
    public Uri? Address => address;

    /// <summary>Lengthens shorter time-outs, for tests on a busy machine.</summary>
    public TimeSpan LeastPatience { get; init; }

    /// <summary>It is not the game's own, inside this process.</summary>
    public bool IsSomebodyElses { get; init; }

    /// <summary>What "is there a network?" means here. A server on this machine needs none.</summary>
    public bool IsReachable => address != null && (address.IsLoopback || device.IsOnline);

    public bool IsOwn(Uri other) => address != null && other.IsAbsoluteUri
        && Uri.Compare(address, other, UriComponents.SchemeAndServer, UriFormat.UriEscaped, StringComparison.OrdinalIgnoreCase) == 0;
}
