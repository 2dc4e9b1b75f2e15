/*
 * Fires a wisp's shot, either a damaging projectile at the closest opponent or a heal at the hero.
 * AttackAction and HealAction store the hero, the mode, the signed amount and the target, then
 * hand over to the inherited PerformAttack, whose overridden steps read that state. The state is
 * held once per wisp, so a new action started before the last has fired would change that shot.
 * Firing puts the wisp out, and it stays so until LightUpWisp is called.
 */
using System.Collections;
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Eiva;

/// <summary>The shot of one wisp. It is Eiva's hit, but made with the wisp's copy of her stats.</summary>
public sealed class EivaWispUnitProjectileAutoAttack : UnitProjectileAutoAttack
{
    /// <summary>Off for a wisp that heals.</summary>
    public bool AttackingWisp;

    EivaWispExtinguish _eivaWispExtinguish;

    /// <summary>A plain projectile, which can't bounce on, split or be turned aside to an enemy.</summary>
    Template<ProjectileBehaviour>? _healProjectile;

    UnitBehaviour _hero;
    bool _healAttack;

    // Below zero for a heal.
    BigFloat _actionValue;

    public IEnumerator AttackAction(UnitBehaviour hero, float damageMultiplier)
    {
        (_hero, _healAttack, _actionValue) = (hero, false, Unit.GetAttack() * damageMultiplier);
        // This method is no iterator, so the target is already set when it returns and the caller
        // can read it at once.
        Target = _attackablesContainer.GetClosestOpposingAttackable(Unit.UnitType, Unit.Transform);
        return PerformAttack();
    }

    /// <summary>
    /// An attack of 100 at a multiplier of 0.5 gives -50.
    /// </summary>
    public IEnumerator HealAction(UnitBehaviour hero, float healMultiplier)
    {
        (_hero, _healAttack, _actionValue) = (hero, true, -Unit.GetAttack() * healMultiplier);
        Target = hero.GetAttackable();
        return PerformAttack();
    }

    public void LightUpWisp() => _eivaWispExtinguish.LightUpWisp();

    protected override IEnumerator Shoot()
    {
        if (Target != null) yield return ShootTarget(Target);
    }

    protected override void PerformAttackInstance()
    {
        // A heal goes round the inherited shot. If the hero is dead by now, nothing is fired and
        // the wisp stays lit.
        if (!_healAttack) base.PerformAttackInstance();
        else if (AttackableBehaviour.IsAlive(Target)) FireHeal(Target);
    }

    protected override IEnumerator CreateProjectileAndFire(AttackableBehaviour target, Vector2 offsetFromUnit)
    {
        // The target may have gone since it was chosen; then no projectile is made.
        if (target.IsDestroyed) yield break;

        var projectile = CreateProjectile(GetSpawnPosition() + offsetFromUnit);
        InitializeProjectile(projectile, CreateDamageInstance(target), offsetFromUnit, isDiagonalProjectile: false);
        projectile.RegisterProjectile();
        Unit.OnProjectileCreated(projectile, CurrentSource);
        _eivaWispExtinguish.ExtinguishWisp();
        // A shot at anyone but the main target is an extra one, so the cards that grant those
        // flash.
        if (target != Target)
        {
            _hero.FlashCards(SA.EivaSecondExtraTargetChance);
            _hero.FlashCards(SA.EivaSecondExtraTargetAmount);
        }

        yield return projectile.StartRoutine(projectile.FireAtTarget(target));
    }

    protected override DamageInstance CreateDamageInstance(AttackableBehaviour? target)
    {
        var hit = _damageInstanceFactory.Create(_hero.GetAttackable(), target!, _actionValue, DamageTags.NormalDamageTag);
        if (_healAttack) hit.InitChangeHealthPreset();
        return hit;
    }

    void FireHeal(AttackableBehaviour eiva)
    {
        var heart = _projectilesContainer.Create(_healProjectile!, GetSpawnPosition());
        heart.InitializeProjectile(new ProjectileData(CreateDamageInstance(eiva), eiva.UnitType));
        heart.StartRoutine(heart.FireAtTarget(eiva));
        _eivaWispExtinguish.ExtinguishWisp();
    }
}
