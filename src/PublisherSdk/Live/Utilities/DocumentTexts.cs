using Brimvale.Engine.Interface;

namespace Zarnok.Live.Utils;

public static class DocumentTexts
{
    const int LongestQuotation = 200;

    /// <summary>The beginning of a text that may hold anything, fit for a line of the log.</summary>
    public static string Quoted(string text) =>
        string.Concat(text.Take(LongestQuotation).Select(letter => char.IsControl(letter) ? ' ' : letter));

    /// <summary>Shows words that came from a document: never as markup, and only so many.</summary>
    public static void ShowPlain(this Text text, string? words, int longest = 120)
    {
        text.Rich = false;
        text.Value = words?.Length > longest ? $"{words[..longest]}..." : words ?? "";
    }

    /// <summary>Addresses and operators have no blanks at which a text could break.</summary>
    public static string BreakLongWords(string words, int letters) =>
        string.Join(' ', words.Split(' ').Select(word => string.Join('\n', word.Chunk(letters).Select(line => new string(line)))));
}
