/*
 * Runs the preview's ball simulation. A coroutine drops the balls; each physics step moves them,
 * lets them meet the effectors and offers them to the receiver; drawing blends between steps.
 * Balls that leave play go to a pool, which serves new drops and copies before any ball is
 * constructed. Showing a skin empties the field and starts the dropping again with the new pieces,
 * so it must come before anything is drawn.
 */
using System.Collections;
using System.Runtime.InteropServices;
using Brimvale.Common.Customization;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Physics;
using Brimvale.Features.Battle.Board;

namespace Brimvale.Features.Battle.Skins;

/// <summary>Drops the preview's balls in bursts without end, moves them as the real board does, and draws them.</summary>
public sealed class SkinPreviewBallsSpawner : Drawable
{
    const float DropScatter = 0.06f;
    const float PegRadius = 0.1f;
    const float PegBounce = 0.45f;

    /// <summary>Seconds after each ball of a burst.</summary>
    public float SpawnCooldown = 0.05f;

    public int BurstCount = 1;
    public float BurstCooldown = 0.5f;

    /// <summary>Where the hand hangs.</summary>
    public SceneObject SkinContainer;

    SkinPreviewBallsReceiver _receiver;
    List<Transform> _pegs = [];

    readonly DiscSolver _solver = new(BoardField.Box, BoardField.BallRadius);
    readonly List<SkinPreviewBallBehaviour> _balls = [];
    readonly Stack<SkinPreviewBallBehaviour> _pool = [];
    IInstantiator _instantiator;
    List<ASkinPreviewBallEffector> _effectors;
    Obstacle[] _obstacles;
    ABallsSpawnerSkin? _currentTolvatSkin;
    ABallSkin? _ballSkin;
    Routine? _dropping;

    /// <summary>
    /// A view straight onto the list's storage. Adding or removing balls can leave it stale, so
    /// take it anew for each use and do not keep it.
    /// </summary>
    public ReadOnlySpan<SkinPreviewBallBehaviour> Balls => CollectionsMarshal.AsSpan(_balls);

    /// <summary>
    /// The constant seed gives each preview the same sequence of numbers, shared by the drops and
    /// the scatter of copies.
    /// </summary>
    internal IRandom Dice { get; } = new SeededRandom(1);

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    public void ShowSkin(IBallsSkinDefinition skinDefinition)
    {
        // The running routine holds the old hand, which is destroyed below, so it has to stop
        // first.
        _dropping?.Stop();
        _balls.ForEach(_pool.Push);
        _balls.Clear();
        _ballSkin = _instantiator.Replace(_ballSkin, skinDefinition.AssetsContainer.BallPrefab, Object);
        _currentTolvatSkin = _instantiator.Replace(_currentTolvatSkin, skinDefinition.AssetsContainer.TopTolvatPrefab, SkinContainer);
        _currentTolvatSkin.SetBallsCountTextActive(false);
        _dropping = StartRoutine(SpawnCoroutine(_currentTolvatSkin));
    }

    internal SkinPreviewBallBehaviour AddBall(Vector2 position, Vector2 velocity, SkinPreviewBallBehaviour? origin = null)
    {
        var ball = _pool.TryPop(out var spare) ? spare : new SkinPreviewBallBehaviour(this);
        // A pooled ball still carries the position, speed and passed effectors of its last fall;
        // this overwrites them all.
        ball.Initialize(position, velocity, origin);
        _balls.Add(ball);
        return ball;
    }

    protected override void OnCreated()
    {
        _effectors = GetComponentsInChildren<ASkinPreviewBallEffector>();
        // Gathered once: walls and pegs moved after this would not move their obstacles.
        _obstacles = [.. GetComponentsInChildren<SkinPreviewWallColorSetter>().Select(wall => wall.MakeObstacle()), .. _pegs.Select(PegAt)];
    }

    protected override void OnPhysicsStep()
    {
        _solver.Step(Balls, _obstacles, Clock.PhysicsStepSeconds);

        // Copies join the end of the list, and wait for the next step.
        for (var i = _balls.Count - 1; i >= 0; i--)
        {
            var ball = _balls[i];
            // Effectors come before the tub, so a ball that is in reach of both is still
            // multiplied before it leaves play.
            foreach (var effector in _effectors) ball.Meet(effector);
            if (!_receiver.TryCollect(ball)) continue;
            // Going backwards makes removal harmless to the loop: with five balls, removing index
            // 2 shifts only 3 and 4, which have had their turn.
            _balls.RemoveAt(i);
            _pool.Push(ball);
        }
    }

    protected override void Draw(Painter painter)
    {
        // All trails go first, so that none is painted over a ball.
        foreach (var ball in _balls) _ballSkin!.DrawTrail(painter, PlaceOf(ball), BoardPaint.Pixels(ball.Velocity));
        foreach (var ball in _balls) _ballSkin!.DrawBall(painter, PlaceOf(ball), Vector2.One);
    }

    static Obstacle PegAt(Transform place)
    {
        var peg = new Obstacle(PegRadius, PegBounce);
        // Both ends are the same point, which makes the obstacle a round peg where a wall would
        // have length.
        peg.MoveTo(place.LocalPosition, place.LocalPosition);
        return peg;
    }

    /// <summary>
    /// Physics moves in fixed steps, so the drawn place lies between the last two: at a blend of
    /// 0.25 it is a quarter of the way from the previous to the present one.
    /// </summary>
    Vector2 PlaceOf(Disc ball) => BoardPaint.Pixels(Vector2.Lerp(ball.PreviousPosition, ball.Position, Clock.PhysicsBlend));

    IEnumerator SpawnCoroutine(ABallsSpawnerSkin hand)
    {
        while (true)
        {
            for (var i = 0; i < BurstCount; i++)
            {
                // A quarter of gravity as velocity is the speed after a quarter of a second of
                // free fall, so the ball leaves the hand already moving.
                AddBall(new Vector2(Dice.Range(-DropScatter, DropScatter), BoardField.DropHeight), _solver.Gravity / 4);
                hand.OnBallSpawned();
                yield return Wait.Seconds(SpawnCooldown);
            }
            // Comes on top of the last ball's own cooldown: with the defaults a ball drops every
            // 0.05 + 0.5 = 0.55 seconds.
            yield return Wait.Seconds(BurstCooldown);
        }
    }
}
