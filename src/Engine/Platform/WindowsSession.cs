using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Brimvale.Engine.Platform;

/// <summary>At log-off Windows ends a program as soon as its window has heard of it, so all that is left to do happens then.</summary>
static unsafe partial class WindowsSession
{
    const int WindowProcedure = -4;
    const uint EndSession = 0x0016;

    static Action? _end;
    static nint _usualProcedure;

    public static void WhenEnding(nint window, Action end)
    {
        _end = end;
        delegate* unmanaged[Stdcall]<nint, uint, nint, nint, nint> procedure = &Receive;
        _usualProcedure = SetWindowLongPtr(window, WindowProcedure, (nint)procedure);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvStdcall)])]
    static nint Receive(nint window, uint message, nint first, nint second)
    {
        if (message == EndSession && first != 0) _end!();
        return CallWindowProc(_usualProcedure, window, message, first, second);
    }

    [LibraryImport("user32", EntryPoint = "SetWindowLongPtrW")]
    private static partial nint SetWindowLongPtr(nint window, int index, nint value);

    [LibraryImport("user32", EntryPoint = "CallWindowProcW")]
    private static partial nint CallWindowProc(nint procedure, nint window, uint message, nint first, nint second);
}
