namespace Brimvale.Features.Battle.Board;

/// <summary>A lever that swings about one end, and rests at both ends of its swing.</summary>
[Element("Door")]
public sealed class BallLeverDoor : BallLever
{
    /// <summary>Degrees a second.</summary>
    float speed = 30;

    /// <summary>Degrees; negative swings clockwise.</summary>
    float maxAngle = 40;

    float stopDuration = 1;
    string _swingSound = "board-door";

    float _stopElapsedTime;
    bool _isReturning;

    protected override float PinShare => 0;

    public void ToggleDirection() => (_isReturning, _stopElapsedTime) = (!_isReturning, 0);

    protected override float NextTurn(float seconds)
    {
        if (_stopElapsedTime < stopDuration)
        {
            _stopElapsedTime += seconds;
            if (_stopElapsedTime < stopDuration) return Turn;
            Audio.PlaySfx(_swingSound);
        }
        var target = _isReturning ? 0 : maxAngle;
        var turn = Maths.MoveTowards(Turn, target, speed * seconds);
        if (turn == target) ToggleDirection();
        return turn;
    }
}
