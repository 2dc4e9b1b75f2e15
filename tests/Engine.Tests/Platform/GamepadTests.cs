/*
 * Plugs a virtual gamepad into SDL and checks that `Gamepads` notices it, passes rumble on to it
 * and notices its removal. SDL calls `Feel` through an unmanaged function pointer, and the static
 * `_rumbled` carries the strengths back to the test.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Brimvale.Engine.Platform;
using SDL;
using static SDL.SDL3;

namespace Brimvale.Engine.Tests.Platform;

public sealed unsafe class GamepadTests
{
    static (ushort Low, ushort High) _rumbled;

    [Fact]
    public void AGamepadShakesAsSoonAsItIsPluggedIn()
    {
        var gamepads = new Gamepads();
        Assert.False(gamepads.CanRumble);
        // Rumbling with no gamepad attached must simply do nothing.
        gamepads.Rumble(1, 0.1f);

        var plugged = new SDL_VirtualJoystickDesc
        {
            version = (uint)sizeof(SDL_VirtualJoystickDesc),
            type = (ushort)SDL_JoystickType.SDL_JOYSTICK_TYPE_GAMEPAD,
            naxes = 2,
            nbuttons = 2,
            Rumble = &Feel,
        };
        var id = SDL_AttachVirtualJoystick(&plugged);
        Assert.True(gamepads.CanRumble);
        gamepads.Rumble(0.5f, 0.1f);
        // Half of the 16-bit maximum is 65535 * 0.5 = 32767.5, and the fraction is dropped.
        Assert.Equal((32767, 32767), _rumbled);

        SDL_DetachVirtualJoystick(id);
        Assert.False(gamepads.CanRumble);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool Feel(IntPtr _, ushort low, ushort high)
    {
        _rumbled = (low, high);
        return true;
    }
}
