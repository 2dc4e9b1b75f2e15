using Brimvale.Engine.Definitions;

namespace Zarnok;

public sealed class PemberkitSettings : Definition
{
    /// <summary>What the SDK's sample runs as.</summary>
    public const string TestApplicationIdentifier = "brimvale.sample";

    /// <summary>Whether the SDK's log lines begin with the local time.</summary>
    public bool zarnokLogAddTimestamp;

    /// <summary>How long after an advertisement the next one may come unasked.</summary>
    public float LeastSecondsBetweenAds = 300;

    /// <summary>How many games must have been finished between two advertisements that come unasked.</summary>
    public int LeastGamesBetweenAds = 5;
}
