/*
 * Runs the trails of one card over the registered things it touches. Play walks the trail list,
 * and each trail resolves its two ends into screen points, pairs them and sends one flight per
 * pair. A flight reports its start and landing to the registrations of its pair. A shared count of
 * pending work joins all these delayed and nested steps: when it drops to zero, the session tells
 * whoever is still waiting and calls the completion callback. Register comes before Play, since
 * trails without a delay resolve inside it.
 */
using Brimvale.Common.HexCards;
using Brimvale.Common.Pantheon;
using Brimvale.Engine.Interface;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>The trails of one bought card: gathers what the card touches, flies there, and tells each when its trail lands.</summary>
sealed class PlaybackSession(
    HexCardTrailFlights flights,
    IReadOnlyDictionary<PantheonLaneId, Box> energyCounters,
    IReadOnlyDictionary<HexAnimationCardAnchor, Box>? cardAnchors,
    HexCardAnimationDefinition? definition,
    PantheonLaneId cardOwnerLaneId,
    World world)
{
    /// <summary>
    /// This holds all that was registered, with or without a trail, because the end of the session
    /// goes through it once more.
    /// </summary>
    readonly List<WorldTransformRegistration> _registrations = [];
    readonly List<HexCardTrailFlights.Flight> _flights = [];
    readonly List<Tween> _delays = [];
    /// <summary>
    /// Play itself, each trail that is waiting or being dispatched, and each pair that has not
    /// landed count as one here.
    /// </summary>
    int _pendingWork;
    /// <summary>
    /// Set before the last callbacks run, so that one of them calling Cancel finds the session
    /// already over.
    /// </summary>
    bool _isOver;
    Action? _onComplete;

    IReadOnlyList<HexCardAnimationTrail> Trails => definition?.Trails ?? [];

    public void Register(WorldTransformRegistration end) => _registrations.Add(end);

    /// <summary>
    /// The count starts at one to hold the session open while trails are dispatched, as a flight
    /// may land within the call. Without trails, the Release here takes it to zero and onComplete
    /// runs before Play returns.
    /// </summary>
    public void Play(Action onComplete)
    {
        _onComplete = onComplete;
        _pendingWork = 1;
        Guarded(() => DispatchFrom(0));
        Release();
    }

    /// <summary>Ends at once: everything gets the callbacks that it still waits for, and no trail is left in the air.</summary>
    public void Cancel()
    {
        // Unlike Complete, this does not call _onComplete.
        if (_isOver) return;

        _isOver = true;
        foreach (var delay in _delays) delay.Kill();
        foreach (var flight in _flights) flight.Remove();
        TellTheRest();
    }

    void Release()
    {
        if (--_pendingWork == 0) Complete();
    }

    void Complete()
    {
        if (_isOver) return;

        _isOver = true;
        TellTheRest();
        _onComplete!();
    }

    // Whatever no trail led to shows its effect now.
    void TellTheRest()
    {
        // Start and Finish do nothing the second time, so ends that a trail has told already are
        // passed over. No callback may call Register here, as the list is being walked.
        foreach (var end in _registrations)
        {
            end.Start(cardOwnerLaneId);
            end.Finish(cardOwnerLaneId);
        }
    }

    /// <summary>
    /// A step that throws is logged and ends the session through Complete, so the card's effects
    /// still show and the caller still gets its callback.
    /// </summary>
    void Guarded(Action step)
    {
        try
        {
            step();
        }
        catch (Exception failure)
        {
            world.Log.Error($"[HexCardAnimationOrchestrator] {failure}");
            Complete();
        }
    }

    /// <summary>
    /// A delayed step runs after the caller's try block has gone, so it gets its own guard, and its
    /// tween is kept for Cancel to kill. Without a delay the step runs inline under the guard of
    /// the caller.
    /// </summary>
    void After(float seconds, Action step)
    {
        if (seconds > 0) _delays.Add(flights.After(seconds, () => Guarded(step)));
        else step();
    }

    /// <summary>
    /// Starts trails until one is followed by a trail that waits; that one carries the rest on as
    /// its continuation. With A, B and C where only B waits, A goes alone, and once all its flights
    /// have landed B and C are dispatched together, each delay counting from that moment.
    /// </summary>
    void DispatchFrom(int index)
    {
        while (index < Trails.Count)
        {
            var trail = Trails[index++];
            var next = index;
            var doesNextWait = next < Trails.Count && Trails[next].WaitForPreviousCompletion;
            _pendingWork++;
            After(trail.Delay, () =>
            {
                // Dispatch adds its pairs to the count before Release takes the trail itself off,
                // so the count cannot reach zero in between.
                Dispatch(trail, doesNextWait ? () => DispatchFrom(next) : null);
                Release();
            });
            if (doesNextWait) return;
        }
    }

    void Dispatch(HexCardAnimationTrail trail, Action? whenAllLanded)
    {
        // Ends are resolved only now, after the trail's delay, so positions and destroyed objects
        // are judged as they are at this moment.
        var pairs = Pair(Resolve(trail.Start, isStart: true), Resolve(trail.End, isStart: false));
        var left = pairs.Count;
        // With nothing to fly between, the trail counts as landed, or a waiting trail would never
        // start.
        if (left == 0) whenAllLanded?.Invoke();

        // All pairs are counted before the first one flies, since it may land inside the loop. A
        // PerTargetDelay of 0.2 sends three pairs off at 0, 0.2 and 0.4 seconds.
        _pendingWork += pairs.Count;
        for (var i = 0; i < pairs.Count; i++)
        {
            var pair = pairs[i];
            After(trail.PerTargetDelay * i, () => Fly(trail, pair, isInFan: pairs.Count > 1, () =>
            {
                // The next trail is counted before this one is off the count, or the session would end between them.
                if (--left == 0) whenAllLanded?.Invoke();
                Release();
            }));
        }
    }

    void Fly(HexCardAnimationTrail trail, TrailPair pair, bool isInFan, Action whenLanded)
    {
        // Both points are fixed here, so the flight does not follow a target that moves.
        var (start, end) = (flights.ToOverlay(pair.Start), flights.ToOverlay(pair.End));
        var flight = flights.Fly(trail.TrailVisual, cardOwnerLaneId, trail, isInFan, () => start, () => end, Begin, Land);
        if (flight != null)
        {
            _flights.Add(flight);
            return;
        }

        // When no flight was made, both callbacks run at once, so the effect still shows and the
        // count still goes down.
        Begin();
        Land();

        void Begin()
        {
            foreach (var end in pair.Told) end?.Start(cardOwnerLaneId);
        }

        void Land() => Guarded(() =>
        {
            foreach (var end in pair.Told) end?.Finish(cardOwnerLaneId);
            whenLanded();
        });
    }

    List<ResolvedPoint> Resolve(HexCardAnimationEndpoint endpoint, bool isStart)
    {
        switch (endpoint.Type)
        {
            case HexAnimationEndpointType.Card:
                return PointOf(cardAnchors?.GetValueOrDefault(endpoint.CardAnchor));
            case HexAnimationEndpointType.EnergyCounter:
                var lane = cardOwnerLaneId;
                // The opponent is the first counter lane that is not the owner's; if there is
                // none, the owner's own lane is used.
                if (endpoint.LaneTarget == HexAnimationLaneTarget.OpponentLane)
                    lane = energyCounters.Keys.FirstOrDefault(other => other != cardOwnerLaneId, cardOwnerLaneId);
                return PointOf(energyCounters.GetValueOrDefault(lane));
            default:
                return ResolveWorld(endpoint, isStart ? HexAnimationTrailRole.StartPoint : HexAnimationTrailRole.EndPoint);
        }
    }

    /// <summary>
    /// A missing or destroyed box gives no point, which leaves the trail without pairs.
    /// </summary>
    static List<ResolvedPoint> PointOf(Box? box) => box is { IsDestroyed: false } ? [new ResolvedPoint(box.ScreenRect.Center, null)] : [];

    List<ResolvedPoint> ResolveWorld(HexCardAnimationEndpoint endpoint, HexAnimationTrailRole role)
    {
        List<ResolvedPoint> points = [];
        foreach (var end in _registrations)
        {
            // With an attribute, only registrations of that attribute match, and several trails
            // may share them. Without one, any registration that is not taken will do, whatever
            // its attribute.
            if (endpoint.HasAttribute ? end.AttributeId != endpoint.Attribute!.GetDefinitionId() : end.IsTaken) continue;
            // Both sides are yes-or-no answers: whether this end is in the owner's lane, and
            // whether the owner's lane is wanted.
            if (end.LaneId == cardOwnerLaneId != (endpoint.LaneTarget == HexAnimationLaneTarget.CardOwnerLane)) continue;
            if (end.Role != HexAnimationTrailRole.Any && end.Role != role) continue;
            if (end.Position is not { } position) continue;

            points.Add(new ResolvedPoint(world.Camera.WorldToScreen(position), end));
            if (endpoint.HasAttribute) continue;

            end.IsTaken = true;
            // A MaxTargets below one means no limit. Ends matched by attribute never get here, so
            // the limit does not hold for them.
            if (endpoint.MaxTargets >= 1 && points.Count >= endpoint.MaxTargets) break;
        }

        return points;
    }

    // One to many fans out, many to one comes together; of the lone end only the first trail tells.
    static List<TrailPair> Pair(List<ResolvedPoint> starts, List<ResolvedPoint> ends)
    {
        if (starts.Count == 0 || ends.Count == 0) return [];

        // One start and three ends give three pairs, three starts and two ends give two. The third
        // start then gets no trail and is told when the session ends.
        var count = starts.Count > 1 && ends.Count > 1 ? Math.Min(starts.Count, ends.Count) : Math.Max(starts.Count, ends.Count);
        return [.. Enumerable.Range(0, count).Select(i =>
        {
            // The index stops at the last element, so a lone point serves every pair, while its
            // registration goes into the first pair only.
            var (start, end) = (starts[Math.Min(i, starts.Count - 1)], ends[Math.Min(i, ends.Count - 1)]);
            return new TrailPair(start.ScreenPosition, end.ScreenPosition,
                [i < starts.Count ? start.Registration : null, i < ends.Count ? end.Registration : null]);
        })];
    }

    readonly record struct ResolvedPoint(Vector2 ScreenPosition, WorldTransformRegistration? Registration);

    readonly record struct TrailPair(Vector2 Start, Vector2 End, WorldTransformRegistration?[] Told);

    /// <summary>Something that the card touches. It is told of its trail's start and landing once each.</summary>
    public sealed class WorldTransformRegistration(string? attributeId, PantheonLaneId laneId, Transform? transform, Vector2? worldPosition,
        HexAnimationTrailRole role, Action<PantheonLaneId>? onTrailStarted, Action<PantheonLaneId>? onTrailEnded)
    {
        public string? AttributeId => attributeId;
        public PantheonLaneId LaneId => laneId;
        public HexAnimationTrailRole Role => role;
        /// <summary>
        /// A living transform wins over the fixed position. If neither is there the result is null,
        /// and no trail can use this end.
        /// </summary>
        public Vector2? Position => transform is { Object.IsDestroyed: false } ? transform.Position : worldPosition;

        /// <summary>A trail without a stat has it, so that no other gets it.</summary>
        public bool IsTaken { get; set; }

        public void Start(PantheonLaneId cardOwnerLaneId)
        {
            // The callback is cleared before it is called, so a call from within it, or a later
            // one, does nothing.
            var told = onTrailStarted;
            onTrailStarted = null;
            told?.Invoke(cardOwnerLaneId);
        }

        public void Finish(PantheonLaneId cardOwnerLaneId)
        {
            var told = onTrailEnded;
            onTrailEnded = null;
            told?.Invoke(cardOwnerLaneId);
        }
    }
}
