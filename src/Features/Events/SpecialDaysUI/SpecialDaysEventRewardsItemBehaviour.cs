/*
 * Draws one present as locked, claimable or claimed, and handles the click on it. State is read
 * from the service each time; a claim goes through the shared rewards and the service before the
 * rewards are opened.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.PanelService;
using Brimvale.Common.Rewards;
using Brimvale.UI.Common.RewardsDisplay;
using Brimvale.UI.Widgets;
using Zarnok.Backend.Server;

namespace Brimvale.UI.SpecialDays;

/// <summary>One day's present on one track.</summary>
public sealed class SpecialDaysEventRewardsItemBehaviour : Component
{
    UIRewardTiles rewardDisplayContainer;
    List<SceneObject> availableToClaimGroup = [];
    SceneObject lockedGroup, claimedGroup, lockIcon;

    ISpecialDaysEventService _days;
    IRewardsService _rewards;
    IPanelService _panels;
    SharedRewards _shared;
    Action _onClickLockedByIAP;
    int _itemIndex;
    bool _free;

    /// <summary>
    /// The same condition the service claims by, except that the service also wants the event to be
    /// available.
    /// </summary>
    public bool CanBeClaimed => IsOwned && Status == SpecialDaysEventRewardStatus.AvailableToClaim;

    SpecialDaysEventRewardStatus Status => _days.GetRewardStatus(_itemIndex, _free);
    bool IsOwned => _free || _days.IsPremiumPurchased();

    void Construct(ISpecialDaysEventService days, IRewardsService rewards, IPanelService panels, SharedRewards shared) =>
        (_days, _rewards, _panels, _shared) = (days, rewards, panels, shared);

    public void Initialize(int itemIndex, bool free, Action onClickLockedByIAP)
    {
        (_itemIndex, _free, _onClickLockedByIAP) = (itemIndex, free, onClickLockedByIAP);
        Object.Name = (free ? "free" : "premium") + (itemIndex + 1);
        rewardDisplayContainer.SetRewards(_days.GetRewardsPreviews(itemIndex, free));
    }

    public void UpdateLayout()
    {
        availableToClaimGroup.ForEach(mark => mark.SetActive(CanBeClaimed));
        lockedGroup.SetActive(Status == SpecialDaysEventRewardStatus.Locked);
        claimedGroup.SetActive(Status == SpecialDaysEventRewardStatus.Claimed);
        // Reads the claimed group, so it must come after that is set. The lock shows on locked
        // days and on unlocked paid presents without the paid track.
        lockIcon.SetActive(!CanBeClaimed && !claimedGroup.ActiveSelf);
    }

    async Task Claim()
    {
        // Whatever the answer, the present is marked as claimed below; only a true one opens the
        // rewards here.
        var isOurs = await _shared.Take(_days.GetPresentId(_itemIndex, _free), _panels);

        // A second click finds nothing left.
        var present = _days.ClaimReward(_itemIndex, _free);
        if (isOurs && present.Count > 0) _rewards.OpenRewards(present, EAnalyticsPlacementType.special_days_event);
    }

    void BUTTON_OnClick()
    {
        if (CanBeClaimed) Claim().LogFailure();
        else if (lockIcon.ActiveSelf)
        {
            lockIcon.Transform.JRattle();
            // Only a missing purchase draws attention to the buy button; a day that is merely
            // locked just rattles. A claimed present has no lock and ignores the click.
            if (!IsOwned) _onClickLockedByIAP();
        }
    }
}
