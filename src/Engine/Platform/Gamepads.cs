using SDL;
using static SDL.SDL3;

namespace Brimvale.Engine.Platform;

/// <summary>The motors in gamepads, a handheld machine's own included. The first search for them takes longer than a frame may.</summary>
sealed unsafe class Gamepads
{
    readonly Dictionary<SDL_JoystickID, IntPtr> _open = [];

    bool _isInitialised;

    public void Find() => WithMotor();

    public bool CanRumble => WithMotor().Count > 0;

    public void Rumble(float strength, float seconds)
    {
        var force = (ushort)(Math.Clamp(strength, 0, 1) * ushort.MaxValue);
        foreach (var gamepad in WithMotor()) SDL_RumbleGamepad((SDL_Gamepad*)gamepad, force, force, (uint)(seconds * 1000));
    }

    List<IntPtr> WithMotor()
    {
        if (!_isInitialised && !(_isInitialised = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_GAMEPAD))) return [];

        // They come and go, and shake only while they are open.
        using var present = SDL_GetGamepads();
        var ids = Enumerable.Range(0, present?.Count ?? 0).Select(i => present![i]).ToHashSet();
        foreach (var (id, gamepad) in _open.Where(pair => !ids.Contains(pair.Key)).ToList())
        {
            SDL_CloseGamepad((SDL_Gamepad*)gamepad);
            _open.Remove(id);
        }

        foreach (var id in ids.Where(id => !_open.ContainsKey(id))) _open[id] = (IntPtr)SDL_OpenGamepad(id);
        return [.. _open.Values.Where(HasMotor)];
    }

    static bool HasMotor(IntPtr gamepad) =>
        gamepad != 0 && SDL_GetBooleanProperty(SDL_GetGamepadProperties((SDL_Gamepad*)gamepad), SDL_PROP_GAMEPAD_CAP_RUMBLE_BOOLEAN, false);
}
