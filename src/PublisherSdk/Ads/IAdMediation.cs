using Zarnok.Analytics;

namespace Zarnok.Ads;

/// <summary>Fetches and shows advertisements. Its events come on the main thread, perhaps inside the call that caused them.</summary>
public interface IAdMediation
{
    string Name { get; }

    /// <summary>Carries whether there is now an advertisement of that format.</summary>
    event Action<AdUnitFormat, bool>? LoadEnded;

    /// <summary>Carries what it has earned, in dollars.</summary>
    event Action<AdUnitFormat, double>? Shown;

    event Action<AdUnitFormat, string>? ShowFailed;

    /// <summary>Carries whether it was watched to its end.</summary>
    event Action<AdUnitFormat, bool>? Closed;

    /// <summary>Only from a network whose advertisements lead somewhere.</summary>
    event Action<AdUnitFormat>? Clicked { add { } remove { } }

    void Initialize(bool hasAdsConsent);
    void Load(AdUnitFormat format);
    bool IsReady(AdUnitFormat format);
    void Show(AdUnitFormat format);
}
