using System.Numerics;

namespace Brimvale.UI.Customization;

/// <summary>A flame that flickers, and leaps up when something is put on. Its object stands at the flame's foot.</summary>
public sealed class UICustomizationTorch : Component
{
    const float FlareSeconds = 0.7f;

    static readonly Vector2 Flicker = new(-0.03f, 0.06f);
    static readonly Vector2 Leap = new(0.45f, 0.95f);

    /// <summary>Keeps two flames out of step.</summary>
    float _phase;

    float _flareLeft;

    public bool IsFlaring => _flareLeft > 0;

    public void Flare() => _flareLeft = 1;

    protected override void OnUpdate()
    {
        _flareLeft = Maths.MoveTowards(_flareLeft, 0, Clock.RealDeltaTime / FlareSeconds);
        var time = Clock.RealTime + _phase;
        var flicker = (float)(Math.Sin(7 * time) + Math.Sin(11.3 * time) / 2);

        // Quickly up, slowly down.
        Transform.LocalScale = Vector2.One + Flicker * flicker + Leap * MathF.Sin(MathF.PI * _flareLeft * _flareLeft * _flareLeft);
        Transform.LocalRotation = 2.5f * (float)Math.Sin(3.1 * time);
    }
}
