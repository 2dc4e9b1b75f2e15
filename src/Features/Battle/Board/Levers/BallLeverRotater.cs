namespace Brimvale.Features.Battle.Board;

/// <summary>A lever that turns about its middle for ever.</summary>
[Element("Rotater")]
public sealed class BallLeverRotater : BallLever
{
    /// <summary>Degrees a second, counter-clockwise.</summary>
    float speed = 10;

    protected override float PinShare => 0.5f;

    protected override float NextTurn(float seconds) => Turn + speed * seconds;
}
