/*
 * Runs the shared Animate with a step that changes nothing, so the completion callback comes after
 * 0.15 seconds by default, leaving the panel's own animation that long to play.
 */
namespace Brimvale.UI.Panels;

/// <summary>Only waits, for panels that animate themselves.</summary>
public sealed class EmptyTransition : UITransition
{
    float _openDuration = 0.15f;
    float _closeDuration = 0.15f;

    public override void AnimateOpen(Transform target, Action? onTransitionCompleteCallback) =>
        Animate(_openDuration, Ease.Linear, static _ => { }, onTransitionCompleteCallback);

    public override void AnimateClose(Transform target, Action? onTransitionCompleteCallback) =>
        Animate(_closeDuration, Ease.Linear, static _ => { }, onTransitionCompleteCallback);
}
