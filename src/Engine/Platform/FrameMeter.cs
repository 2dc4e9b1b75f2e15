/*
 * Adds up the timings of frames and logs one line of averages about every two seconds, then starts
 * afresh. GameHost calls Add after presenting each frame, with timestamps taken around the step
 * and the drawing. Rates and averages cover the interval, while the drawing counts and memory
 * sizes are those of the moment of logging.
 */
using System.Diagnostics;
using Brimvale.Engine.Drawing;

namespace Brimvale.Engine.Platform;

/// <summary>Logs the frame rate and where the time went.</summary>
sealed class FrameMeter(ILog log)
{
    static readonly TimeSpan Interval = TimeSpan.FromSeconds(2);
    /// <summary>
    /// Half a frame of grace, so a small overrun isn't counted as late.
    /// </summary>
    static readonly TimeSpan Late = TimeSpan.FromSeconds(1.5 * World.FrameSeconds);

    long _since = Stopwatch.GetTimestamp();
    /// <summary>
    /// This counter belongs to the calling thread, so the meter must be made and fed on the same
    /// one.
    /// </summary>
    long _allocated = GC.GetAllocatedBytesForCurrentThread();
    TimeSpan _stepping;
    TimeSpan _drawing;
    TimeSpan _slowest;
    TimeSpan _collected = GC.GetTotalPauseDuration();
    int _frames;
    int _lateFrames;

    // What a task manager shows. The rest are pages of files, which the system can drop and read again.
    static long OwnMemory
    {
        get
        {
            // On Linux, resident pages less shared ones: 50000 - 20000 pages of 4096 bytes are
            // logged as 117 MB.
            if (!OperatingSystem.IsLinux()) return Process.GetCurrentProcess().PrivateMemorySize64;
            var pages = File.ReadAllText("/proc/self/statm").Split(' ');
            return (long.Parse(pages[1]) - long.Parse(pages[2])) * Environment.SystemPageSize;
        }
    }

    public void Add(long began, long stepped, long drawn, DrawStatistics cost)
    {
        _frames++;
        _stepping += Stopwatch.GetElapsedTime(began, stepped);
        _drawing += Stopwatch.GetElapsedTime(stepped, drawn);
        // Measured up to now rather than to drawn, so it includes presenting the frame.
        var whole = Stopwatch.GetElapsedTime(began);
        if (whole > _slowest) _slowest = whole;
        if (whole > Late) _lateFrames++;
        var elapsed = Stopwatch.GetElapsedTime(_since);
        if (elapsed < Interval) return;

        log.Info($"{_frames / elapsed.TotalSeconds:0} frames a second, {_lateFrames} late: "
            + $"step {_stepping.TotalMilliseconds / _frames:0.0} ms, "
            + $"draw {_drawing.TotalMilliseconds / _frames:0.0} ms, slowest frame {_slowest.TotalMilliseconds:0} ms, {cost.Calls} calls, "
            + $"{cost.Triangles} triangles, {(GC.GetAllocatedBytesForCurrentThread() - _allocated) / _frames} bytes allocated a frame, "
            + $"{(GC.GetTotalPauseDuration() - _collected).TotalMilliseconds:0} ms collecting, "
            + $"{cost.TextureBytes >> 20} MB of textures, {OwnMemory >> 20} MB of its own, {Environment.WorkingSet >> 20} MB in all");
        // The baselines are read again after logging, which keeps the memory this line itself
        // allocates out of the next interval's figures.
        _collected = GC.GetTotalPauseDuration();
        _since = Stopwatch.GetTimestamp();
        _allocated = GC.GetAllocatedBytesForCurrentThread();
        _stepping = _drawing = _slowest = TimeSpan.Zero;
        _frames = _lateFrames = 0;
    }
}
