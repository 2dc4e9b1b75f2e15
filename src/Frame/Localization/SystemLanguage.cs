using Brimvale.Common.Localization;

namespace Brimvale.Features.Localization;

/// <summary>The language that a new player starts in.</summary>
public sealed record SystemLanguage(LanguageCode Code)
{
    /// <summary>From the name of a culture, such as "de-AT" or "zh-Hant"; English where the game doesn't speak it.</summary>
    public static SystemLanguage Of(string culture) => new(culture.Split('-', '_') switch
    {
        ["fr", ..] => LanguageCode.French,
        ["ja", ..] => LanguageCode.Japanese,
        ["ko", ..] => LanguageCode.Korean,
        ["id", ..] => LanguageCode.Indonesian,
        ["es", ..] => LanguageCode.Spanish,
        ["it", ..] => LanguageCode.Italian,
        ["pt", ..] => LanguageCode.Portuguese,
        ["zh", "Hans" or "CN" or "SG", ..] => LanguageCode.ChineseSimplified,
        ["zh", "Hant" or "TW" or "HK" or "MO", ..] => LanguageCode.ChineseTraditional,
        ["de", ..] => LanguageCode.German,
        ["nl", ..] => LanguageCode.Dutch,
        _ => LanguageCode.English,
    });
}
