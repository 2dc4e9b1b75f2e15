/*
 * Runs the screen where pieces are merged, either by hand or all at once. A click in the grid goes
 * to the top area, which holds the picks, and after each change of picks the grid is rebuilt
 * without them. Both merge buttons end in Forge: it merges first, then plays the anvil, and the
 * anvil's callback resets the view and opens the reward panel. StartOver drops the picks on each
 * show and whenever the gear service reports loaded items.
 */
using Brimvale.Common.Gear;
using Brimvale.Common.Localization;
using Brimvale.Common.PanelService;
using Brimvale.Common.Rewards;
using Brimvale.Core.PanelService;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Gear;

public interface IUIGearMergePanel : IUIPanel;

public sealed record UIGearMergePanelData(Action? OnClose) : UIPanelData;

/// <summary>The anvil, and under it the pieces that can go onto it.</summary>
public sealed class UIGearMergePanel : UIPanel<UIGearMergePanelData>, IUIGearMergePanel
{
    UIMergePanelTopArea _topArea;
    UIMergeAnvil _anvil;
    RecycledList _gridScroller;
    Template _gridRowPrefab;
    SceneObject _emptyText;
    UIButton _mergeAllButton;
    IGearMergeService _mergeService;
    IGearService _gearService;
    IInstantiator _instantiator;
    ILocalizationService _texts;
    UIGearMergeScrollerDelegate _scrollerDelegate;

    void Construct(IGearMergeService merges, IGearService gear, IInstantiator instantiator, ILocalizationService texts) =>
        (_mergeService, _gearService, _instantiator, _texts) = (merges, gear, instantiator, texts);

    public override void OnPanelCreated()
    {
        _scrollerDelegate = new(_gearService, _mergeService, _instantiator, _gridRowPrefab, GridItemClickCallback);
        _topArea.SetItemDeselectedCallback(TopAreaItemDeselectCallback);
    }

    public override void OnShowStart() => StartOver();

    /// <summary>
    /// Skip returns true only while the anvil's show is running, so a first press ends the show and
    /// the next one reaches the base panel.
    /// </summary>
    public override bool OnBackPressed() => _anvil.Skip() || base.OnBackPressed();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _mergeService.OnMergeableItemsChanged += UpdateMergeAllButton;
        _gearService.OnItemsLoaded += StartOver;
        // Changes made while the panel was disabled were not heard, so the button is brought up to
        // date by hand.
        UpdateMergeAllButton();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _mergeService.OnMergeableItemsChanged -= UpdateMergeAllButton;
        _gearService.OnItemsLoaded -= StartOver;
    }

    void StartOver()
    {
        // The picks must go first, because ReloadGrid filters the grid by SelectedItems.
        _topArea.HideEverythingImmediately();
        ReloadGrid();
    }

    void ReloadGrid()
    {
        _scrollerDelegate.UpdateVisibleItems(_topArea.SelectedItems);
        _gridScroller.Show(_scrollerDelegate);
        // With a complete pick an empty grid is no lack of pieces, so the text stays off.
        _emptyText.SetActive(_scrollerDelegate.Count == 0 && !_topArea.IsComplete);
    }

    /// <summary>
    /// Pieces of the highest rarity do not light the button by themselves; at least one mergeable
    /// piece must be below it.
    /// </summary>
    void UpdateMergeAllButton() =>
        _mergeAllButton.Interactable =
            _mergeService.GetMergeableItems().Any(item => !_mergeService.RarityIsMaxRarity(item.RarityDefinition));

    void GridItemClickCallback(ItemClickData data)
    {
        if (_topArea.TrySelectItem(data.GearItem, data.ScreenPosition)) ReloadGrid();
    }

    void TopAreaItemDeselectCallback(IReadOnlyList<ItemClickData> released)
    {
        // The released pieces have to be back in the visible list before their cells can be looked
        // up for the animation.
        ReloadGrid();
        foreach (var data in released) _scrollerDelegate.AnimateItemDeselected(data.GearItem, data.ScreenPosition, _gridScroller);
    }

    void BUTTON_Merge()
    {
        if (!_topArea.IsComplete) return;
        // Read before Forge runs, since Merge clears the selection.
        var first = _topArea.SelectedItems[0];
        Forge(_topArea.Merge, first);
    }

    void BUTTON_MergeAll()
    {
        StartOver();
        // StartOver has just put up the start message, which would be wrong during the show.
        _topArea.HideMessage();
        // The best piece comes first because Forge puts the first reward on the anvil; rewards
        // without a piece count as -1 and go last.
        Forge(() => [.. _mergeService.MergeAllAndGetRewards().OrderByDescending(RarityOf)], null);
    }

    int RarityOf(IRewardInfo reward) => _gearService.PieceOf(reward)?.Rarity.Rarity ?? -1;

    /// <summary>The merge is over before the hammer falls: the rest is only shown.</summary>
    void Forge(Func<IReadOnlyList<IRewardInfo>> merge, IGearServiceItem? byHand)
    {
        // Worn slots are compared before and after the merge: with A, B and C before and A and C
        // after, the warning names B.
        var worn = WornSlots();
        var rewards = merge();
        var emptied = worn.Except(WornSlots()).Select(slot => _gearService.SlotName(slot, _texts)).ToList();
        if (emptied.Count > 0) _topArea.WarnOfEmptySlots(emptied);
        _anvil.Play(byHand, rewards.Count > 0 ? _gearService.PieceOf(rewards[0]) : null, () =>
        {
            // This leaves the requirement box alone while nothing is picked, so a warning about
            // emptied slots outlives the show.
            _topArea.ShowNothingSelected();
            ReloadGrid();
            _panelService.Open<IRewardPanel>(new UIRewardPanelData([.. rewards]));
        });
    }

    List<GearSlotType> WornSlots() => [.. _gearService.EquippedItems.Select(item => item.Definition.SlotType).Order()];

    void BUTTON_Close()
    {
        Close();
        _panelData?.OnClose?.Invoke();
    }
}
