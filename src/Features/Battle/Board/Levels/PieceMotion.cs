namespace Brimvale.Features.Battle.Board;

/// <summary>Swings the piece that it is written in back and forth, easing at both ends. An effector stops at its first touch.</summary>
public abstract class PieceMotion : Component
{
    float _elapsed;

    protected BoardPiece? Piece { get; private set; }

    /// <summary>Seconds from one end to the other.</summary>
    protected abstract float Duration { get; }

    internal void Begin(BoardPiece piece)
    {
        Piece = piece;
        if (piece is BallEffector effector) effector.OnTriggered += _ => Enabled = false;
        Measure(piece);
        Apply(piece, 0);
    }

    protected abstract void Measure(BoardPiece piece);

    protected abstract void Apply(BoardPiece piece, float share);

    protected override void OnPhysicsStep()
    {
        if (Piece == null) return;
        _elapsed += Clock.PhysicsStepSeconds;
        Apply(Piece, Ease.EaseInOutQuad.Evaluate(1 - MathF.Abs(_elapsed / Duration % 2 - 1)));
    }
}
