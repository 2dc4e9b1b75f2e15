/*
 * Shows a set's icon and name with the count of its worn pieces. ShowSet stores the set, and the
 * count is worked out again on subscribing and whenever the equipped items change.
 */
using Brimvale.Common.Gear;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Gear;

/// <summary>The heading over a set's rows, lit once enough of its pieces are worn.</summary>
public sealed class UIGearSetCellEV : UIEventListenerBase
{
    Image _setIcon;
    Text _setNameText, _countText;
    SceneObject _completeMark;
    IGearService _gearService;
    IGearSetDefinition? _set;

    void Construct(IGearService gear) => _gearService = gear;

    public void ShowSet(IGearSetDefinition set)
    {
        (_set, _setIcon.Sprite, _setNameText.Key) = (set, set.GetIcon(), set.GetName());
        UpdateCount();
    }

    protected override void Subscribe()
    {
        _gearService.OnEquippedItemsChanged += UpdateCount;
        UpdateCount();
    }

    protected override void Unsubscribe() => _gearService.OnEquippedItemsChanged -= UpdateCount;

    void UpdateCount()
    {
        // Subscribing can come before ShowSet, and then there is no set to count yet.
        if (_set == null) return;
        var (worn, needed) = (_gearService.GetNumberOfEquippedItemsInSet(_set), _set.GetNumberOfPiecesToGetSetBonus());
        // The count stops at the number needed: with 5 worn and 4 needed it reads 4/4.
        _countText.Value = $"{Math.Min(worn, needed)}/{needed}";
        _countText.Color = worn > 0 ? Palette.Gold : Palette.Quiet;
        _setNameText.Color = worn >= needed ? Palette.Gold : Color.White;
        _completeMark.SetActive(worn >= needed);
    }
}
