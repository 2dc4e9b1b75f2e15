using System.Numerics;

namespace Brimvale.Features.PetsWandering;

/// <summary>Joins the floors at its two ends.</summary>
public sealed class Ladder2D
{
    public Vector2 Bottom;
    public Vector2 Top;
}
