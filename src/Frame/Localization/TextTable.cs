/*
 * Turns the rows of the text files into KeyTranslations, with texts in the order of Languages, so
 * a position means the same language in both. LoadAll runs Parse on each file, and a malformed
 * header or row throws with its file and line.
 */
using Brimvale.Common.Localization;

namespace Brimvale.Features.Localization;

/// <summary>Reads the tab-separated files of <c>content/texts</c>: a key and a column for each language.</summary>
public static class TextTable
{
    /// <summary>
    /// In order of enum value without the lowest one, so renumbering LanguageCode changes the
    /// header that Parse demands.
    /// </summary>
    public static readonly IReadOnlyList<LanguageCode> Languages = Enum.GetValues<LanguageCode>()[1..];

    public static List<KeyTranslations> LoadAll(ContentFolder content) =>
        [.. content.Files("texts", "*.tsv").SelectMany(path => Parse(content.NameOf(path), File.ReadAllLines(path)))];

    public static List<KeyTranslations> Parse(string file, string[] lines)
    {
        var header = $"key\t{string.Join('\t', Languages)}";
        if (lines.FirstOrDefault()?.TrimEnd() != header)
            throw new ContentException(file, 1, $"the first line must name the columns, with tabs between: {header.Replace('\t', ' ')}");

        var entries = new List<KeyTranslations>();
        for (var line = 2; line <= lines.Length; line++)
        {
            // Untranslated columns at the end just shorten the list: "k", "Hi" and two empty cells
            // give one text. A leading tab stays, making an empty key.
            var text = lines[line - 1].TrimEnd('\t');
            if (string.IsNullOrWhiteSpace(text) || text.StartsWith('#')) continue;
            var cells = text.Replace("\\n", "\n").Split('\t');
            if (cells.Length < 2 || cells[1] == "")
                throw new ContentException(file, line, $"'{cells[0]}' has no English text; are its columns separated by tabs?");
            if (cells.Length > Languages.Count + 1)
                throw new ContentException(file, line, $"'{cells[0]}' has {cells.Length - 1} texts for {Languages.Count} languages");
            entries.Add(new KeyTranslations(cells[0], cells[1..], file, line));
        }
        return entries;
    }
}
