/*
 * Draws one cosmetic in a scroller and keeps its marks in step with the service. The list calls
 * Show with an item and a click callback; while enabled, the cell listens for unlocks and for a
 * change of the worn item of its kind. Subclasses supply the picture, the comparison with the worn
 * item and the event to follow.
 */
using Brimvale.Common.Customization;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Customization;

/// <summary>One cosmetic in a list, with its marks: chosen, worn, locked and new.</summary>
public abstract class UIBaseCustomizationItem<T> : Component where T : class, ICustomizationItem
{
    protected ICustomizationService _customizationService;

    SceneObject selected;
    SceneObject equipped;
    SceneObject locked;
    SceneObject newNotification;

    /// <summary>Holds the pictures, which are dark while the item is locked, unless it is for sale.</summary>
    SceneObject _picture;

    Action? _selectCallback;

    public T? CurrentItem { get; private set; }

    void Construct(ICustomizationService customizationService) => _customizationService = customizationService;

    public void Show(T item, Action selectCallback)
    {
        (CurrentItem, _selectCallback, Object.Name) = (item, selectCallback, item.BaseDefinition.GetDefinitionId());
        newNotification.SetActive(item.IsNew);
        ShowImpl(item);
        UpdateEquipped();
        UpdateLocked();
    }

    public void SetSelected(bool value) => selected.SetActive(value);

    public abstract bool IsEquipped();

    protected abstract void SubscribeToEquippedChanged(Action action);
    protected abstract void UnsubscribeFromEquippedChanged(Action action);
    protected abstract void ShowImpl(T item);

    /// <summary>
    /// Enabling can come before the first Show, hence the null check in UpdateLocked. Both marks
    /// are worked out again because no events arrive while the cell is disabled.
    /// </summary>
    protected override void OnEnabled()
    {
        _customizationService.OnItemUnlocked += OnItemUnlocked;
        SubscribeToEquippedChanged(UpdateEquipped);
        UpdateEquipped();
        UpdateLocked();
    }

    protected override void OnDisabled()
    {
        _customizationService.OnItemUnlocked -= OnItemUnlocked;
        UnsubscribeFromEquippedChanged(UpdateEquipped);
    }

    void UpdateEquipped() => equipped.SetActive(IsEquipped());

    void UpdateLocked()
    {
        if (CurrentItem == null) return;
        locked.SetActive(!CurrentItem.IsUnlocked);
        // A locked item priced at 200 diamonds keeps its plain picture under the lock mark; one
        // with neither price goes dark.
        var look = CurrentItem is { IsUnlocked: false, DiamondsUnlockCost: null, IAPUnlockCost: null } ? Look.Locked : Look.Plain;
        foreach (var image in _picture.GetComponentsInChildren<Image>(includeInactive: true)) image.Look = look;
    }

    void OnItemUnlocked(ICustomizationItem item)
    {
        if (item != CurrentItem) return;
        UpdateLocked();

        // What was bought while the player looked at it is no news.
        if (selected.ActiveSelf) MarkSeen();
        else newNotification.SetActive(item.IsNew);
    }

    void MarkSeen()
    {
        if (CurrentItem is { IsNew: true }) CurrentItem.SetIsNew(false);
        newNotification.SetActive(false);
    }

    protected void BUTTON_Select()
    {
        // The callback comes first, so the cell is selected before the new mark goes. When the
        // list itself selects the worn item, this method is skipped and the mark stays.
        _selectCallback?.Invoke();
        MarkSeen();
    }
}
