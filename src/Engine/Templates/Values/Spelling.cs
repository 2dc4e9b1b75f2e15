/*
 * Finds the known word with the smallest edit distance to a mistyped one, ignoring case, and
 * offers it if it is near enough.
 */
namespace Brimvale.Engine.Templates;

static class Spelling
{
    /// <summary>The tail of an error message that names the nearest known word, or nothing when none is near.</summary>
    public static string Hint(string word, IEnumerable<string> known)
    {
        var nearest = known.MinBy(candidate => Distance(word, candidate));
        // Longer words may hold more mistakes: one up to four letters, two from five to nine.
        return nearest != null && Distance(word, nearest) <= 1 + word.Length / 5 ? $"; did you mean '{nearest}'?" : "";
    }

    static int Distance(string a, string b)
    {
        var row = Enumerable.Range(0, b.Length + 1).ToArray();
        for (var i = 1; i <= a.Length; i++)
        {
            var diagonal = row[0];
            row[0] = i;
            for (var j = 1; j <= b.Length; j++)
            {
                // diagonal is the previous row's value one column to the left, which row[j - 1] no
                // longer holds.
                var replace = diagonal + (char.ToLowerInvariant(a[i - 1]) == char.ToLowerInvariant(b[j - 1]) ? 0 : 1);
                diagonal = row[j];
                row[j] = Math.Min(replace, Math.Min(row[j], row[j - 1]) + 1);
            }
        }
        return row[^1];
    }
}
