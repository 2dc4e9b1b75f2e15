using Brimvale.Common.PlayerLevel;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.PlayerLevel;

/// <summary>The list of levels: the highest on top, and an end cell below the lowest.</summary>
public sealed class UIPlayerPowerPanelScroller(
    RecycledList list, Template itemPrefab, Template firstItem, IInstantiator instantiator, Action onChestClicked) : IRowSource
{
    const int LevelRow = 0, EndCell = 1;
    const float EndCellHeight = 24;

    IReadOnlyList<IPlayerLevelServiceItem> _items = [];

    public int Count => _items.Count + 1;

    float Pitch => list.Cell.Y + list.Gap.Y;

    public int KindOf(int index) => index < _items.Count ? LevelRow : EndCell;
    public float LengthOf(int index) => KindOf(index) == LevelRow ? 0 : EndCellHeight;
    public SceneObject Create(int kind, SceneObject parent) => instantiator.Instantiate(kind == LevelRow ? itemPrefab : firstItem, parent);

    public void Bind(SceneObject cell, int index) =>
        cell.GetComponent<UIPlayerPowerPanelScrollItem>()?.Initialize(_items[Flip(index)], onChestClicked);

    public void UpdateItems(IReadOnlyList<IPlayerLevelServiceItem> levels)
    {
        _items = levels;
        list.Show(this);
        list.World.Interface.UpdateLayout();
    }

    /// <summary>Puts the level next to the lower edge, with the one before it, whose chest may wait, still in view.</summary>
    public void ScrollToLevel(int level, bool glide) => list.ScrollTo(TopOf(level) + 2 * Pitch - list.Size.Y, glide);

    public void SetScrollPositionToIndexImmediate(int level)
    {
        ScrollToLevel(level, glide: false);
        list.Reload();
    }

    public UIPlayerPowerPanelScrollItem? GetVisibleView(int level) =>
        list.CellOf(Flip(level))?.GetComponent<UIPlayerPowerPanelScrollItem>();

    public bool IsAboveView(int level) => TopOf(level) + Pitch / 2 < list.Offset;

    float TopOf(int level) => Flip(level) * Pitch;

    /// <summary>Turns a level into its row, and back.</summary>
    int Flip(int index) => _items.Count - 1 - index;
}
