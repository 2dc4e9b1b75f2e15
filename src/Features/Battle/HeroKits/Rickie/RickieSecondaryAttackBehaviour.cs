/*
 * Spends the sand as a volley. PerformAttack changes the stance, steps back and then starts one
 * routine for each stack, which launches, flies and deals its damage on its own while the next is
 * already being prepared. It ends only when all of them have ended. The sand count comes from the
 * stacks behaviour, the launch point from the jug's controller. A caller that breaks off the
 * attack must use Cancel, which stops the clods and resets the stance.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Rickie;

/// <summary>The barrage after every combo: the jug throws all its sand at the enemies, ever faster.</summary>
public sealed class RickieSecondaryAttackBehaviour : UnitPassiveActionBehaviour
{
    const float StepBackSeconds = 0.2f;
    const float FirstPause = 0.15f;
    const float LaunchDelay = 0.1f;
    const float PauseWithoutTarget = 0.4f;
    const float PauseAfter = 0.2f;
    static readonly Vector2 AimOffset = new(0, 0.66f);

    RickieSandStacksBehaviour _sandStacksBehaviour;
    RickieSandJugController _sandJugController;
    RickieDangerSenseBehaviour _dangerSenseBehaviour;
    RickieFlyingSand _flyingSand;
    string _rickieSecondaryAttackLoopAnimation;

    // Factors on the pause and on the flight, after each clod.
    float _eachNextAttackFasterByPercent = 0.985f;
    float _eachNextAttackFasterFlightByPercent = 0.98f;

    /// <summary>The seconds of the first clod's flight.</summary>
    float _flightDuration = 0.6f;

    float _arcHeight = 3;
    float _lateralRandomness = 1;
    string? _shootSfx;
    string? _hitSfx;
    string? _hitEffect;

    DamageInstance.Factory _damageInstanceFactory;
    AttackablesContainer _attackablesContainer;
    IAudioService _audio;

    void Construct(DamageInstance.Factory damage, AttackablesContainer attackables, IAudioService audio) =>
        (_damageInstanceFactory, _attackablesContainer, _audio) = (damage, attackables, audio);

    public IEnumerator PerformAttack()
    {
        // With no enemy or no sand it ends at once, without the step back or any pause.
        if (!_attackablesContainer.AnyAliveOpposingAttackablesLeft(Unit.UnitType) || _sandStacksBehaviour.GetStacks() == 0) yield break;

        Unit.Animation.Stance = _rickieSecondaryAttackLoopAnimation;
        Unit.Animation.Idle();
        // Subtracting the forward direction moves him away from the enemies: with 1 as forward, x
        // goes from 5 to 4.
        yield return Unit.Transform.MoveTo(Unit.Transform.Position - new Vector2(Unit.Forward(), 0), StepBackSeconds);

        List<Routine> clods = [];
        // The stock is read again on each round, so sand gained during the barrage is thrown too.
        // With the default factors the pauses run 0.15, 0.148, 0.146 and the flights 0.6, 0.588,
        // 0.576 seconds.
        for (var (pause, flight) = (FirstPause, _flightDuration); _sandStacksBehaviour.GetStacks() > 0;)
        {
            // Without a target the barrage stops and the remaining sand is kept.
            if (GetValidTarget() is not { } target)
            {
                yield return Wait.Seconds(PauseWithoutTarget);
                break;
            }

            clods.Add(StartRoutine(PerformSandAttackAction(target, flight)));
            // Paid at the launch and not at the hit, so a clod whose target falls first is spent
            // all the same.
            _sandStacksBehaviour.RemoveStacks(1);
            yield return Wait.Seconds(pause);
            (pause, flight) = (pause * _eachNextAttackFasterByPercent, flight * _eachNextAttackFasterFlightByPercent);
        }

        // The clods overlap, so waiting for each in turn takes no longer than the slowest one
        // needs.
        foreach (var clod in clods) yield return clod;
        Unit.Animation.Stance = null;
        yield return Wait.Seconds(PauseAfter);
    }

    /// <summary>Ends a barrage that was cut short; the clods in the air hit nobody.</summary>
    public void Cancel()
    {
        StopAllRoutines();
        Unit.Animation.Stance = null;
    }

    AttackableBehaviour? GetValidTarget()
    {
        var enemies = _attackablesContainer.GetOpposingAttackablesByType(Unit.UnitType);
        // The danger sense's target goes first; otherwise any enemy may be picked. The count is
        // tested because there is nothing to pick from an empty list.
        return _dangerSenseBehaviour.GetTarget() ?? (enemies.Count == 0 ? null : World.Random.Pick(enemies));
    }

    IEnumerator PerformSandAttackAction(AttackableBehaviour target, float flyDuration)
    {
        _sandJugController.JugAnimation.PlayAttackAnimation();
        yield return Wait.Seconds(LaunchDelay);
        // The target may have fallen during the launch delay; then nothing flies and no sound is
        // played.
        if (!AttackableBehaviour.IsAlive(target)) yield break;

        _audio.PlaySfx(_shootSfx);
        // The end is fixed now. A target that moves is not followed by the clod, but is still hit
        // if alive when the flight ends.
        var (start, end) = (_sandJugController.GetProjectileSpawnPosition(), target.Transform.Position + AimOffset);
        // The path's bend lies a tenth of the way along, raised by the arc height and shifted at
        // random. From (0, 1) to (10, 1) it is at y 4 and at an x between 0 and 2.
        var bend = Vector2.Lerp(start, end, 0.1f) + new Vector2(World.Random.Range(-_lateralRandomness, _lateralRandomness), _arcHeight);
        yield return _flyingSand.Fly(start, bend, end, flyDuration);

        if (AttackableBehaviour.IsAlive(target)) DealDamage(target);
        else if (_hitEffect != null) World.Effects.Play(_hitEffect, end, Unit.Forward());
    }

    void DealDamage(AttackableBehaviour target)
    {
        // His attack is read as the clod lands, so a modifier removed during the flight no longer
        // counts.
        var hit = _damageInstanceFactory.Create(Owner, target, Unit.GetAttack(), DamageTags.NormalDamageTag);
        hit.CanLifesteal = hit.CanGiveBalls = false;
        (hit.ImpactEffect, hit.ImpactSound) = (_hitEffect, _hitSfx);
        hit.ResolveDamage();
    }
}
