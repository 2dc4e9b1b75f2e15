/*
 * Runs a skill in which the unit fades out, sends a phantom at each living enemy and fades back in
 * where it stood. PerformAttack drives it: ProcessMistyStepAttack stores the starting position,
 * hides the unit and waits for the last phantom, and ProcessMistyStepFinish then brings the unit
 * back. The stored position doubles as the sign that the unit is away, so the finish can be called
 * from the attack and from the cleanup alike.
 */
using System.Collections;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Eiva;

/// <summary>By chance Eiva dissolves into mist, and a phantom of her strikes each enemy.</summary>
public sealed class EivaMistyStepAttackAction : CastSkillAction
{
    const float WindUpSeconds = 0.15f;
    const float FadeSeconds = 0.1f;
    const float BetweenPhantoms = 0.02f;
    const float PauseBeforeReturn = 0.15f;
    const float PauseAfter = 0.33f;
    const float Slip = 0.5f;

    /// <summary>She comes back at this share of her attack clip.</summary>
    const float ReturnShare = 0.7f;

    Template<EivaMistyStepUnitBehaviour> _phantomPrefab;
    GroupAlphaSpriteRenderer _groupAlphaSpriteRenderer;
    UnitOnBodyVFXBehaviour _unitOnBodyVFXBehaviour;

    /// <summary>Shown as she goes and as she returns.</summary>
    string? _mistEffect;

    string? _mistyStepMoveSound;

    IInstantiator _instantiator;

    // Set while she is away.
    Vector2? _attackStartUnitPosition;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    /// <summary>
    /// The roll comes before the base check and is made anew at each call, so two calls in a row
    /// may disagree.
    /// </summary>
    public override bool CanUse() => World.Random.RollChance(Unit.GetStat(SA.EivaMistyStepChance)) && base.CanUse();

    protected override IEnumerator PerformAttack()
    {
        yield return ProcessMistyStepAttack();
        yield return Wait.Seconds(PauseBeforeReturn);

        ProcessMistyStepFinish();
        var clip = Unit.Animation.AttackAnimationTransition;
        StartRoutine(Unit.Animation.PlayToIdleWithStartTime(clip, ReturnShare * Unit.Animation.GetLength(clip.Name)));
        yield return Wait.Seconds(PauseAfter);
    }

    protected override void OnAttackCleanup() => ProcessMistyStepFinish();

    IEnumerator ProcessMistyStepAttack()
    {
        _audioService.PlaySfx(_mistyStepMoveSound);
        Unit.FlashCards(SA.EivaMistyStepChance);
        Unit.FlashCards(SA.EivaMistyStepDamage);
        Unit.Animation.PlayUntilAction(Unit.Animation.AttackAnimationTransition);
        yield return Wait.Seconds(WindUpSeconds);

        // Saved before the slip, so that she returns to where she stood and not half a step ahead.
        _attackStartUnitPosition = Unit.Transform.Position;
        Fade(0, Unit.PointAhead(new Vector2(Slip, 0)));
        yield return Wait.Seconds(FadeSeconds);
        _unitOnBodyVFXBehaviour.StopAndDisableVFX();

        Routine? last = null;
        // A copy, so that an enemy leaving during the waits can't upset the loop; each is checked
        // for life just before its phantom starts.
        foreach (var target in Enemies.ToArray())
        {
            if (last != null) yield return Wait.Seconds(BetweenPhantoms);
            if (AttackableBehaviour.IsAlive(target)) last = CreateMistyStepProjectileAndFire(target);
        }

        // Waiting for the last is enough: the phantoms share the same timings, and the others
        // started sooner.
        if (last != null) yield return last;
    }

    Routine CreateMistyStepProjectileAndFire(AttackableBehaviour target)
    {
        var phantom = _instantiator.Instantiate(_phantomPrefab, Unit.PointAhead(Vector2.UnitX), _projectilesContainer.Object);
        var hit = CreateSkillHit(target, SA.EivaMistyStepDamage);
        return phantom.StartRoutine(phantom.ProcessAttack(target, hit, Unit.UnitType == UnitType.Enemy));
    }

    void ProcessMistyStepFinish()
    {
        // Null means that she never left or is already back, so a second call does nothing.
        if (_attackStartUnitPosition is not { } home) return;

        _attackStartUnitPosition = null;
        Fade(1, home);
        _unitOnBodyVFXBehaviour.EnableAndPlayVFX();
    }

    void Fade(float alpha, Vector2 place)
    {
        Owner.PlayEffect(_mistEffect);
        _groupAlphaSpriteRenderer.TweenAlpha(alpha, FadeSeconds);
        // The slip may still be running when she is called home, and two moves would pull at her
        // position.
        Unit.Transform.KillTweens();
        Unit.Transform.MoveTo(place, FadeSeconds);
    }
}
