/*
 * Rolls for its chance in CanUse, and when used strikes all opponents with one hit each.
 * PerformAttack runs animation, effect and a delayed sound side by side during the 0.75 s wait,
 * then shows the pillar and deals the damage in the same frame. A further second passes before the
 * base routine runs.
 */
using System.Collections;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Felorc;

/// <summary>By chance a pillar of fire stands up amid the enemies and hits them all, however far from it they are.</summary>
public sealed class FelorcPillarOfFireAttackAction : CastSkillAction
{
    const float GroundHitSeconds = 0.6969f;
    const float CastSeconds = 0.75f;
    const float BurnSeconds = 1;

    UnitClip _pillarOfFireAttackAnimation;
    string? _castEffect;
    string _pillarEffect;
    string? _hitEffect;
    string? _pillarOfFireStartSound;
    string? _pillarOfFireOnHitSound;

    /// <summary>
    /// The roll comes last, so no random number is drawn when the base refuses. Each call rolls
    /// anew, and two calls may differ.
    /// </summary>
    public override bool CanUse() => base.CanUse() && World.Random.RollPercent(Unit.GetStat(SA.FelorcPillarOfFireChance));

    protected override IEnumerator PerformAttack()
    {
        Unit.Animation.PlayUntilAction(_pillarOfFireAttackAnimation);
        Owner.PlayEffect(_castEffect);
        Unit.FlashCards(SA.FelorcPillarOfFireChance);
        World.Tweens.Call(GroundHitSeconds, () => _audioService.PlaySfx(_pillarOfFireStartSound)).BoundTo(this);
        yield return Wait.Seconds(CastSeconds);

        SpawnPillarOfFire();
        ApplyDamageToEnemies();
        _audioService.PlaySfx(_pillarOfFireOnHitSound);
        yield return Wait.Seconds(BurnSeconds);
        yield return base.PerformAttack();
    }

    void SpawnPillarOfFire()
    {
        // Without a midpoint no pillar is drawn, but the damage step after it still runs.
        if (Enemies.MidPoint() is { } middle) World.Effects.Play(_pillarEffect, middle, Unit.Forward());
    }

    void ApplyDamageToEnemies()
    {
        Unit.FlashCards(SA.FelorcPillarOfFireDamage);
        _attackablesContainer.StrikeAllOpponents(Unit, enemy =>
        {
            var hit = CreateSkillHit(enemy, SA.FelorcPillarOfFireDamage);
            hit.ImpactEffect = _hitEffect;
            return hit;
        });
    }
}
