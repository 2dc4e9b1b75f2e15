using Zarnok.Backend.Server;

namespace Brimvale.Features.Time;

public interface ITrustedTimeProvider
{
    event Action? OnTrustedTimeBecameAvailable;

    bool TrustedTimeAvailable { get; }

    /// <summary>In UTC; the device's time until the server has answered.</summary>
    DateTime GetTrustedTime();

    void Tick();
}

/// <summary>Asks the server for the time every second until it answers, and counts on from that answer in real time.</summary>
public sealed class ZarnokTrustedTimeProvider(ServerTimeEndpoint endpoint, GameClock clock, TimeProvider device) : ITrustedTimeProvider
{
    const int MostDriftSeconds = 60;

    long _epochSecs;
    // By the device's stopwatch, which nobody can set: the world's clock stands still while the window is minimised.
    long _answeredAt;
    DateTimeOffset _answeredOn;
    double _nextAttemptTime;
    bool _isAsking;

    public event Action? OnTrustedTimeBecameAvailable;

    public bool TrustedTimeAvailable { get; private set; }

    /// <summary>The device has slept, which stops its stopwatch, or somebody has set its clock. Only the server can tell.</summary>
    bool HasDrifted => Math.Abs((device.GetUtcNow() - _answeredOn - SinceAnswer).TotalSeconds) > MostDriftSeconds;

    TimeSpan SinceAnswer => device.GetElapsedTime(_answeredAt);

    public DateTime GetTrustedTime() => TrustedTimeAvailable
        ? DateTime.UnixEpoch.AddSeconds(_epochSecs + (long)SinceAnswer.TotalSeconds)
        : device.GetUtcNow().UtcDateTime;

    public void Tick()
    {
        if ((TrustedTimeAvailable && !HasDrifted) || _isAsking || clock.RealTime < _nextAttemptTime || !endpoint.IsReachable) return;
        _nextAttemptTime = clock.RealTime + 1;
        GetServerTime().LogFailure();
    }

    async Task GetServerTime()
    {
        _isAsking = true;
        var answer = await endpoint.Ask();
        _isAsking = false;
        if (answer == null) return;
        _epochSecs = answer.Value;
        (_answeredAt, _answeredOn) = (device.GetTimestamp(), device.GetUtcNow());
        if (TrustedTimeAvailable) return;
        TrustedTimeAvailable = true;
        OnTrustedTimeBecameAvailable?.Invoke();
    }
}
