/*
 * Puts the calendar's button on the home screen, with a badge while a gift waits.
 * OnAvailableChanged sets both, called through IHomeShortcut or by the gift service's event while
 * the button is enabled. The button and the calendar panel share one sequence trigger: the button
 * sets its highlight when enabled, and again when the panel it opened reports that it has closed.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.DailyGift;
using Brimvale.Common.GrowthHub;
using Brimvale.Common.MainMenu;
using Brimvale.Common.PanelService;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Interface;
using Brimvale.Features.Sequence;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.UI.DailyGift;

/// <summary>The calendar's button at home, from its chapter until its last gift is taken.</summary>
public sealed class DailyGiftShortcutRevamp : Component, IHomeShortcut
{
    SceneObject Notification;

    IPanelService _panels;
    IDailyGiftService _gifts;
    ITutorialService _tutorial;
    IMainChapterService _chapters;
    ITutorialPanelUtility _overlay;
    DailyGiftSequenceTrigger _lesson;

    void Construct(IPanelService panels, IDailyGiftService gifts, ITutorialService tutorial, IMainChapterService chapters) =>
        (_panels, _gifts, _tutorial, _chapters) = (panels, gifts, tutorial, chapters);

    void Initialize(ITutorialPanelUtility overlay, DailyGiftSequenceTrigger lesson) => (_overlay, _lesson) = (overlay, lesson);

    public void OnAvailableChanged()
    {
        // With the calendar at chapter 4, three completed chapters show the button, as 3 + 1 >= 4.
        // Hiding the object also disables this component and ends its subscription, so it takes a
        // call from elsewhere to show it again.
        Object.SetActive(_chapters.GetTopCompletedChapter() + 1 >= _tutorial.GetChapterIndexForDailyGift() && !_gifts.IsUnavailable());
        Notification.SetActive(_gifts.HasRewardToCollect());
    }

    protected override void OnEnabled()
    {
        _gifts.OnDataChanged += OnAvailableChanged;
        OfferHighlight();
    }


    protected override void OnDisabled() => _gifts.OnDataChanged -= OnAvailableChanged;

    // The calendar's own highlight takes the place of this one while it is open.
    void OnShortcutClick() => _panels.Open<IDailyGiftPanel>(new UIDailyGiftPanleData(OfferHighlight));

    void OfferHighlight() =>
        _lesson.SetDelegate(onComplete => StartRoutine(_overlay.ArrowUntilPressed(Object.GetComponent<Button>()!, onComplete)));
}
