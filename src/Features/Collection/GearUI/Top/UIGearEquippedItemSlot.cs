using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.Common.Gear;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Gear;

/// <summary>One of the six slots beside the hero. A piece that is put on flies in from the middle of the window.</summary>
public sealed class UIGearEquippedItemSlot : UIEventListenerBase
{
    const float FlightSeconds = 0.25f;
    const float FlightSize = 280;

    GearSlotType _slotType;
    UIGearItemVisual _itemVisual, _emptyVisual;

    /// <summary>The button around the piece, which its parent pulls into the slot.</summary>
    Box _piece;
    UIGearLevelUpNotification _levelUpNotification;
    string _levelTemplate = "gear.level";
    string _equipEffect = "", _equipSound = "";
    IGearService _gearService;
    IAudioService _audio;
    IGearServiceItem? _equippedItem;

    void Construct(IGearService gear, IAudioService audio) => (_gearService, _audio) = (gear, audio);

    public void SetItemClickCallback(Action<IGearServiceItem> callback) => _itemVisual.SetClickCallback(_ => callback(_equippedItem!));

    protected override void OnCreated() => _emptyVisual.ShowEmptySlot(_slotType);

    protected override void Subscribe()
    {
        _gearService.OnEquippedItemsChanged += OnEquippedItemsChanged;
        _gearService.OnItemLeveledUp += UpdateLevel;
        _gearService.OnItemsLoaded += UpdateEquippedItem;
        _gearService.OnItemAdded += OnItemAdded;
        UpdateEquippedItem();
    }

    protected override void Unsubscribe()
    {
        _gearService.OnEquippedItemsChanged -= OnEquippedItemsChanged;
        _gearService.OnItemLeveledUp -= UpdateLevel;
        _gearService.OnItemsLoaded -= UpdateEquippedItem;
        _gearService.OnItemAdded -= OnItemAdded;
    }

    // A better twin raises the rarity of a worn S-grade piece.
    void OnItemAdded(IGearServiceItem item) => UpdateEquippedItem();

    void OnEquippedItemsChanged()
    {
        var before = _equippedItem;
        UpdateEquippedItem();
        if (_equippedItem != null && _equippedItem != before) FlyIn();
    }

    void UpdateEquippedItem()
    {
        _equippedItem = _gearService.EquippedItems.FirstOrDefault(item => item.Definition.SlotType == _slotType);
        _piece.Object.SetActive(_equippedItem != null);
        _emptyVisual.Object.SetActive(_equippedItem == null);
        _levelUpNotification.ShowItem(_equippedItem);
        if (_equippedItem != null) _itemVisual.ShowItem(_equippedItem);
        UpdateLevel();
    }

    // From the slot, since the piece itself may hear of a new level later than this does.
    void UpdateLevel()
    {
        if (_equippedItem == null) return;
        _itemVisual.SetKey(_levelTemplate, Math.Min(_gearService.GetSlotLevel(_slotType), _equippedItem.GetMaxLevel()));
    }

    void FlyIn()
    {
        _piece.Size = new Vector2(FlightSize);
        _piece.Transform.LocalPosition = GetComponent<Box>()!.FromScreen(World.Screen.Size / 2);
        _emptyVisual.Object.SetActive(true);
        World.Tweens.Call(FlightSeconds, () =>
        {
            _emptyVisual.Object.SetActive(_equippedItem == null);
            World.Effects.Play(_equipEffect, Transform);
            _audio.PlaySfx(_equipSound);
        }).InRealTime().BoundTo(this);
    }
}
