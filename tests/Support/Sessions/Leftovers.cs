using System.Reflection;
using Brimvale.Engine;

namespace Brimvale.Testing;

/// <summary>Walks everything that a game can still reach, to see what its earlier scenes have left behind.</summary>
public sealed class Leftovers
{
    const BindingFlags OwnFields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    readonly Dictionary<object, object?> _holders = new(ReferenceEqualityComparer.Instance);
    readonly Dictionary<Type, FieldInfo[]> _fields = [];
    readonly Queue<object> _open = new();

    public Leftovers(TestGame game)
    {
        Reach(game, holder: null);
        while (_open.TryDequeue(out var next))
        {
            if (next is SceneObject { IsDestroyed: true } or Component { IsDestroyed: true }) Destroyed.Add(PathTo(next));
            else Walk(next, holder: next);
        }
    }

    /// <summary>For each destroyed object or component that is still held, the chain of its holders.</summary>
    public List<string> Destroyed { get; } = [];

    /// <summary>How many objects of a class are held.</summary>
    public int Count(Type kind) => _holders.Keys.Count(kind.IsInstanceOfType);

    /// <summary>The methods that are held as delegates more often than they were at an earlier look.</summary>
    public IEnumerable<string> DelegatesGainedSince(Leftovers earlier)
    {
        var before = earlier.Delegates();
        return Delegates().Where(held => held.Value > before.GetValueOrDefault(held.Key))
            .Select(held => $"{held.Key}: {before.GetValueOrDefault(held.Key)} to {held.Value}");
    }

    Dictionary<string, int> Delegates() =>
        _holders.Keys.OfType<Action>().CountBy(action => $"{action.Method.DeclaringType}.{action.Method.Name}").ToDictionary();

    void Reach(object? value, object? holder)
    {
        // An execution context leads to the test runner, and through it to every test that runs at the same time.
        if (value is null or string or MemberInfo or Thread or Pointer or MemoryLog or ExecutionContext) return;

        if (value.GetType().IsValueType) Walk(value, holder);
        else if (_holders.TryAdd(value, holder)) _open.Enqueue(value);
    }

    void Walk(object value, object? holder)
    {
        if (value is Array array && MayRefer(array.GetType().GetElementType()!))
        {
            foreach (var item in array) Reach(item, holder);
        }

        foreach (var field in FieldsOf(value.GetType())) Reach(field.GetValue(value), holder);
    }

    bool MayRefer(Type type) => !type.IsPrimitive && !type.IsPointer && (!type.IsValueType || FieldsOf(type).Length > 0);

    FieldInfo[] FieldsOf(Type? type)
    {
        if (type == null) return [];
        if (_fields.TryGetValue(type, out var known)) return known;

        return _fields[type] = [.. type.GetFields(OwnFields).Where(field => MayRefer(field.FieldType)), .. FieldsOf(type.BaseType)];
    }

    string PathTo(object held) => _holders[held] is { } holder ? $"{PathTo(holder)} > {held.GetType().Name}" : "game";
}
