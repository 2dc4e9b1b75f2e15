/*
 * Casts a penetrating projectile in the direction of one enemy. CanUse rolls the chance, and
 * PerformAttack lets Multicast run StartSunnaFireWave, which plays the clip, builds the hit and
 * launches the wave. A cast lasts until its wave has finished flying.
 */
using System.Collections;
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Suna;

/// <summary>By chance Suna sends a wave of fire towards the nearest enemy. It rolls on through everyone in its way.</summary>
public sealed class SunnaFireWave : CastSkillAction
{
    public UnitClip SunnaFireWaveAnimation;

    /// <summary>Where the wave starts: forward and up from her feet.</summary>
    public Vector2 ProjectileSpawnerPosition;

    public Template<ProjectileBehaviour> FireWaveProjectile;
    public float WaveDistance = 1.5f;

    public override bool CanUse() => CanUseWithChance((float)Unit.GetStat(SA.SunnaFireWaveChance));

    protected override IEnumerator PerformAttack()
    {
        Unit.FlashCards(SA.SunnaFireWaveChance);
        Unit.FlashCards(SA.SkillCastExtraChance);
        yield return Multicast(SA.SunnaMulticastAmount, StartSunnaFireWave);
        yield return base.PerformAttack();
    }

    IEnumerator StartSunnaFireWave()
    {
        var target = GetTarget()!;
        yield return Unit.Animation.PlayUntilAction(SunnaFireWaveAnimation);
        // The target may have died during the animation; the cast then ends without a wave.
        if (target.IsDestroyed) yield break;

        var spawn = Unit.GetPointOnBody(ProjectileSpawnerPosition);
        var wave = _projectilesContainer.Create(FireWaveProjectile, spawn);
        var hit = CreateSkillHit(target, SA.SunnaFireWaveDamage);
        hit.CanMiss = false;
        wave.InitializeProjectile(new ProjectileData(hit, target.UnitType));

        // The target gives only the direction, and WaveDistance the length: from (0, 1) towards
        // (4, 1) with 1.5, the wave ends at (1.5, 1).
        var direction = (target.Transform.Position + target.GetOffsetFromUnitBase() - spawn).Normalized();
        yield return wave.StartRoutine(wave.FireAtPosition(spawn + direction * WaveDistance, isPenetratingProjectile: true));
    }
}
