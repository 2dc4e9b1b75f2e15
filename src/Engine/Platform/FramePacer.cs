using System.Diagnostics;
using static SDL.SDL3;

namespace Brimvale.Engine.Platform;

/// <summary>Holds the loop at 60 frames a second, whether or not the display does.</summary>
sealed class FramePacer
{
    const double FrameSeconds = 1.0 / 60;
    const double LongestStep = 0.1;
    const double Jitter = 0.002;

    readonly Stopwatch _watch = Stopwatch.StartNew();
    double _due;
    double _stepped;

    /// <summary>Sleeps until the next frame is due and returns the seconds to step by.</summary>
    public float WaitForNextFrame()
    {
        var early = _due - _watch.Elapsed.TotalSeconds;
        if (early > 0) SDL_DelayNS((ulong)(early * 1e9));
        var now = _watch.Elapsed.TotalSeconds;
        _due = Math.Max(_due + FrameSeconds, now);

        // Even steps look smoother than measured ones; what they leave over is carried on, so no time is lost.
        _stepped = Math.Max(_stepped, now - LongestStep);
        var step = Math.Abs(now - _stepped - FrameSeconds) < Jitter ? FrameSeconds : Math.Max(0, now - _stepped);
        _stepped += step;
        return (float)step;
    }
}
