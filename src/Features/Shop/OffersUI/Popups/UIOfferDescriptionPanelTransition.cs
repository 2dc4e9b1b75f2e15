/*
 * Animates a popup's height and alpha between an open and a closed pose. _isOpening holds the
 * direction and thereby the pose to end in, so it is set before anything reads EndHeight or calls
 * Rest. Opening and closing share DoOpenClose, which poses the popup on each step, settles it
 * exactly and then calls back. Stopping early jumps to the end pose of the current direction.
 */
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Offers;

/// <summary>An offer's popup grows to its height as it fades in, and shrinks as it fades out.</summary>
public sealed class UIOfferDescriptionPanelTransition : UITransition
{
    float _openDuration = 0.15f, _closeDuration = 0.15f;
    float _offerDescriptionContentOpenHeight, _offerDescriptionContentCloseHeight;
    CanvasGroup _offerDescriptionCanvasGroup;
    Box _offerDescriptionContent;
    bool _isOpening;

    float Height
    {
        get => _offerDescriptionContent.Size.Y;
        set => _offerDescriptionContent.Size = _offerDescriptionContent.Size with { Y = value };
    }

    float EndHeight => _isOpening ? _offerDescriptionContentOpenHeight : _offerDescriptionContentCloseHeight;

    /// <summary>
    /// How far open the popup is by its height: with 600 open and 200 closed, a height of 400 gives
    /// 0.5. Equal heights give 0, which avoids dividing by zero.
    /// </summary>
    float OpenShare => _offerDescriptionContentOpenHeight - _offerDescriptionContentCloseHeight is not 0 and var way
        ? Maths.Clamp01((Height - _offerDescriptionContentCloseHeight) / way)
        : 0;

    public override void AnimateOpen(Transform target, Action? onTransitionCompleteCallback) =>
        DoOpenClose(open: true, onTransitionCompleteCallback);

    public override void AnimateClose(Transform target, Action? onTransitionCompleteCallback) =>
        DoOpenClose(open: false, onTransitionCompleteCallback);

    public override void StopWithoutCallback(Transform target)
    {
        base.StopWithoutCallback(target);
        Rest();
    }

    /// <summary>
    /// Marks the direction as open first, since Rest takes its pose from it.
    /// </summary>
    public override void ShowAtRest(Transform target)
    {
        _isOpening = true;
        Rest();
    }

    void DoOpenClose(bool open, Action? callback)
    {
        // A second click on a fading button must not buy again.
        _isOpening = _offerDescriptionCanvasGroup.Interactable = open;
        // Opening starts from the closed height whatever the present one is, while alpha goes on
        // from its present value.
        if (open) Height = _offerDescriptionContentCloseHeight;

        // Closing takes time in proportion to what is open: half open, 0.5 × 0.15 = 0.075 seconds.
        // At zero the popup settles at once and still calls back.
        var seconds = open ? _openDuration : OpenShare * _closeDuration;
        var (height, alpha) = (Height, _offerDescriptionCanvasGroup.Alpha);
        var (growth, fade) = open ? (Ease.EaseOutBack, Ease.EaseOutQuint) : (Ease.EaseInBack, Ease.EaseInQuint);
        // Ends a running animation first, so that two do not write height and alpha in turn.
        World.Tweens.Kill(this);
        // Linear here, because Pose applies separate easings to height and alpha.
        if (seconds > 0) Animate(seconds, Ease.Linear, Pose, Finish);
        else Finish();

        void Pose(float share)
        {
            // The Back easing leaves the range 0 to 1 and float.Lerp does not clamp, so the height
            // swings past its goal before it settles.
            Height = float.Lerp(height, EndHeight, growth.Evaluate(share));
            _offerDescriptionCanvasGroup.Alpha = float.Lerp(alpha, open ? 1 : 0, fade.Evaluate(share));
        }

        void Finish()
        {
            // Settles before calling back, so the callback finds the popup in its final pose.
            Rest();
            callback?.Invoke();
        }
    }

    void Rest() => (Height, _offerDescriptionCanvasGroup.Alpha, _offerDescriptionCanvasGroup.Interactable) =
        (EndHeight, _isOpening ? 1 : 0, _isOpening);
}
