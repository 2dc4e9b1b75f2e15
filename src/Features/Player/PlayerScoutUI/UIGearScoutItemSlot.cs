/*
 * Draws one gear slot of a scouted player. It picks its own piece from the full list by slot type,
 * so the panel can give the same list to each slot; with no match it shows an empty slot and sets
 * no level.
 */
using Brimvale.Common.Gear;
using Brimvale.Common.Players;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.PlayerScout;

/// <summary>What a scouted player wears in one slot.</summary>
public sealed class UIGearScoutItemSlot : Component
{
    GearSlotType _slotType;
    UIGearItemVisual _itemVisual;

    public void Refresh(IReadOnlyList<PlayerScoutItem> items)
    {
        if (items.FirstOrDefault(item => item.Definition.SlotType == _slotType) is not { } worn)
        {
            _itemVisual.ShowEmptySlot(_slotType);
            return;
        }

        _itemVisual.ShowItemPreview(worn.Definition, worn.Rarity);
        _itemVisual.SetEnhancementLevel(worn.EnhancementLevel);
        _itemVisual.SetKey("gear.level", worn.Level);
    }
}
