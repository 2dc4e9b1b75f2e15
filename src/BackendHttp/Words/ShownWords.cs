using System.Globalization;
using System.Text;

namespace BackendHttp;

/// <summary>What players write for others to read.</summary>
public static class ShownWords
{
    /// <summary>Some languages put two accents on a letter; a pile of them covers the lines above.</summary>
    const int MostMarks = 2;

    /// <summary>More than anybody may show. The rest of a longer text isn't looked at, for that could take long.</summary>
    const int LongestTyped = 1024;

    /// <summary>Without outer blanks, and without characters that nobody sees or that turn the rest around.</summary>
    public static string Clean(string? typed)
    {
        var words = typed is { Length: > LongestTyped } ? typed[..LongestTyped] : typed ?? "";
        if (Ascii.IsValid(words) && !words.Any(char.IsControl)) return words.Trim();

        var seen = new StringBuilder(words.Length);
        // Accents need a letter before them.
        var marks = MostMarks;
        foreach (var letter in words.EnumerateRunes().Where(IsSeen))
        {
            marks = IsMark(letter) ? marks + 1 : Rune.IsWhiteSpace(letter) ? MostMarks : 0;
            if (marks <= MostMarks) seen.Append(letter.ToString());
        }
        return seen.ToString().Normalize().Trim();
    }

    /// <summary>An accent or the like, which stands on the letter before it.</summary>
    public static bool IsMark(Rune letter) =>
        Rune.GetUnicodeCategory(letter) is UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark;

    static bool IsSeen(Rune letter) => Rune.GetUnicodeCategory(letter) switch
    {
        UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator
            or UnicodeCategory.Surrogate or UnicodeCategory.PrivateUse or UnicodeCategory.OtherNotAssigned => false,
        // These count as letters, signs or accents, and are blank all the same: fillers of Hangul, the Braille pattern without dots,
        // vowels of Khmer that are no longer written, a note of music without a head, and what picks another form of the sign before.
        _ => letter.Value is not (0x115F or 0x1160 or 0x3164 or 0xFFA0 or 0x2800 or 0x17B4 or 0x17B5 or 0x1D159 or 0x034F
            or (>= 0x180B and <= 0x180F) or (>= 0xFE00 and <= 0xFE0F) or (>= 0xE0100 and <= 0xE01EF)),
    };
}
