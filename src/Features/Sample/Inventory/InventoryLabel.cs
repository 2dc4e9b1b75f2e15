/*
 * Shows one item's amount and follows the inventory's event from start to destruction. The first
 * amount is read directly, as the event tells of changes alone.
 */
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Zarnok.Live.Sample;

/// <summary>Shows how many of one item the player has.</summary>
public sealed class InventoryLabel : Component
{
    Image itemIcon;
    Text amountTxt;
    string item;

    InventorySystem _inventory;
    UIOffersConfigSO _uiConfig;

    public void UpdateLabel(string itemName, int amount)
    {
        // The event comes for other items too, and the names may differ in case.
        if (!itemName.Equals(item, StringComparison.OrdinalIgnoreCase)) return;
        // An empty text means that no amount was shown yet, so the first one appears without a
        // punch.
        if (amountTxt.Value != "") Object.JPunch();
        amountTxt.Value = $"{amount}";
    }

    protected override void OnStarted()
    {
        itemIcon.Sprite = _uiConfig.GetItemImageById(item);
        _inventory.OnItemUpdated += UpdateLabel;
        UpdateLabel(item, _inventory.GetItemAmount(item));
    }

    protected override void OnDestroyed() => _inventory.OnItemUpdated -= UpdateLabel;

    void Construct(InventorySystem inventory, UIOffersConfigSO uiConfig) => (_inventory, _uiConfig) = (inventory, uiConfig);
}
