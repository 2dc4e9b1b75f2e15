/*
 * Supplies the base storm with its damage stat, stone, centre, fall and effects. CanUse decides by
 * a roll whether the storm comes at all, and PerformAttack runs the inherited CastSkill through
 * Multicast before it goes on to the base routine. ShowCall and ShowTrail add the looks of the
 * cloud and of each stone.
 */
using System.Collections;
using Brimvale.Features.Battle.Units;
using Brimvale.Features.Pooling;

namespace Brimvale.Features.Battle.HeroKits.Nova;

/// <summary>By chance Nova calls a storm of hail.</summary>
public sealed class NovaBlizzardAttackAction : BlizzardAction
{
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

    string? _hitEffect;

    SimplePool _pool;

    protected override StatAttribute DamagePercent => SA.NovaBlizzardDamage;
    protected override Template Projectile => _projectile;
    protected override Vector2 Center => Unit.PointAhead(_blizzardTargetCenter);
    /// <summary>
    /// The offset runs from landing to start, so it is negated to point down the path, and its x is
    /// mirrored by her facing. An offset of (-2, 5) gives (2, -5) with Forward at 1 and (-2, -5)
    /// with it at -1.
    /// </summary>
    protected override Vector2 Fall => -_blizzardSpawnPointOffset * new Vector2(Unit.Forward(), 1);
    protected override string? HitEffect => _hitEffect;

    void Construct(SimplePool pool) => _pool = pool;

    /// <summary>
    /// Rolls anew on each call, so asking twice can give two answers. No roll is made when the base
    /// class already refuses.
    /// </summary>
    public override bool CanUse() => base.CanUse() && World.Random.RollChance(Unit.GetStat(SA.NovaBlizzardChance));

    protected override IEnumerator PerformAttack()
    {
        Unit.FlashCards(SA.NovaBlizzardChance);
        yield return Multicast(SA.SkillMulticastAmount, CastSkill);
        yield return base.PerformAttack();
    }

    protected override void ShowCall()
    {
        if (_muzzleEffect != null) World.Effects.Play(_muzzleEffect, Unit.GetPointOnBody(_muzzleEffectSpawnPoint));
        if (_cloudEffect != null) World.Effects.Play(_cloudEffect, Center, Unit.Forward());
        _audioService.PlaySfx(_cloudSound);
    }

    /// <summary>
    /// The trail follows the stone but is handed the container's object, so it need not end with
    /// the stone.
    /// </summary>
    protected override void ShowTrail(Transform projectile) =>
        _pool.Spawn(_projectileTrail, projectile.Position, _projectilesContainer.Object).StartFollowing(projectile);
}
