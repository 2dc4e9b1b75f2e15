/*
 * Flies trails between places of the interface and the world on one overlay. The public methods
 * first turn both ends into overlay positions through the PlaceOf overloads, where null means that
 * the place is missing, and then hand them to Play. Play looks up the trail's entry, waits out the
 * delay and moves the trail along a curve until it lands. The methods for many targets go through
 * PlayAll, which starts a single flight for each target and counts the landings.
 */
using Brimvale.Engine.Interface;
using Brimvale.Features.Pooling;

namespace Brimvale.Features.Battle.HexCards;

public sealed class HexCardVfxService(IHexCardVfxOriginProvider origins, IHexCardVfxConfig config, Box overlay, SimplePool pool,
    IInstantiator instantiator, World world) : IHexCardVfxService
{
    /// <summary>
    /// Floor for the flight time, so that an entry with a duration of zero or less still gets a
    /// tween of positive length.
    /// </summary>
    const float ShortestFlight = 0.01f;

    public void PlayFromUiToWorld(HexCardTrailType trailType, Box source, Vector2 target, Action? onComplete, float extraDelay,
        HexCardTrailPathType pathType) => Play(trailType, PlaceOf(source), PlaceOf(target), onComplete, extraDelay, pathType);

    /// <summary>
    /// The target's position is read once, at the call; the trail doesn't follow a target that
    /// moves afterwards.
    /// </summary>
    public void PlayFromUiToTransform(HexCardTrailType trailType, Box source, Transform target, Action? onComplete, float extraDelay,
        HexCardTrailPathType pathType) => Play(trailType, PlaceOf(source), PlaceOf(target), onComplete, extraDelay, pathType);

    public void PlayFromUiToUi(HexCardTrailType trailType, Box source, Box target, Action? onComplete, float extraDelay,
        HexCardTrailPathType pathType) => Play(trailType, PlaceOf(source), PlaceOf(target), onComplete, extraDelay, pathType);

    public void PlayFromWorldToUi(HexCardTrailType trailType, Vector2 source, Box target, Action? onComplete, float extraDelay,
        HexCardTrailPathType pathType) => Play(trailType, PlaceOf(source), PlaceOf(target), onComplete, extraDelay, pathType);

    public void PlayFromTransformToUi(HexCardTrailType trailType, Transform source, Box target, Action? onComplete, float extraDelay,
        HexCardTrailPathType pathType) => Play(trailType, PlaceOf(source), PlaceOf(target), onComplete, extraDelay, pathType);

    public void PlayFromWorldToOrigin(HexCardTrailType trailType, Vector2 source, HexCardVfxOriginType target, Action? onComplete,
        float extraDelay, HexCardTrailPathType pathType) =>
        Play(trailType, PlaceOf(source), PlaceOf(target, "target"), onComplete, extraDelay, pathType);

    public void PlayFromTransformToOrigin(HexCardTrailType trailType, Transform source, HexCardVfxOriginType target, Action? onComplete,
        float extraDelay, HexCardTrailPathType pathType) =>
        Play(trailType, PlaceOf(source), PlaceOf(target, "target"), onComplete, extraDelay, pathType);

    public void PlayFromOriginToWorld(HexCardTrailType trailType, HexCardVfxOriginType source, Vector2 target, Action? onComplete,
        float extraDelay, HexCardTrailPathType pathType) =>
        Play(trailType, PlaceOf(source, "source"), PlaceOf(target), onComplete, extraDelay, pathType);

    public void PlayFromOriginToTransform(HexCardTrailType trailType, HexCardVfxOriginType source, Transform target, Action? onComplete,
        float extraDelay, HexCardTrailPathType pathType) =>
        Play(trailType, PlaceOf(source, "source"), PlaceOf(target), onComplete, extraDelay, pathType);

    public void PlayFromOriginToUi(HexCardTrailType trailType, HexCardVfxOriginType source, Box target, Action? onComplete,
        float extraDelay, HexCardTrailPathType pathType) =>
        Play(trailType, PlaceOf(source, "source"), PlaceOf(target), onComplete, extraDelay, pathType);

    public void PlayFromOriginToOrigin(HexCardTrailType trailType, HexCardVfxOriginType source, HexCardVfxOriginType target,
        Action? onComplete, float extraDelay, HexCardTrailPathType pathType) =>
        Play(trailType, PlaceOf(source, "source"), PlaceOf(target, "target"), onComplete, extraDelay, pathType);

    public void PlayTrailsFromOriginToWorld(HexCardTrailType trailType, HexCardVfxOriginType source, IReadOnlyList<Vector2>? targets,
        Action<int>? onTargetReached, Action? onAllComplete, Func<int, float>? perTargetDelay, float extraDelay,
        HexCardTrailPathType pathType) => PlayAll(targets, onTargetReached, onAllComplete, perTargetDelay, extraDelay,
            (target, onComplete, delay) => PlayFromOriginToWorld(trailType, source, target, onComplete, delay, pathType));

    public void PlayTrailsFromOriginToTransforms(HexCardTrailType trailType, HexCardVfxOriginType source,
        IReadOnlyList<Transform>? targets, Action<int>? onTargetReached, Action? onAllComplete, Func<int, float>? perTargetDelay,
        float extraDelay, HexCardTrailPathType pathType) => PlayAll(targets, onTargetReached, onAllComplete, perTargetDelay, extraDelay,
            (target, onComplete, delay) => PlayFromOriginToTransform(trailType, source, target, onComplete, delay, pathType));

    public void PlayTrailsFromOriginToUi(HexCardTrailType trailType, HexCardVfxOriginType source, IReadOnlyList<Box>? targets,
        Action<int>? onTargetReached, Action? onAllComplete, Func<int, float>? perTargetDelay, float extraDelay,
        HexCardTrailPathType pathType) => PlayAll(targets, onTargetReached, onAllComplete, perTargetDelay, extraDelay,
            (target, onComplete, delay) => PlayFromOriginToUi(trailType, source, target, onComplete, delay, pathType));

    /// <summary>
    /// Starts one trail per target through the given delegate and tells the caller of each landing
    /// and of the last one. Null and empty lists count as finished at once.
    /// </summary>
    static void PlayAll<T>(IReadOnlyList<T>? targets, Action<int>? onTargetReached, Action? onAllComplete,
        Func<int, float>? perTargetDelay, float extraDelay, Action<T, Action, float> play)
    {
        // The full count is set before the first trail starts. Trails that can't be flown land
        // within the loop itself, and counting up as they start would let the total reach zero too
        // early. With 3 targets it goes 3, 2, 1, 0, and the third landing calls onAllComplete.
        var left = targets?.Count ?? 0;
        if (left == 0)
        {
            onAllComplete?.Invoke();
            return;
        }

        for (var i = 0; i < targets!.Count; i++)
        {
            // The loop shares one i among its closures, and by the time a trail lands it has moved
            // on; the copy keeps this target's own index.
            var index = i;
            // A missing or negative delay for a target counts as 0. With an extraDelay of 0.2 and
            // 0.1 * i per target, the third trail is given 0.2 + 0.2 = 0.4 seconds.
            play(targets[i], Land, extraDelay + MathF.Max(0, perTargetDelay?.Invoke(i) ?? 0));

            void Land()
            {
                onTargetReached?.Invoke(index);
                if (--left == 0) onAllComplete?.Invoke();
            }
        }
    }

    // Places are measured from the middle of the overlay.
    Vector2? PlaceOf(Box box) => box.IsDestroyed ? null : overlay.FromScreen(box.ScreenRect.Center);

    /// <summary>
    /// Goes by way of the screen, so the result holds for the camera as it stands at the call.
    /// </summary>
    Vector2? PlaceOf(Vector2 position) => overlay.FromScreen(world.Camera.WorldToScreen(position));

    /// <summary>
    /// A destroyed object gives null, which Play treats as a missing end.
    /// </summary>
    Vector2? PlaceOf(Transform transform) => transform.Object.IsDestroyed ? null : PlaceOf(transform.Position);

    /// <summary>
    /// None is logged with its role and then gives null, since the provider refuses it. A place
    /// that is merely unregistered isn't logged and may be answered by the fallback box.
    /// </summary>
    Vector2? PlaceOf(HexCardVfxOriginType origin, string role)
    {
        if (origin == HexCardVfxOriginType.None)
            world.Log.Error($"HexCardVfxService: can't play VFX with None as {role} origin.");
        return origins.TryGetOrigin(origin, out var box) ? PlaceOf(box) : null;
    }

    void Play(HexCardTrailType trailType, Vector2? source, Vector2? target, Action? onComplete, float extraDelay,
        HexCardTrailPathType pathType)
    {
        // If an end, the entry or its prefab is missing, nothing flies and onComplete is called
        // within this very call, without any delay, so that whatever waits for the trail can go
        // on.
        if (source is not { } start || target is not { } end
            || !config.TryGetTrailEntry(trailType, out var entry) || entry.TrailPrefab is not { } prefab)
        {
            onComplete?.Invoke();
            return;
        }

        // The floor of 0 covers the start delay alone and extraDelay is added afterwards: 0.3 and
        // -0.1 give 0.2, while 0.3 and -0.5 give -0.2, which flies at once.
        var delay = MathF.Max(0, entry.OverrideStartDelay ? entry.StartDelay : config.DefaultStartDelay) + extraDelay;
        if (delay > 0) world.Tweens.Call(delay, Fly).InRealTime().BoundTo(overlay);
        else Fly();

        void Fly()
        {
            // The bend is drawn at take-off, not at the call. The result can be ignored, as the
            // path holds the defaults when there is no entry.
            config.TryGetPathSettings(pathType, out var path);
            // The control point lies on the straight line at the given progress and is then pushed
            // out at a right angle; a negative offset pushes it to the other side.
            var pull = Vector2.Lerp(start, end, path.CenterPointProgress) + (end - start).Normalized().Rotated(90) * path.LateralOffset;
            // UsePool is read again on landing, so it must not change during the flight, or the
            // trail would be given back the wrong way.
            var trail = entry.UsePool ? pool.Spawn(prefab, overlay.Object) : instantiator.Instantiate(prefab, overlay.Object);
            trail.Transform.LocalPosition = start;
            world.Tweens.Over(MathF.Max(entry.TravelDuration, ShortestFlight), Place)
                .Eased(entry.TravelEase).InRealTime().BoundTo(trail).OnComplete(Land);

            void Place(float share)
            {
                // Easings such as EaseOutBack run past 1 for a while; without the clamp the trail
                // would shoot beyond its target.
                var t = Maths.Clamp01(share);
                // A quadratic Bézier curve, which touches both ends but not the control point.
                // From (0, 0) to (100, 0) with the control point 20 off the middle, the trail is
                // 10 off the line at t = 0.5.
                trail.Transform.LocalPosition = Vector2.Lerp(Vector2.Lerp(start, pull, t), Vector2.Lerp(pull, end, t), t);
            }

            void Land()
            {
                // The trail is given back before the callback runs, so a callback that starts
                // another trail or throws doesn't leave this one in flight.
                if (entry.UsePool) pool.Despawn(trail);
                else trail.Destroy();
                onComplete?.Invoke();
            }
        }
    }
}
