/*
 * Sends pooled icons from a point to a counter. Play takes free icons, updates the layout and
 * launches each one; Launch chains the burst, the wait and the flight, and the arrival gives the
 * feedback and calls the caller back. An icon is free while its object is off.
 */
using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.Common.Haptics;
using Brimvale.Engine.Injection;

namespace Brimvale.UI.Widgets;

/// <summary>Icons burst from a place, pause, and fly along a curve into a counter, which feels each of them.</summary>
public sealed class StarBurst : Component
{
    /// <summary>Spreads any number of icons evenly, without chance.</summary>
    const float GoldenAngle = 2.4f;

    Template _icon;
    int _poolSize = 30;
    Transform _destination;
    string _arrivalSound = "";
    Vector2 _explosionDistanceRange, _firstMovementDurationRange, _moveToCounterWaitRange;
    float _moveToCounterSpeed = 1000;

    IInstantiator _instantiator;
    IAudioService _audio;
    IHapticService _haptics;

    readonly List<AFlyingStar> _iconPool = [];
    /// <summary>
    /// Runs on from one call to the next, so a new burst continues the spread of angles.
    /// </summary>
    int _launched;

    public int InFlight { get; private set; }

    void Construct(IInstantiator instantiator, IAudioService audio, IHapticService haptics) =>
        (_instantiator, _audio, _haptics) = (instantiator, audio, haptics);

    /// <returns>How many of them found a free icon.</returns>
    public int Play(Vector2 start, int count, Action onEachArrival)
    {
        // The list is made at once, so each icon is taken a single time. Nulls from a used-up pool
        // drop out, which can leave fewer than count.
        var icons = Enumerable.Range(0, count).Select(_ => GetIconFromPool()).OfType<AFlyingStar>().ToList();
        World.Interface.UpdateLayout();
        InFlight += icons.Count;
        // The third launch gets an angle of 7.2 radians and a reach of 1.11 % 1 = 0.11.
        foreach (var icon in icons) Launch(icon, start, ++_launched * GoldenAngle, reach: _launched * 0.37f % 1, onEachArrival);
        return icons.Count;
    }

    static float Within(Vector2 range, float share) => float.Lerp(range.X, range.Y, share);

    AFlyingStar? GetIconFromPool()
    {
        var icon = _iconPool.Find(star => !star.Object.ActiveSelf);
        if (icon == null && _iconPool.Count < _poolSize) _iconPool.Add(icon = _instantiator.Instantiate<AFlyingStar>(_icon, Object));
        // Switched on right away, or the next search would find the same icon again.
        icon?.Object.SetActive(true);
        return icon;
    }

    void Launch(AFlyingStar star, Vector2 start, float angle, float reach, Action onArrival)
    {
        var icon = star.Transform;
        var turn = start + new Vector2(MathF.Cos(angle), MathF.Sin(angle) * 1.5f) * Within(_explosionDistanceRange, reach);
        var way = Vector2.Distance(turn, _destination.Position);
        var burstSeconds = Within(_firstMovementDurationRange, reach);

        icon.Position = start;
        star.ShowIcon();
        icon.MoveTo(turn, burstSeconds).Eased(Ease.EaseOutCubic).InRealTime();
        // A way of 700 at speed 1000 flies for 0.7 seconds, after a wait half-way through its
        // range (700 / 1400).
        World.Tweens.Over(way / _moveToCounterSpeed, Fly)
            .After(burstSeconds + Within(_moveToCounterWaitRange, Math.Clamp(way, 400, 1400) / 1400))
            .Eased(Ease.EaseInQuad).InRealTime().BoundTo(this).OnComplete(Arrive);

        void Fly(float share)
        {
            // Read at every step, so the curve still ends on a counter that moves meanwhile.
            var goal = _destination.Position;
            var bend = (start + goal) / 2;
            icon.Position = Vector2.Lerp(Vector2.Lerp(turn, bend, share), Vector2.Lerp(bend, goal, share), share);
        }

        void Arrive()
        {
            // Lowered before the callback, so the last arrival's callback sees 0.
            InFlight--;
            star.HideIcon();
            _destination.KillTweens(complete: true);
            _destination.JPunch(new Vector2(0.15f), 0.1f);
            _audio.PlaySfx(_arrivalSound);
            _haptics.TriggerLightImpact();
            onArrival();
        }
    }
}
