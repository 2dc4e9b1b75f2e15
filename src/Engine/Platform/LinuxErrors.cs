using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Brimvale.Engine.Platform;

/// <summary>Keeps two of Linux's libraries from handling errors their own way; SDL reports the same failures to us.</summary>
static unsafe class LinuxErrors
{
    /// <summary>Xlib ends the process at the first error, such as a missing OpenGL driver.</summary>
    public static void SurviveDisplayErrors() => Ignore("libX11.so.6", "XSetErrorHandler");

    /// <summary>ALSA prints a page of messages on a machine without a sound card.</summary>
    public static void HushSoundErrors() => Ignore("libasound.so.2", "snd_lib_error_set_handler");

    static void Ignore(string library, string setter)
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad(library, out var handle)) return;
        if (!NativeLibrary.TryGetExport(handle, setter, out var address)) return;
        ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<int>, nint>)address)(&DoNothing);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int DoNothing() => 0;
}
