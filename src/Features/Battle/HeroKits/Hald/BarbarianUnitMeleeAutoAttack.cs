/*
 * Performs Hald's blow in its calm or raging form and counts the hits that reach a living target.
 * PerformMeleeAttack chooses the form from IsInRage, and HitTarget deals the damage, raises the
 * matching count and lets UpdateRageState switch the state.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Hald;

/// <summary>Hald's attack. Calm blows charge his rage and may pile up attack; so many blows of rage later all of that is spent.</summary>
public sealed partial class BarbarianUnitMeleeAutoAttack : MeleeUnitAttackAction
{
    /// <summary>Every second calm blow, with the other axe.</summary>
    UnitClip _offhandAnimation;

    string? _rageStartFX;
    string? _rageFX;
    string? _rageHitFX;
    string? _rageSFX;
    string? _rageSwooshSFX;
    string? _rageHitSFX;

    IAudioService _audio;
    bool _isOffhandNext;

    void Construct(IAudioService audio) => _audio = audio;

    protected override IEnumerator PerformMeleeAttack()
    {
        // The form is settled at the start, so a blow that fills the charge still finishes as a
        // calm one and adds its attack bonus.
        if (IsInRage)
        {
            _audio.PlaySfx(_rageSwooshSFX);
            // Calling base skips the override below, so a rage blow keeps its special clip and
            // leaves the alternation of axes untouched.
            yield return base.PlayAttackAction(Unit.Animation, Unit.Animation.SpecialAttackAnimation, isBonus: false, HitTarget);
            Unit.OnPerformedAttackEnd(Target);
            yield break;
        }

        yield return base.PerformMeleeAttack();
        AddIncrementalBulletDamageModifier();
    }

    protected override IEnumerator PlayAttackAction(UnitAnimationBehaviour animation, UnitClip clip, bool isBonus, Action? callback)
    {
        if (_isOffhandNext) clip = _offhandAnimation;
        _isOffhandNext = !_isOffhandNext;
        return base.PlayAttackAction(animation, clip, isBonus, callback);
    }

    protected override void HitTarget()
    {
        // A target that died before the impact gives no damage and no count.
        if (!AttackableBehaviour.IsAlive(Target)) return;

        base.HitTarget();
        // The increment is stored before the event goes out, so listeners see the new count.
        // Without a positive rage attack stat, calm blows charge nothing.
        if (IsInRage) OnRageAttacksDoneUpdate(++RageAttacksDone);
        else if (Unit.GetStat(SA.BarbarianRageAttack) > 0) OnRageChargedPointsUpdate(++ChargedRagePoints);
        UpdateRageState();
    }

    protected override DamageInstance CreateDamageInstance(AttackableBehaviour target)
    {
        var hit = base.CreateDamageInstance(target);
        // Only the main target gets the rage impact; any other target keeps the base one.
        if (IsInRage && target == Target) (hit.ImpactEffect, hit.ImpactSound) = (_rageHitFX, _rageHitSFX);
        return hit;
    }
}
