using System.Diagnostics.CodeAnalysis;
using Brimvale.Engine;

namespace Brimvale.Common.Units;

/// <summary>The base of a unit's actions and passives: what lets a definition hand them parameters.</summary>
public abstract class UnitRuntimeSkillBase : Component
{
    RuntimeParamBag? _runtimeParams;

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

    protected void LogSkill(string message) => Log.Info($"[Pantheon][Skill] {message} (Type={GetType().Name})");
}
