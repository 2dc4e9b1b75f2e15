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
    volatile bool _signalled;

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
    public void Run(World world, Action? start = null)
    {
        _world = world;
        world.MakeCurrent();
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
        var meter = _options.LogsFrameRate ? new FrameMeter(_world.Log) : null;
        var device = new DesktopDevice();
        _world.Device = device;
        window.Show();
        window.Measure(_world.Screen);
        Start(start, window);

        var hasDrawn = false;
        while (IsRunning)
        {
            var seconds = pacer.WaitForNextFrame();
            var began = Stopwatch.GetTimestamp();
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

            _world.Step(seconds);
            var stepped = Stopwatch.GetTimestamp();
            painter.DrawFrame(_world);
            var drawn = Stopwatch.GetTimestamp();
            window.Graphics.Present();
            if (!hasDrawn) AfterFirstFrame(window, device);
            hasDrawn = true;
            meter?.Add(began, stepped, drawn, painter.Statistics);
        }

        _world.Application.Quit();
    }

    // Behind the splash screen nobody misses a frame.
    void AfterFirstFrame(GameWindow window, DesktopDevice device)
    {
        _world.Log.Info($"First frame after {SecondsSinceStart:0.00} s.");
        _sound = new SoundDevice(_world.Audio, _world.Log);
        device.FindGamepads();

        // Any earlier, the start would stand still until the first drawing has been parsed.
        if (_options.Icon is { } icon) _world.Log.Guard(() => window.SetIcon(_world.Art.Get(icon)));
    }

    // The game cannot draw a word yet, and a player who started it with a click has no terminal.
    void Start(Action? start, GameWindow window)
    {
        try
        {
            start?.Invoke();
        }
        catch (Exception failure)
        {
            _world.Log.Error(failure is ContentException ? failure.Message : failure.ToString());
            window.ShowError(_options.Title, failure.Message);
            throw new PlatformException("The game could not start.");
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
