/*
 * Moves a pet through a queue of path steps, one state for each kind of movement. SetPath replaces
 * the queue and begins the first step; OnUpdate moves towards the current target, and ReachStep
 * passes on to the next. When the queue is empty the mover turns idle and raises
 * OnFinalStepReached, where a listener may set the next path.
 */
using System.Numerics;

namespace Brimvale.Features.PetsWandering;

/// <summary>Walks, climbs or flies a pet along a path. Speeds are units a second.</summary>
public sealed class WanderingPetMover2D : Component
{
    readonly Queue<PathStep> _pathStepsQueue = [];
    float _walkSpeed = 4;
    float _climbSpeed = 3;
    float _flySpeed = 5;
    float _ladderSnapWidth = 0.05f;
    float _arriveEps = 0.01f;
    WanderingPet _wanderingPet;
    PathStep _currentPathStep;

    public enum State { Idle, WalkToX, SnapToLadderX, ClimbY, FlyToXY }

    public event Action? OnIdle;
    public event Action? OnWalk;
    public event Action? OnClimb;
    public event Action? OnFly;
    public event Action<Vector2>? OnStepReached;
    public event Action? OnFinalStepReached;

    public State CurrentState { get; private set; }

    Vector2 Target => _currentPathStep.Target;
    float DistanceX => Math.Abs(Target.X - Transform.Position.X);

    public void SetPath(List<PathStep> steps)
    {
        // Steps left from an earlier path are dropped, and the pet sets out from wherever it is
        // now.
        _pathStepsQueue.Clear();
        foreach (var step in steps) _pathStepsQueue.Enqueue(step);
        NextStepOrIdle();
    }

    protected override void OnCreated() => _wanderingPet = GetComponent<WanderingPet>()!;

    protected override void OnUpdate()
    {
        switch (CurrentState)
        {
            case State.WalkToX:
                Walk();
                if (DistanceX <= _arriveEps) ReachStep();
                break;
            case State.SnapToLadderX:
                Walk();
                // Close enough to the ladder to climb. OnClimb was raised when the step began, so
                // the state changes without an event.
                if (DistanceX <= _ladderSnapWidth) CurrentState = State.ClimbY;
                break;
            case State.ClimbY:
                // Puts the pet exactly on the ladder's x, a shift of at most 0.05 units when the
                // climb begins, so that the rest of the way is vertical.
                Approach(Transform.Position with { X = Target.X }, _climbSpeed);
                break;
            case State.FlyToXY:
                FaceTarget();
                Approach(Transform.Position, _flySpeed);
                break;
        }
    }

    void Walk()
    {
        FaceTarget();
        var at = Transform.Position;
        // Walking changes x alone; a target's height plays no part.
        Transform.Position = at with { X = Maths.MoveTowards(at.X, Target.X, _walkSpeed * Clock.DeltaTime) };
    }

    void Approach(Vector2 from, float speed)
    {
        Transform.Position = Maths.MoveTowards(from, Target, speed * Clock.DeltaTime);
        if (Vector2.Distance(Transform.Position, Target) > _arriveEps) return;
        // Removes the last remainder, so that small errors don't add up over the steps.
        Transform.Position = Target;
        ReachStep();
    }

    void FaceTarget()
    {
        var wanted = Target.X >= Transform.Position.X ? PetLookingDirection.Right : PetLookingDirection.Left;
        // Turns only on a change, so the scale isn't written each frame.
        if (wanted != _wanderingPet.LookingDirection) _wanderingPet.UpdateLookingDirection(wanted);
    }

    void ReachStep()
    {
        // Raised before the next step is taken, while Target is still the point reached.
        OnStepReached?.Invoke(Target);
        NextStepOrIdle();
    }

    void NextStepOrIdle()
    {
        // A failed dequeue resets the current step to its default, so Target has no meaning in
        // Idle, and OnUpdate doesn't read it there.
        if (!_pathStepsQueue.TryDequeue(out _currentPathStep))
        {
            CurrentState = State.Idle;
            OnIdle?.Invoke();
            // Must stay last. A listener may call SetPath from here, which sets a new state and
            // starts the run clip; setting Idle or raising OnIdle afterwards would undo that.
            OnFinalStepReached?.Invoke();
            return;
        }

        (var begun, CurrentState) = _currentPathStep.MoveType switch
        {
            MoveType.Walk => (OnWalk, State.WalkToX),
            MoveType.Ladder => (OnClimb, DistanceX <= _ladderSnapWidth ? State.ClimbY : State.SnapToLadderX),
            _ => (OnFly, State.FlyToXY),
        };
        begun?.Invoke();
    }
}
