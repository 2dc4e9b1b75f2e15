/*
 * Draws one slot of a pet's build and lets the player lock or unlock it. UpdatePetBuildItem binds
 * the row to a slot and subscribes Refresh to the slot and to the build level; a button press
 * changes the slot, and its event brings the new state back through Refresh. OnHide undoes the
 * subscriptions and has to run when the row goes out of use.
 */
using System.Numerics;
using Brimvale.Common.Localization;
using Brimvale.Common.Pets;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Pets;

/// <summary>One trait, or the place for one. A trait in force can be locked, so that rolls leave it alone.</summary>
public sealed class UIPetBuildStatDisplay : Component
{
    const float PopSeconds = 0.2f;

    SceneObject _lockedForBuildingState;
    SceneObject _unlockedForBuildingState;
    SceneObject _newStatNewState;
    SceneObject _newStatLockedForBuildingState;
    SceneObject _lockedByBuildLevelState;
    SceneObject _openState;
    Text _lockedByBuildLevelText;
    StringWithTranslation _lockedByBuildString = "pets.build.slotLocked";
    StringWithTranslation _cantLockForBuildingString = "pets.build.cannotLock";
    StringWithTranslation _cantLockWithoutStatString = "pets.build.nothingToLock";
    Text _statGradeSymbolText;
    Text _statDescriptionText;

    IPetsBuildService _builds;
    ILocalizationService _localization;
    IPopupTextMessageService _messages;
    IPetBuildServiceItem _petBuildServiceItem;
    IPetBuildSlotServiceItem? _petBuildSlotServiceItem;
    bool _isNewStatSlot;

    IPetBuildSlotServiceItem Slot => _petBuildSlotServiceItem!;

    void Construct(IPetsBuildService builds, ILocalizationService localization, IPopupTextMessageService messages) =>
        (_builds, _localization, _messages) = (builds, localization, messages);

    public void UpdatePetBuildItem(IPetBuildServiceItem build, IPetBuildSlotServiceItem slot, bool isNewStatSlot)
    {
        // Rows are given new slots over time, so the old slot must be let go before the field is
        // overwritten; afterwards its handlers could no longer be reached.
        OnHide();
        (_petBuildServiceItem, _petBuildSlotServiceItem, _isNewStatSlot) = (build, slot, isNewStatSlot);
        slot.OnLockRebuildingStateChanged += Refresh;
        slot.OnStatEquipped += Refresh;
        _builds.OnPetsBuildLevelIncremented += Refresh;
        Refresh();
    }

    public void OnHide()
    {
        // The slot is null until the first update, while the removal from the service below does
        // nothing if Refresh was not subscribed.
        _petBuildSlotServiceItem?.OnLockRebuildingStateChanged -= Refresh;
        _petBuildSlotServiceItem?.OnStatEquipped -= Refresh;
        _builds.OnPetsBuildLevelIncremented -= Refresh;
    }

    public void PopIn(float delay)
    {
        // A slot still closed by the build level keeps its scale and does not pop.
        if (Slot.IsLockedByBuildLevel) return;
        // A pop from an earlier roll may still be running and would write over the scale set next.
        Transform.KillTweens();
        // Full width and no height, so the row unfolds vertically; it stays flat until its delay
        // is over.
        Transform.LocalScale = new Vector2(1, 0);
        Transform.ScaleTo(1, PopSeconds).After(delay).Eased(Ease.EaseOutBack).InRealTime();
    }

    void Refresh()
    {
        var (isOpen, isKept) = (!Slot.IsLockedByBuildLevel, Slot.IsLockedForRebuilding);
        _openState.SetActive(isOpen);
        _lockedByBuildLevelState.SetActive(!isOpen);
        _lockedByBuildLevelText.SetKey(_lockedByBuildString.Key, Slot.BuildLevelSlotUnlocksAt);
        _lockedForBuildingState.SetActive(isKept && !_isNewStatSlot);
        _unlockedForBuildingState.SetActive(!isKept && !_isNewStatSlot);
        // On the new side an unlocked slot with a trait is marked new, a locked one shows the lock
        // mark below instead, and an empty unlocked one shows neither.
        _newStatNewState.SetActive(!isKept && _isNewStatSlot && Slot.HasEquippedStat);
        _newStatLockedForBuildingState.SetActive(isKept && _isNewStatSlot);

        // An empty slot has no grade, which gives a blank symbol in white.
        var grade = Slot.HasEquippedStat ? Slot.EquippedPetStatGradeDefinition : null;
        _statGradeSymbolText.Value = grade?.GradeSymbol ?? "";
        _statGradeSymbolText.Color = grade?.Color ?? Color.White;
        _statDescriptionText.Value = Slot.GetEquippedStatDescription();
    }

    void BUTTON_OnLockForBuildingClicked()
    {
        if (!Slot.HasEquippedStat) _messages.ShowMessage(_localization.GetTranslation(_cantLockWithoutStatString));
        else if (_petBuildServiceItem.NumberOfAvailableCurrentSlotsNotLockedForBuilding() > 1) Slot.SetLockBuildingState(true);
        else _messages.ShowMessage(_localization.GetTranslation(_cantLockForBuildingString));
    }

    void BUTTON_OnUnlockForBuildingClicked() => Slot.SetLockBuildingState(false);
}
