using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>Its unit grows with every hit that it takes, for the rest of its life. Parameter: the stat with its step.</summary>
public sealed class UnitOnDamagedStatGainBehaviour : UnitOnDamagedBehaviour
{
    StatGrowth? _growth;

    protected override void OnDamaged(DamageInstance hit)
    {
        _growth ??= new StatGrowth(Unit.Stats, [.. Parameters.Take(1)], SourceId);
        _growth.Grow();
        NotifyLevel(Owner, _growth.Level);
        if (Owner.GetHealth() > 0) NotifyActed(Owner);
    }
}
