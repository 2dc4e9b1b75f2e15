using System.Text;

namespace Brimvale.Features.Users;

static class ForeignWords
{
    public const int LongestName = 32, LongestId = 64;

    /// <summary>Cut to length and without what begins a tag or a line, so that it is safe in a label with or without markup.</summary>
    public static string Tamed(this string? words, int longest) =>
        string.Concat((words ?? "").EnumerateRunes().Where(letter => letter.Value != '<' && !Rune.IsControl(letter)).Take(longest));
}
