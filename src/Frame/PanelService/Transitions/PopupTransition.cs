using System.Numerics;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Panels;

/// <summary>The motion of every popup: its content swells a little past its size and settles, while the dim fades in behind it.</summary>
public sealed class PopupTransition : UITransition
{
    const float OpenSeconds = 0.22f;
    const float CloseSeconds = 0.14f;
    const float SmallScale = 0.8f;
    const float PeakScale = 1.05f;
    const float PeakShare = 0.6f;

    CanvasGroup? _dim;
    CanvasGroup _content;

    /// <summary>
    /// For a popup that a click anywhere closes: how long it stops the pointer when it can't be seen any more. The second half of a double
    /// click would otherwise buy or start whatever lies below.
    /// </summary>
    float _lingerSeconds;

    public override void AnimateOpen(Transform target, Action? onTransitionCompleteCallback)
    {
        _content.Interactable = true;
        Animate(OpenSeconds, Ease.Linear, share => Pose(OpeningScale(share), share * 3, share * 1.5f), onTransitionCompleteCallback);
    }

    public override void AnimateClose(Transform target, Action? onTransitionCompleteCallback)
    {
        // A second tap on a fading button must not buy or confirm again.
        _content.Interactable = false;
        Animate(CloseSeconds, Ease.EaseInQuad, Shrink, _lingerSeconds > 0 ? Linger : onTransitionCompleteCallback);

        void Shrink(float share) => Pose(float.Lerp(1, SmallScale, share), 1 - share, 1 - share);
        void Linger() => Animate(_lingerSeconds, Ease.Linear, static _ => { }, onTransitionCompleteCallback);
    }

    public override void ShowAtRest(Transform target)
    {
        _content.Interactable = true;
        Pose(1, 1, 1);
    }

    static float OpeningScale(float share) => share < PeakShare
        ? float.Lerp(SmallScale, PeakScale, MathF.Sin(share / PeakShare * MathF.PI / 2))
        : float.Lerp(1, PeakScale, (1 + MathF.Cos((share - PeakShare) / (1 - PeakShare) * MathF.PI)) / 2);

    void Pose(float scale, float alpha, float dimAlpha)
    {
        _content.Transform.LocalScale = new Vector2(scale);
        _content.Alpha = Math.Min(alpha, 1);
        _dim?.Alpha = Math.Min(dimAlpha, 1);
    }
}
