using Zarnok.Dialwise.Core;

namespace Zarnok.Live.Core;

/// <summary>How one download went.</summary>
public sealed class ConfigResponse(int timeoutInMilliseconds = -1)
{
    public TimeSpan requestDuration;
    public bool hasTimeout;
    public ulong payloadSize;

    /// <summary>-1 if nothing was answered.</summary>
    public long responseCode = -1;

    public int currentTimeoutInMilliseconds = timeoutInMilliseconds >= 0 ? timeoutInMilliseconds : 5000;

    /// <summary>Its query tells about the player, so only <see cref="Path"/> belongs in a log or a report.</summary>
    public string url = "";

    public string? errorMessage;

    /// <summary>Empty after any error.</summary>
    public string json = "";

    public string Path => WebRequest.PathOf(url);
}
