using BackendHttp;

namespace Brimvale.Features.Users;

static class ForeignWords
{
    public const int LongestName = 32, LongestId = 64;

    /// <summary>Cut to length, and without what nobody sees or what begins a tag: it is safe in a label with or without markup.</summary>
    public static string Tamed(this string? words, int longest) =>
        string.Concat(ShownWords.Clean(words).EnumerateRunes().Where(letter => letter.Value != '<').Take(longest));
}
