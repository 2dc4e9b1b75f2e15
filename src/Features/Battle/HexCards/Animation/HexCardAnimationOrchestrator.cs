/*
 * Plays the trails between cards, energy counters and things in the world. Card trails go by
 * session: BeginSession prepares one, the Register methods add the ends it may fly to, and
 * PlaySession sets it going, after which another can be prepared while it still plays. Single
 * trails need no session and go straight to the shared flights. Where nothing can be shown, the
 * start and end callbacks are still called at once, so callers may hang their own updates on them.
 */
using Brimvale.Common.HexCards;
using Brimvale.Common.Pantheon;
using Brimvale.Engine.Interface;
using Brimvale.Features.Pooling;
using static Brimvale.Features.Battle.HexCards.PlaybackSession;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>One for the whole match, on an overlay that covers both lanes.</summary>
public sealed class HexCardAnimationOrchestrator : IHexCardAnimationOrchestrator, IHexCardAnimationRegistry
{
    readonly Dictionary<PantheonLaneId, Box> _energyCountersByLaneId = [];
    /// <summary>
    /// Sessions that are playing; there can be several, and each leaves the list when it completes.
    /// </summary>
    readonly List<PlaybackSession> _activeSessions = [];
    readonly HexCardTrailFlights _flights;
    readonly World _world;
    /// <summary>
    /// The session being prepared, between BeginSession and PlaySession; there is one at most.
    /// </summary>
    PlaybackSession? _pendingSession;

    public HexCardAnimationOrchestrator(Box overlay, SimplePool pool, IInstantiator instantiator, World world,
        HexCardAnimationConfig? config = null)
    {
        _world = world;
        _flights = new HexCardTrailFlights(config, overlay, pool, instantiator, world);
        // Without a config nothing is preloaded and no trail flies, but callbacks still come.
        config?.PreloadPools(pool, overlay.Object);
    }

    public event Action<PantheonLaneId, int, string?, EnergyCounterAnimationType>? OnPlayEnergyCounterVisualsRequired;

    /// <summary>
    /// Tells of a session in preparation only; it is false again once PlaySession has started it,
    /// even while its trails are in the air.
    /// </summary>
    public bool HasActiveSession => _pendingSession != null;

    public void BeginSession(IReadOnlyDictionary<HexAnimationCardAnchor, Box>? cardAnchors, HexCardAnimationDefinition? definition,
        PantheonLaneId cardOwnerLaneId)
    {
        // A session that was begun but not played is cancelled before the new one takes its place.
        DropPendingSession();
        _pendingSession =
            new PlaybackSession(_flights, _energyCountersByLaneId, cardAnchors, definition, cardOwnerLaneId, _world);
    }

    public void PlaySession(Action? onComplete)
    {
        if (_pendingSession is not { } session)
        {
            // With nothing prepared, completion is reported at once, so that a caller waiting for
            // it is not stuck.
            onComplete?.Invoke();
            return;
        }

        // Cleared before playing, so that a BeginSession called meanwhile does not cancel this
        // session.
        _pendingSession = null;
        // Added before Play, so that a session that completes within that call is still found and
        // removed.
        _activeSessions.Add(session);
        session.Play(() =>
        {
            _activeSessions.Remove(session);
            onComplete?.Invoke();
        });
    }

    public void CancelSession()
    {
        DropPendingSession();
        // Cancels from a copy, because the completion callback removes sessions from the list, and
        // changing a list during a foreach over it throws.
        var playing = _activeSessions.ToArray();
        _activeSessions.Clear();
        foreach (var session in playing) session.Cancel();
    }

    public void RegisterWorldTransform(string? attributeId, PantheonLaneId laneId, Transform? transform, HexAnimationTrailRole role,
        Action<PantheonLaneId>? onTrailStarted, Action<PantheonLaneId>? onTrailEnded) =>
        Register(new WorldTransformRegistration(attributeId, laneId, transform, null, role, onTrailStarted, onTrailEnded));

    public void RegisterWorldPosition(string? attributeId, PantheonLaneId laneId, Vector2 worldPosition, HexAnimationTrailRole role,
        Action<PantheonLaneId>? onTrailStarted, Action<PantheonLaneId>? onTrailEnded) =>
        Register(new WorldTransformRegistration(attributeId, laneId, null, worldPosition, role, onTrailStarted, onTrailEnded));

    /// <summary>
    /// Registering again for the same lane replaces the earlier counter.
    /// </summary>
    public void RegisterEnergyCounter(PantheonLaneId laneId, Box counter) => _energyCountersByLaneId[laneId] = counter;

