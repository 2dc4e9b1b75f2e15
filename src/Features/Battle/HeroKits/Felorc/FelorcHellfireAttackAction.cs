/*
 * Casts for 0.3 s, then resolves one hit on each enemy. PerformAttack starts the cast effect and a
 * delayed sound, waits, and runs the base routine last. The size of a hit depends on its target,
 * so CreateDamageInstance is called afresh for each.
 */
using System.Collections;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Felorc;

/// <summary>In every turn, burns a share of each enemy's full health.</summary>
public sealed class FelorcHellfireAttackAction : CastSkillAction
{
    const float CastSeconds = 0.3f;
    const float SoundLatency = 0.375f;

    string _hellfireCastFX;
    string _damageImpactFX;
    string? _hellfireSound;

    protected override IEnumerator PerformAttack()
    {
        World.Tweens.Call(SoundLatency, () => _audioService.PlaySfx(_hellfireSound)).BoundTo(this);
        Owner.PlayEffect(_hellfireCastFX);
        Unit.FlashCards(SA.FelorcHellfireMaxHPPercent);
        yield return Wait.Seconds(CastSeconds);

        ApplyFXAndDamageToEnemies();
        yield return base.PerformAttack();
    }

    void ApplyFXAndDamageToEnemies()
    {
        // Reverse buffers the enemies before the first hit, so one that leaves the list as it dies
        // doesn't upset the loop.
        foreach (var enemy in Enumerable.Reverse(Enemies))
        {
            enemy.PlayEffect(_damageImpactFX);
            CreateDamageInstance(enemy).ResolveDamage();
        }
    }

    DamageInstance CreateDamageInstance(AttackableBehaviour target)
    {
        var percent = Unit.GetStat(SA.FelorcHellfireMaxHPPercent);
        var resists = target.GetStat(SA.BossStats.HighDamageReduction) > 0;
        // With percent 10, a target of 2000 full health gets a hit of 200. One with
        // HighDamageReduction is measured by the hero's attack instead: attack 100 gives 500.
        var hit = CreateSkillHit(target, resists ? Unit.GetAttack() * percent / 2 : target.GetMaxHealth() * percent / 100);
        hit.CanBeBlocked = hit.CanCrit = false;
        hit.ImpactEffect = hit.ImpactSound = "";
        return hit;
    }
}
