namespace Zarnok.Analytics;

/// <summary>Times a game or an advertisement, less its pauses.</summary>
public sealed class AnalyticsEventTimer(TimeProvider time)
{
    DateTimeOffset? _startTime, _pauseTime;
    TimeSpan _pauseDuration, _duration;
    TimerStatus? _timerStatus;

    public enum TimerStatus { Started, Stopped, Paused }

    public void Start() => (_timerStatus, _startTime, _pauseDuration) = (TimerStatus.Started, time.GetUtcNow(), TimeSpan.Zero);

    public void Pause()
    {
        if (_timerStatus == TimerStatus.Started) (_timerStatus, _pauseTime) = (TimerStatus.Paused, time.GetUtcNow());
    }

    public void Resume()
    {
        if (_timerStatus != TimerStatus.Paused) return;
        _pauseDuration += time.GetUtcNow() - _pauseTime!.Value;
        _timerStatus = TimerStatus.Started;
    }

    public void Stop()
    {
        // A game that is left from its pause would otherwise count that pause as play.
        Resume();
        (_duration, _startTime, _timerStatus) = (SoFar(), null, TimerStatus.Stopped);
    }

    /// <summary>Whole milliseconds, up to the last stop or, while it runs, up to now.</summary>
    public int GetDuration() => (int)Math.Min((_timerStatus == TimerStatus.Started ? SoFar() : _duration).TotalMilliseconds, int.MaxValue);

    TimeSpan SoFar() => time.GetUtcNow() - _startTime - _pauseDuration is { Ticks: > 0 } played ? played : TimeSpan.Zero;
}
