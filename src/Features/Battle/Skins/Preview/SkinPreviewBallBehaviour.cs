using Brimvale.Engine.Physics;

namespace Brimvale.Features.Battle.Skins;

/// <summary>A ball of the preview. It meets each effector once, and only while it falls.</summary>
public sealed class SkinPreviewBallBehaviour(SkinPreviewBallsSpawner spawner) : Disc
{
    public const float MaxVelocityAfterMultiplied = 0.5f;

    const float CopyDistance = 0.1f;

    readonly List<ASkinPreviewBallEffector> _usedEffectors = [];

    /// <param name="origin">The ball of which it is a copy; what that one has passed counts as passed.</param>
    public void Initialize(Vector2 position, Vector2 velocity, SkinPreviewBallBehaviour? origin)
    {
        PlaceAt(position);
        Velocity = velocity;
        _usedEffectors.Clear();
        if (origin != null) _usedEffectors.AddRange(origin._usedEffectors);
    }

    public void Meet(ASkinPreviewBallEffector effector)
    {
        if (Velocity.Y >= 0 || !effector.Covers(Position) || _usedEffectors.Contains(effector)) return;
        _usedEffectors.Add(effector);
        effector.ApplyEffect(this);
    }

    public void GetMultiplied(int multiplier)
    {
        Velocity = Maths.MoveTowards(Vector2.Zero, Velocity, MaxVelocityAfterMultiplied);
        for (var i = 1; i < multiplier; i++)
        {
            var (sin, cos) = MathF.SinCos(spawner.Dice.Range(0, MathF.Tau));
            spawner.AddBall(Position + new Vector2(sin, cos) * CopyDistance, Velocity, origin: this);
        }
    }
}
