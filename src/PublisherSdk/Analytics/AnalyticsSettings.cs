using Brimvale.Engine.Definitions;

namespace Zarnok.Analytics;

/// <summary>Which back ends a build uses. Its tokens and keys stay empty: whatever ships with the game is public.</summary>
public sealed class AnalyticsSettings : Definition
{
    public string platform = "", store = "";
    public bool useFirebaseAnalytics, useRemoteConfig;
    public string adjustAppToken = "", noAdsBundleId = "";
    public bool useZarnokAnalytics;
    public List<ConversionEventSettings> conversionEvents = [];
    public bool isChinaStore;
    public string appleStoreId = "";

    /// <summary>The funnels whose steps are reported.</summary>
    public List<string> zarnokFunnels = [];

    public string gameAnalyticsGameKey = "", gameAnalyticsSecretKey = "";
    public bool excludeGameAnalyticsSDK;
    public string facebookAppId = "";

    public static AnalyticsSettings? Load(DefinitionLibrary library, ZarnokLog log)
    {
        try
        {
            return library.Get<AnalyticsSettings>();
        }
        catch (KeyNotFoundException)
        {
            log.LogError(Module.ANALYTICS, nameof(AnalyticsSettings), "Please refresh the Pemberkit Settings.");
            return null;
        }
    }
}

/// <summary>An event that is sent when the player finishes their game of this number.</summary>
public sealed class ConversionEventSettings
{
    public string eventName = "";
    public int gamesPlayed;
}
