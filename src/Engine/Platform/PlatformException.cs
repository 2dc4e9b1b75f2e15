using static SDL.SDL3;

namespace Brimvale.Engine.Platform;

/// <summary>The machine lacks something that the game needs; the message is one sentence for the player.</summary>
public sealed class PlatformException(string message) : Exception(message)
{
    internal static PlatformException Because(string what) => new($"{what} ({SDL_GetError()?.TrimEnd('.')}).");
}
