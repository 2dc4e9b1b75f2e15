/*
 * Runs one attack as a coroutine: it picks a random enemy, fades the unit out, sets it behind the
 * enemy for a single stab and brings it back to the remembered place. Puff joins the fade with its
 * effect and sound, and StandAt sets place and facing together while he is unseen. Most pauses go
 * through Beat, which ties them to the speed of the crouch clip. The finally block restores place
 * and visibility if the move is broken off.
 */
using System.Collections;
using Brimvale.Engine.Animation;
using Brimvale.Engine.Drawing;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Rogue;

/// <summary>By chance Rogue vanishes, stands behind any enemy, stabs it and is back.</summary>
public sealed class ActiveSkillBackstab : RogueSkill
{
    const float FadeSeconds = 0.12f;
    const float Behind = 0.7f;
    const float Reach = 0.45f;
    const float Aside = 0.2f;
    const float PauseAtHome = 0.2f;

    static readonly Vector2 EdgeMargin = new(0.55f, 0.2f);
    static readonly Color StabColor = new(1, 0, 0, 1);

    /// <summary>The crouch before he goes; its speed is also that of the whole move.</summary>
    UnitClip _backstab;

    UnitClip _stabAnimation;
    GroupAlphaSpriteRenderer _groupAlphaSpriteRenderer;

    /// <summary>His health bar, which goes with him.</summary>
    SortingGroup _overhead;

    string? _damageParticleSystem;
    string? _disappearParticleSystem;
    string? _appearParticleSystem;
    string? _backstabPuffSFX;
    string? _backstabOnHitSFX;

    LevelBounds _bounds;

    protected override StatAttribute Chance => SA.RogueBackstabChance;

    void Construct(LevelBounds bounds) => _bounds = bounds;

    public override IEnumerator OnAttackCoroutine()
    {
        Unit.FlashCards(Chance);
        yield return Wait.Seconds(PauseBeforeSkill);
        // Checked after the pause, because the last enemy may fall during it and the pick below
        // needs at least one.
        if (Enemies.Count == 0) yield break;

        var (target, home) = (World.Random.Pick(Enemies), Unit.Transform.Position);
        try
        {
            Unit.Animation.PlayUntilAction(_backstab);
            yield return Beat(0.1f);
            Puff(isVisible: false);
            yield return Beat(0.2f);
            // The target may be destroyed while he fades out; then he skips the stab and simply
            // reappears at home.
            if (!target.IsDestroyed) yield return StabFromBehind(target);

            StandAt(home, Unit.Forward());
            yield return Wait.Seconds(PauseAtHome);
            Puff(isVisible: true);
            yield return Wait.Seconds(PauseAtHome);
        }
        finally
        {
            // Thorns may fell him on the way.
            if (Unit.IsActiveAndEnabled)
            {
                // After a full run this changes nothing. It matters when the routine is left
                // early, while he may be invisible and behind an enemy. A unit that is no longer
                // active is left as it is.
                StandAt(home, Unit.Forward());
                FadeTo(1);
            }
        }
    }

    IEnumerator StabFromBehind(AttackableBehaviour target)
    {
        // Large enemies push him further out: a body radius of 0.2 gives the minimum of 0.7, a
        // radius of 0.5 gives 0.95. The product with the forward direction mirrors both parts of
        // the offset for a unit facing the other way.
        var offset = new Vector2(MathF.Max(Behind, target.BodyRadius + Reach), -Aside) * Unit.Forward();
        var place = target.Transform.Position + offset;

        // Only the sides and the lower edge would hide him; a flyer may be above the field.
        var inside = _bounds.Clamp(place, EdgeMargin);
        // Taking the greater height undoes the clamp at the top only. With limits of -2 and 4, a
        // place at 5 is clamped to 4 but set back to 5, while one at -3 stays at -2. He faces
        // against his forward direction, towards the enemy's back.
        StandAt(inside with { Y = MathF.Max(inside.Y, place.Y) }, -Unit.Forward());
        yield return Beat(0.2f);

        Puff(isVisible: true);
        var windUp = Unit.Animation.GetAnimationEventTime(_stabAnimation.Name, ClipEvents.Action) / _stabAnimation.Speed;
        // Times the blow to fall half a beat-second after he appears. With both speeds at 1 and
        // the action event at 0.3, he waits 0.2 seconds and the stab's own 0.3 complete the 0.5.
        yield return Wait.Seconds(0.5f / _backstab.Speed - windUp);
        // Tested again, since the enemy may be destroyed while he waits; he then vanishes without
        // stabbing.
        if (!target.IsDestroyed)
        {
            yield return Unit.Animation.PlayUntilAction(_stabAnimation);
            Stab(target);
            yield return Beat(0.5f);
        }

        Puff(isVisible: false);
        yield return Beat(0.2f);
    }

    void Stab(AttackableBehaviour target)
    {
        var hit = CreateHit(target, SA.RogueBackstabDamage);
        (hit.CanMiss, hit.DamageColor) = (false, StabColor);
        (hit.ImpactEffect, hit.ImpactSound) = (_damageParticleSystem, _backstabOnHitSFX);
        hit.ResolveDamage();
    }

    /// <summary>
    /// At a clip speed of 2, a beat of 0.2 lasts 0.1 seconds. The pauses at home are plain seconds
    /// and do not shrink with it.
    /// </summary>
    Wait Beat(float seconds) => Wait.Seconds(seconds / _backstab.Speed);

    void StandAt(Vector2 place, int facing)
    {
        Unit.Transform.Position = place;
        Unit.FaceUnit(isRight: facing > 0);
    }

    void Puff(bool isVisible)
    {
        FadeTo(isVisible ? 1 : 0);
        Owner.PlayEffect(isVisible ? _appearParticleSystem : _disappearParticleSystem);
        _audio.PlaySfx(_backstabPuffSFX);
    }

    /// <summary>
    /// The body and the health bar fade over the same time. The bar's earlier tween is killed
    /// first, or a fade out and a fade in that overlap would both write its alpha.
    /// </summary>
    void FadeTo(float alpha)
    {
        _groupAlphaSpriteRenderer.TweenAlpha(alpha, FadeSeconds);
        World.Tweens.Kill(this);
        World.Tweens.To(() => _overhead.Alpha, value => _overhead.Alpha = value, alpha, FadeSeconds).BoundTo(this);
    }
}
