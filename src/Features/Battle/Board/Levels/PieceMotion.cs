namespace Brimvale.Features.Battle.Board;

/// <summary>Swings the piece that it is written in back and forth, easing at both ends. An effector stops at its first touch.</summary>
public abstract class PieceMotion : Component
{
    /// <summary>How high the posts on an effector's ends are; 0 leaves them out.</summary>
    public float WallLength = 0.3f;

    float _elapsed;

    public EffectorWalls? Walls { get; private set; }

    protected BoardPiece? Piece { get; private set; }

    /// <summary>Seconds from one end to the other.</summary>
    protected abstract float Duration { get; }

    internal void Begin(BoardPiece piece)
    {
        Piece = piece;
        Measure(piece);
        Apply(piece, 0);
        if (piece is not BallEffector effector) return;
        effector.OnTriggered += _ => Enabled = false;
        if (WallLength > 0) Walls = new EffectorWalls(effector, WallLength);
    }

    protected abstract void Measure(BoardPiece piece);

    protected abstract void Apply(BoardPiece piece, float share);

    protected override void OnPhysicsStep()
    {
        if (Piece == null) return;
        _elapsed += Clock.PhysicsStepSeconds;
        Apply(Piece, Ease.EaseInOutQuad.Evaluate(1 - MathF.Abs(_elapsed / Duration % 2 - 1)));
        Walls?.Follow();
    }
}
