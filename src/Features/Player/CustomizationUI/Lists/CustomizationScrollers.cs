/*
 * Fills a list with the cosmetics of one kind and keeps track of the selected one. Construct
 * fetches the items and builds the list controller, Show filters and sorts them, and SetShown then
 * turns the list on and selects what is worn. That selection and a click both go through
 * SelectItem, which hands the item to the callback from Show, so Show has to come before SetShown.
 */
using Brimvale.Common.Customization;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Customization;

/// <summary>The cosmetics of one kind, those that the player owns first. The order stays while the wardrobe is open.</summary>
public abstract class AUICustomizationScroller<T> : Component where T : class, ICustomizationItem
{
    Template itemPrefab;
    SceneObject container;

    UIListController<UIBaseCustomizationItem<T>> _listController;
    IReadOnlyList<T> _allItems;
    List<T> _items = [];
    Action<T>? _showSelected;

    void Construct(ICustomizationService customizationService, IInstantiator instantiator)
    {
        _allItems = ItemsOf(customizationService);
        // The controller gets functions that read the _items field when called, so the new list
        // that Show assigns is seen at the next UpdateItems.
        _listController = new(itemPrefab, container, () => _items.Count,
            (index, widget) => widget.Show(_items[index], () => SelectItem(widget)), registerExistingChildren: false, instantiator);
    }

    public void Show(Action<T> showSelected)
    {
        _showSelected = showSelected;
        // True comes before false here: a locked item with order 1 and unlocked ones with 3 and 2
        // end up as 2, 3, 1.
        _items = [.. _allItems.Where(item => item.IsUnlocked || !HidesIfLocked(item))
            .OrderByDescending(item => item.IsUnlocked).ThenBy(item => item.DisplayOrder)];
        _listController.UpdateItems();
    }

    /// <summary>A list that comes into view starts with what is worn.</summary>
    public void SetShown(bool isShown)
    {
        Object.SetActive(isShown);
        if (isShown) ResetSelection();
    }

    protected abstract IReadOnlyList<T> ItemsOf(ICustomizationService customizationService);

    protected virtual bool HidesIfLocked(T item) => false;

    void ResetSelection()
    {
        // Widgets beyond the count are left out, since they stand for no entry of the current
        // list. If the worn item isn't found, the selection stays as it was.
        if (_listController.UIItems.Take(_items.Count).FirstOrDefault(widget => widget.IsEquipped()) is { } worn) SelectItem(worn);
    }

    void SelectItem(UIBaseCustomizationItem<T> uiItem)
    {
        foreach (var widget in _listController.UIItems) widget.SetSelected(widget == uiItem);
        _showSelected?.Invoke(uiItem.CurrentItem!);
    }
}

public sealed class UICustomizationBallsSkinsScroller : AUICustomizationScroller<IBallsSkinItem>
{
    protected override IReadOnlyList<IBallsSkinItem> ItemsOf(ICustomizationService customizationService) => customizationService.BallsSkins;
}

public sealed class UICustomizationAvatarsScroller : AUICustomizationScroller<IPlayerAvatarItem>
{
    protected override IReadOnlyList<IPlayerAvatarItem> ItemsOf(ICustomizationService customizationService) => customizationService.Avatars;
    protected override bool HidesIfLocked(IPlayerAvatarItem item) => item.Definition.HideIfLocked;
}

public sealed class UICustomizationFramesScroller : AUICustomizationScroller<IPlayerFrameItem>
{
    protected override IReadOnlyList<IPlayerFrameItem> ItemsOf(ICustomizationService customizationService) => customizationService.Frames;
    protected override bool HidesIfLocked(IPlayerFrameItem item) => item.Definition.HideIfLocked;
}
