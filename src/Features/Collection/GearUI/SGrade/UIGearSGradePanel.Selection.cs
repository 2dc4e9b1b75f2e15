/*
 * Holds what is chosen on the S-grade screen and tells the views through events. SelectItem puts
 * an owned piece in _selectedItem and one not owned in _itemToCreateFrom, clearing the other. To
 * enhance, StartSelectingItemToConsume swaps the main grid for the consume grid, and
 * EndSelectingItemToConsume swaps back with a copy, the token or nothing as the choice.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Currencies;
using Brimvale.Common.Gear;

namespace Brimvale.UI.Gear;

public sealed partial class UIGearSGradePanel : ISGradeSelectedItemProvider
{
    IYellowStarsService _yellowStarsService;
    IYellowStarsAnimationService _yellowStarsAnimationService;
    IYellowStarsRewardsConfig _yellowStarsRewardsConfig;
    ISGradeGearDefinition? _selectedItem;
    IGearDefinition? _itemToCreateFrom;
    ISGradeGearServiceItem? _itemSelectedToConsume;

    public event Action? OnSelectedItemChanged;
    public event Action? OnStartSelectingItemForEnhanceOther;
    public event Action? OnEndSelectingItemForEnhanceOther;

    public bool IsSelectingItemForEnhanceOther { get; private set; }

    public bool IsSGearTokenSelectedToConsume { get; private set; }

    void Construct(IYellowStarsService stars, IYellowStarsAnimationService flyingStars, IYellowStarsRewardsConfig starRewards) =>
        (_yellowStarsService, _yellowStarsAnimationService, _yellowStarsRewardsConfig) = (stars, flyingStars, starRewards);

    public ISGradeGearDefinition? GetSelectedItem() => _selectedItem;

    /// <summary>
    /// Looked up anew on each call, so it follows the gear service: null once no copy is owned, and
    /// another copy if that has become the best.
    /// </summary>
    public ISGradeGearServiceItem? GetSelectedServiceItem() =>
        _selectedItem == null ? null : _gearService.GetBestItemForDefinition(_selectedItem) as ISGradeGearServiceItem;

    public ISGradeGearServiceItem? GetItemSelectedToConsume() => _itemSelectedToConsume;

    public IGearDefinition? GetGearDefinitionToCreateFrom() => _itemToCreateFrom;

    public void SelectItem(ISGradeGearDefinition? item)
    {
        // While a piece to consume is being picked, the target must not change under it.
        if (IsSelectingItemForEnhanceOther) return;
        // What was chosen to burn was chosen for the previous piece, so it is dropped before the
        // selection moves on.
        EndSelectingItemToConsume(null, token: false);
        // A second click on the selected piece opens its enhancements instead.
        if (item != null && item == _selectedItem)
        {
            OpenEnhancementsPanelOfSelectedItem();
            return;
        }

        // Owned gives (item, null), not owned gives (null, item), and null clears both.
        var isOwned = item != null && _gearService.GetBestItemForDefinition(item) != null;
        (_selectedItem, _itemToCreateFrom) = isOwned ? (item, null) : ((ISGradeGearDefinition?)null, item);
        ShowSelection();
    }

    public void CreateSelectedItem()
    {
        if (_itemToCreateFrom == null || _enhanceService.TryCreateSGear(_itemToCreateFrom, out var reward) is not { } made) return;

        // The service has granted the stars; they fly when the result has been seen.
        var stars = _yellowStarsRewardsConfig.GetYellowStarsForSGearCreation() is > 0 and var count
            ? _yellowStarsService.GetRewardPreview(count)
            : null;
        // Read now, because the stars fly from here only later, when the result panel calls back.
        var from = _createButtonTransform.ScreenRect.Center;
        _panelService.Open<ISGearCreationResultPanel>(new SGearCreationResultPanelData(made, IsSGearTokenConsumed: true, reward!,
            stars == null ? null : () =>
                _yellowStarsAnimationService.AnimateYellowStarsReward(stars, from, EAnalyticsPlacementType.sgear_creating)));
        // The piece is owned by now, so SelectItem makes it the selected one and empties
        // _itemToCreateFrom.
        SelectItem(made.SGradeDefinition);
        _mainGridScroller.Reload();
    }

    public void StartSelectingItemToConsume()
    {
        if (GetSelectedServiceItem() is not { } target) return;
        (_itemSelectedToConsume, IsSGearTokenSelectedToConsume, IsSelectingItemForEnhanceOther) = (null, false, true);
        // The flag is set before this, so listeners and ShowGrid already find the selecting mode
        // on.
        OnStartSelectingItemForEnhanceOther?.Invoke();
        ShowGrid();
        _consumeDelegate.SetTarget(target);
        // VisibleItemCount is right only after SetTarget has built the list.
        _notEnoughItemsText.SetActive(_consumeDelegate.VisibleItemCount == 0);
        // Dimmed only when a cost exists and cannot be paid; with no cost the comparison is null
        // == false, which is not true.
        _useTokenButton.Dimmed = _enhanceService.GetCostForEnhance(target, isTokenUsedAsItemToConsume: true)?.IsAffordable() == false;
    }

    /// <summary>
    /// Giving up the choice leads straight back to the grid to make another.
    /// </summary>
    public void DeselectItemToConsume() => StartSelectingItemToConsume();

    /// <summary>
    /// Both ends of the selecting mode come through here; null without a token means nothing was
    /// chosen. The event goes out last, when state and grids agree.
    /// </summary>
    void EndSelectingItemToConsume(ISGradeGearServiceItem? copy, bool token)
    {
        (_itemSelectedToConsume, IsSGearTokenSelectedToConsume, IsSelectingItemForEnhanceOther) = (copy, token, false);
        ShowGrid();
        OnEndSelectingItemForEnhanceOther?.Invoke();
    }

    void ShowGrid()
    {
        _mainGridRoot.SetActive(!IsSelectingItemForEnhanceOther);
        _consumeGridRoot.SetActive(IsSelectingItemForEnhanceOther);
    }

    void ShowSelection()
    {
        OnSelectedItemChanged?.Invoke();
        UpdateRequirementText();
    }

    void OnConsumeItemPicked(ISGradeGearServiceItem picked)
    {
        // A pick counts only in selecting mode, and only for a copy that is still owned and is not
        // the piece being enhanced.
        if (IsSelectingItemForEnhanceOther && picked != GetSelectedServiceItem() && _gearService.SGradeItems.Contains(picked))
            EndSelectingItemToConsume(picked, token: false);
    }

    void BUTTON_SGearTokenSelectedToConsume()
    {
        if (_selectedItem != null) EndSelectingItemToConsume(null, token: true);
    }

    void BUTTON_CancelSelectingItemToConsume() => EndSelectingItemToConsume(null, token: false);

    void BUTTON_DeselectItemToConsume() => DeselectItemToConsume();

    void BUTTON_DeselectItem() => SelectItem(null);
}
