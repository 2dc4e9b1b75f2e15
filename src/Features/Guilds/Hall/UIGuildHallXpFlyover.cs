/*
 * Turns an amount of experience into a burst of icons that fly to a target. Play picks the number
 * of icons, launches each through SpawnIcon and returns the timing by which a caller can fill its
 * bar in step with the arrivals. Each icon moves out to a turning point, waits, then follows a
 * curve to the target, where it is destroyed with a punch and a sound. Icons under way stay in
 * _activeIcons, so disabling the component can destroy them.
 */
using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Guilds;

/// <summary>When the first of the flying icons can arrive, and over how long they all do.</summary>
public readonly record struct FlyoverTiming(float StartDelay, float FillDuration);

/// <summary>Experience bursts out as icons and flies into the guild's bar.</summary>
public sealed class UIGuildHallXpFlyover : Component
{
    /// <summary>Spreads any number of icons evenly, without chance.</summary>
    const float GoldenAngle = 2.4f;

    Template _iconPrefab;
    int _minIconCount = 4;
    int _maxIconCount = 12;
    /// <summary>
    /// In this and the next two ranges X is the lower end and Y the upper; an icon's reach picks
    /// the point between them.
    /// </summary>
    Vector2 _explosionDistance = new(80, 220);
    Vector2 _explosionDuration = new(0.18f, 0.34f);
    Vector2 _flightWait = new(0.1f, 0.35f);
    float _flightSpeed = 1000;
    Vector2 _targetPunchStrength = new(0.15f);
    float _targetPunchDuration = 0.1f;
    string _arrivalSound = "counter-tick";

    readonly List<SceneObject> _activeIcons = [];
    IInstantiator _instantiator;
    IAudioService _audio;

    void Construct(IInstantiator instantiator, IAudioService audio) => (_instantiator, _audio) = (instantiator, audio);

    public FlyoverTiming Play(long amount, Transform target)
    {
        if (amount <= 0) return default;
        var count = ComputeIconCount(amount);
        // Reach steps through 0.2, 0.57, 0.94, 0.31 and so on, which varies distance and timing
        // without randomness.
        for (var i = 0; i < count; i++) SpawnIcon(i * GoldenAngle, reach: (i * 0.37f + 0.2f) % 1, target);

        // Measured from the centre rather than from each turning point, so the timing is an
        // estimate. At 500 units the flight takes 0.5 s; with first 0.28 and last 0.69, the delay
        // is 0.78 s and the fill 0.41 s.
        var flight = Vector2.Distance(Transform.Position, target.Position) / _flightSpeed;
        var (first, last) = (_explosionDuration.X + _flightWait.X, _explosionDuration.Y + _flightWait.Y);
        return new FlyoverTiming(first + flight, Math.Max(0.1f, last - first));
    }

    protected override void OnDisabled()
    {
        foreach (var icon in _activeIcons) icon.Destroy();
        _activeIcons.Clear();
    }

    /// <summary>
    /// Grows with the square root: 50 gives 8 icons, 1 is raised to 4 and 400 is cut from 20 to 12.
    /// </summary>
    int ComputeIconCount(long amount) => Math.Clamp((int)Math.Ceiling(Math.Sqrt(amount)), _minIconCount, _maxIconCount);

    void SpawnIcon(float angle, float reach, Transform target)
    {
        var icon = _instantiator.Instantiate(_iconPrefab, Object);
        _activeIcons.Add(icon);
        World.Interface.UpdateLayout();

        var source = Transform.Position;
        var turn = source + new Vector2(MathF.Cos(angle), MathF.Sin(angle) * 1.5f) * Within(_explosionDistance);
        // The curve's control point is the halfway point, pushed a quarter of the way the icon
        // burst, so paths bow apart before they meet.
        var bend = source + (target.Position - source) / 2 + (turn - source) / 4;
        var burstSeconds = Within(_explosionDuration);
        icon.Transform.Position = source;
        icon.Transform.MoveTo(turn, burstSeconds).Eased(Ease.EaseInOutQuad).InRealTime();
        World.Tweens.Over(Vector2.Distance(turn, target.Position) / _flightSpeed, Fly)
            .After(burstSeconds + Within(_flightWait)).Eased(Ease.EaseInOutQuad).InRealTime().BoundTo(icon).OnComplete(Arrive);

        float Within(Vector2 range) => float.Lerp(range.X, range.Y, reach);

        void Fly(float share) => icon.Transform.Position =
            Vector2.Lerp(Vector2.Lerp(turn, bend, share), Vector2.Lerp(bend, target.Position, share), share);

        void Arrive()
        {
            // Taken off the list before it is destroyed, so OnDisabled does not destroy it again.
            _activeIcons.Remove(icon);
            icon.Destroy();
            target.JPunch(_targetPunchStrength, _targetPunchDuration);
            _audio.PlaySfx(_arrivalSound);
        }
    }
}
