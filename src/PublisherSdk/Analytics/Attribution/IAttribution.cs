namespace Zarnok.Analytics;

/// <summary>Tells where the player came from.</summary>
public interface IAttribution
{
    /// <summary>The service's name and its id for this installation, if it has one.</summary>
    AttributionData? Data { get; }

    /// <summary>Begins to find out; the callback hears what is known, and of every change.</summary>
    void Start(Action<AttributionAnalyticsInfo> onChanged);
}

public sealed record AttributionData(string Name, string? UserId);

public readonly record struct AttributionAnalyticsInfo(string? AdId = null, string? Network = null, string? AdGroup = null,
    string? Campaign = null, string? Creative = null, string? ClickLabel = null, string? TrackerName = null, string? TrackerToken = null,
    string? CostType = null, double? CostAmount = null, string? CostCurrency = null);
