/*
 * Holds the pieces picked for one merge and keeps the view in step with them. Pick, widget and
 * place share one index, so the lists run in parallel. TrySelectItem and DeselectItem change the
 * picks and ArrangeSelectedItems then redraws widgets, places, button and requirement line; the
 * first pick also sets the result preview. Releases are reported through a callback, from which
 * the panel rebuilds its grid.
 */
using System.Numerics;
using Brimvale.Common.Gear;
using Brimvale.Common.Rewards;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Gear;

/// <summary>The pieces picked for one merge, what it still needs and what it will give. The first pick decides all of that.</summary>
public sealed class UIMergePanelTopArea : Component
{
    readonly List<IGearServiceItem> _selectedItems = [];

    UIMergeResultItemVisual _resultItemUI;
    UIMergeResultBox _resultBox;
    UIMergeRequirementBox _requirementBox;
    UIMergeAdditionalItemsBox _additionalItemsBox;
    List<UIGearMergeGridItem> _selectedItemUIs = [];
    List<SceneObject> _places = [];
    Transform _picks;
    float _placeDistance;
    UIButton _mergeButton;
    float _selectTweenDuration = 0.2f;
    Ease _selectTweenEase = Ease.EaseOutBack;
    IGearMergeService _mergeService;
    Action<IReadOnlyList<ItemClickData>>? _itemDeselectedCallback;

    public IReadOnlyList<IGearServiceItem> SelectedItems => _selectedItems;

    public bool IsComplete => _mergeService.CanMerge(_selectedItems);

    /// <summary>
    /// Before the first pick the number of places stands in, which lets that pick through and shows
    /// all places; from then on its rarity decides.
    /// </summary>
    int Needed => _selectedItems is [var first, ..] ? _mergeService.GetMergeItemsCount(first.RarityDefinition) : _places.Count;

    void Construct(IGearMergeService merges) => _mergeService = merges;

    public void SetItemDeselectedCallback(Action<IReadOnlyList<ItemClickData>> callback) => _itemDeselectedCallback = callback;

    public bool TrySelectItem(IGearServiceItem item, Vector2 position)
    {
        if (_selectedItems.Count >= Needed || _selectedItems.Contains(item)) return false;
        _selectedItems.Add(item);
        if (_selectedItems.Count == 1) ShowResultOf(item);
        ArrangeSelectedItems();
        // The new piece has the last index. It can fly only after ArrangeSelectedItems has filled
        // its widget and switched it on.
        _selectedItemUIs[_selectedItems.Count - 1].FlyInFrom(position, _selectTweenDuration, _selectTweenEase);
        return true;
    }

    /// <summary>Merges, and lets the picked pieces fly onto the anvil.</summary>
    public IReadOnlyList<IRewardInfo> Merge()
    {
        // The service gets a copy, so the Clear below cannot empty the list it was given.
        var rewards = _mergeService.MergeAndGetReward([.. _selectedItems]);
        // The widgets are counted by the picks, so this comes before Clear. They are not
        // rearranged here, which keeps them visible in flight until ShowNothingSelected puts them
        // back.
        foreach (var widget in _selectedItemUIs.Take(_selectedItems.Count))
            widget.FlyInto(_resultItemUI.Middle(), UIMergeAnvil.FlightSeconds);
        _selectedItems.Clear();
        _additionalItemsBox.HideImmediately();
        _mergeButton.Interactable = false;
        return rewards;
    }

    public void HideMessage() => _resultBox.ShowMessage(null);

    /// <summary>Stays until the next pick.</summary>
    public void WarnOfEmptySlots(IEnumerable<string> slotNames) => _requirementBox.ShowEmptiedSlots(slotNames);

    /// <summary>
    /// Expects the picks to be cleared already, as ArrangeSelectedItems draws whatever is still in
    /// the list. The requirement box is left as it is.
    /// </summary>
    public void ShowNothingSelected()
    {
        _resultItemUI.Hide();
        _resultBox.ShowStartMessage();
        _additionalItemsBox.Hide();
        ArrangeSelectedItems();
    }

    public void HideEverythingImmediately()
    {
        _selectedItems.Clear();
        ShowNothingSelected();
        _resultItemUI.HideImmediately();
        _requirementBox.HideImmediately();
        _additionalItemsBox.HideImmediately();
    }

    protected override void OnCreated()
    {
        // Each pass has its own index, so each callback keeps the number of its widget.
        foreach (var (index, widget) in _selectedItemUIs.Index()) widget.SetClickCallback(_ => DeselectItem(index));
    }

    void ShowResultOf(IGearServiceItem first)
    {
        // The first piece is already there: a merge of three shows two faint ones.
        _additionalItemsBox.Show(first, Needed - 1);
        // Where no higher rarity follows, the result is shown as a random S-grade piece.
        if (_mergeService.GetNextRarity(first.RarityDefinition) is { } next)
        {
            _resultItemUI.ShowRegularItem(first.Definition, next);
            _resultBox.ShowRegularItemResultDescription(first, next);
        }
        else
        {
            _resultItemUI.ShowSGradeRandomItem();
            _resultBox.ShowSGradeResultDescription();
        }

        _resultItemUI.AnimateShow();
    }

    /// <summary>The first piece takes the others along.</summary>
    void DeselectItem(int index)
    {
        if (index >= _selectedItems.Count) return;
        // With three picks, index 0 releases all three, while index 1 releases one and the third
        // moves up into its widget.
        var count = index == 0 ? _selectedItems.Count : 1;
        // ToList reads pieces and positions now; evaluated later, the query would meet a shortened
        // list and moved widgets.
        var released =
            Enumerable.Range(index, count).Select(at => new ItemClickData(_selectedItems[at], _selectedItemUIs[at].Middle())).ToList();
        _selectedItems.RemoveRange(index, count);
        if (index == 0)
        {
            _requirementBox.Hide();
            ShowNothingSelected();
        }
        else ArrangeSelectedItems();

        // Comes last, because the listener rebuilds the grid from SelectedItems and must find the
        // picks already removed.
        _itemDeselectedCallback?.Invoke(released);
    }

    void ArrangeSelectedItems()
    {
        // Centres the places in use: with five places and three needed the row moves by (5 - 3) /
        // 2 = 1 distance.
        _picks.LocalPosition = new Vector2((_places.Count - Needed) * _placeDistance / 2, 0);
        foreach (var (index, widget) in _selectedItemUIs.Index())
        {
            _places[index].SetActive(index < Needed);
            if (index < _selectedItems.Count) widget.ShowItem(_selectedItems[index]);
            else widget.PutBack();
            widget.Object.SetActive(index < _selectedItems.Count);
        }

        _mergeButton.Interactable = IsComplete;
        // Without picks neither the result nor the requirement line is touched, so a warning shown
        // there can stay.
        if (_selectedItems is not [var first, ..]) return;
        _resultItemUI.SetCertain(IsComplete);
        if (IsComplete) _requirementBox.Hide();
        else _requirementBox.ShowRequirement(first, Needed - _selectedItems.Count);
    }
}
