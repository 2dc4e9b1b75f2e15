/*
 * Moves Value towards Target at a constant speed, which To sets and Step applies.
 */
namespace Brimvale.Engine.Audio;

/// <summary>A value that moves evenly to its target.</summary>
struct Fade(float value)
{
    float _speed;

    public float Value { get; private set; } = value;
    public float Target { get; private set; } = value;

    public void To(float target, float seconds)
    {
        Target = target;
        if (seconds <= 0) Value = target;
        else _speed = Math.Abs(target - Value) / seconds;
    }

    public void Step(float seconds)
    {
        var stride = _speed * seconds;
        // Lands exactly on the target once it is within one stride, so it can't overshoot.
        Value = Math.Abs(Target - Value) <= stride ? Target : Value + MathF.CopySign(stride, Target - Value);
    }
}
