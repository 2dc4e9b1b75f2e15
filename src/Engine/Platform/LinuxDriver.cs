using System.Runtime.InteropServices;

namespace Brimvale.Engine.Platform;

/// <summary>Linux's OpenGL driver, which takes a good part of the start to load.</summary>
static unsafe class LinuxDriver
{
    const int Rgba = 4;
    const int DoubleBuffered = 5;

    /// <summary>Loads it on another thread, while SDL asks for screens, keyboards and input methods.</summary>
    public static void LoadAhead()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libX11.so.6", out var x11)) return;
        ((delegate* unmanaged<int>)NativeLibrary.GetExport(x11, "XInitThreads"))();
        new Thread(() => Load(x11)) { IsBackground = true, Name = "Driver" }.Start();
    }

    static void Load(nint x11)
    {
        if (!NativeLibrary.TryLoad("libGL.so.1", out var openGl)) return;
        var openDisplay = (delegate* unmanaged<nint, nint>)NativeLibrary.GetExport(x11, "XOpenDisplay");
        var chooseVisual = (delegate* unmanaged<nint, int, int*, nint>)NativeLibrary.GetExport(openGl, "glXChooseVisual");

        // The connection stays open until the game ends: closing it would unload the driver.
        var display = openDisplay(0);
        var wanted = stackalloc[] { Rgba, DoubleBuffered, 0 };
        if (display != 0) chooseVisual(display, 0, wanted);
    }
}
