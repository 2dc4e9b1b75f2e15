/*
 * Looks up the current language in the list and puts its flag on the button, each time the
 * component is enabled.
 */
using Brimvale.Common.Localization;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Settings;

/// <summary>Gives a button the flag of the current language.</summary>
public sealed class UISelectedLanguageIcon : Component
{
    LanguageList _languages;
    UIButton _button;

    ILocalizationService _localization;

    void Construct(ILocalizationService localization) => _localization = localization;

    protected override void OnEnabled()
    {
        var current = _localization.GetCurrentLanguageCode();
        var language = _languages.Descriptions.Find(entry => entry.LanguageCode == current);
        // A language missing from the list leaves the button's icon unchanged.
        if (language != null) _button.Icon = language.Icon;
    }
}
