/*
 * Spends sand stacks on two heavy cuts at a random enemy. RickieAutoAttack awaits
 * TryToProcessSableRiteSkill after the combo; once its conditions hold, PerformRite draws the
 * sand, dashes, lifts and cuts. _glow and _lifted hold what must be undone, and End undoes it,
 * whether the rite runs through, breaks off, or is stopped by the attack's cleanup.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Engine.Effects;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Rickie;

/// <summary>By chance, after the combo, Rickie draws sand from the jug and lifts one enemy with two huge cuts.</summary>
public sealed class RickieSableRiteBehaviour : UnitPassiveActionBehaviour
{
    const float SandSeconds = 0.1f;
    const float SandSize = 0.6f;
    const float DashSeconds = 0.25f;
    const float LiftSeconds = 0.15f;
    const float SecondsBetweenCuts = 0.8f;
    const float PauseAfterSecondCut = 0.1f;
    const float PauseAfterKill = 0.4f;
    const float TiltDegrees = -10;
    /// <summary>
    /// Written for a Rickie whose Forward is 1, like TiltDegrees; LiftUp mirrors both. The enemy is
    /// drawn slightly towards him as it rises.
    /// </summary>
    static readonly Vector2 Lift = new(-0.12f, 0.3f);
    static readonly Vector2 Chest = new(0, 0.5f);

    RickieSandStacksBehaviour _sandStacksBehaviour;
    RickieSandJugController _sandJugController;
    RickieFlyingSand _flyingSand;
    UnitClip _sableRiteAttackAnimation;
    string? _hitParticles;
    string _sandTrailHitFX;
    string? _glowEffect;
    string? _glowSound;
    string? _hitOutSfx;

    /// <summary>From his feet to the side of the enemy's body.</summary>
    float _reach = 1;

    AttackablesContainer _attackablesContainer;
    DamageInstance.Factory _damageInstanceFactory;
    IAudioService _audio;
    Effect? _glow;
    (UnitBehaviour Unit, Vector2 From)? _lifted;

    void Construct(AttackablesContainer attackables, DamageInstance.Factory damage, IAudioService audio) =>
        (_attackablesContainer, _damageInstanceFactory, _audio) = (attackables, damage, audio);

    public IEnumerator TryToProcessSableRiteSkill()
    {
        if (!World.Random.RollChance(Unit.GetStat(SA.RickieSableRiteChance))) yield break;
        // Having exactly the price is enough. Nothing is spent or shown until all three conditions
        // have passed.
        if (_sandStacksBehaviour.GetStacks() < Unit.GetStat(SA.RickieSableRiteStackPrice)) yield break;
        if (_attackablesContainer.GetOpposingAttackablesByType(Unit.UnitType) is not { Count: > 0 } enemies) yield break;

        Unit.FlashCards(SA.RickieSableRiteChance);
        _glow = Owner.PlayEffect(_glowEffect);
        _audio.PlaySfx(_glowSound);
        // The total is read once, so both cuts share the same percentage even if the stat changes
        // in between.
        yield return PerformRite(World.Random.Pick(enemies), Unit.GetStat(SA.RickieSableRiteTotalDamage));
        // Needed for the early exits of PerformRite. After a full rite End has already run, and
        // this call finds nothing left to undo.
        End();
    }

    /// <summary>Puts out the glow and sets down whoever is lifted.</summary>
    public void End()
    {
        // Both fields are emptied afterwards, so End may be called at any time and repeatedly. A
        // victim destroyed in the meantime is passed over.
        _glow?.Stop();
        if (_lifted is ({ IsDestroyed: false } victim, var from)) MoveAndRotateTarget(victim, from, 0);
        (_glow, _lifted) = (null, null);
    }

    IEnumerator PerformRite(AttackableBehaviour target, BigFloat totalPercent)
    {
        // The sand is paid before the target is looked at again, so an enemy that dies meanwhile
        // ends the rite with the stacks gone. The same question follows each later wait, as the
        // target can die during any of them.
        yield return RemoveStacksFromJug();
        if (!AttackableBehaviour.IsAlive(target)) yield break;

        // The goal is worked out once, at the start of the dash: with a body radius of 0.5 and a
        // reach of 1 he stops 1.5 to the side of the enemy.
        yield return Unit.Transform.MoveTo(RickieAutoAttack.PlaceBefore(target, Unit, _reach), DashSeconds);
        if (!AttackableBehaviour.IsAlive(target)) yield break;

        Unit.Animation.PlayToIdleAnimation(_sableRiteAttackAnimation, isBonusAction: false, out var untilCut, out var length);
        yield return Wait.Seconds(untilCut);
        if (!AttackableBehaviour.IsAlive(target)) yield break;

        LiftUp(target);
        // Each cut deals half: a total of 300 percent makes two of 150. If the first kills, the
        // second is left out.
        Cut(target, totalPercent / 2);
        if (AttackableBehaviour.IsAlive(target))
        {
            yield return Wait.Seconds(SecondsBetweenCuts);
            Cut(target, totalPercent / 2);
            yield return Wait.Seconds(PauseAfterSecondCut);
        }

        // Sets the enemy down before the last wait, so that the lowering runs during it.
        End();
        // What is left of the clip: 1.5 s with the cut at 0.3 s leaves 0.3 s. A shorter clip could
        // leave less than the lowering takes, so at least LiftSeconds is waited for a living
        // target.
        var rest = length - untilCut - SecondsBetweenCuts - PauseAfterSecondCut;
        yield return Wait.Seconds(AttackableBehaviour.IsAlive(target) ? MathF.Max(rest, LiftSeconds) : PauseAfterKill);
    }

    IEnumerator RemoveStacksFromJug()
    {
        // One clod for each stack, one after the other, so a price of 3 takes about 0.3 s.
        for (var left = Unit.GetRoundedStat(SA.RickieSableRiteStackPrice); left > 0; left--)
        {
            _sandJugController.JugAnimation.PlayAttackAnimation();
            // The stack goes as its clod sets off, so a flight broken off has already been paid
            // for.
            _sandStacksBehaviour.RemoveStacks(1);
            var (start, end) = (_sandJugController.GetProjectileSpawnPosition(), Unit.Transform.Position + Chest);
            yield return _flyingSand.Fly(start, (start + end) / 2 + Vector2.UnitY, end, SandSeconds, SandSize);
            World.Effects.Play(_sandTrailHitFX, end);
        }

        yield return null;
    }

    // One whom he answers in the middle of its own turn is on the move, and has no place to be put back to.
    void LiftUp(AttackableBehaviour target)
    {
        // Such a target is still cut, only not lifted; _lifted stays null and End leaves it where
        // it is.
        if (!target.TryGetUnitBehaviour(out var victim) || victim.TurnInProgress) return;

        // Finishes any move under way, so that the position noted next is where the unit was going
        // and not a point on the way.
        victim.Transform.KillTweens(complete: true);
        _lifted = (victim, victim.Transform.Position);
        // From (5, 0) with a Forward of 1 the enemy goes to (4.88, 0.3) and tilts by -10 degrees;
        // with -1 it goes to (5.12, 0.3) and tilts by 10.
        MoveAndRotateTarget(victim, victim.Transform.Position + Lift * new Vector2(Unit.Forward(), 1), TiltDegrees * Unit.Forward());
    }

    static void MoveAndRotateTarget(UnitBehaviour victim, Vector2 position, float degrees)
    {
        // Lets the setting down take over from a lift that has not finished, instead of both
        // moving the unit.
        victim.Transform.KillTweens();
        victim.Transform.MoveTo(position, LiftSeconds);
        victim.Body.RotateLocalTo(degrees, LiftSeconds);
    }

    void Cut(AttackableBehaviour target, BigFloat percent)
    {
        Unit.FlashCards(SA.RickieSableRiteTotalDamage);
        _audio.PlaySfx(_hitOutSfx);
        // The attack is read anew for each cut: 200 attack at 150 percent gives 300.
        var hit = _damageInstanceFactory.Create(Owner, target, Unit.GetAttack() * percent / 100, DamageTags.NormalDamageTag);
        (hit.ImpactEffect, hit.ImpactSound) = (_hitParticles, "");
        hit.ResolveDamage();
    }
}
