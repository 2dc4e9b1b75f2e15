/*
 * Shows the pieces of the S-grade chest's current pool and claims the one the player settles on.
 * ShowPool fills a cell for each pool definition when the panel opens and again at each pool
 * refresh while it is shown. Cell clicks come to OnCellClicked, and BUTTON_Select closes the panel
 * before claiming. The state they share is _selectedItem, which Select alone writes, together with
 * the highlights, the name and the button.
 */
using Brimvale.Common.Gear;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.GearChests;

/// <summary>Spends a pick: one click chooses a piece, a second one reads about it.</summary>
public sealed class UIGearSGradePoolChoicePanel : UIPanel, IUIGearSGradePoolChoicePanel
{
    readonly List<UIGearSGradePoolChoiceItem> _uiItems = [];

    Template _itemPrefab;
    SceneObject _itemsContainer;
    Text _selectedName;
    UIButton _selectButton;

    IGearService _gear;
    IGearSGradeChestServiceItem _chest;
    IInstantiator _instantiator;
    UIGearSGradePoolChoiceItem? _selectedItem;

    void Construct(IGearService gear, IGearChestsService chests, IInstantiator instantiator) =>
        (_gear, _chest, _instantiator) = (gear, chests.GetSGradeChestServiceItem(), instantiator);

    public override void OnShowStart()
    {
        // Midnight may come while the player is making up their mind.
        _chest.OnPoolRefresh += ShowPool;
        ShowPool();
    }

    protected override void OnHideStart() => _chest.OnPoolRefresh -= ShowPool;

    protected override void OnDestroyed()
    {
        // Covers a panel destroyed without being hidden; removing a handler that is already gone
        // does nothing.
        _chest.OnPoolRefresh -= ShowPool;
        base.OnDestroyed();
    }

    void BUTTON_Select()
    {
        if (_selectedItem is not { GearDefinition: var chosen } || !IsOpened()) return;
        // The pattern above has already copied the definition, so the claim no longer depends on
        // the selection. A null or empty result opens no reward panel.
        Close();
        if (_chest.ClaimPoolReward(chosen) is { Count: > 0 } granted) _panelService.Open<IRewardPanel>(new UIRewardPanelData([.. granted]));
    }

    void ShowPool()
    {
        var pool = _chest.CurrentPoolDefinitions;
        _instantiator.AdjustUIItems(_uiItems, _itemPrefab, _itemsContainer, pool.Count,
            (cell, index) => cell.ShowItem(pool[index], _gear.GetRarityForSGradeItem(pool[index]), OnCellClicked));
        // Cells follow the pool by index, so after a refresh a selected cell could stand for
        // another piece.
        Select(null);
    }

    void OnCellClicked(UIGearSGradePoolChoiceItem cell)
    {
        if (cell == _selectedItem) cell.Describe();
        else Select(cell);
    }

    void Select(UIGearSGradePoolChoiceItem? cell)
    {
        _selectedItem = cell;
        foreach (var item in _uiItems) item.SetSelected(item == cell);
        _selectedName.Object.SetActive(cell != null);
        if (cell != null) _selectedName.Key = cell.GearDefinition.Name;
        _selectButton.Interactable = cell != null;
    }
}

/// <summary>Explains the bar and the pool.</summary>
public sealed class UIGearSGradeChestInfoPanel : UIPanel, IUIGearSGradeChestInfoPanel;
