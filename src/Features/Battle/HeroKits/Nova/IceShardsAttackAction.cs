/*
 * Fires the held shards as one volley once their number has reached the maximum. PerformAttack
 * picks the target, plays the animation and hands over to ShootShards, which empties _shards
 * through TakeOldestShard and starts a projectile where each shard hovered. The attack ends when
 * the last flight is over, and the list fills again at later turn ends and wave starts.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Nova;

/// <summary>Shards form around Nova as a fight begins and after her turns. Once all are there, they fly at the nearest enemy.</summary>
public sealed partial class IceShardsAttackAction : UnitAttackAction
{
    const float PauseBeforeVolley = 0.1f;
    const float MaxDelay = 0.05f;
    const float MinDelay = 0.02f;
    const float ShardsUntilMinDelay = 5;

    int _sortOrder;
    UnitClip _attackAnimation;
    Template<ProjectileBehaviour> _iceShardPrefab;
    Template _chillStatusEffectPrefab;
    Ease _shootShardsEase = Ease.Linear;
    string? _beforeShardBurstSFX;
    string? _shardBurstSFX;

    ProjectilesContainer _projectiles;
    DamageInstance.Factory _damage;
    IAudioService _audio;

    void Construct(ProjectilesContainer projectiles, DamageInstance.Factory damage, IAudioService audio)
    {
        _projectiles = projectiles;
        _damage = damage;
        _audio = audio;
    }

    public override int GetSortOrder() => _sortOrder;

    /// <summary>
    /// With a maximum of 0 the last test alone would pass without a single shard, so the count must
    /// also be above zero. A maximum that has dropped below the number held still lets her fire.
    /// </summary>
    public override bool CanUse() => base.CanUse() && _shards.Count > 0 && _shards.Count >= GetMaxShardsAmount();

    protected override IEnumerator PerformAttack()
    {
        Target = GetTarget();
        if (Target is not { } target) yield break;

        // Remembered before the waits, since the target may be destroyed during the animation or
        // the volley, and the remaining shards still need a point to fly to.
        var aim = target.GetUnitBodyPosition() + target.GetOffsetFromUnitBase();
        yield return base.PerformAttack();

        _audio.PlaySfx(_beforeShardBurstSFX);
        yield return Unit.Animation.PlayUntilAction(_attackAnimation);
        _shards.ForEach(SpawnEffectOnShard);
        yield return Wait.Seconds(PauseBeforeVolley);

        _audio.PlaySfx(_shardBurstSFX);
        Unit.FlashCards(SA.NovaIceShardsDamage);
        Unit.FlashCards(SA.NovaIceShardsMaxAmount);
        yield return ShootShards(target, aim);
    }

    IEnumerator ShootShards(AttackableBehaviour target, Vector2 aim)
    {
        List<Routine> flights = [];
        while (_shards.Count > 0)
        {
            // The gap shrinks with each launch: 0.05 seconds after the first shard, 0.038 after
            // the third (2 / 5 of the way) and 0.02 from the sixth on.
            var delay = float.Lerp(MaxDelay, MinDelay, MathF.Min(flights.Count / ShardsUntilMinDelay, 1));
            flights.Add(ShootShard(TakeOldestShard(), target, aim));
            yield return Wait.Seconds(delay);
        }

        // The flights already run side by side, so waiting for them in turn takes no longer than
        // the one that lands last.
        foreach (var flight in flights) yield return flight;
    }

    Routine ShootShard(Vector2 from, AttackableBehaviour target, Vector2 aim)
    {
        var shard = _projectiles.Create(_iceShardPrefab, from);
        var hit = _damage.Create(Owner, target, Unit.AttackTimes(SA.NovaIceShardsDamage), DamageTags.SkillDamageTag);
        shard.InitializeProjectile(new ProjectileData(hit, target.UnitType, GetStatusEffects()));
        shard.MoveEase = _shootShardsEase;
        // Checked at each launch, so a target destroyed halfway through the volley diverts only
        // the shards that have not yet left.
        return shard.StartRoutine(target.IsDestroyed ? shard.FireAtPositionFake(aim) : shard.FireAtTarget(target));
    }

    List<StatusEffectPrefabWithParameters> GetStatusEffects() =>
        Unit.GetStat(SA.NovaIceShardsCanApplyChill) > 0 ? [new(_chillStatusEffectPrefab, new StatusEffectParameters(1))] : [];
}
