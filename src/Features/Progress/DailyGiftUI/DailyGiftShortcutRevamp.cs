/*
 * Controls the home button that opens the daily gift panel, and the notification mark on it.
 * OnAvailableChanged works out both states afresh, and runs on each data change of the gift
 * service while the component is enabled.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.DailyGift;
using Brimvale.Common.GrowthHub;
using Brimvale.Common.MainMenu;
using Brimvale.Common.PanelService;
using Brimvale.Common.Tutorial;

namespace Brimvale.UI.DailyGift;

/// <summary>The calendar's button at home, from its chapter until its last gift is taken.</summary>
public sealed class DailyGiftShortcutRevamp : Component, IHomeShortcut
{
    SceneObject Notification;

    IPanelService _panels;
    IDailyGiftService _gifts;
    ITutorialService _tutorial;
    IMainChapterService _chapters;

    void Construct(IPanelService panels, IDailyGiftService gifts, ITutorialService tutorial, IMainChapterService chapters) =>
        (_panels, _gifts, _tutorial, _chapters) = (panels, gifts, tutorial, chapters);

    public void OnAvailableChanged()
    {
        // One past the top completed chapter is the chapter now being played. If the gifts start
        // at chapter 3, the button appears once chapter 2 is completed, since 2 + 1 >= 3.
        Object.SetActive(_chapters.GetTopCompletedChapter() + 1 >= _tutorial.GetChapterIndexForDailyGift() && !_gifts.IsUnavailable());
        Notification.SetActive(_gifts.HasRewardToCollect());
    }

    protected override void OnEnabled() => _gifts.OnDataChanged += OnAvailableChanged;

    /// <summary>
    /// Mirrors OnEnabled, so that enabling again doesn't subscribe twice.
    /// </summary>
    protected override void OnDisabled() => _gifts.OnDataChanged -= OnAvailableChanged;

    void OnShortcutClick() => _panels.Open<IDailyGiftPanel>(new UIDailyGiftPanleData(null));
}
