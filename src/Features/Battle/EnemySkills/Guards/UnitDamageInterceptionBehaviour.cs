/*
 * Moves part of the damage aimed at a nearby ally onto the skill's owner. The base class calls
 * Listen for each ally it follows, and the handler runs before that ally takes the hit, so
 * lowering the damage there is enough. The removed part then reaches the owner as a copy of the
 * hit.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>Its unit takes a share of the hits on allies in close range. Parameter: that share in percent.</summary>
public sealed class UnitDamageInterceptionBehaviour : UnitAllyListenerBehaviour
{
    const int InterceptionPercentParamIndex = 0;

    LevelBounds _levelBounds;
    IDamageNumbersService _numbers;

    void Construct(LevelBounds levelBounds, IDamageNumbersService numbers)
    {
        _levelBounds = levelBounds;
        _numbers = numbers;
    }

    protected override Action Listen(AttackableBehaviour ally)
    {
        ally.OnBeforeTakeDamage += OnAllyBeforeTakeDamage;
        return () => ally.OnBeforeTakeDamage -= OnAllyBeforeTakeDamage;
    }

    void OnAllyBeforeTakeDamage(DamageInstance hit)
    {
        if (!AttackableBehaviour.IsAlive(Owner) || !hit.CanShareDamage || !IsAllyInRange(hit.Target) || !CanUse()) return;

        // With a parameter of 30, a hit of 200 gives 60 to the owner and leaves 140; the clamp
        // keeps the share between nothing and the whole hit.
        var intercepted = hit.Damage * Math.Clamp(Parameter(InterceptionPercentParamIndex) / 100, 0, 1);
        if (intercepted <= 0) return;

        hit.Damage = BigFloat.Max(hit.Damage - intercepted, 0);
        // A second interceptor handling the same hit sees this flag and leaves the rest to the
        // ally.
        hit.CanShareDamage = false;
        NotifyActed(hit.Target);
        TakeShare(hit.CreateCopy(), intercepted);
    }

    bool IsAllyInRange(AttackableBehaviour ally) =>
        _attackablesContainer.GetUnitsAround(Owner, _levelBounds.GetCloseRangeRadius()).Contains(ally);

    // The share has been through the ally's defence already, so it skips the steps of a hit.
    void TakeShare(DamageInstance share, BigFloat damage)
    {
        share.Target = Owner;
        share.Damage = damage;
        share.CanMiss = false;
        share.IsInstaKill = false;
        share.ImpactEffect = "";
        share.IgnoreHitSoundEffect = true;
        // The owner's own handlers may still lower the share, death prevention for example, so it
        // is checked again afterwards.
        Owner.OnBeforeTakeDamage(share);
        if (share.Damage <= 0) return;

        Owner.TakeDamage(share);
        var isEnemy = Unit.UnitType == UnitType.Enemy;
        _numbers.ShowDNP_Number(share.Damage, share.DamageColor, Transform.Position, share.IsCrit, false, isEnemy, Owner.InstanceId);
        share.ResolveTargetDeath();
    }
}
