/*
 * Checks how texts are looked up, how the starting language is chosen and how numbers and dates
 * are written. Start wires a LocalizationService to saves in memory, a small vocabulary and a
 * given system culture, and the tests then ask it for texts or for its language. NumberSigns and
 * LocalizationVocabulary are also tested directly. Errors go to _log, where tests read them back.
 */
using System.Globalization;
using Brimvale.Common.Data;
using Brimvale.Common.Localization;
using Brimvale.Features.Localization;

namespace Brimvale.Frame.Tests.Localization;

public sealed class LocalizationServiceTests
{
    /// <summary>
    /// Texts stand in the order English, French, Japanese. Entries that are too short are
    /// deliberate: they exercise the fallback to English.
    /// </summary>
    static readonly KeyTranslations[] Entries =
    [
        new("play", ["Play", "Jouer", "プレイ"]),
        new("wave", ["Wave {0}/{1}", "Vague {0}/{1}"]),
        new("", ["Keyless", "Sans clé"]),
    ];

    readonly MemoryLog _log = new();

    /// <summary>
    /// The key is tried first, then the English wording, where a trailing blank doesn't matter. If
    /// the language has no text, a wording that differs from the key wins over the table's English,
    /// so German gives "Start" for "Start" but "Play" for "play". What isn't found at all comes
    /// back as its wording.
    /// </summary>
    [Theory]
    [InlineData("play", "play", LanguageCode.French, "Jouer")]
    [InlineData("play", "play", LanguageCode.German, "Play")]
    [InlineData("play", "Start", LanguageCode.German, "Start")]
    [InlineData("unknown", "Play", LanguageCode.Japanese, "プレイ")]
    [InlineData("", "Keyless ", LanguageCode.French, "Sans clé")]
    [InlineData("unknown", "unknown", LanguageCode.French, "unknown")]
    [InlineData("", "", LanguageCode.French, "")]
    public void ATextIsFoundByKeyThenByWordingAndFallsBackToEnglish(string key, string wording, LanguageCode language, string expected) =>
        Assert.Equal(expected, Start([], "en").GetTranslation(new StringWithTranslation(key, wording), language));

    [Fact]
    public void ValuesAreFilledInAndABadFormatIsShownAsItIs()
    {
        var service = Start([], "fr-CA");
        Assert.Equal("Vague 2/7", service.GetTranslation("wave", 2, 7));
        // One value for two placeholders can't be formatted, so the raw pattern is returned and
        // one error is logged.
        Assert.Equal("Vague {0}/{1}", service.GetTranslation("wave", 2));
        Assert.Contains("Format error for key 'wave'", Assert.Single(_log.Errors));
    }

    /// <summary>
    /// Chinese needs a script or region to be decided, and the script wins: zh-Hans-HK is
    /// Simplified in spite of HK. Plain zh and languages outside the game's list start in English.
    /// </summary>
    [Theory]
    [InlineData("de-AT", LanguageCode.German)]
    [InlineData("zh-TW", LanguageCode.ChineseTraditional)]
    [InlineData("zh-Hans-HK", LanguageCode.ChineseSimplified)]
    [InlineData("zh", LanguageCode.English)]
    [InlineData("ru-RU", LanguageCode.English)]
    [InlineData("", LanguageCode.English)]
    public void ANewPlayerStartsInTheSystemsLanguage(string culture, LanguageCode expected) =>
        Assert.Equal(expected, Start([], culture).GetCurrentLanguageCode());

    [Fact]
    public void ASavedLanguageWinsOverTheSystems()
    {
        // Code 3 stands for Japanese, whose text is the third of "play"; the French system culture
        // must not override it.
        var saves = new Dictionary<string, string> { ["LocalizationData"] = """{"CurrentLangugeCode":3}""" };
        Assert.Equal("プレイ", Start(saves, "fr").GetTranslation("play"));
    }

    [Theory]
    [InlineData("de-AT", "-1,5", "AT")]
    [InlineData("en-GB", "-1.5", "GB")]
    [InlineData("fa-IR", "-1.5", "IR")]
    [InlineData("ar-SA", "-1.5", "SA")]
    public void NumbersAndDatesHaveSignsThatTheTypefacesKnow(string system, string number, string region)
    {
        var culture = new NumberSigns(new CultureInfo(system)).Culture;
        // The default calendars of fa-IR and ar-SA can't express the year 1, so "0001" also proves
        // that dates use the Gregorian one.
        Assert.Equal((number, "0001"), ((-1.5).ToString(culture), DateTime.MinValue.ToString("yyyy", culture)));
        Assert.EndsWith(region, culture.Name);
    }

    [Theory]
    [InlineData("en-US", LanguageCode.German, "1.234,5")]
    [InlineData("de-DE", LanguageCode.English, "1,234.5")]
    [InlineData("de-CH", LanguageCode.German, "1’234.5")]
    [InlineData("fa-IR", LanguageCode.French, "1\u00A0234,5")]
    public void NumbersFollowTheLanguageShown(string system, LanguageCode language, string number)
    {
        var signs = new NumberSigns(new CultureInfo(system));
        // Taken before Follow on purpose: code that already holds this culture must see the new
        // signs, so the object has to change in place. A system culture of the shown language
        // keeps its own signs, as de-CH does for German.
        var culture = signs.Culture;
        signs.Follow(language);
        Assert.Equal(number, 1234.5.ToString("#,0.#", culture));
    }

    [Fact]
    public void OfTwoEntriesWithOneKeyTheFirstHoldsAndTheSecondIsReported()
    {
        // The error must name the place of the second entry, the one that is ignored.
        var vocabulary = new LocalizationVocabulary([.. Entries, new("play", ["Go"], "hub.tsv", 9)], _log);
        Assert.Equal("Play", vocabulary.GetTranslationByIndex("play", 0));
        Assert.Contains("hub.tsv(9)", Assert.Single(_log.Errors));
    }

    LocalizationService Start(Dictionary<string, string> saves, string culture)
    {
        var handler = InMemoryDataHandler.Create(saves);
        var repository = new LocalizationRepository(handler, new LocalizationData());
        var service = new LocalizationService(repository, new LocalizationVocabulary(Entries, _log), SystemLanguage.Of(culture), _log);
        // Loading comes last, once the repository and the service are wired to the handler, and
        // before a test asks for anything.
        handler.LoadAllData();
        return service;
    }
}
