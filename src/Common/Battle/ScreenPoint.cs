using System.Numerics;

namespace Brimvale.Common.Battle;

/// <summary>A place on the screen, handed from the ball board to the interface.</summary>
public readonly record struct ScreenPoint(float X, float Y)
{
    public Vector2 ToVector2() => new(X, Y);
}
