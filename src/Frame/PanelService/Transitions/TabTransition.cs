using System.Numerics;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Panels;

/// <summary>The motion of a tab or screen: it fades in while it rises a little into place.</summary>
public sealed class TabTransition : UITransition
{
    const float OpenSeconds = 0.18f;
    const float CloseSeconds = 0.1f;
    const float Rise = 40;

    /// <summary>What rises; the whole panel unless a backdrop must stand still.</summary>
    Transform? _customTarget;

    public override void AnimateOpen(Transform target, Action? onTransitionCompleteCallback)
    {
        Group(target).Interactable = true;
        Animate(OpenSeconds, Ease.EaseOutCubic, share => Pose(target, share, Rise * (1 - share)), onTransitionCompleteCallback);
    }

    public override void AnimateClose(Transform target, Action? onTransitionCompleteCallback)
    {
        Group(target).Interactable = false;
        Animate(CloseSeconds, Ease.EaseOutQuad, share => Pose(target, 1 - share, 0), onTransitionCompleteCallback);
    }

    public override void ShowAtRest(Transform target)
    {
        Group(target).Interactable = true;
        Pose(target, 1, 0);
    }

    static CanvasGroup Group(Transform target) => target.Object.GetOrAddComponent<CanvasGroup>();

    void Pose(Transform target, float alpha, float drop)
    {
        Group(target).Alpha = alpha;
        (_customTarget ?? target).LocalPosition = new Vector2(0, drop);
    }
}
