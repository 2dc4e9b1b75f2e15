/*
 * Remembers the layout offset of each active item, so that the next update can start its glide
 * from there.
 */
using System.Numerics;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Gear;

/// <summary>A grid of centred rows, whose items glide to their new places when one comes or goes.</summary>
[Element]
public sealed class PrpGridLayout : Grid
{
    readonly Dictionary<SceneObject, Vector2> _items = [];
    float _glideSeconds = 0.2f;

    public PrpGridLayout() => CentersLastRow = true;

    public void UpdateLayout(bool immediately)
    {
        RootCanvas?.UpdateLayout();
        foreach (var item in Object.Children)
        {
            var (transform, target) = (item.Transform, item.Transform.LayoutOffset);
            // Remove forgets the old place in every case, so an item that was hidden has none on
            // its return and appears without a glide.
            var glides = _items.Remove(item, out var before) && item.ActiveSelf && !immediately;
            if (item.ActiveSelf) _items[item] = target;
            if (glides && before == target) continue;
            transform.KillTweens();
            // Starts the glide where the item was last seen: with an old offset of 100 and a new
            // one of 160, a local position of 0 becomes -60 and then moves back to 0.
            transform.LocalPosition = glides ? transform.LocalPosition + before - target : Vector2.Zero;
            if (glides) transform.MoveLocalTo(Vector2.Zero, _glideSeconds).Eased(Ease.EaseOutQuad).InRealTime();
        }
    }
}
