using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Brimvale.Engine.Platform;

/// <summary>
/// Some systems keep the program's loop to themselves while a title bar is held or a border dragged. Meanwhile they ask for frames here.
/// </summary>
sealed unsafe class WindowHold : IDisposable
{
    readonly Action _showFrame;
    readonly ILog _log;
    readonly GCHandle _self;

    public WindowHold(Action showFrame, ILog log)
    {
        (_showFrame, _log) = (showFrame, log);
        _self = GCHandle.Alloc(this);
        SDL_AddEventWatch(&Watch, GCHandle.ToIntPtr(_self));
    }

    public void Dispose()
    {
        SDL_RemoveEventWatch(&Watch, GCHandle.ToIntPtr(_self));
        _self.Free();
    }

    // Only what a held window sends asks for a frame at once; the loop draws after all others.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool Watch(nint self, SDL_Event* next)
    {
        if (next->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && next->window.data1 == 1)
        {
            var hold = (WindowHold)GCHandle.FromIntPtr(self).Target!;
            hold._log.Guard(hold._showFrame);
        }

        return true;
    }
}
