/*
 * Scales the panel from 1 plus the punch down to 1, by default from 1.1 through 1.05 at share 0.5.
 * Closing has no motion and calls back immediately.
 */
using System.Numerics;

namespace Brimvale.UI.Panels;

/// <summary>Opens the panel a little too large and lets it settle; closes at once.</summary>
public sealed class SimplePunchScaleTransition : UITransition
{
    float _openDuration = 0.25f;
    float _openPunch = 0.1f;

    public override void AnimateOpen(Transform target, Action? onTransitionCompleteCallback) => Animate(
        _openDuration,
        Ease.EaseOutQuad,
        share => target.LocalScale = new Vector2(1 + _openPunch * (1 - share)),
        onTransitionCompleteCallback);

    public override void AnimateClose(Transform target, Action? onTransitionCompleteCallback) => onTransitionCompleteCallback?.Invoke();

    public override void StopWithoutCallback(Transform target)
    {
        base.StopWithoutCallback(target);
        // A punch stopped midway would leave the panel too large, so its size is restored once the
        // tween is dead.
        target.LocalScale = Vector2.One;
    }
}
