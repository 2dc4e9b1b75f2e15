using Brimvale.Engine.Interface;

namespace Brimvale.UI.Guilds;

/// <summary>Feeds a list with a ranking: the first three, a line, and the rest. The player's own row never leaves the view.</summary>
public abstract class GuildRankScroller<TItem, TRow>(RecycledList list, Template row, Template separator, IInstantiator instantiator)
    : IRowSource where TRow : Component
{
    const int SeparatorIndex = 3, SeparatorKind = 1;
    const float SeparatorHeight = 24;

    List<TItem> _items = [];

    int IRowSource.Count => _items.Count > SeparatorIndex ? _items.Count + 1 : _items.Count;

    /// <summary>Shows these from the first on.</summary>
    public void UpdateItems(List<TItem> items)
    {
        _items = items;
        var own = items.FindIndex(IsOwn);
        list.StickyRow = own < SeparatorIndex ? own : own + 1;
        list.Show(this);
        list.Offset = 0;
    }

    protected abstract void Fill(TRow row, TItem item);
    protected abstract bool IsOwn(TItem item);

    int IRowSource.KindOf(int index) => index == SeparatorIndex ? SeparatorKind : 0;
    float IRowSource.LengthOf(int index) => index == SeparatorIndex ? SeparatorHeight : 0;

    SceneObject IRowSource.Create(int kind, SceneObject parent) =>
        instantiator.Instantiate(kind == SeparatorKind ? separator : row, parent);

    void IRowSource.Bind(SceneObject cell, int index)
    {
        if (cell.GetComponent<TRow>() is { } filled) Fill(filled, _items[index < SeparatorIndex ? index : index - 1]);
    }
}
