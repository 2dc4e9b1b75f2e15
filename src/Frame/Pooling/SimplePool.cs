/*
 * Keeps a stack of inactive instances for each template. `Create` gives each instance a `Member`
 * that remembers its pool and whether it is out, so `Despawn` needs only the instance. The `Spawn`
 * methods go through `Take`, which reuses or creates, and activate the instance last, once its
 * parent and position are set.
 */
using System.Numerics;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Pooling;

/// <summary>Reuses the instances of templates. Each scene has one, so that instances get that scene's services and go with it.</summary>
public sealed class SimplePool(IInstantiator instantiator, ILog log)
{
    readonly Dictionary<Template, Pool> _pools = [];

    /// <summary>Leaves so many inactive instances ready.</summary>
    public void Preload(Template template, SceneObject? parent = null, int qty = 1)
    {
        // Instances already waiting count towards `qty`: with 2 ready and a `qty` of 5, three are
        // made.
        var pool = PoolOf(template);
        while (pool.Inactive.Count < qty) pool.Inactive.Push(Create(template, pool, parent));
    }

    public SceneObject Spawn(Template template, SceneObject? parent = null)
    {
        var instance = Take(template, parent);
        instance.SetActive(true);
        return instance;
    }

    public SceneObject Spawn(Template template, Vector2 position, float rotation = 0, SceneObject? parent = null)
    {
        var instance = Take(template, parent);
        instance.Transform.Position = position;
        instance.Transform.Rotation = rotation;
        instance.SetActive(true);
        return instance;
    }

    /// <summary>
    /// The template must hold a `T` somewhere in its tree, as the result isn't checked for null.
    /// </summary>
    public T Spawn<T>(Template<T> template, Vector2 position, SceneObject? parent = null) where T : class =>
        Spawn(template, position, 0, parent).GetComponentInChildren<T>(includeInactive: true)!;

    /// <summary>Takes an instance back; a second call for the same spawn does nothing.</summary>
    public void Despawn(SceneObject instance)
    {
        if (instance.GetComponent<Member>() is not { } member)
        {
            log.Info($"Object '{instance.Name}' wasn't spawned from a pool. Destroying it instead.");
            instance.Destroy();
            return;
        }
        // Pushing an instance twice would hand the same object to two users.
        if (!member.IsOut) return;
        // Must come before the deactivation: that can call `Despawn` again through
        // `DespawnParticle.OnDisabled`, and the nested call then stops at the check above.
        member.IsOut = false;
        instance.SetActive(false);
        member.Pool.Inactive.Push(instance);
    }

    Pool PoolOf(Template template) => _pools.TryGetValue(template, out var pool) ? pool : _pools[template] = new Pool();

    SceneObject Take(Template template, SceneObject? parent)
    {
        var pool = PoolOf(template);
        SceneObject? instance;
        // Drops instances that were doomed while they waited. When the stack runs out, `TryPop`
        // leaves `instance` null and a new one is made.
        while (pool.Inactive.TryPop(out instance) && instance.IsDoomed) { }
        instance ??= Create(template, pool, parent);
        // A reused instance still has its earlier parent, and keeps it when none is given.
        if (parent is not null) instance.SetParent(parent);
        instance.GetComponent<Member>()!.IsOut = true;
        return instance;
    }

    SceneObject Create(Template template, Pool pool, SceneObject? parent)
    {
        var instance = instantiator.Instantiate(template, parent, activate: false);
        instance.Name = $"{instance.Name} ({pool.NextId++})";
        instance.AddComponent(new Member(pool));
        return instance;
    }

    sealed class Pool
    {
        public readonly Stack<SceneObject> Inactive = new();
        public int NextId = 1;
    }

    sealed class Member(Pool pool) : Component
    {
        public Pool Pool => pool;
        /// <summary>
        /// False from the start, so a preloaded instance counts as pooled until `Take` marks it.
        /// </summary>
        public bool IsOut { get; set; }
    }
}
