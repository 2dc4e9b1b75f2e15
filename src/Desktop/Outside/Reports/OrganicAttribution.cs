using Brimvale.Engine.Storage;
using Zarnok.Analytics;

namespace Brimvale.Desktop.Outside;

/// <summary>Nobody advertises this game, so every player came by themselves. That is said once for an installation.</summary>
sealed class OrganicAttribution(IStoredSettings settings) : IAttribution
{
    const string SaidKey = "attribution.reported";

    public AttributionData Data { get; } = new("local", UserId: null);

    public void Start(Action<AttributionAnalyticsInfo> onChanged)
    {
        if (settings.GetBool(SaidKey)) return;
        settings.SetBool(SaidKey, true);
        onChanged(new AttributionAnalyticsInfo(Network: "Organic"));
    }
}
