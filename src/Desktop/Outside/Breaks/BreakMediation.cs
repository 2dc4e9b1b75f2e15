using Zarnok.Ads;
using Zarnok.Analytics;

namespace Brimvale.Desktop.Outside;

/// <summary>Answers the SDK's requests for advertisements with breaks, which earn nothing and can't be clicked.</summary>
public sealed class BreakMediation(Breaks breaks) : IAdMediation
{
    public event Action<AdUnitFormat, bool>? LoadEnded;
    public event Action<AdUnitFormat, double>? Shown;
    public event Action<AdUnitFormat, string>? ShowFailed;
    public event Action<AdUnitFormat, bool>? Closed;

    public string Name => "breaks";

    // A break tells nobody anything, so consent changes nothing.
    public void Initialize(bool hasAdsConsent) { }

    public void Load(AdUnitFormat format) => LoadEnded?.Invoke(format, true);

    public bool IsReady(AdUnitFormat format) => breaks.CanShow;

    public void Show(AdUnitFormat format)
    {
        if (breaks.Show(format == AdUnitFormat.RewardedVideo, wasWatched => Closed?.Invoke(format, wasWatched))) Shown?.Invoke(format, 0);
        else ShowFailed?.Invoke(format, "No break can be taken now.");
    }
}
