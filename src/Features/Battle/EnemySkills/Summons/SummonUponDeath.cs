using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>Who comes when a unit dies, and how many.</summary>
public sealed class SummonDescription
{
    public UnitDefinition UnitDefinition;
    public int SummonCount = 1;
}

/// <summary>Summons at the very moment of its unit's death.</summary>
public sealed class SummonUponDeath : UnitActionBehaviour
{
    public SummonDescription SummonDescription = new();

    /// <summary>A stat of the unit that replaces the description's count while it is at least 1.</summary>
    StatAttribute? _summonCountStat;

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        Owner.OnDeath += OnDeath;
    }

    void OnDeath(AttackableBehaviour fallen)
    {
        if (!CanUse()) return;

        var fromStat = _summonCountStat == null ? 0 : SkillRules.Count(Unit.GetStat(_summonCountStat));
        var count = fromStat > 0 ? fromStat : SummonDescription.SummonCount;
        Unit.SummonAround(Transform.Position, SummonDescription.UnitDefinition, count, isScaled: true).ForEach(NotifyActed);
    }
}
