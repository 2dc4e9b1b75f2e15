using System.Diagnostics;
using Brimvale.Engine.Drawing;

namespace Brimvale.Engine.Platform;

/// <summary>Logs the frame rate and where the time went.</summary>
sealed class FrameMeter(ILog log)
{
    static readonly TimeSpan Interval = TimeSpan.FromSeconds(2);

    long _since = Stopwatch.GetTimestamp();
    long _allocated = GC.GetAllocatedBytesForCurrentThread();
    TimeSpan _stepping;
    TimeSpan _drawing;
    TimeSpan _slowest;
    int _frames;

    public void Add(long began, long stepped, long drawn, DrawStatistics cost)
    {
        _frames++;
        _stepping += Stopwatch.GetElapsedTime(began, stepped);
        _drawing += Stopwatch.GetElapsedTime(stepped, drawn);
        var whole = Stopwatch.GetElapsedTime(began);
        if (whole > _slowest) _slowest = whole;
        var elapsed = Stopwatch.GetElapsedTime(_since);
        if (elapsed < Interval) return;

        log.Info($"{_frames / elapsed.TotalSeconds:0} frames a second: step {_stepping.TotalMilliseconds / _frames:0.0} ms, "
            + $"draw {_drawing.TotalMilliseconds / _frames:0.0} ms, slowest frame {_slowest.TotalMilliseconds:0} ms, {cost.Calls} calls, "
            + $"{cost.Triangles} triangles, {cost.TextureBytes >> 20} MB of textures, "
            + $"{(GC.GetAllocatedBytesForCurrentThread() - _allocated) / _frames} bytes allocated a frame");
        _since = Stopwatch.GetTimestamp();
        _allocated = GC.GetAllocatedBytesForCurrentThread();
        _stepping = _drawing = _slowest = TimeSpan.Zero;
        _frames = 0;
    }
}
