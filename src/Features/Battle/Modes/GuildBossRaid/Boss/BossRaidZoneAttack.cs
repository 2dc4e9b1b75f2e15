using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.HeroKits;
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GuildBossRaid;

/// <summary>Every few turns in which the boss strikes, a storm comes down. Each of its waves hurts all heroes by its share.</summary>
public sealed class BossRaidZoneAttack : UnitAttackAction, ISpawnPassiveIconOnUse
{
    const float LongestStagger = 0.12f;

    string? _icon;
    Template _projectilePrefab;
    string? _projectileTrail;
    string? _impactParticles;
    Transform _blizzardTargetCenter;
    Transform _blizzardSpawnPointOffset;    // the point from which they fly to the centre
    float _projectileSpawnRadius;
    int _projectilesAmountPerWave;
    int _projectilesWaveAmount = 1;
    float _projectileSpeed = 1;
    Ease _projectileEase = Ease.Linear;
    float _projectileSpawnDelayBetweenWaves;
    string? _sfxOnWaveStart;
    string? _sfxOnHit;
    UnitClip _attackAnimationClip;
    Transform? _muzzleEffectSpawnPoint;
    string? _muzzleEffect;
    IAudioService _audioService;
    DamageInstance.Factory _damageInstanceFactory;
    ProjectilesContainer _projectilesContainer;
    IInstantiator _instantiator;
    int _turnCount;
    bool _attackedThisTurn;

    public UnitBehaviour IconSpawnerUnit => Unit;
    public string? PassiveSpawnIcon => _icon;

    Vector2 Fall => _blizzardTargetCenter.Position - _blizzardSpawnPointOffset.Position;
    float FlightSeconds => Fall.Length() / _projectileSpeed;

    void Construct(IAudioService audioService, DamageInstance.Factory damageInstanceFactory, ProjectilesContainer projectilesContainer,
        IInstantiator instantiator)
    {
        (_audioService, _damageInstanceFactory) = (audioService, damageInstanceFactory);
        (_projectilesContainer, _instantiator) = (projectilesContainer, instantiator);
    }

    public override void Initialize(UnitBehaviour boss)
    {
        base.Initialize(boss);
        boss.OnTurnEnded += OnTurnEnded;
        boss.OnUnitAttackActionPerformed += OnAttackPerformed;
    }

    public override bool CanUse() =>
        Unit.GetStat(SA.BossStats.SpecialProjectileAttackDelay) is var delay && delay > 0 && base.CanUse() && _turnCount >= delay;

    protected override void OnDestroyed()
    {
        if (Unit == null) return;
        Unit.OnTurnEnded -= OnTurnEnded;
        Unit.OnUnitAttackActionPerformed -= OnAttackPerformed;
    }

    protected override IEnumerator PerformAttack()
    {
        yield return CastSkill();
        yield return base.PerformAttack();
    }

    IEnumerator CastSkill()
    {
        _turnCount = 0;
        yield return Unit.Animation.PlayUntilAction(_attackAnimationClip);
        yield return SpawnBlizzard();
    }

    IEnumerator SpawnBlizzard()
    {
        if (_muzzleEffect != null && _muzzleEffectSpawnPoint != null) World.Effects.Play(_muzzleEffect, _muzzleEffectSpawnPoint);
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

        var (fall, seconds) = (Fall, FlightSeconds);
        var landing = _blizzardTargetCenter.Position + World.Random.InsideUnitCircle() * new Vector2(1, 0.5f) * _projectileSpawnRadius;
        var projectile = _instantiator.Instantiate(_projectilePrefab, _projectilesContainer.Object).Transform;
        (projectile.Position, projectile.LocalRotation) = (landing - fall, fall.Degrees());
        if (_projectileTrail != null) World.Effects.Play(_projectileTrail, projectile);
        projectile.MoveTo(landing, seconds).Eased(_projectileEase);
        World.Tweens.Call(seconds, projectile.Object.Destroy);
        yield return Wait.Seconds(seconds);
        if (_impactParticles != null) World.Effects.Play(_impactParticles, landing);
    }

    DamageInstance CreateDamageInstance(AttackableBehaviour target)
    {
        var damage = Unit.GetAttack() * Unit.GetStat(SA.BossStats.SpellDamage) * 0.01f / _projectilesWaveAmount;
        var hit = _damageInstanceFactory.Create(Owner, target, damage, DamageTags.SkillDamageTag);
        (hit.CanMiss, hit.ImpactEffect, hit.ImpactSound) = (false, _impactParticles, "");
        return hit;
    }

    void OnAttackPerformed() => _attackedThisTurn = true;

    void OnTurnEnded()
    {
        if (_attackedThisTurn) _turnCount++;
        _attackedThisTurn = false;
    }
}
