using Brimvale.Common.Gear;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Gear;

/// <summary>One place of a row: a piece, the shape of one that is still to be found, or nothing.</summary>
public sealed class UIGearSetEmptySlot : Component
{
    UIGearItemVisual _bg;

    public UIGearGridItemEV? Widget { get; private set; }

    public void ShowItem(IGearServiceItem item, GearItemsPoolEV pool)
    {
        _bg.Object.SetActive(false);
        if (Widget == null) Widget = pool.SpawnItem(item, Object);
        else Widget.ShowItem(item);
    }

    public void ShowSlot(IGearDefinition? definition, GearItemsPoolEV pool)
    {
        if (Widget != null) pool.ReturnItem(Widget);
        Widget = null;
        _bg.Object.SetActive(true);
        if (definition == null) _bg.ShowEmptySlot(null);
        else _bg.ShowMissing(definition);
    }
}
