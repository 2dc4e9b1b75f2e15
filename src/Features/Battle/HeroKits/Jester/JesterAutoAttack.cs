/*
 * Throws at the target when no juggling is due, and raises the turn counter before each attack.
 * Shoot leaves a plain throw to the base class, but with an encore it goes through all living
 * opponents and CreateDamageInstance splits the damage. PerformAttack arms _mayStun, the first
 * projectile hit spends it, and the cleanup clears it if nothing hit.
 */
using System.Collections;
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Jester;

/// <summary>Jester's throw on the turns without juggling; its first hit may stun, and an encore shares it among all enemies.</summary>
public sealed class JesterAutoAttack : UnitProjectileAutoAttack
{
    Template _stunEffectPrefab;

    List<AttackableBehaviour> _encoreAttackTargets = [];
    bool _mayStun;

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        unit.OnTurnEnded += OnTurnEnded;
        unit.OnProjectileHit += OnProjectileHit;
    }

    public override bool CanUse() => base.CanUse() && IsMyTurn();

    protected override IEnumerator PerformAttack()
    {
        _mayStun = true;
        IncrementTurnCounter();
        yield return base.PerformAttack();
    }

    protected override void OnAttackCleanup() => _mayStun = false;

    protected override IEnumerator Shoot()
    {
        if (!IsEncoreAttack())
        {
            yield return base.Shoot();
            yield break;
        }

        Unit.FlashCards(SA.JesterEncoreChance);
        // The list is fixed before the first throw, so the divisor stays the same when enemies die
        // midway: 90 damage among 3 enemies remains 30 each.
        _encoreAttackTargets = [.. _attackablesContainer.GetOpposingAttackablesByType(Unit.UnitType)];
        foreach (var enemy in _encoreAttackTargets.Where(AttackableBehaviour.IsAlive)) yield return ShootTarget(enemy);
    }

    protected override DamageInstance CreateDamageInstance(AttackableBehaviour? target)
    {
        var hit = base.CreateDamageInstance(target);
        // The floor of 1 prevents a division by zero while the list is empty.
        if (IsEncoreAttack()) hit.Damage /= Math.Max(_encoreAttackTargets.Count, 1);
        return hit;
    }

    bool IsMyTurn() => !Unit.IsJugglingDue();

    bool IsEncoreAttack() => Unit.GetStat(SA.JesterEncoreChance) > 0;

    /// <summary>
    /// The counter is a stat raised by stacking flat modifiers of 1, with the stat's own id as
    /// their source.
    /// </summary>
    void IncrementTurnCounter() =>
        Unit.Stats.AddModifier(SA.JesterTurnCounter, 1, StatModType.Flat, SA.JesterTurnCounter.GetDefinitionId());

    void OnTurnEnded()
    {
        if (Unit.TurnCounter() == Unit.JugglingIndex()) IncrementTurnCounter();
    }

    void OnProjectileHit(AutoAttackProjectileBehaviour pin)
    {
        if (!_mayStun) return;
        // Spent before the checks, so a first hit that fails the roll also uses up the chance, and
        // later pins of an encore cannot stun.
        _mayStun = false;
        if (pin.Target is not { } target || target == Owner || !World.Random.RollPercent(Unit.GetStat(SA.JesterAttackStunChance))) return;

        target.Afflict(_stunEffectPrefab, Owner, turns: 1, mostTurns: 1);
        Unit.FlashCards(SA.JesterAttackStunChance);
    }
}
