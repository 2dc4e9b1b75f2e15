/*
 * Runs Rickie's whole turn as one chain of awaited routines in PerformAttack. The leap lands the
 * first blows, PerformMeleeAttack adds the others on the same Target, then the Rite and the
 * secondary attack follow from wherever he stands, and he returns to the place he started from.
 * That place is also kept in _home, so that OnAttackCleanup can put him back when the turn is cut
 * short. JumpToPosition serves both the leap and the return.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Rickie;

/// <summary>Rickie's turn: a leap, a combo that gathers sand, perhaps the Rite, the barrage, and the way home.</summary>
public sealed partial class RickieAutoAttack : UnitAttackAction
{
    const float PauseAfterCombo = 0.2f;
    const float SecondsBetweenLandingHits = 0.05f;
    const float FullSpeedDistance = 4;
    const float SlowestReturn = 4;

    /// <summary>A hair further from the viewer than the target, so that he never hides whom he strikes.</summary>
    const float Behind = 0.02f;

    // Of the leap and of the way home, in units a second.
    public float Speed = 2;
    public float BackSpeed = 2;

    RickieSandStacksBehaviour _sandStacksBehaviour;
    RickieSandJugController _sandJugController;
    RickieSecondaryAttackBehaviour _secondaryAttackBehaviour;
    RickieSandsOfFuryBehaviour _sandsOfFuryBehaviour;
    RickieSableRiteBehaviour _sableRiteBehaviour;

    UnitClip _jumpStartAnimationClip;
    UnitClip _duringJumpAnimationClip;
    UnitClip _endJumpAttackAnimationClip;
    UnitClip _getBackAnimationClip;
    UnitClip _firstAttackAnimationClip;
    UnitClip _secondAttackAnimationClip;

    /// <summary>The top of a long leap.</summary>
    float _jumpHeight = 1;

    /// <summary>From where he lands to the side of the enemy's body.</summary>
    float _reach = 0.75f;

    string? _jumpSfx;

    IAudioService _audio;
    /// <summary>
    /// Set when the turn's movement begins and cleared by OnAttackCleanup; null means there is
    /// nowhere to put him back to.
    /// </summary>
    Vector2? _home;
    /// <summary>
    /// Flips with each swing and is not reset between turns, so the two clips keep alternating from
    /// one turn to the next.
    /// </summary>
    bool _useLeftAttackAnimation = true;

    void Construct(IAudioService audio) => _audio = audio;

    /// <summary>Where he stands to strike that enemy.</summary>
    public static Vector2 PlaceBefore(AttackableBehaviour target, UnitBehaviour rickie, float reach) =>
        target.Transform.Position + new Vector2(-rickie.Forward() * (target.BodyRadius + reach), Behind);

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        // The controller goes first, because the next line reads the UI of its current jug.
        _sandJugController.Initialize(unit);
        _sandStacksBehaviour.Initialize(unit, _sandJugController.CurrentSandJugBehaviour.SandJugUI);
    }

    protected override IEnumerator PerformAttack()
    {
        yield return base.PerformAttack();
        while (_sandJugController.IsRickiePlacingJugRightNow) yield return null;

        // Read only after the waits above and before the leap moves him. The target chosen here
        // stays the same for the whole combo.
        var home = Unit.Transform.Position;
        (_home, Target) = (home, GetTarget());
        Unit.OnPerformAttackStart(this);
        yield return FirstJumpToPositionAndFirstAttack();
        Unit.OnPerformedAttackEnd(Target);

        // The leap counts as the first attack, so a ProjectileCount of 3 gives two swings here,
        // and the card flashes before the second. A dead target ends the combo early.
        for (var i = 0; i < Unit.GetStat(SA.ProjectileCount) - 1 && AttackableBehaviour.IsAlive(Target); i++)
        {
            if (i == 1) Unit.FlashCards(SA.ProjectileCount);
            yield return PerformMeleeAttack();
        }

        yield return Wait.Seconds(PauseAfterCombo);
        // Taken off before the Rite and the secondary attack, so that the modifier counts only for
        // the combo.
        _sandsOfFuryBehaviour.RemoveDamageModifier();
        yield return _sableRiteBehaviour.TryToProcessSableRiteSkill();
        yield return _secondaryAttackBehaviour.PerformAttack();

        Unit.Animation.PlayUntilAction(_getBackAnimationClip);
        // Measured now rather than after the leap, since the Rite may have taken him to another
        // enemy.
        var distance = Vector2.Distance(Unit.Transform.Position, home);
        // Below FullSpeedDistance the speed shrinks with the distance, but not under
        // SlowestReturn. With a BackSpeed of 12, 4 units or more go at 12, 2 units at 6, and 1
        // unit at 4 instead of 3. Without that floor each shorter way would take as long as one of
        // 4 units.
        var speed = distance >= FullSpeedDistance ? BackSpeed : MathF.Max(distance / FullSpeedDistance * BackSpeed, SlowestReturn);
        yield return JumpToPosition(home, speed, useBallisticTrajectory: false);
        AttackThisTurn = true;
    }

    protected override void OnAttackCleanup()
    {
        // These three run even when _home is null, so a turn stopped at any point leaves no
        // modifier, glow, lifted enemy or secondary attack behind.
        _sandsOfFuryBehaviour.RemoveDamageModifier();
        _sableRiteBehaviour.End();
        _secondaryAttackBehaviour.Cancel();
        if (_home is not { } home) return;

        // Tweens stop before he is set down; a jump still running would write its own position
        // over this one.
        Unit.Transform.KillTweens();
        Unit.Transform.Position = home;
        _home = null;
    }

    IEnumerator FirstJumpToPositionAndFirstAttack()
    {
        yield return PlayAttackAction(Unit.Animation, _jumpStartAnimationClip, isBonus: false, callback: null);

        Unit.Animation.PlayUntilAction(_duringJumpAnimationClip);
        _audio.PlaySfx(_jumpSfx);
        // Ends only this routine. PerformAttack goes on, its combo loop stops at once on the dead
        // target, and the Rite may still pick another enemy.
        if (!AttackableBehaviour.IsAlive(Target)) yield break;
        yield return JumpToPosition(PlaceBefore(Target, Unit, _reach), Speed, useBallisticTrajectory: true);

        Unit.Animation.PlayToIdleAnimation(_endJumpAttackAnimationClip, isBonusAction: false, out _, out var length);
        // Landing strikes twice, and each blow rolls for sand and damage by itself.
        HitTargetAndTryChargeTailAttack();
        yield return Wait.Seconds(SecondsBetweenLandingHits);
        HitTargetAndTryChargeTailAttack();
        yield return Wait.Seconds(length);
    }

    IEnumerator PerformMeleeAttack()
    {
        AttackThisTurn = true;
        var clip = _useLeftAttackAnimation ? _firstAttackAnimationClip : _secondAttackAnimationClip;
        _useLeftAttackAnimation = !_useLeftAttackAnimation;
        Unit.OnPerformAttackStart(this);
        // The blow falls at the clip's callback, not at its start.
        yield return PlayAttackAction(Unit.Animation, clip, isBonus: false, HitTargetAndTryChargeTailAttack);
        Unit.OnPerformedAttackEnd(Target);
    }

    Tween JumpToPosition(Vector2 goal, float speed, bool useBallisticTrajectory)
    {
        var (body, start) = (Unit.Transform, Unit.Transform.Position);
        var distance = Vector2.Distance(start, goal);
        var height = useBallisticTrajectory ? _jumpHeight * GetBallisticHeightMultiplierByDistance(distance) : 0;
        // The tween itself is linear so that share is plain time: the way along is eased here,
        // while the height follows 4 * share * (1 - share), which is 0 at both ends and 1 in the
        // middle. Halfway through the time he is at full height and has covered three quarters of
        // the way.
        return World.Tweens.Over(distance / speed, share => body.Position =
                Vector2.Lerp(start, goal, Ease.EaseOutQuad.Evaluate(share)) + new Vector2(0, height * 4 * share * (1 - share)))
            .Eased(Ease.Linear)
            .BoundTo(body);
    }

    /// <summary>
    /// Short hops stay flat: 0 up to a distance of 1, a half at 2.25, and full height from 3.5 on.
    /// </summary>
    static float GetBallisticHeightMultiplierByDistance(float distance) => Maths.Clamp01((distance - 1) / 2.5f);
}
