namespace Brimvale.Features.Battle.Board;

/// <summary>Moves a piece back and forth about its place.</summary>
public class MovingObject : PieceMotion
{
    public enum Side { Left, Right, Top, Bottom }

    const float RoomForWall = 0.18f;

    /// <summary>Units to either side; a piece never leaves the field.</summary>
    public float MovementRange = 3;

    public float MovementDuration = 5;
    public Side StartSide;

    Vector2 _from;
    Vector2 _to;

    public bool IsHorizontalMovement => StartSide is Side.Left or Side.Right;

    protected override float Duration => MovementDuration;

    protected override void Measure(BoardPiece piece)
    {
        var reach = (IsHorizontalMovement ? Vector2.UnitX * piece.Side : Vector2.UnitY) * MovementRange;
        if (StartSide is Side.Left or Side.Bottom) reach = -reach;
        var room = MathF.Max(0, BoardField.Width - piece.Width - (piece is BallEffector ? 2 * RoomForWall : 0)) / 2;
        (_from, _to) = (Inside(piece.Center + reach), Inside(piece.Center - reach));

        Vector2 Inside(Vector2 point) => point with { X = Math.Clamp(point.X, -room, room) };
    }

    protected override void Apply(BoardPiece piece, float share) => piece.Center = Vector2.Lerp(_from, _to, share);
}

/// <summary>Written in a wall, makes it a platform that carries and pushes balls.</summary>
public sealed class MovingPlatform : MovingObject;

/// <summary>Written in an effector, lets it travel until a ball touches it.</summary>
public sealed class MovingBallEffector : MovingObject;
