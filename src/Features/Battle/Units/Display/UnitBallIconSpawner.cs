/*
 * Spawns balls at an origin, scatters them and draws them to a goal. Both SpawnIconBatch overloads
 * turn their target into a function and start one routine, which starts a separate Fly routine for
 * each ball. The goal is asked for anew throughout the flight, so a moving target is still met.
 */
using System.Collections;
using Brimvale.Common.Audio;

namespace Brimvale.Features.Battle.Units;

/// <summary>Lets a handful of balls fly from a point to a target, one after another.</summary>
public sealed class UnitBallIconSpawner : Component
{
    Template _ballIconPrefab;
    IconTweeningSettings _tweeningSettings = new();
    string? _spawnSound;
    string? _despawnSound;

    IInstantiator _instantiator;
    IAudioService _audio;

    // Only for the eye, so it must not draw on the battle's chance.
    IRandom Scatter => field ??= new SeededRandom(Object.Id);

    void Construct(IInstantiator instantiator, IAudioService audio)
    {
        _instantiator = instantiator;
        _audio = audio;
    }

    /// <summary>The balls follow the target, and end where it was last if it goes.</summary>
    public void SpawnIconBatch(int count, Transform target, Vector2 origin, Action? onLastReachTarget = null)
    {
        var goal = target.Position;
        StartRoutine(SpawnIconBatchRoutine(count, Follow, origin, onLastReachTarget));

        // Each call also stores the position in goal, which is what remains to aim at once the
        // target is destroyed.
        Vector2 Follow() => target.Object.IsDestroyed ? goal : goal = target.Position;
    }

    public void SpawnIconBatch(int count, Vector2 target, Vector2 origin, Action? onLastReachTarget = null) =>
        StartRoutine(SpawnIconBatchRoutine(count, () => target, origin, onLastReachTarget));

    IEnumerator SpawnIconBatchRoutine(int count, Func<Vector2> goal, Vector2 origin, Action? onLastReachTarget)
    {
        // Capped before the loop, so that the last ball really spawned carries the callback: a
        // count of 25 gives 10 balls, and the one at index 9 reports. With a count of 0 the
        // callback is not called.
        count = Math.Min(count, _tweeningSettings.MaxIconCount);
        for (var i = 0; i < count; i++)
        {
            if (i > 0) yield return Wait.Seconds(_tweeningSettings.CooldownBetweenIcons);

            _audio.PlayOneShotSFX(_spawnSound);
            var icon = _instantiator.Instantiate<SceneObject>(_ballIconPrefab, origin, Object).Transform;
            // Not waited for, so flights overlap: by default the tenth ball starts about 9 * 0.05
            // = 0.45 seconds after the first and needs some 0.5 more.
            StartRoutine(Fly(icon, goal, i == count - 1 ? onLastReachTarget : null));
        }
    }

    IEnumerator Fly(Transform icon, Func<Vector2> goal, Action? onArrival)
    {
        var settings = _tweeningSettings;
        var spread = icon.Position + Scatter.InsideUnitCircle() * settings.InitialSpreadDistance;
        yield return icon.MoveTo(spread, settings.InitialSpreadDuration).Eased(settings.InitialSpreadEase);
        // Interpolates from the fixed spread point to the current goal, so that share 1 lands on
        // the target wherever it has moved.
        yield return World.Tweens.Over(settings.MovementDuration, share => icon.Position = Vector2.Lerp(spread, goal(), share))
            .Eased(settings.MovementEase)
            .BoundTo(icon);

        _audio.PlayOneShotSFX(_despawnSound);
        onArrival?.Invoke();
        icon.Object.Destroy();
    }

    /// <summary>How the balls first scatter and then home in; seconds and units.</summary>
    public sealed class IconTweeningSettings
    {
        public int MaxIconCount = 10;
        public float CooldownBetweenIcons = 0.05f;
        public float InitialSpreadDistance = 1;
        public float InitialSpreadDuration = 0.2f;
        public Ease InitialSpreadEase = Ease.EaseOutCubic;
        public float MovementDuration = 0.3f;
        public Ease MovementEase = Ease.EaseInCubic;
    }
}
