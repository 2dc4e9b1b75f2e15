namespace Brimvale.Engine;

/// <summary>The two clocks of a world: game time, which follows <see cref="TimeScale"/>, and real time, which doesn't.</summary>
public sealed class GameClock
{
    double _physicsDebt;
    int _holds;

    /// <summary>Game seconds in a real second; 0 pauses the game.</summary>
    public float TimeScale { get; set => field = MathF.Max(0, value); } = 1;

    /// <summary>A longer frame moves the game on by only this much, so that a hitch skips nothing.</summary>
    public float MaxFrameSeconds { get; set; } = 1f / 3;

    public float PhysicsStepSeconds { get; set; } = 1f / 50;

    public double Time { get; private set; }
    public double RealTime { get; private set; }
    public float DeltaTime { get; private set; }
    public float RealDeltaTime { get; private set; }
    public long Frame { get; private set; }

    /// <summary>How far the frame lies between the last physics step and the next, from 0 to 1.</summary>
    public float PhysicsBlend => (float)(_physicsDebt / PhysicsStepSeconds);

    public bool IsHeld => _holds > 0;

    /// <summary>Stops game time, whatever <see cref="TimeScale"/> is set to meanwhile, until every hold has been disposed.</summary>
    public IDisposable Hold()
    {
        _holds++;
        return new Release(this);
    }

    internal void Advance(float seconds)
    {
        Frame++;
        RealDeltaTime = seconds;
        DeltaTime = IsHeld ? 0 : MathF.Min(seconds, MaxFrameSeconds) * TimeScale;
        RealTime += RealDeltaTime;
        Time += DeltaTime;
        _physicsDebt += DeltaTime;
    }

    internal bool TryTakePhysicsStep()
    {
        if (_physicsDebt < PhysicsStepSeconds) return false;
        _physicsDebt -= PhysicsStepSeconds;
        return true;
    }

    sealed class Release(GameClock clock) : IDisposable
    {
        bool _isDone;

        public void Dispose()
        {
            if (!_isDone) clock._holds--;
            _isDone = true;
        }
    }
}
