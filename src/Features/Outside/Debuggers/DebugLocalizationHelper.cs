using Brimvale.Common.Localization;
using Brimvale.Engine.Storage;
using Brimvale.UI.Panels;

namespace Brimvale.Features.Debuggers;

/// <summary>Changes the language without reloading the scene.</summary>
public sealed class DebugLocalizationHelper(ILocalizationService localization, IStoredSettings stored, World world)
{
    const string AutoRefreshKey = "DebugLocalization_AutoRefresh";

    static readonly LanguageCode[] Languages = [.. Enum.GetValues<LanguageCode>().Where(code => code != LanguageCode.Undefined)];

    public bool AutoRefreshEnabled
    {
        get => stored.GetBool(AutoRefreshKey, true);
        set => stored.SetBool(AutoRefreshKey, value);
    }

    public string GetCurrentLanguageName() => localization.GetCurrentLanguageCode().ToString();

    public void CycleLanguage(int direction)
    {
        var position = Math.Max(0, Array.IndexOf(Languages, localization.GetCurrentLanguageCode()));
        localization.SetCurrentLanguageCode(Languages[(position + direction + Languages.Length) % Languages.Length]);
        if (AutoRefreshEnabled) RefreshOpenPanels();
    }

    /// <summary>Labels with a key, those of the tab bar among them, follow the language by themselves; this is for the rest.</summary>
    public void RefreshOpenPanels()
    {
        foreach (var panel in world.FindAll<AUIPanel>()) panel.DEBUG_Refill();
    }
}
