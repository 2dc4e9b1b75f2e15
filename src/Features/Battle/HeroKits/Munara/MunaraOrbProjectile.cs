using System.Collections;
using Brimvale.Engine.Drawing;
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Munara;

public enum OrbState
{
    Idle,
    InFlight,
    InLevitation,
    InComeback,
    InWaitingSpread,
}

/// <summary>One of Munara's orbs: it strikes, hangs over its victim, and circles back into its holder.</summary>
public sealed partial class MunaraOrbProjectile : ProjectileBehaviour
{
    const int StunTurns = 2;
    const int MostStunTurns = 6;

    Template _stunEffectPrefab;

    /// <summary>The resting look; in flight it has that of any projectile.</summary>
    SpriteRenderer _visualOrbIdle;

    /// <summary>The resting looks, which the orbs take in turns.</summary>
    List<string> _idleDrawings = [];

    /// <summary>The effect where it lands as a splash.</summary>
    string _splashEffect;

    UnitBehaviour _unit;
    float _stunChance;

    public Transform OrbHolder { get; private set; }
    public OrbState OrbState { get; private set; }
    public bool HasComeBackCompleted => OrbState == OrbState.Idle;

    /// <param name="holder">Its place on the ring.</param>
    /// <param name="number">How many orbs were made before it.</param>
    public void SetOrbHolder(Transform holder, int number)
    {
        OrbHolder = holder;
        _visualOrbIdle.Drawing = _idleDrawings[number % _idleDrawings.Count];
    }

    /// <summary>Strikes and rises over the target, where it waits for <see cref="ComeBack"/>; the routine ends when it is up.</summary>
    public Routine FireTargetAndComeBack(AttackableBehaviour target, UnitBehaviour unit, float stunChance)
    {
        KillOrbitalReturn();
        (Target, _unit, _stunChance) = (target, unit, stunChance);
        OrbState = OrbState.InFlight;
        return StartRoutine(Strike(target));
    }

    // Its light stays on top while the ring turns.
    protected override void OnLateUpdate() => _visualOrbIdle.Transform.Rotation = 0;

    protected override IEnumerator FlyProjectileTowardsTargetAndApplyDamage(AttackableBehaviour? target)
    {
        var aim = GetTargetPosition();
        yield return FlyProjectileToPosition();
        if (IsSplash) DealSplashDamageWithStun(aim);
        else Arrive(aim);
    }

    protected override void DealDamage()
    {
        base.DealDamage();
        TryApplyStun(Target);
    }

    IEnumerator Strike(AttackableBehaviour target)
    {
        var targetPosition = target.Transform.Position;
        Transform.Rotation = 0;
        _audioService.PlaySfx(ShootSound);
        SpawnMuzzleParticles();
        SwitchOrbVisual(big: true);
        yield return FlyProjectileTowardsTargetAndApplyDamage(target);

        SwitchOrbVisual(big: false);
        yield return FloatingAboveAfterHit(targetPosition);
        OrbState = OrbState.InLevitation;
    }

    void DealSplashDamageWithStun(Vector2 center)
    {
        if (IsRedirected) return;

        World.Effects.Play(_splashEffect, center);
        foreach (var victim in _attackablesContainer.GetUnitsInsideACircle(TargetType, center, SplashRadius))
        {
            var hit = DamageInstance.CreateCopy();
            (hit.Target, hit.ImpactEffect, hit.ImpactSound) = (victim, ImpactParticles, HitSound);
            hit.ResolveDamage();
            if (!hit.IsMissed) TryApplyStun(victim);
        }
    }

    void TryApplyStun(AttackableBehaviour? victim)
    {
        if (!AttackableBehaviour.IsAlive(victim) || !World.Random.RollChance(_stunChance)) return;
        victim.Afflict(_stunEffectPrefab, _unit.GetAttackable(), StunTurns, MostStunTurns);
        _unit.FlashCards(SA.MunaraStunChance);
    }

    void SwitchOrbVisual(bool big)
    {
        _visualOrbIdle.Object.SetActive(!big);
        if (!big) DespawnProjectileParticles();
    }
}
