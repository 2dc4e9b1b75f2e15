/*
 * Sends the bear to its target and back with one swipe between. PerformAttack dashes to a point
 * before the target, plays the clip with Swipe as its callback and dashes home. Swipe gathers the
 * units around the target and passes them to Hit, which deals damage and may add bleeding, both
 * raised by LowHealthMultiplier. The current move is kept in _dash, so that OnAttackCleanup can
 * stop it.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Rexx;

/// <summary>A bear dashes at the nearest enemy and swipes it, and with a share of the blow all who stand near.</summary>
public sealed class BearAutoAttackAction : UnitAttackAction
{
    const float SplashRadius = 4;
    const float ShortestReach = 1;

    /// <summary>Seconds of each dash.</summary>
    float _moveDuration = 0.3f;

    Template _bleedingEffect;
    string? _attackEffect;
    string? _splashEffect;
    string? _bearSplashAttackSound;

    DamageInstance.Factory _damage;
    IAudioService _audio;
    Tween? _dash;

    /// <summary>Above 1 while the bear is hurt enough for its boost.</summary>
    public BigFloat LowHealthMultiplier
    {
        get
        {
            var boost = Unit.GetStat(SA.RexxBearLowHPBoostDamage);
            // Multiplied out instead of divided: with 1000 maximum health and a limit of 30, 299
            // is low and exactly 300 is not. A boost of 50 then gives 1.5.
            var isLow = Unit.GetCurrentHealth() * 100 < Unit.GetMaxHealth() * Unit.GetStat(SA.RexxBearLowHPBoostHPPercent);
            return boost > 0 && isLow ? 1 + boost / 100 : 1;
        }
    }

    void Construct(DamageInstance.Factory damage, IAudioService audio) => (_damage, _audio) = (damage, audio);

    protected override IEnumerator PerformAttack()
    {
        if ((Target = GetTarget()) is not { } target) yield break;

        // Home is kept in local space, in which Dash moves, and this is why the point before the
        // target goes through ToParentSpace.
        var (body, home) = (Unit.Transform, Unit.Transform.LocalPosition);
        // Radii of 0.8 and 0.9 make it stop 1.7 away, while 0.3 and 0.4 are raised to the shortest
        // reach of 1.
        var reach = MathF.Max(ShortestReach, Owner.BodyRadius + target.BodyRadius);
        yield return Dash(body.ToParentSpace(MeleeGeometry.PointBefore(target.Transform.Position, body.Position, reach)));

        // A target that dies during the dash costs the bear its swipe, but it still runs home.
        if (AttackableBehaviour.IsAlive(target))
        {
            _audio.PlaySfx(_bearSplashAttackSound);
            yield return PlayAttackAction(Unit.Animation, Unit.Animation.SpecialAttackAnimation, isBonus: false, () => Swipe(target));
        }

        yield return Dash(home);
        Unit.Animation.Idle();
    }

    protected override void OnAttackCleanup() => _dash?.Kill();

    Tween Dash(Vector2 localPosition)
    {
        Unit.Animation.Run();
        return _dash = Unit.Transform.MoveLocalTo(localPosition, _moveDuration);
    }

    void Swipe(AttackableBehaviour target)
    {
        if (target.IsDestroyed) return;

        var share = Unit.GetStat(SA.RexxBearAutoAttackSplashDamage) / 100;
        // The circle is centred on the target, which takes the full blow. The others take the
        // splash percentage, or nothing when that stat is 0.
        foreach (var victim in _attackablesContainer.GetUnitsInsideACircle(target.UnitType, target.Transform.Position, SplashRadius))
        {
            if (victim == target) Hit(victim, 1, _attackEffect);
            else if (share > 0) Hit(victim, share, _splashEffect);
        }
    }

    void Hit(AttackableBehaviour victim, BigFloat share, string? effect)
    {
        var strength = Unit.GetAttack() * LowHealthMultiplier;
        var hit = _damage.Create(Owner, victim, strength * share, DamageTags.NormalDamageTag);
        // Only the part above 100 is passed on: a stat of 150 gives 50.
        hit.ExtraCritDamage = (float)Unit.GetStat(SA.CritDamage) - 100;
        hit.ImpactEffect = effect;
        hit.ResolveDamage();

        // Taken from the strength before the splash share, so neighbours bleed as much as the
        // target: 10 percent of 200 is 20 for both. It must follow ResolveDamage, as a miss is to
        // leave no bleeding.
        var bleed = Unit.GetStat(SA.RexxBearBleedDamage) / 100 * strength;
        if (bleed > 0 && !hit.IsMissed)
            victim.StatusEffects.AddStatusEffect(_bleedingEffect, new DamageStatusEffectParameters(1, bleed), Owner);
    }
}
