/*
 * Moves a group of characters leftwards in formation, and sends it back once the whole group is
 * past the end point. Creation records each bird's offset from the group's centre, and each reset
 * adds those offsets to the start point, so the formation survives every lap. Nothing moves before
 * the parent skin's first entry event, and a further entry restarts the lap.
 */
using Brimvale.Engine.Animation;

namespace Brimvale.Features.Battle.Skins;

/// <summary>A flock that crosses the field from right to left, again and again from the first board on, in real time.</summary>
public sealed class JapaneseDarumaBirdsBehaviour : Component
{
    List<Character> _birdSkeletons;
    string _flyAnimationName = ClipNames.Idle;

    /// <summary>Units a second.</summary>
    float _flySpeed = 1;

    /// <summary>Where the middle of the flock starts. Both points share the birds' parent.</summary>
    Transform _fromFlyPoint;

    /// <summary>
    /// Only its X is read, so the flock stays level at the height where it started.
    /// </summary>
    Transform _toFlyPoint;

    BallsLevelBackgroundSkin _skinBehaviour;
    List<Vector2> _birdOffsets;
    bool _birdsCanFly;

    protected override void OnCreated()
    {
        _skinBehaviour = GetComponentInParent<BallsLevelBackgroundSkin>()!;
        // Birds at X 1, 2 and 6 have their centre at 3 and get the offsets -2, -1 and 3. This must
        // be taken before any of them is moved.
        var centre = _birdSkeletons.Aggregate(Vector2.Zero, (sum, bird) => sum + bird.Transform.LocalPosition) / _birdSkeletons.Count;
        _birdOffsets = _birdSkeletons.ConvertAll(bird => bird.Transform.LocalPosition - centre);
    }

    protected override void OnEnabled() => _skinBehaviour.OnAnimateEntry += OnTransitionToBallsLevel;

    protected override void OnDisabled() => _skinBehaviour.OnAnimateEntry -= OnTransitionToBallsLevel;

    protected override void OnStarted() => PlayAnimationsWithOffset();

    protected override void OnUpdate()
    {
        if (_birdsCanFly) ProcessBirds();
    }

    void PlayAnimationsWithOffset()
    {
        foreach (var (i, bird) in _birdSkeletons.Index())
        {
            bird.UsesRealTime = true;
            // Spreads the birds evenly over the clip so that they do not flap in step: four birds
            // begin at 0, a quarter, a half and three quarters of its length.
            bird.Play(_flyAnimationName, from: bird.LengthOf(_flyAnimationName) * i / _birdSkeletons.Count);
        }
    }

    void OnTransitionToBallsLevel()
    {
        SetInitialPositions();
        _birdsCanFly = true;
    }

    void SetInitialPositions()
    {
        for (var i = 0; i < _birdOffsets.Count; i++)
        {
            _birdSkeletons[i].Transform.LocalPosition = _fromFlyPoint.LocalPosition + _birdOffsets[i];
        }
    }

    void ProcessBirds()
    {
        var haveAllPassed = true;
        foreach (var bird in _birdSkeletons)
        {
            // One bird that is not yet past keeps this false, so the leaders fly on beyond the
            // point until the last has crossed. The test comes before the move, so a crossing is
            // noticed on the next update.
            haveAllPassed &= bird.Transform.LocalPosition.X < _toFlyPoint.LocalPosition.X;
            bird.Transform.LocalPosition -= new Vector2(_flySpeed * Clock.RealDeltaTime, 0);
        }
        if (haveAllPassed) SetInitialPositions();
    }
}
