/*
 * Draws one pet slot and handles the clicks on it. While enabled it follows the slot that the pets
 * service has at _slotIndex: Follow moves the handlers from slot to slot, RefreshEquippedPet does
 * the same for the pet inside and reloads its unit, and UpdateVisuals sets states, texts and
 * colours. The slot or pet selected for equipping is kept in the pets service, shared with the
 * other pet panels, and a click reads it to choose what to do.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.Pets;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Engine.Interface;
using Brimvale.UI.Units;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pets;

/// <summary>A nest: locked, empty, or with the pet that comes along. A click equips, asks for a pet, or opens the details.</summary>
public sealed class UIPetEquipSlot : Component
{
    UIPetsPanel _petsPanel;
    int _slotIndex;
    SceneObject _lockedState;
    SceneObject _unequippedState;
    SceneObject _equippedState;
    Image _rarityBackgroundImage;
    UIUnitDisplay _unitDisplay;
    Text _petNameText;
    Text _petLevelText;
    Text _unlockLevelText;
    StringWithTranslation _levelString = "pets.level";
    StringWithTranslation _unlocksAtString = "pets.slot.locked";
    Graphic _equippedRarityGlow;
    List<SceneObject> _toShowOnSelectedForEquip = [];
    Color _selectedForEquipPlusColor = new(0, 1, 0, 1);
    Image _unequippedPlusImage;
    UIPetBurst _equipEffect;
    UIPetBurst _unlockedEffect;
    UIPetLevelUpAvailableNotification _levelUpNotification;

    IPetsService _pets;
    ILocalizationService _localization;
    IPopupTextMessageService _messages;
    IPetNotificationsService _notifications;

    /// <summary>
    /// The slot whose events are subscribed. It is kept apart from Slot, which asks the service at
    /// each use, so that the handlers come off the same object they were added to.
    /// </summary>
    IPetSlotServiceItem? _petSlotService;
    IPetServiceItem? _previousEquippedPet;
    Action? _onUpdatePetsPowerRequired;

    /// <summary>Raised at the start of every press.</summary>
    public event Action? OnClick;

    IPetSlotServiceItem Slot => _pets.GetSlotServiceItem(_slotIndex);

    void Construct(IPetsService pets, ILocalizationService localization, IPopupTextMessageService messages,
        IPetNotificationsService notifications) =>
        (_pets, _localization, _messages, _notifications) = (pets, localization, messages, notifications);

    public void SetOnUpdatePetsPowerRequired(Action callback) => _onUpdatePetsPowerRequired = callback;

    /// <summary>Once in the life of a save.</summary>
    public void TryPlayUnlockEffects()
    {
        if (Slot.IsLocked || Slot.UnlockAnimationShowed) return;
        // Set even when the slot already holds a pet; the effect is then left out and not made up
        // for later.
        Slot.SetUnlockAnimationShowed(true);
        if (Slot.EquippedPet == null) _unlockedEffect.Play(Palette.Gold);
    }

    protected override void OnEnabled()
    {
        _pets.OnSelectedSlotForEquipChanged += ShowSelection;
        _pets.OnPetsListChanged += FollowSlot;
        // Changes made while the component was disabled weren't heard, so the slot and the
        // selection are both read afresh.
        FollowSlot();
        ShowSelection();
    }

    protected override void OnDisabled()
    {
        _pets.OnSelectedSlotForEquipChanged -= ShowSelection;
        _pets.OnPetsListChanged -= FollowSlot;
        // Takes the handlers off the slot and its pet, and releases the unit.
        Follow(null);
    }

    void FollowSlot() => Follow(Slot);

    void Follow(IPetSlotServiceItem? slot)
    {
        // Each change of the pet list leads here, often with the same slot, and without the
        // removal its handlers would pile up.
        _petSlotService?.OnSlotUnlocked -= UpdateVisuals;
        _petSlotService?.OnEquippedPetChanged -= OnEquippedPetChanged;
        _petSlotService = slot;
        slot?.OnSlotUnlocked += UpdateVisuals;
        slot?.OnEquippedPetChanged += OnEquippedPetChanged;
        RefreshEquippedPet();
    }

    void RefreshEquippedPet()
    {
        // The slot knows only the pet it has now, so the former one is remembered to take its
        // handler off.
        _previousEquippedPet?.OnPetLevelChanged -= UpdateVisuals;
        var pet = _previousEquippedPet = _petSlotService?.EquippedPet;
        pet?.OnPetLevelChanged += UpdateVisuals;
        // Done before the returns below, so that an empty nest or a disabled component keeps no
        // unit.
        _unitDisplay.ReleaseUnit();
        _unitDisplay.ClearUnitDefinition();
        if (_petSlotService == null) return;
        UpdateVisuals();
        if (pet == null) return;
        _unitDisplay.DisplayUnitAsync(pet.PetDefinition).LogFailure();
        _levelUpNotification.ShowPet(pet, _notifications);
    }

    void UpdateVisuals()
    {
        // A locked slot counts as empty here, so exactly one of the three states is active.
        var pet = Slot.IsLocked ? null : Slot.EquippedPet;
        _lockedState.SetActive(Slot.IsLocked);
        _unequippedState.SetActive(!Slot.IsLocked && pet == null);
        _equippedState.SetActive(pet != null);
        _unlockLevelText.SetKey("pets.slot.opensAt", Slot.SummonLevelToUnlockAt);
        // Without a pet the background takes the "common" ramp.
        _rarityBackgroundImage.Sprite = $"pet-nest/back:{pet?.Rarity.Ramp ?? "common"}";
        if (pet == null) return;
        _equippedRarityGlow.Color = pet.Rarity.Color.WithAlpha(_equippedRarityGlow.Color.A);
        _petNameText.Key = pet.PetDefinition.GetNameKey();
        _petNameText.Color = pet.Rarity.TextColor;
        _petLevelText.SetKey(_levelString.Key, pet.Level);
    }

    void OnEquippedPetChanged()
    {
        RefreshEquippedPet();
        // An emptied slot is only redrawn; the power callback, the animation and the effect are
        // for a pet that arrives.
        if (Slot.EquippedPet is not { } pet) return;
        _onUpdatePetsPowerRequired?.Invoke();
        _unitDisplay.PlayUnlockAnimation();
        _equipEffect.Play(pet.Rarity.Color);
    }

    void ShowSelection()
    {
        // With no slot selected the left side is null, which equals no index, so the marks go off.
        var isSelected = _pets.SelectedSlotForEquip?.SlotIndex == _slotIndex;
        _toShowOnSelectedForEquip.ForEach(mark => mark.SetActive(isSelected));
        _unequippedPlusImage.Color = isSelected ? _selectedForEquipPlusColor : Color.White;
    }

    void BUTTON_OnClick()
    {
        OnClick?.Invoke();
        if (Slot.IsLocked)
        {
            _messages.ShowMessage(_localization.GetTranslation(_unlocksAtString, Slot.SummonLevelToUnlockAt));
        }
        else if (_pets.SelectedPetForEquip is { } waiting)
        {
            // The local keeps the waiting pet at hand even if the selection is cleared midway: the
            // panel that asked for a nest closes when the pet's equipped state changes, and clears
            // it when hiding.
            Slot.UnequipPet();
            Slot.EquipPet(waiting);
        }
        else if (Slot.EquippedPet is { } pet)
        {
            // Drops the choice of an empty nest made earlier, whose marks would otherwise stay on.
            _pets.SetSelectedSlotForEquip(null);
            _petsPanel.OpenPetDetailsPanel(_pets.DetailsOf(pet, _onUpdatePetsPowerRequired));
        }
        else
        {
            // Selected before the list opens, so the service already knows the nest that a pet is
            // wanted for.
            _pets.SetSelectedSlotForEquip(Slot);
            _petsPanel.OpenPetsListPanel();
        }
    }
}
