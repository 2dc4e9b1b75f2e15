using Brimvale.Engine.Scenes;

namespace Zarnok.Live.Utils;

/// <summary>A component of which a world has one. It outlives its scene, and is found in <see cref="MonoSingletons"/>.</summary>
public abstract class MonoSingleton<T> : Component where T : MonoSingleton<T>
{
    MonoSingletons _singletons;

    protected override void OnCreated()
    {
        Object.SetParent(null);
        if (_singletons.TryRegister(this)) Object.GetOrAddComponent<SurvivesScene>();
        else
        {
            Log.Warning($"Please make sure there is only one {typeof(T).Name} in the scene.");
            Object.Destroy();
        }
    }

    void Construct(MonoSingletons singletons)
    {
        _singletons = singletons;
        singletons.Announce(this);
    }
}

/// <summary>Knows the one instance of each <see cref="MonoSingleton{T}"/>.</summary>
public sealed class MonoSingletons(ILog log)
{
    readonly List<Component> _made = [];
    readonly List<Component> _registered = [];

    /// <summary>Warns if there is none yet.</summary>
    public T? Instance<T>() where T : MonoSingleton<T>
    {
        if (Find<T>() is null) log.Warning($"{typeof(T).Name} was accessed before its set-up.");
        return Find<T>();
    }

    public T? Find<T>() where T : MonoSingleton<T> => _registered.OfType<T>().FirstOrDefault(instance => !instance.IsDestroyed);

    internal void Announce(Component made) => _made.Add(made);

    internal bool TryRegister<T>(MonoSingleton<T> created) where T : MonoSingleton<T>
    {
        _made.RemoveAll(made => made.IsDestroyed);
        _registered.RemoveAll(instance => instance.IsDestroyed);
        if (_made.OfType<T>().Count() > 1) return false;
        _registered.Add(created);
        return true;
    }
}
