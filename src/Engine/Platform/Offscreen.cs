using System.Collections.Concurrent;
using System.Drawing;
using System.Runtime.ExceptionServices;
using Brimvale.Engine.Drawing;

namespace Brimvale.Engine.Platform;

/// <summary>Draws worlds without a display, to the same pixels as a window. One at a time in a process.</summary>
public sealed class Offscreen : IDisposable
{
    // OpenGL belongs to the thread that started it, and a test goes on on any thread after an await.
    readonly BlockingCollection<Action> _jobs = [];
    readonly SemaphoreSlim _done = new(0);
    GameWindow _window;
    Painter _painter;
    Texture? _frame;

    public Offscreen()
    {
        if (OperatingSystem.IsLinux()) new Thread(Work) { IsBackground = true, Name = "Offscreen" }.Start();
        Run(() =>
        {
            _window = GameWindow.OpenOffscreen();
            _painter = new Painter(_window.Graphics);
        });
    }

    /// <summary>What the last frame cost.</summary>
    public DrawStatistics Statistics => _painter.Statistics;

    /// <summary>Draws the world at the size of its screen, everything freshly painted at the size shown, and returns the pixels.</summary>
    public Snapshot Snap(World world)
    {
        Snapshot snapshot = null!;
        Run(() =>
        {
            Draw(world, still: true);
            snapshot = _window.Graphics.Read();
        });
        return snapshot;
    }

    /// <summary>Draws one frame of a running game, as a window would, and waits until it is done.</summary>
    public void Draw(World world) => Run(() =>
    {
        Draw(world, still: false);
        _window.Graphics.Finish();
    });

    void Draw(World world, bool still)
    {
        var size = new Size(world.Screen.PixelWidth, world.Screen.PixelHeight);
        if (_frame == null || _frame.Width != size.Width || _frame.Height != size.Height)
        {
            _frame?.Dispose();
            _frame = _window.Graphics.CreateFrame(size);
        }

        _painter.DrawFrame(world, _frame, still);
    }

    void Run(Action job)
    {
        // Other systems want their windows on the thread that the program started with.
        if (!OperatingSystem.IsLinux())
        {
            job();
            return;
        }

        ExceptionDispatchInfo? failure = null;
        _jobs.Add(() =>
        {
            try
            {
                job();
            }
            catch (Exception exception)
            {
                failure = ExceptionDispatchInfo.Capture(exception);
            }
        });
        _done.Wait();
        failure?.Throw();
    }

    void Work()
    {
        foreach (var job in _jobs.GetConsumingEnumerable())
        {
            job();
            _done.Release();
        }
    }

    public void Dispose()
    {
        Run(() =>
        {
            _frame?.Dispose();
            _painter.Dispose();
            _window.Dispose();
        });
        _jobs.CompleteAdding();
    }
}
