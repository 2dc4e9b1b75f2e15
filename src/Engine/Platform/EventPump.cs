/*
 * Empties SDL's event queue and passes each event to the world, either as input or as a change of
 * the window. ToInput translates pointer, key and text events; those it answers with null go on to
 * HandleWindowEvent. GameHost pumps before it steps the world, so a step sees the input that came
 * before it. Positions depend on the screen's present measurements, which a change of size or
 * scale renews in the middle of the queue.
 */
using System.Numerics;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Input;
using SDL;
using static SDL.SDL3;

namespace Brimvale.Engine.Platform;

/// <summary>Hands what happened to the window on to the world.</summary>
sealed unsafe class EventPump(GameWindow window, Painter painter, World world)
{
    public void Pump()
    {
        SDL_Event next;
        while (SDL_PollEvent(&next))
        {
            if (ToInput(next) is { } input) world.Input.Feed(input);
            else HandleWindowEvent(next.Type);
        }

        // Asked after the queue is drained, on every pump, so text entry follows what the world
        // wants at that moment.
        window.TakeText(world.Input.WantsText);
    }

    /// <summary>
    /// Also receives input that ToInput turned down, such as a right click or a repeated Escape; no
    /// case matches those, so they are dropped.
    /// </summary>
    void HandleWindowEvent(SDL_EventType type)
    {
        switch (type)
        {
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED or SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_SCALE_CHANGED
                or SDL_EventType.SDL_EVENT_WINDOW_SAFE_AREA_CHANGED:
                window.Measure(world.Screen);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED or SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                world.Application.SetFocused(type == SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                world.Application.SetPaused(true);
                break;
            // A minimised window can come back maximised, so both events end the pause. SetPaused
            // ignores a value it already has, so maximising a visible window raises nothing.
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:
                world.Application.SetPaused(false);
                break;
            case SDL_EventType.SDL_EVENT_RENDER_TARGETS_RESET or SDL_EventType.SDL_EVENT_RENDER_DEVICE_RESET:
                painter.ForgetTextures();
                break;
            // This only marks the program as quit and raises Quitting. The queue is still drained;
            // GameHost then checks again before it steps.
            case SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                world.Application.Quit();
                break;
        }
    }

    /// <summary>
    /// A cancelled finger counts as lifted, or its pointer would stay down. A sideways wheel
    /// scrolls only when there is no vertical movement: y 0 and x 1 give -1. Escape held down goes
    /// back once, because its repeats yield null, whereas other keys do repeat.
    /// </summary>
    InputEvent? ToInput(in SDL_Event e) => e.Type switch
    {
        SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.button == SDL_BUTTON_LEFT => InputEvent.Down(Mouse(e.button.x, e.button.y)),
        SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.button == SDL_BUTTON_LEFT => InputEvent.Up(Mouse(e.button.x, e.button.y)),
        SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.button == SDL_BUTTON_X1 => InputEvent.Back(),
        SDL_EventType.SDL_EVENT_MOUSE_MOTION => InputEvent.Move(Mouse(e.motion.x, e.motion.y)),
        SDL_EventType.SDL_EVENT_MOUSE_WHEEL =>
            InputEvent.Scroll(Mouse(e.wheel.mouse_x, e.wheel.mouse_y), e.wheel.y != 0 ? e.wheel.y : -e.wheel.x),
        SDL_EventType.SDL_EVENT_FINGER_DOWN => Finger(InputKind.PointerDown, e.tfinger),
        SDL_EventType.SDL_EVENT_FINGER_MOTION => Finger(InputKind.PointerMove, e.tfinger),
        SDL_EventType.SDL_EVENT_FINGER_UP or SDL_EventType.SDL_EVENT_FINGER_CANCELED => Finger(InputKind.PointerUp, e.tfinger),
        SDL_EventType.SDL_EVENT_TEXT_INPUT => InputEvent.Typed(e.text.GetText() ?? ""),
        SDL_EventType.SDL_EVENT_KEY_DOWN when e.key.key is SDL_Keycode.SDLK_ESCAPE or SDL_Keycode.SDLK_AC_BACK =>
            e.key.repeat ? null : InputEvent.Back(),
        SDL_EventType.SDL_EVENT_KEY_DOWN when ToKey(e.key) is var key and not Key.None =>
            InputEvent.Pressed(key, shift: (e.key.mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0),
        _ => null,
    };

    /// <summary>
    /// Window units become pixels, then the world's units: at density 2 and scale 4, x 100 becomes
    /// 50.
    /// </summary>
    Vector2 Mouse(float x, float y) => new Vector2(x, y) * window.PixelDensity / world.Screen.Scale;

    /// <summary>
    /// SDL gives finger positions as shares of the window, so 0.5 on a screen 800 wide is 400. The
    /// finger's id keeps several touches apart.
    /// </summary>
    InputEvent Finger(InputKind kind, in SDL_TouchFingerEvent finger) =>
        new(kind, new Vector2(finger.x, finger.y) * world.Screen.Size, (long)finger.fingerID);

    /// <summary>
    /// Without Ctrl or the GUI key, the letters A, C, X and V give None, so typing them reaches the
    /// world only as text input.
    /// </summary>
    static Key ToKey(in SDL_KeyboardEvent press)
    {
        var command = (press.mod & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI)) != 0;
        return press.key switch
        {
            SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
            SDL_Keycode.SDLK_TAB => Key.Tab,
            SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
            SDL_Keycode.SDLK_DELETE => Key.Delete,
            SDL_Keycode.SDLK_LEFT => Key.Left,
            SDL_Keycode.SDLK_RIGHT => Key.Right,
            SDL_Keycode.SDLK_UP => Key.Up,
            SDL_Keycode.SDLK_DOWN => Key.Down,
            SDL_Keycode.SDLK_HOME => Key.Home,
            SDL_Keycode.SDLK_END => Key.End,
            SDL_Keycode.SDLK_F12 => Key.F12,
            SDL_Keycode.SDLK_A when command => Key.SelectAll,
            SDL_Keycode.SDLK_C when command => Key.Copy,
            SDL_Keycode.SDLK_X when command => Key.Cut,
            SDL_Keycode.SDLK_V when command => Key.Paste,
            _ => Key.None,
        };
    }
}
