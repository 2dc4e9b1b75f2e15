/*
 * Picks from and shuffles collections with the IRandom that the caller hands in.
 */
namespace Brimvale.Common.Utilities;

public static class ListExtensions
{
    public static T GetRandomElement<T>(this IEnumerable<T> sequence, IRandom random)
    {
        ArgumentNullException.ThrowIfNull(sequence);
        // Copies the sequence only when it isn't a readable list already.
        var items = sequence as IReadOnlyList<T> ?? [.. sequence];
        return items.Count > 0 ? random.Pick(items) : throw new ArgumentException("The sequence is empty.");
    }

    public static void Shuffle<T>(this IList<T> list, IRandom random) => random.Shuffle(list);
}
