using Zarnok.Analytics;

namespace Brimvale.Desktop.Outside;

/// <summary>Nobody advertises this game, so every player came by themselves.</summary>
sealed class OrganicAttribution : IAttribution
{
    public AttributionData Data { get; } = new("local", UserId: null);

    public void Start(Action<AttributionAnalyticsInfo> onChanged) => onChanged(new AttributionAnalyticsInfo(Network: "Organic"));
}
