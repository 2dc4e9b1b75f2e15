using Brimvale.Engine.Interface;

namespace Brimvale.Features.Battle.Board;

/// <summary>The white glove with its counter, on the board and in the interface.</summary>
public sealed class HandSkin : ABallsSpawnerSkin
{
    const float OpenDegrees = 14;
    const float CounterDistance = 155;

    // Further right than this the counter would leave the field, so it changes sides.
    const float CounterTurnsAt = 240;

    Transform _thumb;
    Transform _fingers;
    Transform _counter;
    Box _ball;
    float _twitch;
    float _counterSide = 1;

    /// <summary>From 0, holding, to 1, letting go.</summary>
    public float Openness { get; set; }

    public bool HoldsBall { set => _ball.Transform.LocalScale = new Vector2(value ? 1 : 0); }

    public override Box GetBallReceiverSlot() => _ball;

    public override void OnBallSpawned() => _twitch = 1;

    /// <param name="x">Pixels from the middle of the board.</param>
    public void StandAt(float x)
    {
        Transform.LocalPosition = new Vector2(x, 0);
        _counterSide = Maths.MoveTowards(_counterSide, x > CounterTurnsAt ? -1 : 1, 16 * Clock.RealDeltaTime);
        _counter.LocalPosition = new Vector2((_counterSide - 1) * CounterDistance, 0);
    }

    protected override void OnLateUpdate()
    {
        _twitch = Maths.MoveTowards(_twitch, 0, 12 * Clock.DeltaTime);
        _thumb.LocalRotation = (Openness + _twitch / 2) * OpenDegrees;
        _fingers.LocalRotation = -_thumb.LocalRotation;
    }
}
