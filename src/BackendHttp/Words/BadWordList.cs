namespace BackendHttp;

/// <summary>Words that nobody may show to others. The game and the server read the same list, so that they agree.</summary>
/// <param name="text">One word to a line.</param>
public sealed class BadWordList(string text)
{
    // An empty entry would occur in every text.
    readonly string[] _words = text.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

    public bool IsEmpty => _words.Length == 0;

    /// <summary>Whether a listed word occurs anywhere in what is seen of the text, in any letter case.</summary>
    public bool OccursIn(string text)
    {
        var seen = ShownWords.Clean(text);
        return _words.Any(word => seen.Contains(word, StringComparison.OrdinalIgnoreCase));
    }

    /// <summary>The text with an asterisk for each letter of a listed word.</summary>
    public string Mask(string text) =>
        _words.Aggregate(text, (masked, word) => masked.Replace(word, new string('*', word.Length), StringComparison.OrdinalIgnoreCase));
}
