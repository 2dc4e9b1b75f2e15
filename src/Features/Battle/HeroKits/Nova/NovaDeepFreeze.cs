/*
 * Strikes one enemy per cast with damage and a freeze. CanUse rolls the chance, PerformAttack runs
 * the casts through Multicast, and each CastSkill picks a target of its own. The blow itself is
 * CastDeepFreeze, passed as a callback to the attack animation.
 */
using System.Collections;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Nova;

/// <summary>By chance a glacier breaks out under an enemy who can still move: it hurts, and holds it for so many turns.</summary>
public sealed class NovaDeepFreeze : CastSkillAction
{
    UnitClip _actionAnimation;
    Template _freezeEffectPrefab;
    string? _attackSFX;
    string? _hitEffect;
    string? _muzzleEffect;

    /// <summary>The tip of her staff: forward and up from her feet.</summary>
    Vector2 _muzzleEffectSpawnPoint;

    public override bool CanUse() => CanUseWithChance((float)Unit.GetStat(SA.NovaDeepFreezeChance));

    protected override IEnumerator PerformAttack()
    {
        yield return base.PerformAttack();
        Unit.FlashCards(SA.NovaDeepFreezeChance);
        Unit.FlashCards(SA.SkillCastExtraChance);
        yield return Multicast(SA.SkillMulticastAmount, CastSkill);
    }

    IEnumerator CastSkill()
    {
        // Chosen again for each cast, so a second one can move on to another enemy once the first
        // is frozen. If all are frozen, the usual target is struck again.
        Target = GetNotFrozenTarget() ?? GetTarget();
        return PlayAttackAction(Unit.Animation, _actionAnimation, isBonus: false, CastDeepFreeze);
    }

    AttackableBehaviour? GetNotFrozenTarget()
    {
        var freeze = Unit.UnitEffectsBehaviour.GetEffectType(_freezeEffectPrefab);
        // Null when every enemy already has this kind of effect, which sends CastSkill to its
        // fallback.
        return Enemies.Find(enemy => !enemy.HasStatusEffect(freeze));
    }

    void CastDeepFreeze()
    {
        // The target was picked before the animation and may have died since, or there may have
        // been none.
        if (!AttackableBehaviour.IsAlive(Target)) return;

        _audioService.PlaySfx(_attackSFX);
        if (_muzzleEffect != null) World.Effects.Play(_muzzleEffect, Unit.GetPointOnBody(_muzzleEffectSpawnPoint));
        Target.PlayEffect(_hitEffect);
        Unit.FlashCards(SA.NovaDeepFreezeDamage);

        var hit = CreateSkillHit(Target, SA.NovaDeepFreezeDamage);
        hit.ImpactEffect = "";
        hit.ResolveDamage();
        // Comes after the damage, so this hit does not profit from its own freeze. The cast drops
        // fractions: a stat of 2.9 holds for 2 turns.
        Target.Afflict(_freezeEffectPrefab, Owner, (int)Unit.GetStat(SA.NovaDeepFreezeDuration));
    }
}
