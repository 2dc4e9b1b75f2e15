/*
 * Creates one widget per slot type in OnCreated, then refreshes all of them from the designs
 * service. The refresh on subscribing places the widgets at once; a later one, raised by a change
 * of designs, lets them glide.
 */
using Brimvale.Common.Gear;
using Brimvale.Engine.Injection;

namespace Brimvale.UI.Gear;

/// <summary>The end of the bag: the designs of every slot that has any.</summary>
public sealed class UIGearDesignsCell : UIEventListenerBase
{
    readonly Dictionary<GearSlotType, UIGearDesignItem> _uiItems = [];
    Template _itemPrefab;
    PrpGridLayout _layout;
    SceneObject _noneText;
    IDesignsService _designsService;
    IInstantiator _instantiator;

    void Construct(IDesignsService designs, IInstantiator instantiator) => (_designsService, _instantiator) = (designs, instantiator);

    protected override void OnCreated()
    {
        foreach (var slot in Enum.GetValues<GearSlotType>())
        {
            _uiItems[slot] = _instantiator.Instantiate<UIGearDesignItem>(_itemPrefab, _layout.Object);
            _uiItems[slot].ShowDesignsForSlot(slot);
        }
    }

    protected override void Subscribe()
    {
        _designsService.OnDesignsChanged += OnDesignsChanged;
        UpdateAllAmounts(immediately: true);
    }

    protected override void Unsubscribe() => _designsService.OnDesignsChanged -= OnDesignsChanged;

    void OnDesignsChanged(GearSlotType slot) => UpdateAllAmounts(immediately: false);

    void UpdateAllAmounts(bool immediately)
    {
        foreach (var (slot, widget) in _uiItems) widget.UpdateAmount(_designsService.GetDesignsAmount(slot));
        // Has to follow the loop above, because UpdateAmount switches the widgets on or off and
        // this line reads that state. The layout comes last, as it too places items by whether
        // they are active.
        _noneText.SetActive(!_uiItems.Values.Any(widget => widget.Object.ActiveSelf));
        _layout.UpdateLayout(immediately);
    }
}
