namespace Brimvale.Common.Utilities;

/// <summary>One choice of a <see cref="WeightedList{T}"/>.</summary>
public sealed class WeightedEntry<T>
{
    public required T Value;
    public float Weight = 1;
    public bool Enabled = true;

    internal float Chance => Enabled ? Math.Max(Weight, 0) : 0;
}

/// <summary>Choices that are picked with a chance in proportion to their weight; the weights need not add up to anything.</summary>
public sealed class WeightedList<T>
{
    public readonly List<WeightedEntry<T>> Entries = [];

    public WeightedList() { }

    /// <summary>All equally likely.</summary>
    public WeightedList(IEnumerable<T> values) => Entries.AddRange(values.Select(value => new WeightedEntry<T> { Value = value }));

    public int Count => Entries.Count;
    public WeightedEntry<T> this[int index] => Entries[index];

    public void Add(T value, float weight = 1) => Entries.Add(new WeightedEntry<T> { Value = value, Weight = weight });

    /// <summary>The default value when no enabled entry has a weight above 0.</summary>
    public T? Pick(IRandom random) => PickEntry(random) is { } entry ? entry.Value : default;

    /// <summary>Picking leaves the entry enabled; a caller that wants no repeats switches it off.</summary>
    public WeightedEntry<T>? PickEntry(IRandom random)
    {
        var total = Entries.Sum(entry => entry.Chance);
        if (total <= 0) return null;

        var remaining = random.Value() * total;
        WeightedEntry<T>? picked = null;
        foreach (var entry in Entries)
        {
            if (entry.Chance <= 0) continue;
            picked = entry;
            remaining -= entry.Chance;
            if (remaining < 0) break;
        }

        return picked;
    }
}
