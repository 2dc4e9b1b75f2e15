using System.Runtime.InteropServices;

namespace Brimvale.Engine.Platform;

/// <summary>The memory of the graphics driver and the other native libraries.</summary>
static class NativeHeap
{
    /// <summary>Linux's usual C library keeps what dropped textures leave free, some 20 MB, until it is told to give it back.</summary>
    public static unsafe void Trim()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "malloc_trim", out var trim))
            ((delegate* unmanaged<nuint, int>)trim)(0);
    }
}
