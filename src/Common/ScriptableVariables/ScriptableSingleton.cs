using Brimvale.Engine.Definitions;

namespace Brimvale.ScriptableVariables;

/// <summary>A definition of whose class one is the active one.</summary>
public abstract class ScriptableSingleton : Definition
{
    public bool IsActiveInstance { get; internal set; }
}

/// <summary>Knows the active definition of each singleton class: the one marked in the data, else the first.</summary>
public sealed class ScriptableSingletonsContainer(DefinitionLibrary definitions, ILog log)
{
    readonly Dictionary<Type, ScriptableSingleton> _activeInstances = [];

    public T? GetActiveInstance<T>() where T : ScriptableSingleton
    {
        if (_activeInstances.TryGetValue(typeof(T), out var active)) return (T)active;
        var all = definitions.All<T>();
        var found = all.Find(candidate => candidate.IsActiveInstance) ?? all.FirstOrDefault();
        if (found == null) log.Error($"No active instance of {typeof(T).Name} found!");
        else SetActiveInstance(found);
        return found;
    }

    public void SetActiveInstance(ScriptableSingleton instance)
    {
        if (_activeInstances.TryGetValue(instance.GetType(), out var old)) old.IsActiveInstance = false;
        _activeInstances[instance.GetType()] = instance;
        instance.IsActiveInstance = true;
    }
}
