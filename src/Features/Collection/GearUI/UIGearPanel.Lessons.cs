/*
 * Lets the tutorial point at a piece in the bag or at the S-gear button. OfferHighlights hands the
 * two public methods to the lesson triggers, and each starts a routine that brings its target into
 * view, waits a few frames for it and then points. The click handlers in the rest of the class end
 * the pointing through two shared fields, _onGearIconClick and _onHighlightSGearIconComplete.
 */
using System.Collections;
using Brimvale.Common.Tutorial;
using Brimvale.Features.Sequence;

namespace Brimvale.UI.Gear;

public sealed partial class UIGearPanel
{
    const int SearchAttempts = 3;

    ITutorialPanelUtility _tutorialPanelUtility;
    GearSequenceTriggerRevamp _gearSequenceTrigger;
    SGearEnhancementSequenceTriggerRevamp _sGearEnhancementSequenceTrigger;
    bool _onGearIconClick;
    Action? _onHighlightSGearIconComplete;

    void Initialize(ITutorialPanelUtility overlay, GearSequenceTriggerRevamp gearLesson, SGearEnhancementSequenceTriggerRevamp sLesson) =>
        (_tutorialPanelUtility, _gearSequenceTrigger, _sGearEnhancementSequenceTrigger) = (overlay, gearLesson, sLesson);

    /// <summary>Points at the first piece of the bag, and reports whether a piece was then clicked.</summary>
    public void HighlightButton(Action<bool> onComplete) => StartRoutine(HighlightFirstItem(onComplete));

    public void HighlightSGearIcon(Action onComplete) => StartRoutine(HighlightSGearButton(onComplete));

    void OfferHighlights()
    {
        _gearSequenceTrigger.SetDelegate(HighlightButton);
        _sGearEnhancementSequenceTrigger.SetDelegate(HighlightSGearIcon);
    }

    IEnumerator HighlightFirstItem(Action<bool> onComplete)
    {
        _scrollerDelegate.ReorderByGearCount();
        yield return Search(_scrollerDelegate.FindFirstVisibleItem);
        // Cleared after the search, so that only a click made from here on counts. With no piece
        // to point at, the lesson is told false.
        _onGearIconClick = false;
        if (_scrollerDelegate.FindFirstVisibleItem() is { } item)
            yield return _tutorialPanelUtility.PointAt(item.Object, () => _onGearIconClick);
        onComplete(_onGearIconClick);
    }

    IEnumerator HighlightSGearButton(Action onComplete)
    {
        // The button sits in the list's first cell, so the list goes back to its start before the
        // search.
        _scroller.Offset = 0;
        yield return Search(GetTopAreaCell);
        if (GetTopAreaCell() is not { } top)
        {
            onComplete();
            yield break;
        }

        // Told at the click itself: the screen that it opens hides this one, and with it ends the routine.
        _onHighlightSGearIconComplete = onComplete;
        yield return _tutorialPanelUtility.PointAt(top.SGearButtonNormal, () => _onHighlightSGearIconComplete == null);
        // Drops the callback once the pointing is over, so a later click on the button cannot
        // report this lesson.
        _onHighlightSGearIconComplete = null;
    }

    /// <summary>
    /// The field is emptied before the call, so the callback runs at most once and may itself start
    /// a new highlight.
    /// </summary>
    void OnHighlightSGearIconComplete()
    {
        (var onComplete, _onHighlightSGearIconComplete) = (_onHighlightSGearIconComplete, null);
        onComplete?.Invoke();
    }

    UIGearTopAreaCellRevamp? GetTopAreaCell() => _scrollerDelegate.TopAreaCell is { IsActiveAndEnabled: true } top ? top : null;

    static IEnumerator Search(Func<object?> find)
    {
        // Waits two frames at most: with 3 attempts the loop looks twice, and the third look is
        // the caller's own after the search.
        for (var attempt = 1; attempt < SearchAttempts && find() == null; attempt++) yield return Wait.NextFrame;
    }
}
