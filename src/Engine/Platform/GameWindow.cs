using System.Numerics;
using Brimvale.Engine.Drawing;
using SDL;
using static SDL.SDL3;

namespace Brimvale.Engine.Platform;

/// <summary>A native window and its graphics device.</summary>
sealed unsafe class GameWindow : IDisposable
{
    const float ShareOfDisplay = 0.9f;
    const int IconSize = 128;

    const string BusVariable = "DBUS_SESSION_BUS_ADDRESS";

    readonly SDL_Window* _window;
    bool _takesText;

    GameWindow(string title, (int Width, int Height)? size, bool offscreen)
    {
        StartVideo(offscreen);

        // Nothing is ever sorted by depth.
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        var (width, height) = size ?? SizeThatFits();
        var flags = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY
            | SDL_WindowFlags.SDL_WINDOW_HIDDEN;
        _window = SDL_CreateWindow(title, width, height, flags);

        // SDL's own software renderer is left out on purpose: it blends premultiplied colours wrongly.
        var renderer = _window == null ? null : SDL_CreateRenderer(_window, "direct3d11,metal,opengl,opengles2");
        if (renderer == null)
        {
            var wanted = OperatingSystem.IsWindows() ? "Direct3D 11 or OpenGL" : OperatingSystem.IsMacOS() ? "Metal" : "OpenGL";
            var problem = PlatformException.Because($"{title} needs {wanted}, and this machine has no working graphics driver for it");
            CloseWindow();
            throw problem;
        }

        SDL_SetWindowMinimumSize(_window, Screen.ReferenceWidth / 4, Screen.ReferenceHeight / 4);
        SDL_SetRenderVSync(renderer, offscreen ? 0 : 1);
        Graphics = new GraphicsDevice(renderer);
    }

    public GraphicsDevice Graphics { get; }

    /// <summary>Pixels for one point, the unit in which the system reports the mouse.</summary>
    public float PixelDensity => SDL_GetWindowPixelDensity(_window);

    public static GameWindow Open(string title, (int Width, int Height)? size) => new(title, size, offscreen: false);

    public static GameWindow OpenOffscreen() => new("Drawing", (64, 64), offscreen: true);

    public void Show() => SDL_ShowWindow(_window);

    public void WhenSessionEnds(Action end)
    {
        if (!OperatingSystem.IsWindows()) return;
        var properties = SDL_GetWindowProperties(_window);
        WindowsSession.WhenEnding(SDL_GetPointerProperty(properties, SDL_PROP_WINDOW_WIN32_HWND_POINTER, 0), end);
    }

    public void SetIcon(Sprite icon)
    {
        using var pixels = icon.Picture.Paint(IconSize, IconSize);
        fixed (uint* first = pixels.Row(0))
        {
            var surface = SDL_CreateSurfaceFrom(
                IconSize, IconSize, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, (nint)first, (IconSize + 2) * 4);
            SDL_SetWindowIcon(_window, surface);
            SDL_DestroySurface(surface);
        }
    }

    public void Measure(Screen screen)
    {
        int width, height;
        SDL_Rect safe;
        SDL_GetWindowSizeInPixels(_window, &width, &height);
        var density = PixelDensity;
        var hasSafeArea = SDL_GetWindowSafeArea(_window, &safe) && safe.w > 0 && safe.h > 0;
        screen.Dpi = 96 * Math.Max(1, SDL_GetWindowDisplayScale(_window));
        screen.Resize(width, height, hasSafeArea ? new Rect(safe.x * density, safe.y * density, safe.w * density, safe.h * density) : null);
    }

    public void TakeText(bool wanted)
    {
        if (wanted == _takesText) return;
        _takesText = wanted;
        if (wanted) SDL_StartTextInput(_window);
        else SDL_StopTextInput(_window);
    }

    static bool HasSessionBus => Environment.GetEnvironmentVariable(BusVariable) is not null
        || (Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") is { } folder && File.Exists(Path.Combine(folder, "bus")));

    static void StartVideo(bool offscreen)
    {
        if (!offscreen) LinuxErrors.SurviveDisplayErrors();

        // Fingers and the mouse are reported apart; .NET, not SDL, listens for signals.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1"u8);
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8);
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1"u8);

        // Left to itself SDL falls back on its offscreen driver, and the game would run where nobody can see it.
        // Wayland's library complains aloud when it is tried outside a desktop session.
        var drivers = Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") is null ? "windows,cocoa,x11"u8 : "windows,cocoa,x11,wayland"u8;
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, offscreen && OperatingSystem.IsLinux() ? "offscreen"u8 : drivers);

        // Where no session bus runs, its library would copy this whole process to start one.
        var lacksBus = OperatingSystem.IsLinux() && !HasSessionBus;
        if (lacksBus) SDL_setenv_unsafe(BusVariable, "disabled:", 0);
        var hasVideo = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        if (lacksBus) SDL_unsetenv_unsafe(BusVariable);
        if (!hasVideo)
            throw new PlatformException("The game needs a display to open its window on, and none was found.");
    }

    static (int, int) SizeThatFits()
    {
        SDL_Rect usable;
        if (!SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &usable)) return (Screen.ReferenceWidth / 2, Screen.ReferenceHeight / 2);

        // Whole multiples of 9x16 keep the reference's shape exactly.
        var room = new Vector2(usable.w / 9f, usable.h / 16f) * ShareOfDisplay;
        var unit = (int)Math.Min(room.X, room.Y);
        return (unit * 9, unit * 16);
    }

    void CloseWindow()
    {
        if (_window != null) SDL_DestroyWindow(_window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    public void Dispose()
    {
        Graphics.Dispose();
        CloseWindow();
    }
}
