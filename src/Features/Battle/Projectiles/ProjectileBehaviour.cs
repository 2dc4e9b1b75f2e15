using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Projectiles;

/// <summary>Carries one hit to its victims. Initialise it, then start one of its fire routines on it; each ends by destroying it.</summary>
public partial class ProjectileBehaviour : Component
{
    const float AimHeight = 0.7f;
    const float SkinShare = 0.7f;

    /// <summary>Units a second.</summary>
    public float Speed = 4;

    /// <summary>The highest that its arc gets; zero flies straight.</summary>
    public float ParabolaHeight;

    /// <summary>Fired at a position, it hits those nearer than this to its path.</summary>
    public float HitRadius = 0.5f;

    /// <summary>Aims at the feet.</summary>
    public bool IsGroundProjectile;

    /// <summary>On arrival it hits everyone within <see cref="SplashRadius"/> instead of its target.</summary>
    public bool IsSplash;

    public float SplashRadius = 0.5f;

    protected IAudioService _audioService;
    protected AttackablesContainer _attackablesContainer;

    GameConfig _config;

    /// <summary>A unit is about to take this projectile's damage.</summary>
    public event Action<AttackableBehaviour> OnProjectileDamageApply = delegate { };

    public ProjectileData Data { get; private set; }
    public DamageInstance DamageInstance => Data.DamageInstance;
    public UnitType TargetType => Data.TargetType;
    public AttackableBehaviour? Target { get; protected set; }
    public int HitCount { get; private set; }

    public float FactoredSpeed => _config.GameSpeedUpConfig is { SpeedUpSmallDelaysAndSpeed: true } speedUp
        ? Speed * MathF.Max(speedUp.ProjectilesSpeedFactor, 1)
        : Speed;

    /// <summary>What it was made from, for its copies.</summary>
    internal Template Template { get; set; }

    void Construct(IAudioService audio, AttackablesContainer attackables, GameConfig config)
    {
        _audioService = audio;
        _attackablesContainer = attackables;
        _config = config;
    }

    public virtual void InitializeProjectile(ProjectileData projectileData) => Data = projectileData;

    /// <summary>Flies to where the target stands now and hits it on arrival, whatever lies between.</summary>
    public IEnumerator FireAtTarget(AttackableBehaviour? target)
    {
        Target = target;
        ShowLaunch();
        yield return FlyProjectileTowardsTargetAndApplyDamage(target);
        SelfDestroy();
    }

    /// <summary>Flies to a point and hits the first unit on its path, or every one if it penetrates.</summary>
    public IEnumerator FireAtPosition(Vector2 shootPosition, bool isPenetratingProjectile)
    {
        _shootPosition = shootPosition;
        ShowLaunch();
        BeginSweep(isPenetratingProjectile);
        yield return FlyProjectileToPosition();
        SelfDestroy();
    }

    /// <summary>Flies to a point only for show; it needs no data.</summary>
    public IEnumerator FireAtPositionFake(Vector2 shootPosition)
    {
        _shootPosition = shootPosition;
        ShowLaunch();
        yield return FlyProjectileToPosition();
        ShowImpactAt(GetTargetPosition());
        SelfDestroy();
    }

    public void SelfDestroy()
    {
        _isSweeping = false;
        World.Tweens.Kill(this);
        Object.Destroy();
    }

    /// <summary>Makes this new projectile the twin of one in flight, without announcing it.</summary>
    protected void CopyFrom(ProjectileBehaviour original)
    {
        Data = original.Data.CreateCopy();
        (Speed, ParabolaHeight, HitRadius) = (original.Speed, original.ParabolaHeight, original.HitRadius);
        (IsSplash, SplashRadius, HitCount) = (original.IsSplash, original.SplashRadius, original.HitCount);
        OverrideParticle(original.ProjectileParticles, original.ImpactParticles, original.MuzzleParticles,
            original._particleOverridePriority);
    }

    public virtual Vector2 GetOffsetFromUnitBase() => new(0, IsGroundProjectile ? 0 : AimHeight);

    protected virtual Vector2 GetExtraTargetOffset() => Vector2.Zero;

    protected virtual Vector2 GetTargetPosition()
    {
        if (Target == null) return _shootPosition + GetExtraTargetOffset();

        // A shot lands on the near side of a body, where a parry can meet it; a burst keeps its middle.
        var middle = Target.GetUnitBodyPosition() + GetOffsetFromUnitBase() + GetExtraTargetOffset();
        var skin = IsSplash ? 0 : Target.BodyRadius * SkinShare;
        return middle with { X = Maths.MoveTowards(middle.X, Transform.Position.X, skin) };
    }

    protected virtual IEnumerator FlyProjectileTowardsTargetAndApplyDamage(AttackableBehaviour? target)
    {
        var aim = GetTargetPosition();
        yield return FlyProjectileToPosition();
        Arrive(aim);
    }

    protected void Arrive(Vector2 hitPosition)
    {
        if (IsRedirected) return;

        if (IsSplash) DealSplashDamage(hitPosition);
        else HitTarget(hitPosition);
    }

    protected virtual void HitTarget(Vector2 hitPosition)
    {
        HitCount++;
        SpawnImpactParticles(hitPosition);
        DealDamage();
        ApplyEffects(DamageInstance, Target);
    }

    protected virtual void DealDamage()
    {
        if (!AttackableBehaviour.IsAlive(Target)) return;

        DamageInstance.Target = Target;
        OnProjectileDamageApply(Target);
        DamageInstance.ResolveDamage();
    }

    void DealSplashDamage(Vector2 hitPosition)
    {
        ShowImpactAt(hitPosition);
        foreach (var victim in _attackablesContainer.GetUnitsInsideACircle(TargetType, hitPosition, SplashRadius))
        {
            var hit = DamageInstance.CreateCopy();
            hit.Target = victim;
            hit.ResolveDamage();
            ApplyEffects(hit, victim);
        }
    }

    void ApplyEffects(DamageInstance hit, AttackableBehaviour? victim)
    {
        if (hit.IsMissed || !AttackableBehaviour.IsAlive(victim)) return;

        foreach (var effect in Data.StatusEffects) victim.StatusEffects.AddStatusEffect(effect, hit.Source);
    }
}
