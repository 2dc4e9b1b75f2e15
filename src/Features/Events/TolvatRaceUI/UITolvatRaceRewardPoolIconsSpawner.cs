using System.Numerics;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.Features.Pooling;

namespace Brimvale.UI.Events.TolvatRace;

/// <summary>Lets coins and designs fall into the pot, one a frame; too many are dropped.</summary>
public sealed class UITolvatRaceRewardPoolIconsSpawner : Component
{
    const int MAX_ICONS = 25, MAX_QUEUE_SIZE = 50;

    readonly Queue<string> _queue = [];

    // Dice of its own: what is only seen must not change a seeded battle.
    readonly SeededRandom _random = new(1);

    Template _iconPrefab;
    string _coinIcon, _designIcon;

    /// <summary>How wide they are scattered, and how far they fall.</summary>
    Vector2 _fall;

    FastPool<Image> _icons;
    int _falling;

    void Construct(IInstantiator instantiator) => _icons = new FastPool<Image>(instantiator, _iconPrefab);

    public void SpawnCoinIcon() => AddIconsToQueue(_coinIcon);
    public void SpawnDesignIcon() => AddIconsToQueue(_designIcon);

    protected override void OnLateUpdate()
    {
        if (!_queue.TryDequeue(out var sprite) || _falling >= MAX_ICONS) return;
        _falling++;
        var (icon, x) = (_icons.Get(Object, rotation: _random.Range(0, 360)), _random.Range(-_fall.X / 2, _fall.X / 2));
        (icon.Sprite, icon.Transform.LocalPosition) = (sprite, new Vector2(x, 0));
        icon.Transform.MoveLocalTo(_fall with { X = x }, _random.Range(0.33f, 0.66f)).Eased(Ease.EaseInQuad).InRealTime().OnComplete(() =>
        {
            _falling--;
            _icons.Release(icon);
        });
    }

    void AddIconsToQueue(string sprite)
    {
        for (var left = _random.Range(2, 6); left > 0 && _queue.Count < MAX_QUEUE_SIZE; left--) _queue.Enqueue(sprite);
    }
}
