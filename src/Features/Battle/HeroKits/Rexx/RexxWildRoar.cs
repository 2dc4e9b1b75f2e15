using System.Collections;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Rexx;

/// <summary>By chance Rexx roars at the nearest enemy: that hurts and stuns it, and throws those around it aside.</summary>
public sealed class RexxWildRoar : CastSkillAction
{
    const float FlightSeconds = 0.1f;
    const float PauseAfter = 0.2f;

    UnitClip _rexxWildRoarAnimation;
    Template _stunEffect;

    /// <summary>Starts with the clip, and has the wave in it.</summary>
    string? _visualEffect;

    string? _hitEffect;
    string? _rexxRoarSound;

    /// <summary>Those this near to the target are pushed until they are <see cref="_pushDistance"/> from it.</summary>
    float _pushRadius = 1.2f;

    float _pushDistance = 1.5f;
    float _pushDuration = 0.2f;

    public override bool CanUse() => base.CanUse() && World.Random.RollPercent(Unit.GetStat(SA.RexxWildRoarChance));

    protected override IEnumerator PerformAttack()
    {
        yield return Wait.Seconds(PauseBeforeCast);
        yield return Roar();
        yield return base.PerformAttack();
    }

    IEnumerator Roar()
    {
        if (GetTarget() is not { } target) yield break;

        _audioService.PlaySfx(_rexxRoarSound);
        Unit.FlashCards(SA.RexxWildRoarChance);
        Unit.FlashCards(SA.RexxWildRoarDamage);
        Owner.PlayEffect(_visualEffect);
        Unit.Animation.PlayToIdleAnimation(_rexxWildRoarAnimation, isBonusAction: false, out var callbackTime, out var clipTime);
        yield return Wait.Seconds(callbackTime);
        if (!AttackableBehaviour.IsAlive(target)) yield break;

        yield return Wait.Seconds(FlightSeconds);
        HitTarget(target);
        PushOthersAway(target);
        yield return Wait.Seconds(MathF.Max(clipTime - callbackTime - FlightSeconds, 0) + PauseAfter);
    }

    void HitTarget(AttackableBehaviour target)
    {
        var hit = CreateSkillHit(target, SA.RexxWildRoarDamage);
        (hit.CanMiss, hit.ImpactEffect) = (false, _hitEffect);
        hit.ResolveDamage();
        if ((int)Unit.GetStat(SA.RexxWildRoarStunDuration) is var turns and > 0) target.Afflict(_stunEffect, Owner, turns);
    }

    void PushOthersAway(AttackableBehaviour target)
    {
        foreach (var other in _attackablesContainer.GetUnitsAround(target, _pushRadius))
        {
            var away = other.Transform.Position - target.Transform.Position;
            if (!other.TryGetUnitBehaviour(out var unit) || !unit.IsKnockable() || away.Length() > _pushDistance) continue;

            // The unit's own field rather than the level's bounds, which would pull a flyer down.
            var (field, end) = (unit.Footing.Field, other.Transform.Position + away.Normalized() * (_pushDistance - away.Length()));
            end = Vector2.Clamp(end, field.Min, field.Max);
            other.Transform.MoveLocalTo(other.Transform.ToParentSpace(end), _pushDuration).Eased(Ease.EaseOutCubic);
        }
    }
}
