using System.Collections;
using System.Runtime.InteropServices;
using Brimvale.Common.Audio;
using Brimvale.Common.Cheats;
using Brimvale.Common.Haptics;
using Brimvale.Common.Utilities;
using Brimvale.Engine.Physics;

namespace Brimvale.Features.Battle.Board;

/// <summary>
/// Drops the balls of a run and moves them until the last has left the board. Everything happens in physics steps,
/// so the game's speed changes nothing but how soon it is over.
/// </summary>
public sealed class BallsSpawner : Component
{
    public const int MAX_SPAWNABLE_BALLS = 256;
    public const int MAX_MULTIPLIED_BALLS = 1024;

    const float DropScatter = 0.03f;
    const float SlowestMovement = 0.1f;
    const float SlowestKnock = 1.5f;

    /// <summary>Seconds between two dropped balls of a full hand.</summary>
    public float SpawnCooldown = 0.05f;

    /// <summary>A few balls are spread over about so many seconds, so that each can be seen and steered.</summary>
    public float ShortestDrop = 1.2f;

    /// <summary>When no ball has left the board for so many seconds and none moves, those that lie there are collected.</summary>
    public float MaxWaitWithoutCollectingBalls = 5;

    /// <summary>The same for balls that keep moving without ever arriving.</summary>
    public float MaxWaitForMovingBalls = 15;

    BallsHand _hand;
    BallsReceiver _receiver;
    string _dropSound;
    string _pegSound;
    string _wallSound;

    readonly DiscSolver _solver = new(BoardField.Box, BoardField.BallRadius);
    readonly List<BallBehaviour> _activeBalls = new(MAX_MULTIPLIED_BALLS + MAX_SPAWNABLE_BALLS);
    readonly Stack<BallBehaviour> _ballsPool = new(MAX_MULTIPLIED_BALLS + MAX_SPAWNABLE_BALLS);
    readonly Dictionary<BallType, Mean> _means = [];
    IAudioService _audioService;
    IHapticService _hapticService;
    IBattleStatisticsContainer _battleStatisticsContainer;
    InGameEventsContainer _inGameEventsContainer;
    IBattleCheatsService? _cheats;
    BallsLevel? _level;
    int _ballsInRun;
    int _bodiesInRun;
    int _bodiesDropped;
    float _untilNextDrop;
    float _sinceLastLeft;
    bool _stopMultiplying;

    /// <summary>The balls in the hand.</summary>
    public int RemainingBalls { get; set; }

    /// <summary>Balls of the race event, dropped after the others.</summary>
    public int TolvatRaceBalls { get; set; }

    public BallsHand Hand => _hand;
    public BallsReceiver Receiver => _receiver;
    public ReadOnlySpan<BallBehaviour> Balls => CollectionsMarshal.AsSpan(_activeBalls);

    /// <summary>Whether a run is going on.</summary>
    public bool IsSpawning => _level != null;

    internal IRandom Random => World.Random;

    float Cooldown => Math.Clamp(ShortestDrop / Math.Max(1, _bodiesInRun), SpawnCooldown, 3 * SpawnCooldown);

    bool IsDropping => _bodiesDropped < _bodiesInRun || TolvatRaceBalls > 0;

    void Initialize(IAudioService audio, IHapticService haptics, IBattleStatisticsContainer statistics, InGameEventsContainer events,
        IBattleCheatsService? cheats = null)
    {
        _cheats = cheats;
        (_audioService, _hapticService) = (audio, haptics);
        (_battleStatisticsContainer, _inGameEventsContainer) = (statistics, events);
    }

    public void SetRemainingBalls(int startingBalls) =>
        RemainingBalls = _cheats is { AreBounceAndCollectCheatsEnabled: true, ForcedBounceAndCollectBallsCount: > 0 and var forced }
            ? forced : startingBalls;

    public bool CanSpawnMultipliedBall() => !_stopMultiplying && _activeBalls.Count < MAX_MULTIPLIED_BALLS;

    /// <summary>For the rest of the run gates raise the value of balls instead of making new ones.</summary>
    public void StopMultiplying() => _stopMultiplying = true;

    /// <summary>One run: drops all that the hand holds and ends when the board is empty.</summary>
    public IEnumerator SpawnBallsCoroutine(BallsLevel level, Action? allBallsSpawnedCallback = null)
    {
        yield return _hand.Tilt();
        _audioService.PlaySfx(_dropSound);
        _ballsInRun = Math.Max(0, RemainingBalls);
        _bodiesInRun = Math.Min(_ballsInRun, MAX_SPAWNABLE_BALLS);
        (_bodiesDropped, _untilNextDrop, _sinceLastLeft, _stopMultiplying) = (0, 0, 0, false);
        _level = level;

        while (IsDropping) yield return null;
        _hand.Hide();
        allBallsSpawnedCallback?.Invoke();
        while (_activeBalls.Count > 0) yield return null;
        _level = null;
        foreach (var mean in _means.Values) mean.Reset();
    }

