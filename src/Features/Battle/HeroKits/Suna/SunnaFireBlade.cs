/*
 * Casts a beam that strikes one enemy without a projectile. CanUse rolls the chance, PerformAttack
 * hands CastBlade to Multicast, and CastBlade goes through wind-up, reach, damage and fade by
 * waiting on times taken from the clip. The beam lives in _beam, so that both the normal end and
 * OnAttackCleanup can remove it.
 */
using System.Collections;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Suna;

/// <summary>By chance the sun rises behind Suna, and she sends a beam at the enemy with the most health.</summary>
public sealed class SunnaFireBlade : CastSkillAction
{
    const string ActionStart = "Action Start";
    const string ActionEnd = "Action End";
    const float ReachSeconds = 0.1f;

    /// <summary>The beam is there from its "Action Start" and fades for as long as it is from there to its "Action End".</summary>
    public UnitClip SunnaFireWaveAnimation;

    /// <summary>Where the beam starts: forward and up from her feet.</summary>
    public Vector2 ProjectileSpawnerPosition;

    public Template<BeamVFXBehaviour> BeamVFXBehaviourPrefab;
    public string? ImpactParticles;
    public string? FireBladeActivate;

    string? _castEffect;
    string? _hitSound;

    IInstantiator _instantiator;
    BeamVFXBehaviour? _beam;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    public override bool CanUse() => CanUseWithChance((float)Unit.GetStat(SA.SunnaSunBladeChance));

    protected override IEnumerator PerformAttack()
    {
        Unit.FlashCards(SA.SunnaSunBladeChance);
        Unit.FlashCards(SA.SkillCastExtraChance);
        yield return Multicast(SA.SunnaMulticastAmount, CastBlade);
        yield return base.PerformAttack();
    }

    protected override void OnAttackCleanup() => RemoveBeam();

    IEnumerator CastBlade()
    {
        var target = _attackablesContainer.GetHighestHealthOpposingAttackable(Unit.UnitType)!;
        Unit.Animation.PlayUntilAction(SunnaFireWaveAnimation);
        Owner.PlayEffect(_castEffect);
        // The result of PlayUntilAction is not yielded, so this wait alone holds the beam back
        // until the clip's event.
        yield return Wait.Seconds(TimeOf(ActionStart));

        _audioService.PlaySfx(FireBladeActivate);
        // The target was chosen before the wind-up and may have died in it; the cast then ends
        // after its sound, with no beam.
        if (target.IsDestroyed) yield break;

        _beam = _instantiator.Instantiate(BeamVFXBehaviourPrefab, Object);
        _beam.Reach(Unit.GetPointOnBody(ProjectileSpawnerPosition), target.GetUnitBodyPosition() + target.GetOffsetFromUnitBase(),
            ReachSeconds);
        // Damage waits until the tip of the beam has arrived.
        yield return Wait.Seconds(ReachSeconds);

        DealDamage(target);
        // With events at 0.4 and 0.9 seconds the beam appears at 0.4, hits at 0.5 and, after a
        // fade of 0.5, is gone at 1.0.
        var fadeSeconds = TimeOf(ActionEnd) - TimeOf(ActionStart);
        _beam?.FadeOut(fadeSeconds);
        yield return Wait.Seconds(fadeSeconds);
        RemoveBeam();
    }

    void DealDamage(AttackableBehaviour target)
    {
        Unit.FlashCards(SA.SunnaSunBladeDamage);
        var hit = CreateSkillHit(target, SA.SunnaSunBladeDamage);
        hit.CanMiss = false;
        (hit.ImpactEffect, hit.ImpactSound) = (ImpactParticles, _hitSound);
        hit.ResolveDamage();
    }

    /// <summary>
    /// Clearing the field makes a second call harmless, as when cleanup follows a cast that ran to
    /// its end.
    /// </summary>
    void RemoveBeam()
    {
        _beam?.Object.Destroy();
        _beam = null;
    }

    float TimeOf(string clipEvent) => Unit.Animation.GetAnimationEventTime(SunnaFireWaveAnimation.Name, clipEvent);
}
