using System.Diagnostics;
using System.Runtime.InteropServices;
using Brimvale.Engine.Drawing;

namespace Brimvale.Engine.Platform;

/// <summary>Runs a world in a window: steps it 60 times a second and draws it until it quits.</summary>
public sealed class GameHost
{
    readonly World _world;
    readonly HostOptions _options;
    volatile bool _signalled;

    GameHost(World world, HostOptions options)
    {
        _world = world;
        _options = options;
    }

    /// <summary>Returns the exit code. <paramref name="start"/> is called once the world has its real screen and device.</summary>
    public static int Run(World world, HostOptions options, Action? start = null)
    {
        var host = new GameHost(world, options);
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, host.OnSignal);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, host.OnSignal);
        using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, host.OnSignal);
        try
        {
            if (options.FramePath is { } path) host.WriteFrame(path, start);
            else host.RunInWindow(start);
            return 0;
        }
        catch (PlatformException problem)
        {
            Console.Error.WriteLine(problem.Message);
            return 1;
        }
        finally
        {
            world.Application.Quit();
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

    void RunInWindow(Action? start)
    {
        using var window = GameWindow.Open(_options.Title, _options.Size);
        using var painter = new Painter(window.Graphics);
        using var sound = new SoundDevice(_world.Audio, _world.Log);
        var events = new EventPump(window, painter, _world);
        var pacer = new FramePacer();
        var meter = _options.LogsFrameRate ? new FrameMeter(_world.Log) : null;
        _world.Device = new DesktopDevice();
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
            if (sound.IsMuted != _world.Application.IsPaused) sound.IsMuted = _world.Application.IsPaused;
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
            if (!hasDrawn) AfterFirstFrame(window);
            hasDrawn = true;
            meter?.Add(began, stepped, drawn, painter.Statistics);
        }

        _world.Application.Quit();
    }

    void AfterFirstFrame(GameWindow window)
    {
        _world.Log.Info($"First frame after {SecondsSinceStart:0.00} s.");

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
