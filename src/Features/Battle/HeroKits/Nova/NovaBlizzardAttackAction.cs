using System.Collections;
using Brimvale.Features.Battle.Units;
using Brimvale.Features.Pooling;

namespace Brimvale.Features.Battle.HeroKits.Nova;

/// <summary>By chance Nova calls a storm. Each wave of hail deals a share of its damage to every enemy, wherever the stones fall.</summary>
public sealed class NovaBlizzardAttackAction : CastSkillAction
{
    const float LongestStagger = 0.12f;

    UnitClip _attackAnimationClip;
    string? _muzzleEffect;
    Vector2 _muzzleEffectSpawnPoint;

    /// <summary>The middle of the storm: forward and up from her feet.</summary>
    Vector2 _blizzardTargetCenter;

    /// <summary>Where a stone starts, from where it lands.</summary>
    Vector2 _blizzardSpawnPointOffset;

    string? _cloudEffect;
    string? _cloudSound;
    Template _projectile;

    /// <summary>Follows a stone and fades after it.</summary>
    Template<SimpleVFXFollower> _projectileTrail;

    string _impactParticles;
    string? _hitEffect;
    float _projectileSpawnRadius;
    int _projectilesAmountPerWave;
    int _projectilesWaveAmount = 1;
    float _projectileSpeed;
    Ease _projectileEase = Ease.Linear;
    float _projectileSpawnDelayBetweenWaves;
    string? _sfxOnWaveStart;
    string? _sfxOnHit;

    SimplePool _pool;

    float FlightSeconds => _blizzardSpawnPointOffset.Length() / _projectileSpeed;

    Vector2 Mirror => new(Unit.Forward(), 1);

    Vector2 Center => Unit.PointAhead(_blizzardTargetCenter);

    void Construct(SimplePool pool) => _pool = pool;

    public override bool CanUse() => base.CanUse() && World.Random.RollChance(Unit.GetStat(SA.NovaBlizzardChance));

    protected override IEnumerator PerformAttack()
    {
        Unit.FlashCards(SA.NovaBlizzardChance);
        yield return Multicast(SA.SkillMulticastAmount, CastSkill);
        yield return base.PerformAttack();
    }

    IEnumerator CastSkill()
    {
        yield return Unit.Animation.PlayUntilAction(_attackAnimationClip);
        if (_muzzleEffect != null) World.Effects.Play(_muzzleEffect, Unit.GetPointOnBody(_muzzleEffectSpawnPoint));
        if (_cloudEffect != null) World.Effects.Play(_cloudEffect, Center, Unit.Forward());
        _audioService.PlaySfx(_cloudSound);

        for (var i = 0; i < _projectilesWaveAmount; i++)
        {
            StartRoutine(FireProjectilesWave());
            yield return Wait.Seconds(_projectileSpawnDelayBetweenWaves);
        }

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

        var landing = Center + World.Random.InsideUnitCircle() * new Vector2(1, 0.5f) * _projectileSpawnRadius;
        var stone = Launch(_projectile, landing + _blizzardSpawnPointOffset * Mirror, landing, FlightSeconds, _projectileEase);
        _pool.Spawn(_projectileTrail, stone.Position, _projectilesContainer.Object).StartFollowing(stone);
        World.Tweens.Call(FlightSeconds, stone.Object.Destroy);
        yield return Wait.Seconds(FlightSeconds);
        World.Effects.Play(_impactParticles, landing, Unit.Forward());
    }

    DamageInstance CreateDamageInstance(AttackableBehaviour target)
    {
        var hit = CreateSkillHit(target, SA.NovaBlizzardDamage);
        hit.Damage /= _projectilesWaveAmount;
        hit.CanMiss = false;
        (hit.ImpactEffect, hit.ImpactSound) = (_hitEffect, "");
        return hit;
    }
}
