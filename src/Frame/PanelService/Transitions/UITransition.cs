using Brimvale.Engine.Interface;

namespace Brimvale.UI.Panels;

/// <summary>Animates a panel in or out, on real time so that a paused or hurried battle doesn't change it.</summary>
public abstract class UITransition : Component
{
    const float DimSeconds = 0.15f;

    public abstract void AnimateOpen(Transform target, Action? onTransitionCompleteCallback);

    public abstract void AnimateClose(Transform target, Action? onTransitionCompleteCallback);

    /// <summary>Stops the running animation, whose callback is then never called.</summary>
    public virtual void StopWithoutCallback(Transform target) => World.Tweens.Kill(this);

    /// <summary>Undoes what closing did, for a panel that comes back without animation.</summary>
    public virtual void ShowAtRest(Transform target) { }

    /// <summary>Starts the main animation at its first value, in place of any that is running.</summary>
    protected void Animate(float seconds, Ease ease, Action<float> apply, Action? onComplete)
    {
        World.Tweens.Kill(this);
        apply(0);
        var tween = World.Tweens.Over(seconds, apply).Eased(ease).InRealTime().BoundTo(this);
        if (onComplete != null) tween.OnComplete(onComplete);
    }

    /// <summary>Fades a dim in from nothing or out from where it is; call it after <see cref="Animate"/>.</summary>
    protected void FadeDim(CanvasGroup? dim, bool isOpening)
    {
        if (dim == null) return;
        if (isOpening) dim.Alpha = 0;
        World.Tweens.Between(dim.Alpha, isOpening ? 1 : 0, DimSeconds, alpha => dim.Alpha = alpha)
            .Eased(Ease.EaseOutQuad).InRealTime().BoundTo(this);
    }
}
