using Brimvale.Common.PlayerLevel;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.PlayerLevel;

/// <summary>The list of levels, the highest on top. Rows that scroll into view show the same stars as those that are there.</summary>
public sealed class UIPlayerPowerPanelScroller(RecycledList list, Template itemPrefab, IInstantiator instantiator, Action onChestClicked)
{
    readonly HashSet<UIPlayerPowerPanelScrollItem> _rows = [];
    int _count;
    double _stars;

    float Pitch => list.Cell.Y + list.Gap.Y;

    public void UpdateItems(IReadOnlyList<IPlayerLevelServiceItem> levels, long stars)
    {
        (_count, _stars) = (levels.Count, stars);
        list.Show(_count, parent => instantiator.Instantiate<UIPlayerPowerPanelScrollItem>(itemPrefab, parent), (row, index) =>
        {
            _rows.Add(row);
            row.Initialize(levels[_count - 1 - index], _stars, onChestClicked);
        });
        list.World.Interface.UpdateLayout();
    }

    /// <summary>Puts the level next to the lower edge, with the one before it still in view.</summary>
    public void ScrollToLevel(int level, bool glide) => list.ScrollTo(TopOf(level) + 2 * Pitch - list.Size.Y, glide);

    public bool IsAboveView(int level) => TopOf(level) + Pitch / 2 < list.Offset;

    public void UpdatePower(double stars)
    {
        _stars = stars;
        foreach (var row in _rows) row.UpdatePower(stars);
    }

    public void UpdateRewards()
    {
        foreach (var row in _rows) row.UpdateRewards();
    }

    float TopOf(int level) => (_count - 1 - level) * Pitch;
}
