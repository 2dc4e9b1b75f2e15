/*
 * Offers buttons for stepping through the languages and refreshing panels, and two switches that
 * are remembered. The work is done by DebugLocalizationHelper and FloatingSwitcher; the page only
 * connects them to controls. Until all saved data is loaded it shows a hint and no controls.
 */
using Brimvale.Common.Data;
using Zarnok.Debugging;

namespace Brimvale.Features.Debuggers;

public sealed class LocalizationDebugger(DebugLocalizationHelper helper, FloatingSwitcher switcher, IDataHandler saves) : CustomDebugger
{
    public override bool ReSetupScreenOnShown => true;
    public override string Picture => "language";

    public override string GetTitle() => "Localization";
    public override int GetOrderIndex() => 10;

    public override void SetupScreen(Screen screen)
    {
        if (!saves.IsAllDataLoaded())
        {
            screen.Label("Localization service not yet initialized.");
            screen.Label("Start the game first.");
            return;
        }

        // Given as a function and not as finished text, so the name can be read anew after the
        // buttons have changed the language.
        screen.Label(() => $"Current Language: {helper.GetCurrentLanguageName()}");
        screen.Button("<< Previous Language", () => helper.CycleLanguage(-1));
        screen.Button("Next Language >>", () => helper.CycleLanguage(1));
        screen.Button("Refresh Open Panels", helper.RefreshOpenPanels);
        // The box starts from the stored setting. Should SetValue run the callback, it only writes
        // back the value just read.
        screen.CheckboxButton("Auto-refresh panels on language change", isOn => helper.AutoRefreshEnabled = isOn)
            .SetValue(helper.AutoRefreshEnabled);
        screen.CheckboxButton("Enable Floating Switcher", switcher.SetFloatingSwitcher).SetValue(switcher.IsPersistentlyEnabled);
    }
}
