/*
 * Keeps a tile for each pet and redraws them all whenever the pets service reports a change. The
 * service's selected slot sets the mode: with one selected, a click on a fitting pet fills it;
 * with none, a click opens the pet's details. Showing the panel starts the listening; hiding it
 * ends that and gives up the selected slot. A tutorial step can also ask for the first equippable
 * pet to be pointed at, which a routine tries over a few frames.
 */
using System.Collections;
using Brimvale.Common.Localization;
using Brimvale.Common.Pets;
using Brimvale.Common.Tutorial;
using Brimvale.Core.PanelService;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.Features.Sequence;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pets;

/// <summary>Every pet of the game. While a nest waits, only those who could take it are shown, and a click puts one in.</summary>
public sealed class UIPetsListPanel : UIPanel<UIPetsListPanelData>, IUIPetsListPanel
{
    /// <summary>
    /// The first look is made at once and each later one after the end of a frame, so the search
    /// waits for two frames at most.
    /// </summary>
    const int LooksForFirstPet = 3;

    readonly List<UIPetListItemDisplay> _petDisplays = [];
    ScrollView _scrollView;
    Template _petDisplayPrefab;
    SceneObject _petsContainer;
    Text _discoveredText;
    Color _discoveredAmountTextColor = Palette.Gold;
    StringWithTranslation _discoveredStringTemplate = "pets.discovered";
    List<SceneObject> _toHideOnPetWiggleEquipping = [];

    /// <summary>Stands in the counter's place while a nest waits.</summary>
    Text _equippingHint;

    IPetsService _pets;
    IInstantiator _instantiator;
    PetsSequenceTriggerRevamp _trigger;
    LessonPointer _pointer;

    /// <summary>Hidden, it stays a child of the screen, which must get Escape then.</summary>
    public override bool IsOrnament => PanelState is EUIPanelState.Closed or EUIPanelState.Closing;

    void Construct(IPetsService pets, IInstantiator instantiator, PetsSequenceTriggerRevamp trigger, ITutorialPanelUtility tutorial) =>
        (_pets, _instantiator, _trigger, _pointer) = (pets, instantiator, trigger, new LessonPointer(this, tutorial));

    public override void OnShowStart()
    {
        _scrollView.Offset = 0;
        UpdateVisuals();
        // Showing twice without a hide between would otherwise subscribe twice and run each
        // handler twice per event.
        StopListening();
        _pets.OnAnyPetLevelChanged += UpdateVisuals;
        _pets.OnPetsListChanged += UpdateVisuals;
        _pets.OnSelectedSlotForEquipChanged += UpdateVisuals;
        _pets.OnPetAcquired += OnPetAcquired;
        _pets.OnEquippedPetChanged += OnEquippedPetChanged;
        _trigger.SetDelegate(HighlightFirstPetButton);
    }

    public void HighlightFirstPetButton(Action onComplete)
    {
        // A routine needs an active panel. Without one the step is completed at once, so the
        // tutorial doesn't wait for a tile that nobody can see.
        if (IsActiveAndEnabled) StartRoutine(PointAtFirstPet(onComplete));
        else onComplete();
    }

    protected override void OnHideStart()
    {
        // Comes before the slot is cleared, so that this change doesn't redraw the list with all
        // pets while it is closing.
        StopListening();
        _pets.SetSelectedSlotForEquip(null);
    }

    /// <summary>
    /// Also covers a panel that is switched off without being hidden first. Removing a handler that
    /// is already gone does nothing, so running after OnHideStart is fine.
    /// </summary>
    protected override void OnDisabled()
    {
        StopListening();
        _pointer.Complete();
    }

    void StopListening()
    {
        _pets.OnAnyPetLevelChanged -= UpdateVisuals;
        _pets.OnPetsListChanged -= UpdateVisuals;
        _pets.OnSelectedSlotForEquipChanged -= UpdateVisuals;
        _pets.OnPetAcquired -= OnPetAcquired;
        _pets.OnEquippedPetChanged -= OnEquippedPetChanged;
    }

    /// <summary>
    /// Drops the pet that the event carries, as the whole list is redrawn anyway. A named method,
    /// unlike a fresh lambda, can be unsubscribed again.
    /// </summary>
    void OnPetAcquired(IPetServiceItem pet) => UpdateVisuals();

    void OnEquippedPetChanged()
    {
        _scrollView.ScrollTo(0);
        UpdateVisuals();
    }

    void UpdateVisuals()
    {
        var sorted = _pets.SortPetItems(_pets.AllPets);
        var isEquipping = _pets.SelectedSlotForEquip != null;
        // Owned out of all: 12 of 40 pets read 12/40, painted in the amount's own colour.
        _discoveredText.SetKey(_discoveredStringTemplate.Key,
            TextPainter.Paint($"{_pets.OwnedPets.Count}/{sorted.Count}", _discoveredAmountTextColor));
        // Tiles and sorted pets share their index. Pets that can't be equipped keep their tile,
        // merely switched off, so leaving the equipping mode only has to switch it on again.
        _instantiator.AdjustUIItems(_petDisplays, _petDisplayPrefab, _petsContainer, sorted.Count, (tile, index) =>
        {
            tile.Display(sorted[index], OnPetClicked);
            tile.Object.SetActive(!isEquipping || sorted[index].CanBeEquipped);
        });
        _toHideOnPetWiggleEquipping.ForEach(part => part.SetActive(!isEquipping));
        _equippingHint.Object.SetActive(isEquipping);
        // Tells the player to choose, or that no pet fits the nest, in which case no tile is
        // visible.
        _equippingHint.Key = sorted.Exists(pet => pet.CanBeEquipped) ? "pets.list.choose" : "pets.list.nobody";
        // Outside the equipping mode the scroll position is kept, so that a level change doesn't
        // throw the player back to the top.
        if (isEquipping) _scrollView.ScrollTo(0);
    }

    void OnPetClicked(IPetServiceItem pet)
    {
        if (pet.State == EPetState.NotOwned) return;
        _pointer.NotePress(_petDisplays.Find(tile => tile.PetItem == pet)!.Object);
        // A pet that is already equipped doesn't go into the slot: the click falls through, gives
        // up the selection and opens the pet's details.
        if (_pets.SelectedSlotForEquip is { } slot && !pet.IsEquipped)
        {
            slot.EquipPet(pet);
            _pets.SetSelectedSlotForEquip(null);
            _panelData.OnUpdatePetsPowerRequired?.Invoke();
            return;
        }

        _pets.SetSelectedSlotForEquip(null);
        _panelService.Open<IUIPetDetailsPanel>(_pets.DetailsOf(pet, _panelData.OnUpdatePetsPowerRequired));
    }

    IEnumerator PointAtFirstPet(Action onComplete)
    {
        for (var look = 0; look < LooksForFirstPet; look++)
        {
            if (look > 0) yield return Wait.EndOfFrame;
            // Takes the first fitting tile in the sorted order. From here on the pointer holds
            // onComplete, and the routine ends without calling it itself.
            if (_petDisplays.Find(tile => tile.PetItem is { CanBeEquipped: true }) is not { } first) continue;
            _pointer.PointAt(first.Object, onComplete);
            yield break;
        }

        // No look found a fitting pet; completing here keeps the tutorial from waiting forever.
        onComplete();
    }

    void BUTTON_OnCloseClick() => _panelData.OnClose?.Invoke();
}
