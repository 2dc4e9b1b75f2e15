namespace Brimvale.Common.Analytics;

/// <summary>The back ends that an event goes to.</summary>
[Flags]
public enum EAnalyticaProviderType
{
    Default = 0,
    ZarnokAnalytics = 1,
    GameAnalytics = 2,
    FirebaseAnalytics = 4,
    Adjust = 8,
}
