/*
 * Shows hex card effects from pooled instances. A request by type is resolved through the config,
 * where the owner lane's look goes before the common one, and then takes the same path as a
 * request by prefab: spawn, show, and a callback that brings the instance back to the pool. The
 * extension methods show an effect at a unit's position and point its effect sources at that
 * unit's character.
 */
using Brimvale.Common.HexCards;
using Brimvale.Common.Pantheon;
using Brimvale.Engine.Effects;
using Brimvale.Features.Battle.Units;
using Brimvale.Features.Pooling;
using Brimvale.UI.HexCards;

namespace Brimvale.Features.Battle.HexCards;

public sealed class HexCardWorldVfxSpawner : Component, IHexCardWorldVfxSpawner
{
    HexCardWorldVfxConfig _config;
    SimplePool _pool;

    void Construct(SimplePool pool)
    {
        _pool = pool;
        foreach (var entry in _config.Entries.Concat(_config.LaneOverrides.SelectMany(lane => lane.Entries)))
        {
            if (entry is { PreloadCount: >= 1, Prefab: { } prefab }) _pool.Preload(prefab, Object, entry.PreloadCount);
        }
    }

    public HexCardWorldVfx? Show(HexCardWorldVfxType type, int sortingOrder, Vector2 worldPosition, PantheonLaneId ownerLaneId,
        Transform? parent)
    {
        if (_config.TryGetPrefab(type, ownerLaneId, out var prefab)) return Show(prefab!, sortingOrder, worldPosition, parent);

        Log.Warning($"[HexCardWorldVfxSpawner] No prefab configured for type {type}");
        return null;
    }

    public HexCardWorldVfx Show(Template<HexCardWorldVfx> prefab, int sortingOrder, Vector2 worldPosition, Transform? parent)
    {
        // Without a parent the effect hangs under the spawner itself, so no unit carries it along.
        var effect = _pool.Spawn(prefab, worldPosition, (parent ?? Transform).Object);
        effect.Show(sortingOrder, () => Return(effect));
        return effect;
    }

    void Return(HexCardWorldVfx effect)
    {
        // The callback may come after either side was destroyed; then there is nothing left to
        // give back.
        if (IsDestroyed || effect.IsDestroyed) return;

        effect.Hide();
        // Taken off its carrier before it is pooled, so that a carrier destroyed later doesn't
        // take the instance with it.
        effect.Object.SetParent(Object);
        _pool.Despawn(effect.Object);
    }
}

public static class HexCardWorldVfxExtensions
{
    /// <summary>Shows an effect on a unit's body, so that it fits, flashes and lies partly behind it.</summary>
    public static void ShowOn(this IHexCardWorldVfxSpawner spawner, UnitBehaviour unit, HexCardWorldVfxType type,
        PantheonLaneId ownerLaneId)
    {
        if (!unit.IsDestroyed) PlaceOn(unit, spawner.Show(type, unit.CurrentSortingOrder, unit.Transform.Position, ownerLaneId));
    }

    /// <inheritdoc cref="ShowOn(IHexCardWorldVfxSpawner, UnitBehaviour, HexCardWorldVfxType, PantheonLaneId)"/>
    public static void ShowOn(this IHexCardWorldVfxSpawner spawner, UnitBehaviour unit, Template<HexCardWorldVfx> prefab)
    {
        if (!unit.IsDestroyed) PlaceOn(unit, spawner.Show(prefab, unit.CurrentSortingOrder, unit.Transform.Position));
    }

    // Sources start at the end of the frame, so they can still be told where.
    static void PlaceOn(UnitBehaviour unit, HexCardWorldVfx? effect)
    {
        foreach (var source in effect?.GetComponentsInChildren<EffectSource>() ?? []) source.On = unit.Animation.Character;
    }
}
