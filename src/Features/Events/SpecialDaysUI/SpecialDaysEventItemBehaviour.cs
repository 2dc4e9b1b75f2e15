/*
 * Shows one day as a row that hands its index to a free and a paid present and redraws both when
 * the panel asks.
 */
using Brimvale.Common.LiveEvents;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.SpecialDays;

/// <summary>One day, between its two presents.</summary>
public sealed class SpecialDaysEventItemBehaviour : Component
{
    SpecialDaysEventRewardsItemBehaviour freeRewardsItem, premiumRewardsItem;
    Text dayLabel;
    SceneObject dayIndicator;

    ISpecialDaysEventService _days;
    int _itemIndex;

    public bool HasPresentToClaim => freeRewardsItem.CanBeClaimed || premiumRewardsItem.CanBeClaimed;

    void Construct(ISpecialDaysEventService days) => _days = days;

    public void Initialize(int itemIndex, Action onClickLockedByIAP)
    {
        _itemIndex = itemIndex;
        dayLabel.SetKey("special.day", itemIndex + 1);
        freeRewardsItem.Initialize(itemIndex, free: true, onClickLockedByIAP);
        premiumRewardsItem.Initialize(itemIndex, free: false, onClickLockedByIAP);
    }

    public void UpdateItemsLayout()
    {
        // Marks only the latest unlocked day; while all are locked the index is -1 and no row
        // matches.
        dayIndicator.SetActive(_itemIndex == _days.GetLastAvailableToClaimOrClaimedItemIndex());
        freeRewardsItem.UpdateLayout();
        premiumRewardsItem.UpdateLayout();
    }
}
