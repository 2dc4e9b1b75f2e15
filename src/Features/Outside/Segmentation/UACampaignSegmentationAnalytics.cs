/*
 * Turns the captured campaign and the advertisement decisions into custom events for the analytics
 * manager. Missing values are replaced by fixed texts, so an event carries the same keys whether
 * or not the network or campaign is known.
 */
using Brimvale.Common.Analytics;
using Zarnok.Analytics;

namespace Brimvale.Features.Segmentation;

/// <summary>Reports the player's segment, and what it decided.</summary>
public sealed class UACampaignSegmentationAnalytics(AnalyticsManager analytics)
{
    public void TrackCampaignCaptured(string? network, string campaign, SegmentType segment) =>
        analytics.TrackCustomEvent("segment_capture",
            new() { ["network"] = network ?? "", ["campaign_name"] = campaign, ["segment"] = segment.ToString() });

    /// <summary>
    /// The chapter goes out as text, in the invariant culture so that it reads the same on every
    /// device, while the two flags stay booleans.
    /// </summary>
    public void TrackFsAdDecision(int maxChapterCompleted, string? network, SegmentType segment, string? campaign, bool shown,
        bool isGracePeriod) => analytics.TrackCustomEvent("fs_ad_decision_make", new()
        {
            ["max_chapter_completed"] = maxChapterCompleted.ToString(System.Globalization.CultureInfo.InvariantCulture),
            ["network"] = network ?? "",
            ["segment"] = segment.ToString(),
            ["campaign_name"] = campaign ?? "not_captured",
            ["is_fs_ads_shown"] = shown,
            ["is_grace_period"] = isGracePeriod,
        });
}
