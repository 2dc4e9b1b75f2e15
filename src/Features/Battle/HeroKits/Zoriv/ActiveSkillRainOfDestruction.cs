using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Zoriv;

/// <summary>By chance a seal opens in the sky and rains skulls; each that lands hurts all enemies by its share of the damage.</summary>
public sealed class ActiveSkillRainOfDestruction : UnitActionBehaviour, ISpawnPassiveIconOnUse
{
    const float PauseBefore = 0.5f;
    const float PauseAfter = 1.5f;

    string? _icon;
    Template<ProjectileBehaviour> _projectile;

    /// <summary>How far the meteors scatter around the middle of the enemies.</summary>
    float _meteoriteFallSpread = 1;

    /// <summary>Seconds from the first meteor to the last.</summary>
    float _meteoriteFallSummonDuration = 1;

    /// <summary>Seconds that one meteor falls.</summary>
    float _fallSpeed = 1;

    /// <summary>Where a meteor starts, forward and up from where it lands.</summary>
    Vector2 _deltaSpawnPoint;

    string _skyEffect = "zo-sky-seal";

    /// <summary>Shown on every enemy at each landing.</summary>
    string? _impactEffect;

    string? _castSound;

    AttackablesContainer _attackables;
    ProjectilesContainer _projectiles;
    DamageInstance.Factory _damage;
    IAudioService _audio;

    public UnitBehaviour IconSpawnerUnit => Unit;
    public string? PassiveSpawnIcon => _icon;

    int EnemyCount => _attackables.GetOpposingAttackablesByType(Unit.UnitType).Count;
    int MeteorCount => Math.Max((int)Unit.GetStat(SA.RainOfDestructionMeteorCount), 1);
    Vector2 FromTheSky => _deltaSpawnPoint with { X = _deltaSpawnPoint.X * Unit.Forward() };

    void Construct(AttackablesContainer attackables, ProjectilesContainer projectiles, DamageInstance.Factory damage, IAudioService audio)
    {
        (_attackables, _projectiles, _damage, _audio) = (attackables, projectiles, damage, audio);
    }

    public override bool CanUse() => base.CanUse() && EnemyCount > 0 && World.Random.RollPercent(Unit.GetStat(SA.RainOfDestructionChance));

    public override IEnumerator OnAttackCoroutine()
    {
        yield return PerformRainOfDestruction();
        yield return Wait.Seconds(PauseAfter);
    }

    IEnumerator PerformRainOfDestruction()
    {
        var delays = GenerateMeteoritesSpawnTime();
        Unit.FlashCards(SA.RainOfDestructionChance);

        // The cast fills the wait, so that the first skull leaves the seal as the staff comes down.
        Unit.Animation.PlayUntilAction(Unit.Animation.SpecialAttackAnimation);
        _audio.PlaySfx(_castSound);
        World.Effects.Play(_skyEffect, _attackables.GetMiddleOfOpponents(Unit) + FromTheSky, Unit.Forward());

        foreach (var delay in delays.Prepend(PauseBefore))
        {
            yield return Wait.Seconds(delay);
            if (EnemyCount == 0) yield break;
            StartRoutine(CreateProjectileAndFire());
        }
    }

    List<float> GenerateMeteoritesSpawnTime()
    {
        var draws = Enumerable.Range(1, MeteorCount - 1).Select(_ => World.Random.Range(0.1f, 0.9f)).ToList();
        var sum = draws.Sum();
        return draws.ConvertAll(draw => _meteoriteFallSummonDuration * draw / sum);
    }

    IEnumerator CreateProjectileAndFire()
    {
        var landing = _attackables.GetMiddleOfOpponents(Unit) + GenerateRandomVector(_meteoriteFallSpread);
        var meteor = _projectiles.Create(_projectile, landing + FromTheSky);
        meteor.Speed = FromTheSky.Length() / _fallSpeed;
        yield return meteor.StartRoutine(meteor.FireAtPositionFake(landing));
        _attackables.StrikeAllOpponents(Unit, CreateDamageInstance);
    }

    Vector2 GenerateRandomVector(float spread)
    {
        var x = World.Random.Range(-1.66f * spread, 1.66f * spread);
        return new Vector2(EnemyCount == 1 ? x / 2 : x, World.Random.Range(-spread / 5, spread / 5) - 0.3f);
    }

    DamageInstance CreateDamageInstance(AttackableBehaviour target)
    {
        var hit = _damage.Create(Owner, target, Unit.AttackTimes(SA.RainOfDestructionDamage) / MeteorCount, DamageTags.SkillDamageTag);
        (hit.CanMiss, hit.ImpactEffect, hit.IgnoreHitSoundEffect) = (false, _impactEffect, true);
        return hit;
    }
}
