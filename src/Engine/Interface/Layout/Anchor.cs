using System.Numerics;

namespace Brimvale.Engine.Interface;

/// <summary>One of the nine points of a rectangle.</summary>
public enum Anchor { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight }

[Flags]
public enum Axes { None = 0, X = 1, Y = 2, Both = 3 }

public static class AnchorExtensions
{
    /// <summary>The anchor as parts of the width and height: (0, 0) is the upper left corner, (1, 1) the lower right.</summary>
    public static Vector2 Fraction(this Anchor anchor) => new((int)anchor % 3 * 0.5f, (int)anchor / 3 * 0.5f);

    public static Vector2 PointOf(this Anchor anchor, Rect rect) => rect.Min + rect.Size * anchor.Fraction();
}
