namespace Brimvale.Features.Battle.Units;

/// <summary>What active and passive actions share: their unit, their place in its order and the stat that switches them on.</summary>
public abstract class UnitSkillBehaviour : UnitRuntimeSkillBase
{
    /// <summary>When set, the action is used only while the unit's value of this stat is above zero.</summary>
    public StatAttribute? RequiredAttribute { get; set; }

    /// <summary>For cues: the skill has taken effect on that unit, which may be its own.</summary>
    public event Action<AttackableBehaviour> OnActed = delegate { };

    /// <summary>For badges: the skill now lies on that unit so many times; zero when it has let go.</summary>
    public event Action<AttackableBehaviour, int> OnLevelChanged = delegate { };

    /// <summary>For badges: the skill will never act again.</summary>
    public event Action OnSpent = delegate { };

    public UnitBehaviour Unit { get; private set; }

    protected DamageTagsDefinitionsProvider DamageTags { get; private set; }

    protected AttackableBehaviour Owner => Unit.GetAttackable();

    /// <summary>The source of the stat modifiers that this very skill adds.</summary>
    protected string SourceId => field ??= $"{GetType().Name}_{Object.Id}";

    /// <summary>The skill on or above a component that can't do without one.</summary>
    public static UnitSkillBehaviour Around(Component part) =>
        part.GetComponentInParent<UnitSkillBehaviour>() ?? throw new InvalidOperationException($"{part} belongs under a skill.");

    void Construct(DamageTagsDefinitionsProvider tags) => DamageTags = tags;

    /// <summary>Binds the action to its unit. Stats can be read here; for health and effects use <c>unit.WhenInitialized</c>.</summary>
    public virtual void Initialize(UnitBehaviour unit) => Unit = unit;

    /// <summary>Higher orders act first; equal ones in the order of the template.</summary>
    public virtual int GetSortOrder() => 0;

    public virtual bool CanUse() => AttributeRequirementMet();

    public bool AttributeRequirementMet() => RequiredAttribute == null || Unit.GetStat(RequiredAttribute) > 0;

    protected void NotifyActed(AttackableBehaviour on) => OnActed(on);

    protected void NotifyLevel(AttackableBehaviour on, int level) => OnLevelChanged(on, level);

    protected void NotifySpent() => OnSpent();
}
