/*
 * Shows one day of the gift calendar and lets the player claim it. The panel calls Show with the
 * day after creating the item, and from then on the item redraws itself on the service's
 * OnDataChanged while enabled. Claiming takes the same path: the click changes the status in the
 * service, whose event brings the new layout.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.DailyGift;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Common.RewardsDisplay;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.DailyGift;

/// <summary>One day of the calendar.</summary>
public sealed class DailyGiftItem : Component
{
    /// <summary>Called when the gift's panel has closed.</summary>
    public Action? onCloseItem;

    UIRewardDisplay rewardsDisplay;
    Text dayLabel;
    Transform lockIcon;
    List<SceneObject> lockedLayout = [], unlockedLayout = [], claimedLayout = [];

    IDailyGiftService _gifts;
    IRewardsService _rewards;
    int _day;

    void Initialize(IDailyGiftService gifts, IRewardsService rewards) => (_gifts, _rewards) = (gifts, rewards);

    public bool IsUnlocked() => _gifts.GetRewardStatus(_day) == DailyGiftStatus.Unlocked;

    public void Show(int day)
    {
        _day = day;
        // Days count from 0 in code and from 1 on the label.
        dayLabel.SetKey("dailyGift.day", day + 1);
        if (_gifts.GetGift(day) is { } gift) rewardsDisplay.Display(gift.GetPreview());
        ShowStatus();
    }

    protected override void OnEnabled()
    {
        _gifts.OnDataChanged += ShowStatus;
        // Picks up changes missed while disabled. If this runs before Show, _day is still 0, and
        // Show then draws the right day.
        ShowStatus();
    }

    protected override void OnDisabled() => _gifts.OnDataChanged -= ShowStatus;

    void BUTTON_OnClick()
    {
        if (_gifts.GetRewardStatus(_day) == DailyGiftStatus.Locked) lockIcon.JRattle();
        // Stops locked days and those already claimed.
        if (!IsUnlocked()) return;
        // Marked before the reward opens, so that another click meanwhile finds the day claimed
        // and does not open it twice.
        _gifts.SetRewardStatus(_day, DailyGiftStatus.Claimed);
        _rewards.OpenReward(_gifts.GetGift(_day), EAnalyticsPlacementType.daily_gift, onCloseItem);
    }

    void ShowStatus()
    {
        var status = _gifts.GetRewardStatus(_day);
        lockedLayout.ForEach(part => part.SetActive(status == DailyGiftStatus.Locked));
        unlockedLayout.ForEach(part => part.SetActive(status == DailyGiftStatus.Unlocked));
        claimedLayout.ForEach(part => part.SetActive(status == DailyGiftStatus.Claimed));
    }
}
