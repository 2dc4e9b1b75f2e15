/*
 * Guards its carrier by zeroing hits before they land, and bursts when it goes. OnApplied hooks
 * the target's damage event, OnBeforeTakeDamage absorbs a hit and pays for it, and OnRemoved
 * unhooks, records, hides the flames and may explode. WardRecord is written on apply, on a change
 * of stacks and on removal, so the stored charges follow the live ones.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Suna;

/// <summary>The charges of a fire shield.</summary>
public sealed class FireShieldEffectParameters(int stackCount, int maxStacks = -1) : StatusEffectParameters(stackCount, maxStacks);

/// <summary>Swallows a whole hit for each charge. However it ends, it bursts over those nearby if its carrier has learned that.</summary>
public sealed class FireShieldEffectBehaviour : StatusEffectBehaviour
{
    const float ExplosionRadius = 2.5f;

    public string? FireShieldExplosionEffectPrefab;

    FireShieldVFXBehaviour _fireShieldEffect;
    string? _explosionSound;

    AttackablesContainer _attackablesContainer;
    DamageInstance.Factory _damageInstanceFactory;

    void Construct(AttackablesContainer attackables, DamageInstance.Factory damage)
    {
        _attackablesContainer = attackables;
        _damageInstanceFactory = damage;
    }

    public override void OnApplied()
    {
        base.OnApplied();
        Target.OnBeforeTakeDamage += OnBeforeTakeDamage;
        WardRecord.Write(this);
        _fireShieldEffect.ShowShield(Target);
    }

    protected override void OnStacksChanged() => WardRecord.Write(this);

    protected override void OnRemoved()
    {
        // First, or what a thorny enemy returns of the burst would strike the broken shield.
        Target.OnBeforeTakeDamage -= OnBeforeTakeDamage;
        // For a stopped shield this notes 0 charges. If the carrier is inactive, Write returns
        // early and the old count stays for a later restore; the burst below is skipped on the
        // same condition.
        WardRecord.Write(this);
        _fireShieldEffect.HideShield();
        if (Target.IsActiveAndEnabled) Explode();
        base.OnRemoved();
    }

    void OnBeforeTakeDamage(DamageInstance hit)
    {
        // The hit itself is changed, so whoever goes on resolving it sees no damage and the
        // absorbed mark.
        hit.Damage = 0;
        hit.IsAbsorbed = hit.IgnoreHitAnimation = true;
        TargetUnit.FlashCards(SA.SunnaFireShieldHitAmount);
        _fireShieldEffect.GetHit(Target);
        ReduceTurnDuration();
    }

    void Explode()
    {
        var damage = TargetUnit.AttackTimes(SA.SunnaFireShieldExplosionDamage);
        // No explosion stat means no damage, and then no effect, sound or card flash either.
        if (damage <= 0) return;

        Target.PlayEffect(FireShieldExplosionEffectPrefab);
        _audioService.PlaySfx(_explosionSound);
        TargetUnit.FlashCards(SA.SunnaFireShieldExplosionDamage);
        // Enemies get a DamageInstance apiece, with the damage worked out once above.
        foreach (var enemy in _attackablesContainer.GetOpposingUnitsAround(Target, ExplosionRadius))
        {
            _damageInstanceFactory.Create(Target, enemy, damage, _damageTags.SkillDamageTag).ResolveDamage();
        }
    }
}
