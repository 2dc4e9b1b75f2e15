/*
 * Runs a storm in waves that may overlap. CastSkill plays the clip up to its action point, then
 * SpawnBlizzard starts each wave as a routine of its own. A wave launches its projectiles, waits
 * for one flight and strikes all opponents at once, so the pictures and the damage are tied only
 * by FlightSeconds.
 */
using System.Collections;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits;

/// <summary>A storm. Its projectiles are only for show: each wave deals a share of the damage to every enemy, wherever they fall.</summary>
public abstract class BlizzardAction : CastSkillAction
{
    /// <summary>
    /// In seconds. A projectile may land up to this much after its wave has dealt its damage.
    /// </summary>
    const float LongestStagger = 0.12f;

    UnitClip _attackAnimationClip;
    string _impactParticles;
    float _projectileSpawnRadius;
    int _projectilesAmountPerWave;
    int _projectilesWaveAmount = 1;
    float _projectileSpeed = 1;
    Ease _projectileEase = Ease.Linear;
    float _projectileSpawnDelayBetweenWaves;
    string? _sfxOnWaveStart;
    string? _sfxOnHit;

    protected abstract StatAttribute DamagePercent { get; }

    protected abstract Template Projectile { get; }

    protected abstract Vector2 Center { get; }

    /// <summary>How far and from where each projectile falls.</summary>
    protected abstract Vector2 Fall { get; }

    protected virtual string? HitEffect => _impactParticles;

    /// <summary>
    /// Distance over speed: a fall of 6 units at speed 12 takes 0.5 seconds.
    /// </summary>
    float FlightSeconds => Fall.Length() / _projectileSpeed;

    protected IEnumerator CastSkill()
    {
        yield return Unit.Animation.PlayUntilAction(_attackAnimationClip);
        ShowCall();
        yield return SpawnBlizzard();
    }

    /// <summary>Shows that the storm has been called.</summary>
    protected abstract void ShowCall();

    /// <summary>Shows the way of a projectile that has just appeared.</summary>
    protected abstract void ShowTrail(Transform projectile);

    IEnumerator SpawnBlizzard()
    {
        for (var i = 0; i < _projectilesWaveAmount; i++)
        {
            StartRoutine(FireProjectilesWave());
            yield return Wait.Seconds(_projectileSpawnDelayBetweenWaves);
        }

        // The last wave is still falling here; without this wait the cast could end before its
        // damage is dealt.
        yield return Wait.Seconds(FlightSeconds);
    }

    IEnumerator FireProjectilesWave()
    {
        _audioService.PlaySfx(_sfxOnWaveStart);
        for (var i = 0; i < _projectilesAmountPerWave; i++) StartRoutine(FireProjectile());
        yield return Wait.Seconds(FlightSeconds);

        _audioService.PlaySfx(_sfxOnHit);
        _attackablesContainer.StrikeAllOpponents(Unit, CreateDamageInstance);
    }

    IEnumerator FireProjectile()
    {
        yield return Wait.Seconds(World.Random.Value() * LongestStagger);

        // The circle is flattened to half its height: a radius of 2 reaches 2 units sideways but 1
        // up or down.
        var landing = Center + World.Random.InsideUnitCircle() * new Vector2(1, 0.5f) * _projectileSpawnRadius;
        var projectile = Launch(Projectile, landing - Fall, landing, FlightSeconds, _projectileEase);
        ShowTrail(projectile);
        World.Tweens.Call(FlightSeconds, projectile.Object.Destroy);
        yield return Wait.Seconds(FlightSeconds);
        World.Effects.Play(_impactParticles, landing, Unit.Forward());
    }

    DamageInstance CreateDamageInstance(AttackableBehaviour target)
    {
        var hit = CreateSkillHit(target, DamagePercent);
        // The waves share the total: a skill hit of 300 over 3 waves deals 100 in each.
        hit.Damage /= _projectilesWaveAmount;
        (hit.CanMiss, hit.ImpactEffect, hit.ImpactSound) = (false, HitEffect, "");
        return hit;
    }
}
