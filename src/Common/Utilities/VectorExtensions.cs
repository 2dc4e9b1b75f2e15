/*
 * Gives a copy of a vector with one coordinate replaced.
 */
using System.Numerics;

namespace Brimvale.Common.Utilities;

public static class VectorExtensions
{
    public static Vector2 WithX(this Vector2 vector, float x) => new(x, vector.Y);
    public static Vector2 WithY(this Vector2 vector, float y) => new(vector.X, y);
}
