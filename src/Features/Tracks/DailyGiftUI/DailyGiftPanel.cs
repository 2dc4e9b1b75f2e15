/*
 * Builds the gift calendar, scrolls it to the day that matters next and runs its tutorial
 * highlight. OnShowStart adds the missing rows, which then keep their own status up to date.
 * Initialize gives the sequence trigger a delegate that starts HighlightButton, a coroutine that
 * follows the player from the arrow to the closed reward. On hiding, the panel clears the
 * service's changed flag and calls the OnClose of whoever opened it.
 */
using System.Collections;
using Brimvale.Common.DailyGift;
using Brimvale.Common.GrowthHub;
using Brimvale.Common.Notifications;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Interface;
using Brimvale.Features.Sequence;
using Brimvale.UI.Panels;

namespace Brimvale.UI.DailyGift;

/// <summary>The calendar of gifts, one row for each day.</summary>
public sealed class DailyGiftPanel : UIPanel<UIDailyGiftPanleData>, IDailyGiftPanel
{
    const float SecondsBeforeQuestion = 1.25f;

    Template<DailyGiftItem> _dayTemplate, _lastDayTemplate;
    SceneObject dailyGiftItemParent;
    ScrollView scrollRect;
    Text Tip;

    readonly List<DailyGiftItem> dailyGiftItems = [];
    IDailyGiftService _gifts;
    IInstantiator _instantiator;
    ITutorialPanelUtility _lessons;
    INotificationAuthorizationService _notices;

    void Initialize(IDailyGiftService gifts, IInstantiator instantiator, ITutorialPanelUtility lessons, DailyGiftSequenceTrigger lesson,
        INotificationAuthorizationService notices)
    {
        (_gifts, _instantiator, _lessons, _notices) = (gifts, instantiator, lessons, notices);
        lesson.SetDelegate(onComplete => StartRoutine(HighlightButton(onComplete)));
    }

    public override void OnShowStart()
    {
        var days = _gifts.GetGiftsCount();
        Tip.SetKey("dailyGift.tip", days);
        // Starts after the rows that exist, so showing the panel again does not double them. With
        // 7 days, index 6 gets the template for the last day.
        for (var day = dailyGiftItems.Count; day < days; day++)
        {
            dailyGiftItems.Add(_instantiator.Instantiate(day == days - 1 ? _lastDayTemplate : _dayTemplate, dailyGiftItemParent));
            dailyGiftItems[day].Show(day);
        }

        // The new rows have to be laid out first, as the scroll fraction below depends on the full
        // length of the content.
        World.Interface.UpdateLayout();
        var next = _gifts.HasRewardToCollect() ? _gifts.GetFirstUnlockedRewardIndex() : _gifts.GetFirstLockedRewardIndex();
        // Day index 3 of 7 gives 3 / 6, the middle. Index 0 and -1 leave the scroll position
        // alone, and the check also rules out a division by zero, as an index above 0 needs at
        // least two days.
        if (next > 0) scrollRect.Fraction = (float)next / (days - 1);
    }

    protected override void OnHideStart()
    {
        _gifts.SetIsDailyGiftChanged(false);
        _panelData?.OnClose?.Invoke();
    }

    void OnNewHeroLabelClick() => scrollRect.ScrollTo(scrollRect.MaxOffset);

    /// <summary>Points at the gift that waits, and asks about notices once it has been looked at.</summary>
    IEnumerator HighlightButton(Action onComplete)
    {
        var isInterrupted = false;
        _lessons.OnInterrupted += Interrupt;
        try
        {
            // With no gift waiting there is nothing to point at, but the finally block still
            // completes the sequence.
            if (dailyGiftItems.Find(item => item.IsUnlocked()) is not { } gift) yield break;
            var isClosed = false;
            gift.onCloseItem = () => isClosed = true;
            _lessons.ShowArrow(gift.Object, () => !gift.IsUnlocked());
            // The arrow goes once the gift is claimed, while this waits until the reward's panel
            // has closed. An interruption ends the wait too, and then the question is left out.
            yield return Wait.Until(() => isClosed || isInterrupted);
            if (isInterrupted) yield break;
            yield return Wait.RealSeconds(SecondsBeforeQuestion);
            _notices.GeneralOpeningSequence(AuthorizationSource.dailyGift, forced: false, onClose: null);
        }
        finally
        {
            // Runs on the early exits as well. Without it the handler would stay subscribed and
            // the sequence would not learn that its step is over.
            _lessons.OnInterrupted -= Interrupt;
            onComplete();
        }

        void Interrupt(ELessonInterruption _) => isInterrupted = true;
    }
}
