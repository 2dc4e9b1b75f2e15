using Brimvale.Common.HexCards;
using Brimvale.Common.Pantheon;
using Brimvale.Engine.Interface;
using Brimvale.Features.Pooling;
using Brimvale.UI.HexCards;
using static Brimvale.Features.Battle.HexCards.HexCardAnimationConfig;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>Flies one trail after another over the overlay, in real time: chooses its look, its path and its time.</summary>
sealed class HexCardTrailFlights(HexCardAnimationConfig? config, Box overlay, SimplePool pool, IInstantiator instantiator, World world)
{
    const float MaxTrailDuration = 10;
    const float DefaultDuration = 0.4f;
    const float ShortestBySpeed = 0.05f;
    const int PathSamples = 10;

    // Not the world's random source: a bend is only for the eye.
    readonly SeededRandom _bends = new(1);

    public Vector2 ToOverlay(Vector2 screenPoint) => overlay.FromScreen(screenPoint);

    public Tween After(float seconds, Action action) => world.Tweens.Call(seconds, action).InRealTime().BoundTo(overlay);

    /// <summary>Starts a flight, whose ends may move; null when there is nothing to show for it.</summary>
    /// <param name="trail">The card's own settings, which go before those of the look.</param>
    /// <param name="isInFan">It is one of several to which the trail spreads.</param>
    /// <param name="onStarted">Called before the flight begins.</param>
    public Flight? Fly(HexAnimationTrailVisual visual, PantheonLaneId ownerLaneId, HexCardAnimationTrail? trail, bool isInFan,
        Func<Vector2> start, Func<Vector2> end, Action onStarted, Action onArrived)
    {
        if (config == null || !config.TryGetTrailEntry(visual, ownerLaneId, out var entry) || entry!.TrailPrefab is not { } prefab)
            return null;

        var (from, to) = (start(), end());
        var path = KeepInside(from, to, ChoosePath(trail, entry, isInFan));
        var duration = ChooseDuration(from, to, path, trail, entry);
        var ease = trail?.TrailTimingSettings?.TravelEase ?? entry.TrailTimingSettings?.TravelEase
            ?? config.DefaultTrailTimingSettings?.TravelEase ?? Ease.EaseOutQuad;

        var shown = entry.UsePool ? pool.Spawn(prefab, overlay.Object) : instantiator.Instantiate((Template)prefab, overlay.Object);
        (shown.Transform.LocalScale, shown.Transform.LocalRotation) = (Vector2.One, 0);
        var flight = new Flight(shown, entry.UsePool ? pool : null);
        onStarted();
        flight.Animator.Play(start, end, path, duration, ease, onArrived, flight.Remove);
        return flight;
    }

    HexCardAnimationTrailPathSettings? ChoosePath(HexCardAnimationTrail? trail, HexCardAnimationTrailEntry entry, bool isInFan)
    {
        var path = trail?.TrailPathSettings ?? entry.TrailPathSettings ?? config!.DefaultTrailPathSettings;
        if (path == null || !isInFan || trail is not { RandomizePathForFanOut: true }) return path;

        var rangeEnd = trail.TrailPathSettingsRangeEnd ?? entry.TrailPathSettingsRangeEnd ?? config!.DefaultTrailPathSettingsRangeEnd;
        return rangeEnd == null ? path : HexCardAnimationTrailPathSettings.Lerp(path, rangeEnd, _bends.Value());
    }

    // Bends to the other side when only that one stays in the picture.
    HexCardAnimationTrailPathSettings? KeepInside(Vector2 from, Vector2 to, HexCardAnimationTrailPathSettings? path)
    {
        if (path == null || !Leaves(path)) return path;

        var flipped = HexCardAnimationTrailPathSettings.CreateFlipped(path);
        return Leaves(flipped) ? path : flipped;

        bool Leaves(HexCardAnimationTrailPathSettings candidate) =>
            HexCardAnimationTrailPathSettings.WouldExitBounds(from, to, candidate, overlay.Rect, PathSamples);
    }

    float ChooseDuration(Vector2 from, Vector2 to, HexCardAnimationTrailPathSettings? path, HexCardAnimationTrail? trail,
        HexCardAnimationTrailEntry entry)
    {
        HexCardAnimationTrailTimingSettings?[] candidates =
            [trail?.TrailTimingSettings, entry.TrailTimingSettings, config!.DefaultTrailTimingSettings];
        if (Array.Find(candidates, candidate => candidate is { TravelValue: > 0 }) is not { } timing) return DefaultDuration;
        if (timing.TravelMode == HexAnimationTravelMode.Duration) return MathF.Min(timing.TravelValue, MaxTrailDuration);

        return Math.Clamp(LengthOf(from, to, path) / timing.TravelValue,
            timing.MinDuration > 0 ? timing.MinDuration : ShortestBySpeed,
            timing.MaxDuration > 0 ? timing.MaxDuration : MaxTrailDuration);
    }

    static float LengthOf(Vector2 from, Vector2 to, HexCardAnimationTrailPathSettings? path)
    {
        var (length, last) = (0f, from);
        for (var i = 1; i <= PathSamples; i++)
        {
            var next = HexCardAnimationTrailPathSettings.EvaluatePosition(from, to, path, (float)i / PathSamples);
            length += Vector2.Distance(last, next);
            last = next;
        }

        return length;
    }

    /// <summary>A trail in the air.</summary>
    public sealed class Flight(SceneObject shown, SimplePool? pool)
    {
        public HexCardTrailFlyAnimator Animator { get; } = shown.GetComponentInChildren<HexCardTrailFlyAnimator>(includeInactive: true)!;

        public bool IsOver { get; private set; }

        /// <summary>Takes it off the picture, wherever it is.</summary>
        public void Remove()
        {
            if (IsOver) return;

            IsOver = true;
            Animator.Stop();
            if (pool != null) pool.Despawn(shown);
            else shown.Destroy();
        }
    }
}
