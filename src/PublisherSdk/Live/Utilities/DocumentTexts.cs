using Brimvale.Engine.Interface;

namespace Zarnok.Live.Utils;

public static class DocumentTexts
{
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
