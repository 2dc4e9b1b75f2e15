using System.Diagnostics;
using System.Runtime.InteropServices;
using Brimvale.Engine.Drawing;

namespace Brimvale.Engine.Platform;

/// <summary>Runs a world in a window: steps it 60 times a second and draws it until it quits.</summary>
public sealed class GameHost
{
    readonly HostOptions _options;
    readonly GameWindow? _window;
    readonly Painter? _painter;
    World _world;
    SoundDevice? _sound;
    DesktopDevice? _device;
    FrameMeter? _meter;
    volatile bool _signalled;
    bool _hasDrawn;

    /// <summary>Opens the window, still hidden. The graphics driver takes half of the start to load, so make the world meanwhile.</summary>
    /// <exception cref="PlatformException">There is no display or no driver.</exception>
    public GameHost(HostOptions options)
    {
        _options = options;
        if (options.FramePath != null) return;

        _window = GameWindow.Open(options.Title, options.Size);
        _painter = new Painter(_window.Graphics);
    }

    /// <param name="start">Is called once the world has its real screen and device.</param>
    /// <param name="end">Does all that the program would do after this call, for a system that leaves it no time to return.</param>
    public void Run(World world, Action? start = null, Action? end = null)
    {
        _world = world;
        world.MakeCurrent();
        _window?.WhenSessionEnds(() =>
        {
            world.Log.Guard(world.Application.Quit);
            world.Log.Guard(end);
            Environment.Exit(0);
        });
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, OnSignal);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, OnSignal);
        using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, OnSignal);
        try
        {
            if (_window == null) WriteFrame(_options.FramePath!, start);
            else RunInWindow(_window, _painter!, start);
        }
        finally
        {
            world.Application.Quit();
            _sound?.Dispose();
            _painter?.Dispose();
            _window?.Dispose();
        }
    }

    // The first signal lets the game save; if it hangs at that, a second one ends the process.
    void OnSignal(PosixSignalContext context)
    {
        context.Cancel = !_signalled;
        _signalled = true;
    }

    bool IsRunning => !_signalled && !_world.Application.HasQuit;

    static double SecondsSinceStart => (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds;

    void RunInWindow(GameWindow window, Painter painter, Action? start)
    {
        var events = new EventPump(window, painter, _world);
        var pacer = new FramePacer();
        _meter = _options.LogsFrameRate ? new FrameMeter(_world.Log) : null;
        _world.Device = _device = new DesktopDevice();
        window.Show();
        window.Measure(_world.Screen);
        Start(start);

        using var hold = new WindowHold(() =>
        {
            if (!IsRunning || _world.Application.IsPaused) return;
            window.Measure(_world.Screen);
            ShowFrame(window, painter, pacer.WaitForNextFrame());
        }, _world.Log);
        while (IsRunning)
        {
            var seconds = pacer.WaitForNextFrame();
            events.Pump();
            if (!IsRunning) break;
            if (_sound != null && _sound.IsMuted != _world.Application.IsPaused) _sound.IsMuted = _world.Application.IsPaused;
            if (_world.Application.IsPaused)
            {
                // Time stands still, but saves and calls that are under way come to their end.
                _world.Step(0);
                Thread.Sleep(50);
                continue;
            }

            ShowFrame(window, painter, seconds);
        }

        _world.Application.Quit();
    }

    void ShowFrame(GameWindow window, Painter painter, float seconds)
    {
        var began = Stopwatch.GetTimestamp();
        _world.Step(seconds);
        var stepped = Stopwatch.GetTimestamp();
        painter.DrawFrame(_world);
        var drawn = Stopwatch.GetTimestamp();
        window.Graphics.Present();
        if (!_hasDrawn) AfterFirstFrame(window);
        _hasDrawn = true;
        _meter?.Add(began, stepped, drawn, painter.Statistics);
    }

    // Behind the splash screen nobody misses a frame.
    void AfterFirstFrame(GameWindow window)
    {
        _world.Log.Info($"First frame after {SecondsSinceStart:0.00} s.");
        _sound = new SoundDevice(_world.Audio, _world.Log);
        _device!.FindGamepads();

        // Any earlier, the start would stand still until the first drawing has been parsed.
        if (_options.Icon is { } icon) _world.Log.Guard(() => window.SetIcon(_world.Art.Get(icon)));
    }

    // The game cannot draw a word yet.
    void Start(Action? start)
    {
        try
        {
            start?.Invoke();
        }
        catch (Exception failure)
        {
            _world.Log.Error(failure is ContentException ? failure.Message : failure.ToString());
            throw new PlatformException($"The game could not start. {failure.Message}");
        }
    }

    void WriteFrame(string path, Action? start)
    {
        using var offscreen = new Offscreen();
        var (width, height) = _options.Size ?? (Screen.ReferenceWidth / 2, Screen.ReferenceHeight / 2);
        _world.Screen.Resize(width, height);
        start?.Invoke();

        // At the pace of real time, since loading waits for other threads.
        var pacer = new FramePacer();
        var elapsed = 0f;
        do
        {
            var seconds = pacer.WaitForNextFrame();
            _world.Step(seconds);
            elapsed += seconds;
        }
        while (IsRunning && elapsed < _options.FrameAfterSeconds);

        offscreen.Snap(_world).SavePng(path);
    }
}
