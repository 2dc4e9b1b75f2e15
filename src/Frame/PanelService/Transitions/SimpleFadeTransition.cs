/*
 * Fades a panel through the CanvasGroup on its own object, with one Fade method for both
 * directions. A fade that is stopped midway jumps to the alpha it was heading for.
 */
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Panels;

/// <summary>Fades the canvas group of the panel; without one it completes at once.</summary>
public sealed class SimpleFadeTransition : UITransition
{
    float _openDuration = 0.15f;
    Ease _openEase = Ease.EaseOutSine;
    float _closeDuration = 0.15f;
    Ease _closeEase = Ease.EaseInSine;
    float _endAlpha = 1;

    public override void AnimateOpen(Transform target, Action? onTransitionCompleteCallback) =>
        Fade(target, 1, _openDuration, _openEase, onTransitionCompleteCallback);

    public override void AnimateClose(Transform target, Action? onTransitionCompleteCallback) =>
        Fade(target, 0, _closeDuration, _closeEase, onTransitionCompleteCallback);

    public override void StopWithoutCallback(Transform target)
    {
        // The check must come before SetAlpha, which kills the tween. With none running, the alpha
        // is left alone.
        if (World.Tweens.IsTweening(this)) SetAlpha(target, _endAlpha);
    }

    public override void ShowAtRest(Transform target) => SetAlpha(target, 1);

    public void SetAlpha(Transform target, float alpha)
    {
        World.Tweens.Kill(this);
        target.Object.GetComponent<CanvasGroup>()?.Alpha = alpha;
    }

    void Fade(Transform target, float endAlpha, float seconds, Ease ease, Action? onComplete)
    {
        // Kept for StopWithoutCallback. Each fade starts at the opposite end: closing has endAlpha
        // 0, so it runs from 1 to 0.
        _endAlpha = endAlpha;
        if (target.Object.GetComponent<CanvasGroup>() is not { } group) onComplete?.Invoke();
        else Animate(seconds, ease, share => group.Alpha = float.Lerp(1 - endAlpha, endAlpha, share), onComplete);
    }
}
