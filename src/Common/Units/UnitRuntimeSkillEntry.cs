namespace Brimvale.Common.Units;

/// <summary>A skill's template with the numbers that this unit uses it with.</summary>
public sealed class UnitRuntimeSkillEntry
{
    Template<UnitRuntimeSkillBase> _prefab;
    List<SerializableMetaStatModifier> _params = [];

    public UnitRuntimeSkillEntry() { }

    public UnitRuntimeSkillEntry(Template<UnitRuntimeSkillBase> prefab, List<SerializableMetaStatModifier> parameters) =>
        (_prefab, _params) = (prefab, parameters);

    public Template<UnitRuntimeSkillBase> Prefab => _prefab;
    public List<SerializableMetaStatModifier> Params => _params;
}
