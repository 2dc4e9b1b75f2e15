/*
 * Derives a sprite's alpha from two timestamps that the parent skin's events refresh. The handlers
 * only note the time; each update works out a wanted alpha from the age of those notes and moves
 * the real alpha towards it at a limited rate. Nothing has to be cancelled, as a new event simply
 * prolongs its effect.
 */
using Brimvale.Engine.Drawing;

namespace Brimvale.Features.Battle.Skins;

/// <summary>A field's glow: it breathes, flickers while balls arrive, and is at its brightest when the board comes or goes.</summary>
public sealed class CustomBallBGSpineBehaviour : Component
{
    const float TransitionSeconds = 1;
    const float CollectLingers = 0.5f;
    const float AlphaPerSecond = 4;

    BallsLevelBackgroundSkin _skinBehaviour;
    SpriteRenderer _glow;
    /// <summary>
    /// Negative infinity gives an infinite age, so neither effect seems to be running before its
    /// first event.
    /// </summary>
    double _transitionTime = double.NegativeInfinity;
    double _lastCollectedTime = double.NegativeInfinity;

    protected override void OnCreated()
    {
        (_skinBehaviour, _glow) = (GetComponentInParent<BallsLevelBackgroundSkin>()!, GetComponent<SpriteRenderer>()!);
        // Starts on the wanted value, so the glow does not ramp from the sprite's own alpha.
        _glow.Alpha = WantedAlpha();
    }

    protected override void OnEnabled()
    {
        _skinBehaviour.OnAnimateEntry += AnimateTransition;
        _skinBehaviour.OnAnimateExit += AnimateTransition;
        _skinBehaviour.OnAnimateBallCollected += AnimateBallCollected;
    }

    protected override void OnDisabled()
    {
        _skinBehaviour.OnAnimateEntry -= AnimateTransition;
        _skinBehaviour.OnAnimateExit -= AnimateTransition;
        _skinBehaviour.OnAnimateBallCollected -= AnimateBallCollected;
    }

    /// <summary>
    /// At 4 a second, the climb from 0.4 to 1 takes 0.15 real seconds.
    /// </summary>
    protected override void OnUpdate() => _glow.Alpha = Maths.MoveTowards(_glow.Alpha, WantedAlpha(), AlphaPerSecond * Clock.RealDeltaTime);

    void AnimateTransition() => _transitionTime = Clock.Time;

    void AnimateBallCollected() => _lastCollectedTime = Clock.Time;

    float WantedAlpha()
    {
        // Tested first, so a transition outshines balls that arrive during it.
        if (Clock.Time - _transitionTime < TransitionSeconds) return 1;
        // The seconds are for one way: the idle breath rises from 0.4 to 0.6 in 3 and sinks again
        // in another 3.
        return Clock.Time - _lastCollectedTime <= CollectLingers ? Swing(0.8f, 1, seconds: 0.25f) : Swing(0.4f, 0.6f, seconds: 3);
    }

    // On real time, or a hurried board would make it strobe.
    float Swing(float from, float to, float seconds) => float.Lerp(from, to, (1 - (float)Math.Cos(Math.PI * Clock.RealTime / seconds)) / 2);
}
