/*
 * Deals the area damage of a bursting kunai. The caller passes the spot to
 * ExplodeKunaiAndDealDamage, which plays the burst and resolves a separate hit on each opposing
 * unit in the circle. Construct has to run first, as the sound, the search and the hits all come
 * from its services.
 */
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Yasuhiro;

/// <summary>The burst of a powder kunai, which hurts nearly the whole enemy side. It does nothing in a turn.</summary>
public sealed class SamuraiExplosiveKunaisBehaviour : UnitActionBehaviour
{
    const float ExplodeRadius = 3.5f;
    static readonly Vector2 BurstHeight = new(0, 0.5f);

    string _explodeEffect;
    float _explodeEffectScale = 1;
    string? _explodeSound;

    /// <summary>The impact on each who is caught in it.</summary>
    string? _scorchEffect;

    DamageInstance.Factory _damage;
    AttackablesContainer _attackables;
    IAudioService _audio;

    void Construct(DamageInstance.Factory damage, AttackablesContainer attackables, IAudioService audio)
    {
        _damage = damage;
        _attackables = attackables;
        _audio = audio;
    }

    public void ExplodeKunaiAndDealDamage(Vector2 position)
    {
        _audio.PlaySfx(_explodeSound);
        Unit.FlashCards(SA.SamuraiExplosiveKunaiDamage);
        World.Effects.Play(_explodeEffect, position + BurstHeight).Scaled(_explodeEffectScale);

        // The stat is a percentage of his attack: attack 200 and a stat of 150 give 300. It is
        // worked out before the loop, so every hit starts from the same number.
        var damage = Unit.GetAttack() * Unit.GetStat(SA.SamuraiExplosiveKunaiDamage) / 100;
        foreach (var enemy in _attackables.GetUnitsInsideACircle(UnitBehaviour.GetOppositeUnitType(Unit.UnitType), position, ExplodeRadius))
        {
            var hit = _damage.Create(Unit.GetAttackable(), enemy, damage, DamageTags.SkillDamageTag);
            hit.CanCrit = false;
            hit.ImpactEffect = _scorchEffect;
            // The burst has already played its one sound for the whole group.
            hit.IgnoreHitSoundEffect = true;
            hit.ResolveDamage();
        }
    }
}
