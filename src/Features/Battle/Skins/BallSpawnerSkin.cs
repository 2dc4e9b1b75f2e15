using Brimvale.Engine.Interface;

namespace Brimvale.Features.Battle.Skins;

/// <summary>A hand with its counter, on the board and in the interface.</summary>
public class BallSpawnerSkin : ABallsSpawnerSkin
{
    const float OpenDegrees = 14;
    const float CounterDistance = 155;

    // Further right than this the counter would leave the field, so it changes sides.
    const float CounterTurnsAt = 240;

    Transform _thumb;
    Transform _fingers;
    Transform _counter;
    Box _ballReceiverSlot;
    float _counterSide = 1;

    public override bool HoldsBall { set => _ballReceiverSlot.Transform.LocalScale = new Vector2(value ? 1 : 0); }

    /// <summary>How far the fingers stand apart, in shares of the open hand.</summary>
    protected virtual float Spread => Openness;

    public override Box GetBallReceiverSlot() => _ballReceiverSlot;

    public override void OnBallSpawned() { }

    public override void StandAt(float x)
    {
        Transform.LocalPosition = new Vector2(x, 0);
        _counterSide = Maths.MoveTowards(_counterSide, x > CounterTurnsAt ? -1 : 1, 16 * Clock.RealDeltaTime);
        _counter.LocalPosition = new Vector2((_counterSide - 1) * CounterDistance, 0);
    }

    protected override void OnLateUpdate()
    {
        _thumb.LocalRotation = Spread * OpenDegrees;
        _fingers.LocalRotation = -_thumb.LocalRotation;
    }
}
