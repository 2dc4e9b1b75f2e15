/*
 * Turns the attribution held by analytics into request parameters. A value that is null or empty
 * is left out, not sent as an empty text, so without an attribution the map is empty.
 */
using Zarnok.Analytics;

namespace Zarnok.Dialwise.Core;

/// <summary>Where the player came from, as far as that is known.</summary>
public sealed class DialwiseAcquisitionVariables(AnalyticsManager analytics) : IDialwiseFilledVariables
{
    public Dictionary<string, string> GetParameters()
    {
        var parameters = new Dictionary<string, string>();
        if (analytics.Attribution?.Campaign is { Length: > 0 } campaign) parameters["campaign_id"] = campaign;
        if (analytics.Attribution?.Network is { Length: > 0 } network) parameters["ad_network"] = network;
        if (analytics.Attribution?.Creative is { Length: > 0 } creative) parameters["creative_id"] = creative;
        return parameters;
    }
}
