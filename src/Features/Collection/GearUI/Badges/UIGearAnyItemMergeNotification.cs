/*
 * Lights one indicator while the merge service's list of mergeable pieces is not empty. It redraws
 * on subscribing as well as on each change, so nothing missed in between leaves it wrong.
 */
using Brimvale.Common.Gear;

namespace Brimvale.UI.Gear;

/// <summary>Something can be merged.</summary>
public sealed class UIGearAnyItemMergeNotification : UIEventListenerBase
{
    SceneObject _indicator;
    IGearMergeService _mergeService;

    void Construct(IGearMergeService merges) => _mergeService = merges;

    protected override void Subscribe()
    {
        _mergeService.OnMergeableItemsChanged += UpdateState;
        UpdateState();
    }

    protected override void Unsubscribe() => _mergeService.OnMergeableItemsChanged -= UpdateState;

    void UpdateState() => _indicator.SetActive(_mergeService.GetMergeableItems().Count > 0);
}
