namespace Brimvale.GameServer;

/// <summary>A ranking in the store, best first. Only the entries that are asked for are read, however long it is.</summary>
interface IRanking<T>
{
    int Count();

    /// <summary>How many rank before the entry, which need not be listed itself.</summary>
    int CountBefore(T entry);

    /// <param name="place">Counts from 1.</param>
    List<T> From(int place, int count);

    /// <summary>The nearest that rank before the entry.</summary>
    List<T> Before(T entry, int count);

    /// <summary>The nearest that rank after the entry.</summary>
    List<T> After(T entry, int count);
}
