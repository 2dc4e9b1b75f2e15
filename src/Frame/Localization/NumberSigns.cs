using System.Globalization;
using Brimvale.Common.Localization;

namespace Brimvale.Features.Localization;

/// <summary>The program's culture, whose numbers have the signs of the language that the game shows.</summary>
/// <remarks>It is changed in place, so that every thread and every waiting task sees a new language at once.</remarks>
public sealed class NumberSigns
{
    static readonly NumberFormatInfo Commas = new() { NumberDecimalSeparator = ",", NumberGroupSeparator = "." };
    static readonly NumberFormatInfo FrenchCommas = new() { NumberDecimalSeparator = ",", NumberGroupSeparator = "\u00A0" };

    readonly CultureInfo _system;
    readonly bool _isSystemsLanguageSpoken;

    public NumberSigns(CultureInfo system)
    {
        _system = system;
        _isSystemsLanguageSpoken = system.TwoLetterISOLanguageName == "en" || SystemsLanguage != LanguageCode.English;

        Culture = (CultureInfo)system.Clone();     // still names the player's region
        // The Saudi calendar, say, knows no year before 1900.
        if (!_isSystemsLanguageSpoken) Culture.DateTimeFormat = DateTimeFormatInfo.InvariantInfo;
        Follow(SystemsLanguage);
    }

    public CultureInfo Culture { get; }

    LanguageCode SystemsLanguage => SystemLanguage.Of(_system.Name).Code;

    public void Follow(LanguageCode language) => Culture.NumberFormat = language switch
    {
        _ when _isSystemsLanguageSpoken && language == SystemsLanguage => _system.NumberFormat,
        LanguageCode.French => FrenchCommas,
        LanguageCode.German or LanguageCode.Dutch or LanguageCode.Italian or LanguageCode.Spanish or LanguageCode.Portuguese
            or LanguageCode.Indonesian => Commas,
        _ => NumberFormatInfo.InvariantInfo,
    };
}
