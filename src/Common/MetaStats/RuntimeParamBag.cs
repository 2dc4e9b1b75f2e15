using System.Diagnostics.CodeAnalysis;

namespace Brimvale.Common.MetaStats;

/// <summary>The parameters of a skill or gear passive, by stat and by position. Of two entries for one stat the later is found.</summary>
public sealed class RuntimeParamBag
{
    readonly Dictionary<string, SerializableMetaStatModifier> _mods = [];
    readonly List<SerializableMetaStatModifier> _orderedMods = [];

    public RuntimeParamBag(IEnumerable<SerializableMetaStatModifier?>? modifiers)
    {
        foreach (var modifier in modifiers ?? [])
        {
            if (modifier?.StatAttribute == null) continue;
            _orderedMods.Add(modifier);
            _mods[modifier.StatAttribute.GetDefinitionId()] = modifier;
        }
    }

    public IReadOnlyList<SerializableMetaStatModifier> InOrder => _orderedMods;

    public int Count => _orderedMods.Count;

    public bool TryGetModifier(StatAttribute key, [NotNullWhen(true)] out SerializableMetaStatModifier? modifier) =>
        _mods.TryGetValue(key.GetDefinitionId(), out modifier);

    public bool TryGetModifierByIndex(int index, [NotNullWhen(true)] out SerializableMetaStatModifier? modifier)
    {
        modifier = _orderedMods.ElementAtOrDefault(index);
        return modifier != null;
    }
}
