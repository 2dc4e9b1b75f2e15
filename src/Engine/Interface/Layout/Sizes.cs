using System.Numerics;

namespace Brimvale.Engine.Interface;

/// <summary>Arithmetic of layout, where a side of 0 means "not decided".</summary>
static class Sizes
{
    public static Vector2 Endless => new(float.MaxValue);

    /// <summary>Each side of <paramref name="size"/> that is decided, else that of <paramref name="fallback"/>.</summary>
    public static Vector2 Or(Vector2 size, Vector2 fallback) => new(size.X > 0 ? size.X : fallback.X, size.Y > 0 ? size.Y : fallback.Y);

    public static Vector2 Less(Vector2 size, Vector2 taken) => Vector2.Max(Vector2.Zero, size - taken);
}
