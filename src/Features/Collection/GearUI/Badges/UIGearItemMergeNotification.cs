/*
 * Lights a piece's dot while the merge service's list contains it. It listens to that service
 * directly, so it redraws at the change itself and not at the next late tick.
 */
using Brimvale.Common.Gear;

namespace Brimvale.UI.Gear;

/// <summary>The piece takes part in a merge that is possible now.</summary>
public sealed class UIGearItemMergeNotification : AGearItemNotification
{
    IGearMergeService _mergeService;

    void Construct(IGearMergeService merges) => _mergeService = merges;

    protected override bool IsLit(IGearServiceItem item) => _mergeService.GetMergeableItems().Contains(item);

    protected override void Subscribe() => _mergeService.OnMergeableItemsChanged += UpdateState;

    protected override void Unsubscribe() => _mergeService.OnMergeableItemsChanged -= UpdateState;
}
