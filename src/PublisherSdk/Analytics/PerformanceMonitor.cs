/*
 * Sorts frames by their real duration and, whenever about two minutes have added up, hands the
 * average rate and the slow-frame counts to the callback given to Start, without which Tick does
 * nothing.
 */
using Brimvale.Engine.Injection;

namespace Zarnok.Analytics;

/// <summary>Counts the frames that took too long, and reports now and then.</summary>
public sealed class PerformanceMonitor(GameClock clock) : ITickable
{
    const float BadSeconds = 1f / 30, TerribleSeconds = 1f / 10, SecondsBetweenReports = 120;

    Action<PerformanceMetricsAnalyticsInfo>? _report;
    int _frames, _badFrames, _terribleFrames;
    float _seconds;

    public void Start(Action<PerformanceMetricsAnalyticsInfo> report) => _report = report;

    public void Tick()
    {
        if (_report == null) return;
        _frames++;
        _seconds += clock.RealDeltaTime;
        if (clock.RealDeltaTime > TerribleSeconds) _terribleFrames++;
        else if (clock.RealDeltaTime > BadSeconds) _badFrames++;
        if (_seconds < SecondsBetweenReports) return;

        // 7200 frames in 120 seconds report a rate of 60. Only frames and seconds restart
        // afterwards; the two slow-frame counts keep growing over the run.
        _report(new PerformanceMetricsAnalyticsInfo((int)MathF.Round(_frames / _seconds), _badFrames, _terribleFrames));
        (_frames, _seconds) = (0, 0);
    }
}
