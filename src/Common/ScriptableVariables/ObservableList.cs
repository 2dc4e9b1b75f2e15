/*
 * Wraps a List<T> and raises events synchronously as it changes. Items enter through Add, Insert
 * or the indexer and leave through RemoveAt or the indexer; the bulk methods and Remove go through
 * these, so listeners hear of every item singly. The specific event comes before the general one,
 * except that a replacement raises OnAnyRemoved, OnUpdated and OnAnyAdded in that order.
 */
using System.Collections;

namespace Brimvale.ScriptableVariables;

/// <summary>
/// For a removal, Index is where the item stood and Value is what left; otherwise they are the new
/// place and item.
/// </summary>
public readonly record struct ObservableListChanged<T>(int Index, T Value);

/// <summary>A list that announces every element that enters or leaves it.</summary>
public sealed class ObservableList<T>(IEnumerable<T> items) : IList<T>
{
    /// <summary>
    /// A copy, so later changes to the source do not show here; the initial items raise no event.
    /// </summary>
    readonly List<T> _list = [.. items];

    public ObservableList() : this([])
    {
    }

    public event Action<ObservableListChanged<T>>? OnRemoved;
    public event Action<ObservableListChanged<T>>? OnAdded;
    public event Action<ObservableListChanged<T>>? OnInserted;
    public event Action<ObservableListChanged<T>>? OnUpdated;
    public event Action? OnCleared;

    /// <summary>Raised for every element that enters the list, whichever way.</summary>
    public event Action<ObservableListChanged<T>>? OnAnyAdded;

    /// <summary>Raised for every element that leaves the list, whichever way.</summary>
    public event Action<ObservableListChanged<T>>? OnAnyRemoved;

    public int Count => _list.Count;
    public bool IsReadOnly => false;

    public T this[int index]
    {
        get => _list[index];
        set
        {
            // Reading first makes a bad index throw before any listener is called. OnAnyRemoved
            // then runs while the old item is still in its slot, unlike in RemoveAt. Assigning an
            // equal value raises the events too.
            var old = _list[index];
            OnAnyRemoved?.Invoke(new(index, old));
            _list[index] = value;
            OnUpdated?.Invoke(new(index, value));
            OnAnyAdded?.Invoke(new(index, value));
        }
    }

    public void Add(T item)
    {
        // Count before the addition is the new item's index: 3 in a list of three.
        var change = new ObservableListChanged<T>(Count, item);
        _list.Add(item);
        OnAdded?.Invoke(change);
        OnAnyAdded?.Invoke(change);
    }

    public void AddRange(IEnumerable<T> added)
    {
        foreach (var item in added) Add(item);
    }

    public void Insert(int index, T item)
    {
        _list.Insert(index, item);
        OnInserted?.Invoke(new(index, item));
        OnAnyAdded?.Invoke(new(index, item));
    }

    public bool Remove(T item)
    {
        var index = IndexOf(item);
        if (index >= 0) RemoveAt(index);
        return index >= 0;
    }

    public void RemoveAt(int index)
    {
        // The item must be read before it is removed, as the events still carry it.
        var change = new ObservableListChanged<T>(index, _list[index]);
        _list.RemoveAt(index);
        OnRemoved?.Invoke(change);
        OnAnyRemoved?.Invoke(change);
    }

    /// <summary>
    /// Goes from the end, so that a removal does not shift items still to be tested. If i is 4 and
    /// a listener cuts the list to 2 items, the next i is 1.
    /// </summary>
    public void RemoveAll(Predicate<T> match)
    {
        // A listener may shorten the list meanwhile.
        for (var i = Count - 1; i >= 0; i = Math.Min(i, Count) - 1)
        {
            if (match(_list[i])) RemoveAt(i);
        }
    }

    /// <summary>
    /// Raises the removal events for each item, last one first, then OnCleared, which comes even if
    /// the list was empty.
    /// </summary>
    public void Clear()
    {
        RemoveAll(static _ => true);
        OnCleared?.Invoke();
    }

    /// <summary>Raises no event.</summary>
    public void Sort(Comparison<T> comparison) => _list.Sort(comparison);

    public bool Contains(T item) => _list.Contains(item);
    public int IndexOf(T item) => _list.IndexOf(item);
    /// <summary>
    /// No match gives the default, which for numbers looks like a found 0; FindIndex tells them
    /// apart with -1.
    /// </summary>
    public T? Find(Predicate<T> match) => _list.Find(match);
    public int FindIndex(Predicate<T> match) => _list.FindIndex(match);
    /// <summary>
    /// The action must not change the list, or List&lt;T&gt; throws; the same holds for a foreach
    /// over the enumerator.
    /// </summary>
    public void ForEach(Action<T> action) => _list.ForEach(action);
    public void CopyTo(T[] array, int arrayIndex) => _list.CopyTo(array, arrayIndex);
    public IEnumerator<T> GetEnumerator() => _list.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
