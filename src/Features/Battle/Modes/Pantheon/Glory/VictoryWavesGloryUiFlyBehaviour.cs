/*
 * Animates one flame across the screen from a world position to a Box, then destroys it and
 * reports to the caller. Play lays out the whole sequence; Fly steers the last stretch, first
 * round the top of the leap and then towards the target, and Arrive closes it. An instance serves
 * one flight, since _exitStart is set once and not cleared.
 */
using Brimvale.Common.Audio;
using Brimvale.Common.Haptics;
using Brimvale.Engine.Interface;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>A flame of glory on its way from the ground to the meter: it ducks, leaps, swells, and spirals off.</summary>
public sealed class VictoryWavesGloryUiFlyBehaviour : Component
{
    float _duration = 0.45f;
    float _squashDuration = 0.08f;
    float _jumpDuration = 0.14f;
    float _holdDuration = 0.04f;
    float _squashOffsetY = 35;
    float _jumpOffsetY = 120;
    float _spiralRadius = 80;

    /// <summary>Turns.</summary>
    float _spiralLoops = 0.55f;

    /// <summary>The share of the flight that is spent on the spiral.</summary>
    float _spiralPart = 0.5f;

    float _startScale = 1;
    float _endScale = 0.75f;
    Vector2 _squashScale = new(1.22f, 0.72f);
    Vector2 _jumpScale = new(0.86f, 1.42f);
    string _startCollectSound;
    string _endCollectSound;

    IAudioService _audio;
    IHapticService _haptics;
    Vector2? _exitStart;

    void Construct(IAudioService audio, IHapticService haptics) => (_audio, _haptics) = (audio, haptics);

    public void Play(Vector2 worldStartPosition, Box target, Action onComplete)
    {
        var start = World.Camera.WorldToScreen(worldStartPosition);
        // Screen y grows downwards: subtracting lifts the flame, while the squash below adds to y
        // to make it duck.
        var top = start - new Vector2(0, _jumpOffsetY);
        World.Interface.UpdateLayout();
        (Transform.Position, Transform.LocalScale) = (start, new Vector2(_startScale));
        // With the times set above, the steps add up to 0.89 seconds: 0.08 duck, 0.14 leap, 0.18
        // swelling, 0.04 hold and 0.45 flight.
        World.Tweens.Sequence()
            .Then(Transform.MoveTo(start + new Vector2(0, _squashOffsetY), _squashDuration).Eased(Ease.EaseInQuad))
            .With(Transform.ScaleTo(_squashScale, _squashDuration).Eased(Ease.EaseInQuad))
            .Call(Leap)
            .Then(Transform.MoveTo(top, _jumpDuration).Eased(Ease.EaseOutQuad))
            .With(Transform.ScaleTo(_jumpScale, _jumpDuration).Eased(Ease.EaseOutQuad))
            .Then(Transform.ScaleTo(1.5f, 0.06f).Eased(Ease.EaseOutQuad))
            .Then(Transform.ScaleTo(1.6f, 0.04f).Eased(Ease.EaseOutBack))
            .Then(Transform.ScaleTo(1.3f, 0.08f).Eased(Ease.EaseOutBack))
            .Pause(_holdDuration)
            .Then(World.Tweens.Over(_duration, share => Fly(top, target, share)).Eased(Ease.EaseInSine))
            .With(Transform.ScaleTo(_endScale, _duration).Eased(Ease.EaseInCubic))
            .InRealTime().BoundTo(this).OnComplete(() => Arrive(onComplete));
    }

    void Leap()
    {
        _audio.PlaySfx(_startCollectSound);
        _haptics.TriggerLightImpact();
    }

    // The meter may move meanwhile.
    void Fly(Vector2 centre, Box target, float share)
    {
        if (share < _spiralPart)
        {
            // At a share of 0.25 turn is 0.5, so the flame is 40 from the centre and 99 degrees
            // round. The radius grows from zero, so it leaves the top without a jump.
            var turn = share / _spiralPart;
            var (sin, cos) = MathF.SinCos(turn * _spiralLoops * MathF.Tau);
            Transform.Position = centre + new Vector2(cos, sin) * turn * _spiralRadius;
            return;
        }

        // Kept from the first step after the spiral, so that the line starts from a fixed point
        // and not from where the last step ended.
        _exitStart ??= Transform.Position;
        // A share of 0.75 is half the way. The lower bound avoids a division by zero if the spiral
        // takes the whole flight.
        var way = (share - _spiralPart) / MathF.Max(1 - _spiralPart, 0.0001f);
        Transform.Position = Vector2.Lerp(_exitStart.Value, target.ScreenRect.Center, way);
    }

    void Arrive(Action onComplete)
    {
        _audio.PlaySfx(_endCollectSound);
        _haptics.TriggerMediumImpact();
        Object.Destroy();
        onComplete();
    }
}
