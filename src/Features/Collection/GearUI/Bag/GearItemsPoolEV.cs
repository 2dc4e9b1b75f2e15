/*
 * Lends piece widgets to the bag's rows and takes them back for reuse. The click callback is set
 * once, when a widget is made, and the piece at each SpawnItem, so rows must return their widgets
 * through ReturnItem.
 */
using Brimvale.Common.Gear;
using Brimvale.Engine.Injection;

namespace Brimvale.UI.Gear;

/// <summary>The widgets of the bag's pieces, which its rows share.</summary>
public sealed class GearItemsPoolEV(Template itemPrefab, SceneObject pooledItemsParent, IInstantiator instantiator,
    Action<UIGearItem> itemClickCallback)
{
    readonly ObjectPool<UIGearGridItemEV> _pool = new(parent =>
    {
        var widget = instantiator.Instantiate<UIGearGridItemEV>(itemPrefab, parent);
        widget.SetClickCallback(itemClickCallback);
        return widget;
    }, pooledItemsParent);

    public UIGearGridItemEV SpawnItem(IGearServiceItem item, SceneObject parent)
    {
        var widget = _pool.Spawn(parent);
        widget.ShowItem(item);
        return widget;
    }

    public void ReturnItem(UIGearGridItemEV widget) => _pool.Despawn(widget);

    public void Prewarm(int count) => _pool.Prewarm(count);
}
