/*
 * Scales the custom target, or else the whole panel, between zero and full size, while an optional
 * dark background fades by its own tween. Completion follows the scaling, not the fade.
 */
using System.Numerics;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Panels;

/// <summary>Grows the panel, or a part of it, from nothing and shrinks it to nothing.</summary>
public sealed class SimpleScaleTransition : UITransition
{
    CanvasGroup? _darkBackground;
    Transform? _customTarget;
    float _openDuration = 0.25f;
    Ease _openEase = Ease.EaseOutBack;
    float _closeDuration = 0.15f;
    Ease _closeEase = Ease.EaseInBack;

    public override void AnimateOpen(Transform target, Action? onTransitionCompleteCallback)
    {
        var scaled = _customTarget ?? target;
        Animate(_openDuration, _openEase, share => scaled.LocalScale = new Vector2(share), onTransitionCompleteCallback);
        // Must follow Animate, which kills the tweens bound to this component and would take the
        // fade with them.
        FadeDim(_darkBackground, isOpening: true);
    }

    public override void AnimateClose(Transform target, Action? onTransitionCompleteCallback)
    {
        var scaled = _customTarget ?? target;
        // EaseInBack first takes the share below 0, so the panel swells slightly past full size
        // before it shrinks.
        Animate(_closeDuration, _closeEase, share => scaled.LocalScale = new Vector2(1 - share), onTransitionCompleteCallback);
        FadeDim(_darkBackground, isOpening: false);
    }

    public override void ShowAtRest(Transform target)
    {
        (_customTarget ?? target).LocalScale = Vector2.One;
        _darkBackground?.Alpha = 1;
    }
}
