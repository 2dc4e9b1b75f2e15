/*
 * Fills the grid of one gear set and marks the cell whose piece is selected. SetData binds a cell
 * to each definition, then moves this view's subscription to the provider it is given. A click
 * goes to that provider, and the highlight changes when its event comes back to
 * UpdateSelectedItem, not in the click itself.
 */
using Brimvale.Common.Gear;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Gear;

/// <summary>One set's S-grade pieces, with the number of copies of each.</summary>
public sealed class UIGearSGradeSet : UIEventListenerBase
{
    readonly List<UISGradeGridItemEV> _uiItems = [];

    Text _nameText;
    Image _setIcon;
    Template _itemPrefab;
    SceneObject _gridLayoutGroup;
    IGearService _gearService;
    IInstantiator _instantiator;
    ISGradeSelectedItemProvider? _selectedItemProvider;

    void Construct(IGearService gear, IInstantiator instantiator) => (_gearService, _instantiator) = (gear, instantiator);

    public void SetData(IGearSetDefinition set, IReadOnlyList<ISGradeGearDefinition> definitions, ISGradeSelectedItemProvider provider)
    {
        (_nameText.Key, _setIcon.Sprite) = (set.GetName(), set.GetIcon());
        _instantiator.AdjustUIItems(_uiItems, _itemPrefab, _gridLayoutGroup, definitions.Count, (cell, at) => Show(cell, definitions[at]));
        // Must run while the field still holds the old provider; with the new one stored first,
        // the handler would stay on the old.
        UnsubscribeFromEvents();
        _selectedItemProvider = provider;
        SubscribeToEvents();
    }

    protected override void Subscribe()
    {
        _selectedItemProvider?.OnSelectedItemChanged += UpdateSelectedItem;
        // The selection may have changed while no handler was attached, so the cells catch up at
        // once.
        UpdateSelectedItem();
    }

    protected override void Unsubscribe() => _selectedItemProvider?.OnSelectedItemChanged -= UpdateSelectedItem;

    void Show(UISGradeGridItemEV cell, ISGradeGearDefinition definition)
    {
        cell.Object.Name = definition.GetDefinitionId();
        // Reads the field when clicked, so cells bound before the new provider is stored still
        // reach it.
        cell.SetSelectCallback(clicked => _selectedItemProvider?.SelectItem(clicked.CurrentItem));
        cell.SetCopiesCount(_gearService.SGradeItems.Count(item => item.SGradeDefinition == definition));
        if (_gearService.GetBestItemForDefinition(definition) is ISGradeGearServiceItem best) cell.ShowAcquired(best);
        else cell.ShowNotAcquired(definition);
    }

    void UpdateSelectedItem()
    {
        foreach (var cell in _uiItems) cell.SetSelected(cell.CurrentItem == _selectedItemProvider?.GetSelectedItem());
    }
}
