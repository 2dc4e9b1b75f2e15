/*
 * Keeps spare components on a stack and makes a new instance only when the stack is empty. `Get`
 * hands an item out active, `Release` switches it off and puts it back, and the pool keeps no
 * record of the items in use.
 */
using System.Numerics;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Pooling;

/// <summary>Reuses the instances of one template without any look-up. Release each item once.</summary>
public sealed class FastPool<T> where T : Component
{
    readonly IInstantiator _instantiator;
    readonly Template _source;
    readonly Stack<T> _inactives = new();
    /// <summary>
    /// Counts the instances ever made and never falls, so it serves as both the number in their
    /// names and the measure for `maxCount`.
    /// </summary>
    int _index;

    public FastPool(IInstantiator instantiator, Template source, int initialSize = 0, SceneObject? parent = null)
    {
        _instantiator = instantiator;
        _source = source;
        TryPreload(initialSize, parent);
    }

    /// <summary>Makes up to so many spare items; false when the pool had already made its most.</summary>
    public bool TryPreload(int count, SceneObject? parent = null, int maxCount = int.MaxValue)
    {
        // A limit below 1 means no limit. With 3 made, a `count` of 10 and a `maxCount` of 5, two
        // are added and the result is true; the next such call returns false.
        var limit = maxCount >= 1 ? maxCount : int.MaxValue;
        if (_index >= limit) return false;
        for (var i = 0; i < count && _index < limit; i++) _inactives.Push(Create(parent));
        return true;
    }

    public T Get(SceneObject? parent = null, Vector2 position = default, float rotation = 0)
    {
        var item = _inactives.TryPop(out var spare) ? spare : Create(parent);
        if (parent is not null) item.Object.SetParent(parent);
        // Placed before it is activated, so that its components wake up in the right spot.
        item.Transform.Position = position;
        item.Transform.Rotation = rotation;
        item.Object.SetActive(true);
        return item;
    }

    public void Release(T item)
    {
        item.Object.SetActive(false);
        _inactives.Push(item);
    }

    T Create(SceneObject? parent)
    {
        var instance = _instantiator.Instantiate(_source, parent, activate: false);
        instance.Name = $"{instance.Name} - {++_index}";
        return instance.GetComponent<T>()
            ?? throw new InvalidOperationException($"The template '{_source}' has no {typeof(T).Name} on its top.");
    }
}
