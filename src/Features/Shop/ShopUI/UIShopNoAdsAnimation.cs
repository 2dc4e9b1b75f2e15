/*
 * Loops a rotation punch and a scale punch, followed by a pause, on its object's transform for as
 * long as the component is enabled.
 */
using System.Numerics;

namespace Brimvale.UI.Shop;

/// <summary>Lets its object wiggle and swell now and then.</summary>
public sealed class UIShopNoAdsAnimation : Component
{
    public float Angle = 10, RotationDuration = 0.6f, PunchScale = 0.12f, ScaleDuration = 0.6f, Cooldown = 4;
    int _vibrato = 4;
    float _elasticity = 0.5f;

    Tween? _sequence;

    protected override void OnEnabled() => _sequence = World.Tweens.Sequence()
        .Then(Transform.PunchRotation(Angle, RotationDuration))
        .With(Transform.PunchScale(new Vector2(PunchScale), ScaleDuration, _vibrato, _elasticity))
        .Pause(Cooldown).Looping().InRealTime();

    protected override void OnDisabled()
    {
        // Killing can stop a punch halfway, so the rest pose is then set by hand. Otherwise the
        // object could stay tilted or swollen.
        _sequence?.Kill();
        (Transform.LocalRotation, Transform.LocalScale) = (0, Vector2.One);
    }
}
