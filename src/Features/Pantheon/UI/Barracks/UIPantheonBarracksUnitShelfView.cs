using Brimvale.Engine.Injection;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pantheon;

/// <summary>A shelf with room for a few niches, which are made when they are first needed.</summary>
public sealed class UIPantheonBarracksUnitShelfView : Component
{
    SceneObject _itemsContainer;
    Template<UIPantheonUnitListItem> _itemPrefab;

    readonly List<UIPantheonUnitListItem> _unitItems = [];
    IInstantiator _instantiator;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    public UIPantheonUnitListItem? GetItem(int index) =>
        index >= 0 && index < _unitItems.Count && _unitItems[index].Object.ActiveSelf ? _unitItems[index] : null;

    public void SetItems(int count, Action<UIPantheonUnitListItem, int> initialize) =>
        _instantiator.AdjustUIItems(_unitItems, _itemPrefab, _itemsContainer, count, initialize);
}
