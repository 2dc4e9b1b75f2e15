using System.Text;

namespace BackendHttp;

/// <summary>Words that nobody may show to others. The game and the server read the same list, so that they agree.</summary>
/// <param name="text">One word to a line.</param>
public sealed class BadWordList(string text)
{
    /// <summary>Small letters of the Cyrillic and Greek alphabets, and those that they pass for.</summary>
    const string Foreign = "аеіјкмнорсѕтухһԁαοκνρτυι", Latin = "aeijkmhopcstyxhdaokvptui";

    // An empty entry would occur in every text.
    readonly string[] _words = text.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

    public bool IsEmpty => _words.Length == 0;

    /// <summary>Whether a listed word occurs anywhere in what is read in the text, in any letter case.</summary>
    public bool OccursIn(string text) => Find(ShownWords.Clean(text)).Any();

    /// <param name="text">Cleaned by <see cref="ShownWords.Clean"/>.</param>
    /// <returns>The text with asterisks in place of listed words.</returns>
    public string Mask(string text)
    {
        var masked = text.ToCharArray();
        foreach (var (start, end) in Find(text)) Array.Fill(masked, '*', start, end - start);
        return new string(masked);
    }

    IEnumerable<(int Start, int End)> Find(string text)
    {
        var (read, places) = ReadPlainly(text);
        foreach (var word in _words)
        {
            for (var at = 0; (at = read.IndexOf(word, at, StringComparison.OrdinalIgnoreCase)) >= 0; at += word.Length)
                yield return (places[at], places[at + word.Length]);
        }
    }

    /// <summary>Wide, circled and ornate letters are read as plain ones; so are those under accents that no language gives them.</summary>
    /// <returns>With the place in the text of each letter, and the text's end.</returns>
    static (string Read, List<int> Places) ReadPlainly(string text)
    {
        var (read, places, place) = (new StringBuilder(), new List<int>(), 0);
        foreach (var letter in text.EnumerateRunes())
        {
            var plain = ShownWords.IsMark(letter) ? "" : ReadPlainly(letter);
            read.Append(plain);
            places.AddRange(Enumerable.Repeat(place, plain.Length));
            place += letter.Utf16SequenceLength;
        }
        return (read.ToString(), [.. places, place]);
    }

    static string ReadPlainly(Rune letter)
    {
        // White letters on black, which have no plain form of their own: first in circles, then in squares.
        const int firstWhite = 0x1F150, lastWhite = 0x1F189, alphabet = 32;
        if (letter.Value is >= firstWhite and <= lastWhite) return $"{(char)('a' + (letter.Value - firstWhite) % alphabet)}";
        var plain = letter.ToString().Normalize(NormalizationForm.FormKC);
        return plain.Length == 1 && Foreign.IndexOf(char.ToLowerInvariant(plain[0])) is >= 0 and var index ? $"{Latin[index]}" : plain;
    }
}
