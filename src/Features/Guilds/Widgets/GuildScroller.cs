using Brimvale.Engine.Interface;

namespace Brimvale.UI.Guilds;

/// <summary>Feeds a list with rows of one kind.</summary>
public abstract class GuildScroller<TItem, TRow>(RecycledList list, Template row, IInstantiator instantiator) where TRow : Component
{
    List<TItem> _items = [];

    /// <summary>Shows these from the first on.</summary>
    public void UpdateItems(List<TItem> items)
    {
        KeepPlaceAndUpdateItems(items);
        list.Offset = 0;
    }

    /// <summary>Shows these where the view is.</summary>
    public void KeepPlaceAndUpdateItems(List<TItem> items)
    {
        _items = items;
        list.Show(items.Count, parent => instantiator.Instantiate<TRow>(row, parent), (cell, index) => Fill(cell, _items[index]));
    }

    /// <param name="index">Counts from the last row.</param>
    public void SetScrollPositionToIndexImmediate(int index) => list.ScrollToRow(_items.Count - 1 - index, glide: false);

    /// <param name="index">Counts from the last row.</param>
    public void SetScrollPositionToIndex(int index) => list.ScrollToRow(_items.Count - 1 - index);

    protected abstract void Fill(TRow row, TItem item);
}
