/*
 * Builds a debugger page with two buttons that ask the SDK for a break, one rewarded and one
 * unasked. Both go through Take, which closes the debugger, starts the break and brings the page
 * back from the SDK's callback with the answer noted. The toggle writes straight to Breaks, whose
 * CanShow is false while it is on.
 */
using Zarnok;
using Zarnok.Debugging;

namespace Brimvale.Desktop.Outside;

/// <summary>Asks the SDK for either kind of break, or plays a network that has none.</summary>
public sealed class BreaksDebugger(Breaks breaks, Pemberkit sdk, Debugger debugger) : CustomDebugger
{
    const string Placement = "Debugger";

    string _lastAnswer = "none yet";

    public override string Picture => "video";

    public override string GetTitle() => "Breaks";
    public override int GetOrderIndex() => 220;

    public override void SetupScreen(Screen screen)
    {
        screen.Toggle("None available", breaks.IsNoneAvailable, isOn => breaks.IsNoneAvailable = isOn);
        screen.Button("Take a break for a reward", () => Take(onEnd => sdk.ShowRewardedVideo(onEnd, Placement)));
        screen.Button("Take one that comes unasked", () => Take(onEnd => sdk.ShowInterstitial(onEnd, ignoreConditions: true, Placement)));
        screen.Label("Last answer", () => _lastAnswer);
        screen.Label("Premium", () => $"{sdk.IsPremium()}");
        screen.Label("An unasked one would be due", () => $"{sdk.AreInterstitialDisplayConditionsMet()}");
    }

    void Take(Action<Action<bool>> show)
    {
        // Read before the debugger closes, because the callback needs this page to open it again.
        var page = debugger.Top!;
        debugger.TryClose();
        show(counts =>
        {
            _lastAnswer = $"{counts}";
            debugger.Show(page);
        });
    }
}
