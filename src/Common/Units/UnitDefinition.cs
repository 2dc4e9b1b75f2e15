using System.Diagnostics.CodeAnalysis;
using Brimvale.Common.Definitions;

namespace Brimvale.Common.Units;

/// <summary>An enemy or a summoned helper.</summary>
public class UnitDefinition : ScriptableObjectWithId, IUnitDefinition
{
    public BaseStats BaseStats = new();
    public UnitGradeType UnitGradeType;
    public UnitAttackType UnitAttackType;

    /// <summary>Without one, the unit takes the chapter's template for its grade and attack type.</summary>
    Template? UnitPrefab;

    /// <summary>Skills that are attached to the unit when it spawns.</summary>
    List<UnitRuntimeSkillEntry> _runtimeSkills = [];

    /// <summary>The key of its name among the texts.</summary>
    public string NameKey => "unit." + GetDefinitionId();

    public IReadOnlyList<UnitRuntimeSkillEntry> RuntimeSkills => _runtimeSkills;

    public void AddRuntimeSkill(UnitRuntimeSkillEntry skill) => _runtimeSkills.Add(skill);

    public BaseStats GetBaseStats(bool deckbuilding) => BaseStats;
    public bool TryGetUnitPrefab([NotNullWhen(true)] out Template? template) => (template = UnitPrefab) != null;
}
