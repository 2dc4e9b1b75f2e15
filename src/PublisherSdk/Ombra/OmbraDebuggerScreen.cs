/*
 * Builds a debug page that shows whether the client has started, switches test advertisements and
 * debug mode, and copies the library's state dump.
 */
using Brimvale.Engine.Platform;
using Zarnok.Debugging;
using Zarnok.Ombra.Internal;
using Screen = Zarnok.Debugging.Screen;

namespace Zarnok.Ombra;

public sealed class OmbraDebuggerScreen(OmbraSdk sdk, OmbraPreferences preferences, Device device) : CustomDebugger
{
    /// <summary>
    /// SetupScreen reads the status and both switches once, so a page kept from before would show
    /// old values.
    /// </summary>
    public override bool ReSetupScreenOnShown => true;

    public override string Picture => "video";

    public override string GetTitle() => "Ombra Debugger";

    public override int GetOrderIndex() => 0;

    public override void SetupScreen(Screen screen)
    {
        screen.Label("Status");
        screen.Label("Ombra Initialized", sdk.IsSdkInitialized() ? "Yes" : "No");
        screen.Label("Debug Settings");
        // The assignment's value is passed on, so one click changes both the running library and
        // the preference that OmbraSdkBase applies at the start.
        screen.Toggle("Enable Test Ads", preferences.IsTestAdsEnabled, isOn => sdk.SetTestAdsEnabled(preferences.IsTestAdsEnabled = isOn));
        screen.Toggle("Enable Debug Mode", preferences.IsDebugModeEnabled,
            isOn => sdk.SetDebugModeEnabled(preferences.IsDebugModeEnabled = isOn));
        screen.Button("Copy SDK Info", () => sdk.LogSdkStateSnapshot()?.CopyToClipboard(device));
    }
}
