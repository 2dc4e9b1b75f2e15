using System.Text;
using System.Text.RegularExpressions;
using Brimvale.Common.Guild;
using Brimvale.Common.Localization;
using Brimvale.Core.Constants;
using Brimvale.Engine;
using Brimvale.Features.Localization;

namespace Brimvale.Screens.Tests;

/// <summary>Reads what a game shows in one language, and notes what a player of that language would stumble over.</summary>
sealed partial class Proofreader
{
    /// <summary>Names that are the same everywhere: the game's, and those of the languages in their own tongues.</summary>
    const string Names = "Brimvale English Français Bahasa Indonesia Español Italiano Português Deutsch Nederlands";

    readonly TestGame _game;
    readonly HashSet<string> _keys;
    readonly HashSet<string> _words;

    public Proofreader(TestGame game, LanguageCode language)
    {
        var table = TextTable.LoadAll(ContentFolder.Locate());
        var texts = table.Select(entry => entry.Translations[(int)language - 1]).ToList();
        _game = game;
        _keys = [.. table.Where((entry, row) => entry.Key != texts[row]).Select(entry => entry.Key)];
        var botNames = File.ReadLines(Path.Combine(ContentFolder.Locate().Root, "data", "player", "bot-names.txt"));
        _words = [.. texts.Append(Names).Concat(botNames).SelectMany(WordsOf)];

        // No walk meets every text, but every text needs its letters.
        foreach (var text in texts) CheckLetters("tables", text);
    }

    public SortedSet<string> Faults { get; } = [];

    public void Read(string screen)
    {
        _game.ThrowOnErrors();
        foreach (var text in _game.Player.OverflowingTexts) Faults.Add($"{screen}: too long: {text}");
        if (_game.Player.VisibleTexts.Count == 0) Faults.Add($"{screen}: nothing to read");

        // A guild's identifier may happen to have no digits.
        var isLoading = _game.Scene is "" or ScenesNames.PRELOADER;
        var guildId = isLoading ? "" : _game.Get<IGuildService>().GetUserGuildInfo().GetID();
        foreach (var text in _game.Player.VisibleTexts.Where(text => text != guildId))
        {
            CheckLetters(screen, text);
            if (_keys.Contains(text) || KeyOrPlaceholder().IsMatch(text)) Faults.Add($"{screen}: raw: \"{text}\"");

            // A word that no text of this language has is English that was left over, or was written into code or a template.
            if (WordsOf(text).FirstOrDefault(word => !_words.Contains(word)) is { } foreign)
                Faults.Add($"{screen}: '{foreign}' is not translated: \"{text}\"");
        }
    }

    void CheckLetters(string screen, string text)
    {
        var fonts = _game.World.Fonts;
        foreach (var letter in text.EnumerateRunes().Where(letter => !Rune.IsControl(letter) && letter.Value != '\uFFFC'))
        {
            if (!fonts.Body.Has(letter) || !fonts.Display.Has(letter)) Faults.Add($"{screen}: no font has '{letter}': \"{text}\"");
        }
    }

    // A style ends a line, and other tags may stand within a word.
    static IEnumerable<string> WordsOf(string text) =>
        LatinWord().Matches(Tag().Replace(text.Replace("</style>", " "), "")).Select(match => match.Value.ToUpperInvariant());

    [GeneratedRegex(@"(?<![0-9A-Za-zÀ-ž])[A-Za-zÀ-ž]{3,}(?![0-9A-Za-zÀ-ž])")]
    private static partial Regex LatinWord();

    [GeneratedRegex("<[^>]*>")]
    private static partial Regex Tag();

    [GeneratedRegex(@"^[a-zA-Z][\w-]+\.[a-zA-Z][\w-]*(\.[\w-]+)*$|\{\d\}")]
    private static partial Regex KeyOrPlaceholder();
}
