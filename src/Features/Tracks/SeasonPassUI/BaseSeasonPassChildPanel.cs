/*
 * Slides a page of the season pass's screen into place from one side, or puts it there at once.
 * The panel data says which way and from where, and OnShowStart copies both into the transition,
 * which reads them when it opens the page. All movement ends in PlaceAside, where a share of 0 is
 * at rest and 1 is a full width away.
 */
using System.Numerics;
using Brimvale.Core.PanelService;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.SeasonPass;

public enum SPChildPanelOpenType { Immediately, Animated }

public enum SPChildPanelSlideDirection { SlideFromRight, SlideFromLeft }

public sealed record SeasonPassChildPanelData(SPChildPanelOpenType OpenType, SPChildPanelSlideDirection SlideDirection) : UIPanelData;

/// <summary>A page of the season pass's screen.</summary>
public abstract class BaseSeasonPassChildPanel : UIPanel<SeasonPassChildPanelData>
{
    SeasonPassChildPanelSlideTransition slideTransition;

    public override void OnShowStart() =>
        (slideTransition.OpenType, slideTransition.SlideDirection) = (_panelData.OpenType, _panelData.SlideDirection);
}

/// <summary>Slides a page in from one side, and out to the same.</summary>
public sealed class SeasonPassChildPanelSlideTransition : UITransition
{
    float openSlideDuration = 0.25f;
    Ease openSlideEase = Ease.EaseOutQuad;
    Box slideRoot;

    public SPChildPanelOpenType OpenType { get; set; }
    public SPChildPanelSlideDirection SlideDirection { get; set; }

    public override void AnimateOpen(Transform target, Action? onTransitionCompleteCallback)
    {
        if (OpenType == SPChildPanelOpenType.Animated)
        {
            Animate(openSlideDuration, openSlideEase, progress => PlaceAside(1 - progress), onTransitionCompleteCallback);
            return;
        }

        // Stops a slide that might still move the page after it is put at rest. No animation runs
        // here to report the end, so the callback is invoked by hand.
        StopWithoutCallback(target);
        ShowAtRest(target);
        onTransitionCompleteCallback?.Invoke();
    }

    /// <summary>
    /// OpenType is not asked, so a page that was opened at once slides out too.
    /// </summary>
    public override void AnimateClose(Transform target, Action? onTransitionCompleteCallback) =>
        Animate(openSlideDuration, openSlideEase, PlaceAside, onTransitionCompleteCallback);

    public override void ShowAtRest(Transform target) => PlaceAside(0);

    /// <summary>
    /// With a width of 800, a share of 0.25 gives x = -200 from the left and 200 from the right.
    /// </summary>
    void PlaceAside(float share) => slideRoot.Transform.LocalPosition =
        new Vector2(share * slideRoot.ScreenRect.Width * (SlideDirection == SPChildPanelSlideDirection.SlideFromLeft ? -1 : 1), 0);
}
