/*
 * Gives every X-th projectile a sure critical hit, a chance of one more bounce and a knockback.
 * The push has to wait for a target: TriggerEffect hooks KnockbackOnHit to the projectile, which
 * calls it when its damage is applied.
 */
using Brimvale.Features.Battle.Passives;
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.SkillCardEffects;

/// <summary>Every X-th projectile is critical, pushes walkers back and may bounce on.</summary>
public sealed class SkillStrongBow : EveryXProjectilePassive
{
    static WoodieCardsStats Cards => SA.CardsStats.WoodieCards;

    protected override void TriggerEffect(AutoAttackProjectileBehaviour projectile, string source)
    {
        if (World.Random.RollPercent(_unit.GetStat(Cards.StrongBowReboundChance))) projectile.IncrementChainTargetsAmount(1);
        projectile.DamageInstance.WillBeCrit = true;
        projectile.OnProjectileDamageApply += KnockbackOnHit;
    }

    void KnockbackOnHit(AttackableBehaviour target)
    {
        var force = (float)_unit.GetStat(Cards.StrongBowKnockbackForce);
        if (force == 0 || !target.TryGetUnitBehaviour(out var struck)) return;

        var melee = struck.UnitActions.OfType<MeleeUnitAttackAction>().FirstOrDefault();
        // A struck unit is pushed only if its first melee action moves by UnitMeleeMovement;
        // others stay where they stand.
        if (melee?.GetMeleeAttackMovement() is UnitMeleeMovement walk) walk.DoKnockback(force);
    }
}
