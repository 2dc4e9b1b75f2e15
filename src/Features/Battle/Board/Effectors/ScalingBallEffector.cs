namespace Brimvale.Features.Battle.Board;

/// <summary>Written in an effector, lets it breathe until a ball touches it.</summary>
public sealed class ScalingBallEffector : PieceMotion
{
    float scalingMultiplier = 1.5f;
    float scalingDuration = 2;
    float _narrowest;

    protected override float Duration => scalingDuration;

    protected override void Measure(BoardPiece piece) => _narrowest = piece.Width;

    protected override void Apply(BoardPiece piece, float share) => piece.Width = _narrowest * float.Lerp(1, scalingMultiplier, share);
}
