using System.Diagnostics.CodeAnalysis;

namespace Brimvale.Common.Units;

/// <summary>The base of a unit's actions and passives: what lets a definition hand them parameters.</summary>
public abstract class UnitRuntimeSkillBase : Component
{
    RuntimeParamBag? _runtimeParams;

    /// <summary>In the order in which the definition lists them.</summary>
    protected IReadOnlyList<SerializableMetaStatModifier> Parameters => _runtimeParams?.InOrder ?? [];

    public void SetRuntimeParams(IReadOnlyList<SerializableMetaStatModifier>? parameters) =>
        _runtimeParams = parameters is { Count: > 0 } ? new RuntimeParamBag(parameters) : null;

    protected int GetModifierCount() => _runtimeParams?.Count ?? 0;

    protected bool TryGetModifier(StatAttribute attribute, [NotNullWhen(true)] out SerializableMetaStatModifier? modifier)
    {
        modifier = null;
        return _runtimeParams != null && _runtimeParams.TryGetModifier(attribute, out modifier);
    }

    protected bool TryGetModifierByIndex(int index, [NotNullWhen(true)] out SerializableMetaStatModifier? modifier)
    {
        modifier = null;
        return _runtimeParams != null && _runtimeParams.TryGetModifierByIndex(index, out modifier);
    }

    /// <summary>The value of the parameter for that stat, or zero.</summary>
    protected float Parameter(StatAttribute attribute) => TryGetModifier(attribute, out var modifier) ? modifier.Value : 0;

    /// <summary>The value of the parameter at that position, whatever its stat.</summary>
    protected float Parameter(int index, float fallback = 0) => TryGetModifierByIndex(index, out var modifier) ? modifier.Value : fallback;

    protected void LogSkill(string message) => Log.Info($"[Pantheon][Skill] {message} (Type={GetType().Name})");
}