    /// <summary>Keeps the average worth of the balls collected in this run, for each type.</summary>
    public void UpdateMeans(BallBehaviour ball)
    {
        if (!_means.TryGetValue(ball.BallType, out var mean)) _means[ball.BallType] = mean = new Mean();
        mean.Add(ball.GetBallValue());
    }

    internal BallBehaviour AddBall(Vector2 position, Vector2 velocity, float value, BallType type)
    {
        var ball = _ballsPool.TryPop(out var spare) ? spare : new BallBehaviour(this);
        ball.Initialize(position, velocity, value, type);
        _activeBalls.Add(ball);
        return ball;
    }

    internal void ReportMultiplied(int multiplier)
    {
        _battleStatisticsContainer.AddBallsMultiplied(multiplier);
        _hapticService.Vibrate(EHapticPreset.LightImpact);
    }

    internal void ReportCollected(BallBehaviour ball)
    {
        UpdateMeans(ball);
        _receiver.Receive(ball);
        _battleStatisticsContainer.AddBallsCollected(1);
        _inGameEventsContainer.OnBallCollected(ball);
    }

    protected override void OnCreated()
    {
        for (var i = 0; i < MAX_MULTIPLIED_BALLS + MAX_SPAWNABLE_BALLS; i++) _ballsPool.Push(new BallBehaviour(this));
    }

    protected override void OnUpdate()
    {
        _hand.Count = RemainingBalls;
        _cheats?.RefreshActiveBallsCount(_activeBalls.Count);
    }

    protected override void OnPhysicsStep()
    {
        if (_level == null) return;
        var seconds = Clock.PhysicsStepSeconds;
        _sinceLastLeft += seconds;
        for (_untilNextDrop -= seconds; IsDropping && _untilNextDrop < 0; _untilNextDrop += Cooldown) DropBall();

        PopBallsOutOfBounds(BoardField.Box);
        _solver.Step(Balls, _level.Obstacles, seconds);
        SoundKnocks();

        // Copies made in this step join the end of the list and wait for the next.
        for (int i = 0, count = _activeBalls.Count; i < count; i++)
        {
            var ball = _activeBalls[i];
            ball.AdvanceTeleport(seconds);
            if (ball.Position.Y < BoardField.TubHeight) ball.GetCollected();
            else _level.ApplyEffectors(ball);
        }
        if (AreBallsStuck(seconds)) _activeBalls.ForEach(static ball => ball.GetCollected());
        ReleaseGoneBalls();
    }

    // More balls than bodies make each body worth more; the count in the hand falls evenly and ends at exactly 0.
    void DropBall()
    {
        var isRace = _bodiesDropped == _bodiesInRun;
        if (isRace) TolvatRaceBalls--;
        else RemainingBalls = _ballsInRun - (int)((long)_ballsInRun * ++_bodiesDropped / _bodiesInRun);

        var value = _bodiesInRun > 0 ? (float)_ballsInRun / _bodiesInRun : 1;
        var position = new Vector2(_hand.X + Random.Range(-DropScatter, DropScatter), BoardField.DropHeight);
        AddBall(position, _solver.Gravity / 4, value, isRace ? BallType.TolvatRace : BallType.Normal);
        _hand.AnimateBallSpawned();
        _sinceLastLeft = 0;
    }

    // The solver keeps balls in, but a teleport or a gate may put one outside. It misses the gates below, so it gets the average at least.
    void PopBallsOutOfBounds(Rect bounds)
    {
        foreach (var ball in Balls)
        {
            if (bounds.Contains(ball.Position)) continue;
            if (_means.TryGetValue(ball.BallType, out var mean)) ball.SetBallValueForDepop(MathF.Max(ball.GetBallValue(), mean.Compute()));
            ball.GetCollected();
        }
        ReleaseGoneBalls();
    }

    void SoundKnocks()
    {
        var (hitPeg, hitWall) = (false, false);
        foreach (var ball in Balls)
        {
            if (ball.ImpactSpeed < SlowestKnock) continue;
            ball.KnockedAt = Clock.Time;
            hitPeg |= ball.Touched!.IsPeg;
            hitWall |= !ball.Touched.IsPeg;
        }
        if (hitPeg) _audioService.PlaySfx(_pegSound);
        if (hitWall) _audioService.PlaySfx(_wallSound);
    }

    bool AreBallsStuck(float seconds)
    {
        if (_sinceLastLeft < MaxWaitWithoutCollectingBalls) return false;
        if (_sinceLastLeft >= MaxWaitForMovingBalls) return true;
        foreach (var ball in Balls)
        {
            if (ball.IsHeld || Vector2.Distance(ball.Position, ball.PreviousPosition) > SlowestMovement * seconds) return false;
        }
        return true;
    }

    void ReleaseGoneBalls()
    {
        var kept = 0;
        for (var i = 0; i < _activeBalls.Count; i++)
        {
            var ball = _activeBalls[i];
            if (ball.IsOnBoard) _activeBalls[kept++] = ball;
            else _ballsPool.Push(ball);
        }
        if (kept == _activeBalls.Count) return;
        _activeBalls.RemoveRange(kept, _activeBalls.Count - kept);
        _sinceLastLeft = 0;
        _hapticService.Vibrate(EHapticPreset.MediumImpact);
    }
}
