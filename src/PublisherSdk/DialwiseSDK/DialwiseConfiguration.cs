namespace Zarnok.Dialwise.Core;

/// <summary>A configuration text that has been read.</summary>
public sealed record DialwiseConfiguration(string Text, ZarnokConfig Segmentation, DialwiseDebug Debug, IReadOnlyList<object> Items)
{
    public static DialwiseConfiguration Empty => new("{}", new ZarnokConfig("", "", "", "", "", "", ""), new DialwiseDebug(), []);

    public IEnumerable<object> ItemsOf(Type type) => Items.Where(item => item.GetType() == type);
}

/// <summary>What a configuration says about the client itself.</summary>
public sealed class DialwiseDebug
{
    /// <summary>Names this device a tester's. A release has no debugger that it could open.</summary>
    public bool? isDeviceAuthorized;

    /// <summary>How long a start waits for the next answer, having this one.</summary>
    public int timeoutInMilliseconds = DialwiseManager.TimeoutWithoutCache;
}
