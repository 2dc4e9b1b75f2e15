using Brimvale.Common.Analytics;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>Reports each click of the button on its object, if it has been given a name.</summary>
public sealed class UIButtonAnalytics : Component
{
    string? _buttonName;
    IAnalyticsService? _analyticsService;

    // The shared widgets carry one, also into worlds without a play log.
    void Initialize(IAnalyticsService? analyticsService = null) => _analyticsService = analyticsService;

    protected override void OnCreated() => GetComponent<Button>()!.Click += BUTTON_Click;

    void BUTTON_Click()
    {
        if (string.IsNullOrEmpty(_buttonName)) return;
        _analyticsService?.TrackCustomEvent("button_click", "custom", EAnalyticaProviderType.ZarnokAnalytics,
            new() { ["button_name"] = _buttonName });
    }
}