    public void PlayTrailBetweenEnergy(HexAnimationTrailVisual visual, PantheonLaneId ownerLaneId, PantheonLaneId startLaneId,
        PantheonLaneId endLaneId, Action<PantheonLaneId>? onTrailStarted, Action<PantheonLaneId>? onTrailEnded) =>
        PlayTrail(visual, ownerLaneId, PlaceOf(startLaneId), PlaceOf(endLaneId), onTrailStarted, onTrailEnded);

    public void PlayTrailFromEnergyToWorld(HexAnimationTrailVisual visual, PantheonLaneId ownerLaneId, PantheonLaneId energyLaneId,
        Transform? worldTransform, Action<PantheonLaneId>? onTrailStarted, Action<PantheonLaneId>? onTrailEnded) =>
        PlayTrail(visual, ownerLaneId, PlaceOf(energyLaneId), PlaceOf(worldTransform), onTrailStarted, onTrailEnded);

    public void PlayTrailFromWorldToEnergy(HexAnimationTrailVisual visual, PantheonLaneId ownerLaneId, Transform? worldTransform,
        PantheonLaneId energyLaneId, Action<PantheonLaneId>? onTrailStarted, Action<PantheonLaneId>? onTrailEnded) =>
        PlayTrail(visual, ownerLaneId, PlaceOf(worldTransform), PlaceOf(energyLaneId), onTrailStarted, onTrailEnded);

    public void PlayTrailBetweenWorlds(HexAnimationTrailVisual visual, PantheonLaneId ownerLaneId, Transform? startWorldTransform,
        Transform? endWorldTransform, Action<PantheonLaneId>? onTrailStarted, Action<PantheonLaneId>? onTrailEnded) =>
        PlayTrail(visual, ownerLaneId, PlaceOf(startWorldTransform), PlaceOf(endWorldTransform), onTrailStarted, onTrailEnded);

    public void PlayEnergyCounterVisuals(PantheonLaneId laneId, int deltaToDisplay, string? influencerName,
        EnergyCounterAnimationType animationType) =>
        OnPlayEnergyCounterVisualsRequired?.Invoke(laneId, deltaToDisplay, influencerName, animationType);

    void DropPendingSession()
    {
        // The field is emptied before the cancel, so that code called from there no longer sees
        // this session as pending.
        var dropped = _pendingSession;
        _pendingSession = null;
        dropped?.Cancel();
    }

    void Register(WorldTransformRegistration end)
    {
        if (_pendingSession != null)
        {
            _pendingSession.Register(end);
            return;
        }

        // No session will fly to this end, so its start and finish are run back to back and
        // whatever waits on them still happens.
        end.Start(end.LaneId);
        end.Finish(end.LaneId);
    }

    Func<Vector2>? PlaceOf(PantheonLaneId laneId)
    {
        // Null for a lane without a counter or with a destroyed one, which makes PlayTrail skip
        // the flight.
        if (_energyCountersByLaneId.GetValueOrDefault(laneId) is not { IsDestroyed: false } counter) return null;

        // Checked again at each reading, because the counter may be destroyed while the trail
        // flies.
        return Following(() => counter.IsDestroyed ? null : counter.ScreenRect.Center);
    }

    Func<Vector2>? PlaceOf(Transform? transform)
    {
        if (transform is not { Object.IsDestroyed: false }) return null;

        // Converted through the camera at each reading, so the trail's end keeps up when the
        // object or the camera moves.
        return Following(() => transform.Object.IsDestroyed ? null : _world.Camera.WorldToScreen(transform.Position));
    }

    // An end that goes while the trail is on its way stays where it was last.
    Func<Vector2> Following(Func<Vector2?> locate)
    {
        // Holds the latest overlay point; the first reading sets it, since Fly asks for both ends
        // right after PlaceOf found them alive.
        var last = Vector2.Zero;
        return () => last = locate() is { } point ? _flights.ToOverlay(point) : last;
    }

    void PlayTrail(HexAnimationTrailVisual visual, PantheonLaneId ownerLaneId, Func<Vector2>? start, Func<Vector2>? end,
        Action<PantheonLaneId>? onTrailStarted, Action<PantheonLaneId>? onTrailEnded)
    {
        // Fly gives null before it has called Begin, so calling both here can't report the start
        // twice.
        if (start == null || end == null
            || _flights.Fly(visual, ownerLaneId, null, isInFan: false, start, end, Begin, Land) == null)
        {
            Begin();
            Land();
        }

        // Callbacks get the owner's lane, not that of either end: a trail owned by one lane that
        // lands on the other's counter still reports the owner.
        void Begin() => onTrailStarted?.Invoke(ownerLaneId);

        void Land() => onTrailEnded?.Invoke(ownerLaneId);
    }
}
