using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>Its unit's hits may poison. Parameters: the GenericPoison stats, the chance as a fraction.</summary>
public sealed class UnitOnSuccessfulHitApplyPoisonBehaviour : UnitOnSuccessfulHitBehaviour
{
    Template<StatusEffectBehaviour> _poison;

    public BigFloat GetChance() => Parameter(SA.GenericPoisonChance) + Unit.GetStat(SA.EffectsStats.StatusStats.PoisonBonusChance);

    protected override void OnSuccessfulHit(DamageInstance hit)
    {
        if (!World.Random.RollFraction(GetChance())) return;

        if (new PoisonDose(Parameter).Apply(_poison, Owner, hit.Target, DamageTags.PoisonDotDamageTag)) NotifyActed(hit.Target);
    }
}
