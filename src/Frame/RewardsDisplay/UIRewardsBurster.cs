using System.Collections;
using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.Common.Rewards;
using Brimvale.Features.Pooling;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>One batch of a burst.</summary>
public sealed record RewardInfo(int Amount, ERewardType RewardType);

/// <summary>The icon of one kind of reward.</summary>
public sealed class RewardPrefabInfo
{
    public Template Prefab;
    public ERewardType RewardType;
}

/// <summary>Lets icons pop up around one point, two in a frame, and fly to another. On game time.</summary>
public sealed class UIRewardsBurster : Component
{
    const int IconsPerFrame = 2;

    int _maxVisibleIcons = 40;
    Transform _startPoint;
    Transform _targetPoint;
    List<RewardPrefabInfo> _rewardsToSpawn = [];
    Vector2 _rotationMinMax = new(0, 360);
    Vector2 _moveTimeMinMax = new(0.33f, 0.66f);
    float _spawnRadius = 100;
    string _manyPopsSound = "";

    // Dice of its own: what is only seen must not change a seeded battle.
    readonly SeededRandom _random = new(1);

    IAudioService _audio;
    SimplePool _pool;
    Routine? _playRoutine;
    bool _shouldPlayPopsSound;

    void Construct(IAudioService audio, SimplePool pool) => (_audio, _pool) = (audio, pool);

    /// <summary>Null keeps the template's point.</summary>
    public void Initialize(Transform? startPoint, Transform? targetPoint) =>
        (_startPoint, _targetPoint) = (startPoint ?? _startPoint, targetPoint ?? _targetPoint);

    /// <summary>Takes the place of a running burst, whose icons in the air still arrive.</summary>
    /// <param name="rewardInfo">The reward that is celebrated; icons of card packs show it.</param>
    public void PlayRewardsAnim(float delay, bool playPopsSound, IRewardInfo? rewardInfo, params RewardInfo[]? rewards)
    {
        if (rewards is null or [])
        {
            Log.Error("[UIRewardsBurster]: passed reward info is empty");
            return;
        }
        _playRoutine?.Stop();
        _shouldPlayPopsSound = playPopsSound;
        _playRoutine = StartRoutine(Burst(delay, rewardInfo, rewards));
    }

    IEnumerator Burst(float delay, IRewardInfo? rewardInfo, RewardInfo[] rewards)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        foreach (var (amount, type) in rewards)
        {
            if (_rewardsToSpawn.Find(row => row.RewardType == type) is not { } row)
            {
                Log.Error($"[UIRewardsBurster]: could not find prefab for reward type {type}");
                continue;
            }
            for (var left = Math.Min(amount, _maxVisibleIcons); left > 0; left -= IconsPerFrame)
            {
                for (var i = 0; i < Math.Min(left, IconsPerFrame); i++) Spawn(row, rewardInfo);
                yield return null;
            }
        }
    }

    void Spawn(RewardPrefabInfo row, IRewardInfo? rewardInfo)
    {
        var icon = _pool.Spawn(row.Prefab, Object);
        if (row.RewardType == ERewardType.RewardPackCards && rewardInfo != null)
            icon.GetComponentInChildren<UIRewardDisplayItemBase>()?.Display(rewardInfo);
        World.Interface.UpdateLayout();
        icon.Transform.Rotation = _random.Range(_rotationMinMax.X, _rotationMinMax.Y);
        icon.Transform.Position = _startPoint.Position + _random.InsideUnitCircle() * _spawnRadius;

        var seconds = _random.Range(_moveTimeMinMax.X, _moveTimeMinMax.Y);
        icon.Transform.MoveTo(_targetPoint.Position, seconds).Eased(Ease.EaseInQuad).OnComplete(() =>
        {
            _pool.Despawn(icon);
            if (_shouldPlayPopsSound) _audio.PlayOneShotSFX(_manyPopsSound);
            _shouldPlayPopsSound = false;
        });
    }
}
