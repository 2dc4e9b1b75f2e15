using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>Its unit bursts into a cloud that poisons all in reach. Parameters: the GenericPoison stats, without a chance.</summary>
public sealed class UnitOnDeathApplyPoisonBehaviour : UnitOnDeathEffectBehaviour
{
    Template<StatusEffectBehaviour> _poison;

    protected override void OnDeathEffect(List<AttackableBehaviour> targets)
    {
        NotifyActed(Owner);
        var dose = new PoisonDose(Parameter);
        foreach (var target in targets) dose.Apply(_poison, Owner, target, DamageTags.PoisonDotDamageTag);
    }
}
