/*
 * Binds the rows of a pet's current and new build to their slots by index. UpdatePetBuildItem
 * moves the rows and the roll handler to another build, and a new roll then runs PopNewRows over
 * the new side. OnHide releases both the handler and the rows' own subscriptions, on hiding as on
 * disabling.
 */
using Brimvale.Common.Pets;
using Brimvale.Engine.Injection;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pets;

/// <summary>Keeps one row for each slot of both builds. Those of a new roll pop in one after the other.</summary>
public sealed class UIPetBuildStatsDisplaysManager : Component
{
    const float PopGap = 0.06f;

    readonly List<UIPetBuildStatDisplay> _currentStatDisplays = [];
    readonly List<UIPetBuildStatDisplay> _newStatDisplays = [];
    SceneObject _currentStatsContainer;
    SceneObject _newStatsContainer;
    Template _statDisplayPrefab;
    IInstantiator _instantiator;
    IPetBuildServiceItem? _petBuildServiceItem;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    public void UpdatePetBuildItem(IPetBuildServiceItem build)
    {
        // Must come before the lists are adjusted to the new slot counts, so that a row left out
        // of use holds no handler on its old slot.
        OnHide();
        _petBuildServiceItem = build;
        build.OnNewBuildGenerated += PopNewRows;
        _instantiator.AdjustUIItems(_currentStatDisplays, _statDisplayPrefab, _currentStatsContainer, build.CurrentBuildSlots.Count,
            (row, index) => row.UpdatePetBuildItem(build, build.GetPetBuildCurrentSlotItemWithSlotIndex(index), isNewStatSlot: false));
        _instantiator.AdjustUIItems(_newStatDisplays, _statDisplayPrefab, _newStatsContainer, build.NewBuildSlots.Count,
            (row, index) => row.UpdatePetBuildItem(build, build.GetPetBuildNewSlotItemWithSlotIndex(index), isNewStatSlot: true));
    }

    public void OnHide()
    {
        _petBuildServiceItem?.OnNewBuildGenerated -= PopNewRows;
        foreach (var row in _currentStatDisplays.Concat(_newStatDisplays)) row.OnHide();
    }

    protected override void OnDisabled() => OnHide();

    void PopNewRows()
    {
        // The delay follows the index: row 0 starts at once and row 3 after 0.18 seconds. A row
        // closed by build level still takes its turn, so it leaves a gap.
        foreach (var (index, row) in _newStatDisplays.Index()) row.PopIn(index * PopGap);
    }
}
