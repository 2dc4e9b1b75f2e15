using Brimvale.Engine.Storage;

namespace Zarnok.Analytics;

/// <summary>The label of this installation in reports. It signs nobody in; the device id does, and the SDK never sees that.</summary>
public sealed class AnalyticsUserIdHelper(IStoredSettings settings)
{
    public const string Key = "ZARNOK_ANALYTICS_USER_IDENTIFIER";
    const string NormalizedKey = "ZARNOK_ANALYTICS_USER_IDENTIFIER_NORMALIZED";

    string? _userId;

    public string GetUserId()
    {
        if (!string.IsNullOrEmpty(_userId)) return _userId;
        if (!settings.HasKey(Key)) settings.SetString(Key, Guid.NewGuid().ToString());
        if (!settings.HasKey(NormalizedKey))
        {
            settings.SetString(Key, settings.GetString(Key).ToLowerInvariant());
            settings.SetInt(NormalizedKey, 1);
        }

        return _userId = settings.GetString(Key);
    }
}
