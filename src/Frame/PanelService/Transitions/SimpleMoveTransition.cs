/*
 * Moves the custom target, or else the whole panel, between an offset and local position zero,
 * where it rests. The optional dark background fades alongside, but the completion callback hangs
 * on the movement alone.
 */
using System.Numerics;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Panels;

/// <summary>Slides the panel, or a part of it, in from one offset and out to another.</summary>
public sealed class SimpleMoveTransition : UITransition
{
    CanvasGroup? _darkBackground;
    Transform? _customTarget;
    Vector2 _openPosition;
    float _openDuration = 0.25f;
    Ease _openEase = Ease.EaseOutBack;
    Vector2 _closePosition;
    float _closeDuration = 0.15f;
    Ease _closeEase = Ease.EaseInBack;

    public override void AnimateOpen(Transform target, Action? onTransitionCompleteCallback)
    {
        var moved = _customTarget ?? target;
        // With an offset of (0, 100), share 0 gives 100, 0.5 gives 50 and 1 gives 0. EaseOutBack
        // takes the share past 1 for a while, so the panel overshoots before it settles.
        Animate(_openDuration, _openEase, share => moved.LocalPosition = _openPosition * (1 - share), onTransitionCompleteCallback);
        FadeDim(_darkBackground, isOpening: true);
    }

    public override void AnimateClose(Transform target, Action? onTransitionCompleteCallback)
    {
        var moved = _customTarget ?? target;
        Animate(_closeDuration, _closeEase, share => moved.LocalPosition = _closePosition * share, onTransitionCompleteCallback);
        FadeDim(_darkBackground, isOpening: false);
    }

    public override void ShowAtRest(Transform target)
    {
        (_customTarget ?? target).LocalPosition = Vector2.Zero;
        _darkBackground?.Alpha = 1;
    }
}
