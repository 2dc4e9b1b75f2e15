namespace Brimvale.Features.Battle.Units;

/// <summary>What active and passive actions share: their unit, their place in its order and the stat that switches them on.</summary>
public abstract class UnitSkillBehaviour : UnitRuntimeSkillBase
{
    /// <summary>When set, the action is used only while the unit's value of this stat is above zero.</summary>
    public StatAttribute? RequiredAttribute { get; set; }

    public UnitBehaviour Unit { get; private set; }

    protected DamageTagsDefinitionsProvider DamageTags { get; private set; }

    void Construct(DamageTagsDefinitionsProvider tags) => DamageTags = tags;

    /// <summary>Binds the action to its unit. Stats can be read here; for health and effects use <c>unit.WhenInitialized</c>.</summary>
    public virtual void Initialize(UnitBehaviour unit) => Unit = unit;

    /// <summary>Higher orders act first; equal ones in the order of the template.</summary>
    public virtual int GetSortOrder() => 0;

    public virtual bool CanUse() => AttributeRequirementMet();

    public bool AttributeRequirementMet() => RequiredAttribute == null || Unit.GetStat(RequiredAttribute) > 0;
}
