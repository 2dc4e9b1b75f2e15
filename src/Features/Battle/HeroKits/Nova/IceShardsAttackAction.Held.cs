/*
 * Keeps the shards that wait around the hero, forming them at free places and giving them up
 * oldest first. Turn ends and wave starts add shards through SpawnShards, a cleared level removes
 * them, and the volley draws on the same list through TakeOldestShard. Both methods write the
 * list's count back to the NovaIceShardsCurrentAmount stat, from which Initialize builds the list
 * again.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Nova;

// The shards that hover around her. Their number is a stat, so a resumed battle has them too.
public sealed partial class IceShardsAttackAction
{
    const float FormSeconds = 0.25f;
    const float BobHeight = 0.07f;
    const float BobSeconds = 0.9f;

    /// <summary>The places, from <see cref="_shardsHolder"/>, in the order in which they fill. There are never more shards.</summary>
    List<Vector2> _iceShardsSpawnPoints = [];

    /// <summary>The shards point away from here.</summary>
    Vector2 _archCenter;

    SceneObject _shardsHolder;
    Template _heldShardPrefab;
    string? _spawnShardsEffect;
    string? _shardsFormingSFX;

    readonly List<Transform> _shards = [];
    InGameEventsContainer _events;
    IInstantiator _instantiator;

    public int ShardCount => _shards.Count;

    void Construct(InGameEventsContainer events, IInstantiator instantiator)
    {
        _events = events;
        _instantiator = instantiator;
    }

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        unit.OnTurnEnded += OnTurnEnded;
        Owner.OnDeath += _ => _shardsHolder.SetActive(false);
        Owner.OnRevive += _ => _shardsHolder.SetActive(true);
        // These two events belong to the shared container and not to the unit, so OnDestroyed has
        // to take the handlers off again.
        _events.OnWaveOrSubWaveStart += OnWaveOrSubWaveStart;
        _events.OnLevelCleared += OnLevelCleared;
        SpawnShards((int)unit.GetStat(SA.NovaIceShardsCurrentAmount), spawnEffect: false);
    }

    /// <summary>
    /// Capped by the number of places, so that the search in SpawnShards finds a free one for every
    /// shard it adds: a stat of 8 with 6 places gives 6.
    /// </summary>
    public int GetMaxShardsAmount() => Math.Min((int)Unit.GetStat(SA.NovaIceShardsMaxAmount), _iceShardsSpawnPoints.Count);

    protected override void OnDestroyed()
    {
        _events.OnWaveOrSubWaveStart -= OnWaveOrSubWaveStart;
        _events.OnLevelCleared -= OnLevelCleared;
    }

    void OnTurnEnded() => SpawnShards((int)Unit.GetStat(SA.NovaIceShardsSpawnAmount), spawnEffect: true);

    void OnWaveOrSubWaveStart() => SpawnShards((int)Unit.GetStat(SA.NovaIceShardsSpawnAmountOnWaveStart), spawnEffect: true);

    void OnLevelCleared()
    {
        // Shown before the loop, because the loop destroys the shards whose positions the effect
        // needs.
        _shards.ForEach(SpawnEffectOnShard);
        while (_shards.Count > 0) TakeOldestShard();
    }

    void SpawnShards(int amount, bool spawnEffect)
    {
        // Holding 4 of 5 with 3 to spawn leaves 1. The result is zero or less when she is full or
        // the maximum has dropped below what she holds; then nothing is formed or removed, and no
        // sound plays.
        amount = Math.Min(amount, GetMaxShardsAmount() - _shards.Count);
        for (var i = 0; i < amount; i++)
        {
            // After a volley that death cut short, the first places are free and later ones taken.
            var place = _iceShardsSpawnPoints.First(point => !_shards.Exists(shard => shard.LocalPosition == point));
            _shards.Add(FormShard(place));
            if (spawnEffect) SpawnEffectOnShard(_shards[^1]);
        }

        if (amount > 0 && spawnEffect) _audio.PlaySfx(_shardsFormingSFX);
        Unit.SetStat(SA.NovaIceShardsCurrentAmount, _shards.Count);
    }

    Transform FormShard(Vector2 place)
    {
        var shard = _instantiator.Instantiate(_heldShardPrefab, _shardsHolder).Transform;
        (shard.LocalPosition, shard.LocalRotation, shard.LocalScale) = (place, (place - _archCenter).Degrees(), Vector2.Zero);
        shard.ScaleTo(1, FormSeconds).Eased(Ease.EaseOutBack);

        // The child bobs and not the shard itself, whose LocalPosition must stay equal to its
        // place, or SpawnShards would take that place for free.
        var picture = shard.Object.Children[0].Transform;
        // Every shard already held makes the swing 0.07 seconds longer, so they drift out of step:
        // with two held, the next takes 0.9 + 0.14 = 1.04 seconds.
        picture.MoveLocalTo(new Vector2(BobHeight, 0), BobSeconds + 0.07f * _shards.Count).Eased(Ease.EaseInOutSine)
            .Looping(backAndForth: true);
        return shard;
    }

    /// <returns>Where it hovered.</returns>
    Vector2 TakeOldestShard()
    {
        var shard = _shards[0];
        _shards.RemoveAt(0);
        shard.Object.Destroy();
        Unit.SetStat(SA.NovaIceShardsCurrentAmount, _shards.Count);
        return shard.Position;
    }

    void SpawnEffectOnShard(Transform shard)
    {
        if (_spawnShardsEffect != null) World.Effects.Play(_spawnShardsEffect, shard.Position);
    }
}
