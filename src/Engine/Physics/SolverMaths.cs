using System.Numerics;
using SolverVector = nkast.Aether.Physics2D.Common.Vector2;

namespace Brimvale.Engine.Physics;

/// <summary>Converts between our vectors and the solver's.</summary>
static class SolverMaths
{
    public static SolverVector ToSolver(this Vector2 vector) => new(vector.X, vector.Y);

    public static Vector2 ToVector(this SolverVector vector) => new(vector.X, vector.Y);

    /// <summary>The shortest turn from one angle to another, in radians.</summary>
    public static float TurnBetween(float from, float to) => MathF.IEEERemainder(to - from, MathF.Tau);
}
