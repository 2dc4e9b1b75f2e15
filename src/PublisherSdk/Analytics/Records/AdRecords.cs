namespace Zarnok.Analytics;

public enum AdUnitFormat { Interstitial, RewardedVideo, Banner, AppOpen, MediumRectangle, Native, Audio, CrossPromo, BackupFs, BackupRv }

/// <summary>An advertisement that is asked for. All reports from its request to its closing carry the same impression id.</summary>
public record AdAnalyticsInfo
{
    public string? ImpressionId { get; init; }

    /// <summary>The host's name for the place where it is shown.</summary>
    public string? AdTag { get; init; }

    public string? AdNetworkName { get; init; }
    public string? Creative { get; init; }
}

public sealed record AdLoadedEventAnalyticsInfo : AdAnalyticsInfo
{
    public double? InterstitialCpm { get; init; }
    public double? RewardedVideoCpm { get; init; }
}

public sealed record AdTriggeredEventAnalyticsInfo(bool AdLoaded) : AdAnalyticsInfo;

public sealed record AdShownEventAnalyticsInfo : AdAnalyticsInfo
{
    /// <summary>How many of its kind were shown since the installation, this one included; the hub fills it.</summary>
    public int AdCount { get; init; }
}

public sealed record AdShowFailedEventAnalyticsInfo(string Error) : AdAnalyticsInfo;

public sealed record AdClickEventAnalyticsInfo : AdAnalyticsInfo;

public sealed record AdClosedEventAnalyticsInfo : AdAnalyticsInfo
{
    /// <summary>Milliseconds since it was shown; the hub fills it.</summary>
    public int AdDuration { get; init; }

    /// <summary>None for an advertisement that has no reward.</summary>
    public bool? RewardGranted { get; init; }
}

public sealed record AdReviewAnalyticsInfo(string? ReviewCreativeId) : AdAnalyticsInfo;

/// <summary>What an advertisement has earned, in dollars.</summary>
public sealed record ImpressionAnalyticsInfo(AdUnitFormat? AdUnitFormat, double? Revenue) : AdAnalyticsInfo;

/// <param name="AdTimer">Milliseconds that the running or last advertisement has lasted.</param>
public sealed record RewardedButtonShownAnalyticsInfo(string? AdTag, bool AdLoaded, int AdTimer, int AdCount);
