/*
 * Shows one pet out of a sorted list, with one of two child tabs beneath. ShowPet redraws the
 * shared header and opens the remembered tab; Step moves along the list and calls ShowPet again.
 * Both tabs open in the same container, and ShowTab keeps the shortcuts, the badge and the
 * remembered tab in line with them. While enabled, the panel closes itself when the list of pets
 * or builds changes.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.Pets;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.PopupTextMessage;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pets;

/// <summary>One owned pet at a time, above the tab for its care or the one for its traits.</summary>
public sealed class UIPetDetailsPanel : UIPanel<UIPetDetailsPanelData>, IUIPetDetailsPanel
{
    UIPetDetailsVisualsUpdater _petDetailsVisualsUpdater;
    UIPetLevelProgressBar _petLevelProgressBar;
    List<UIPetBasicStatDisplay> _petBasicStatDisplays = [];
    SceneObject _childPanelsContainer;
    SceneObject _nextPetButton;
    SceneObject _previousPetButton;
    UIPetBuildAvailableNotification _petBuildAvailableNotification;
    UIPetPlayerPrefNotification _petBuildInfoNotification;
    UIPetDetailsTabShortcut _generalDetailsShortcut;
    UIPetDetailsTabShortcut _buildDetailsShortcut;
    StringWithTranslation _buildUnlocksAtStringTemplate_Revamp = "pets.build.locked";

    IPetsService _pets;
    IPetsBuildService _builds;
    IPetNotificationsService _notifications;
    ILocalizationService _localization;
    IPopupTextMessageService _messages;
    IPlayerLevelService _levels;
    /// <summary>
    /// Remembers the tab from pet to pet, so stepping on from one pet's traits leads to the next
    /// one's traits. It turns true again when locked builds send the player to the care tab.
    /// </summary>
    bool _generalDetailsOpenedNow = true;

    IPetServiceItem Pet => _panelData.CurrentPetItem;

    void Construct(IPetsService pets, IPetsBuildService builds, IPetNotificationsService notifications, ILocalizationService localization,
        IPopupTextMessageService messages, IPlayerLevelService levels) =>
        (_pets, _builds, _notifications, _localization, _messages, _levels) = (pets, builds, notifications, localization, messages, levels);

    public override void OnShowStart() => ShowPet();

    protected override void OnHideEnd() => _panelData.OnUpdatePetsPowerRequired?.Invoke();

    // A merge replaces every pet and build, and what was paid for the old ones would be lost.
    protected override void OnEnabled()
    {
        _pets.OnPetsListChanged += Close;
        _builds.OnPetBuildsListChanged += Close;
    }

    protected override void OnDisabled()
    {
        _pets.OnPetsListChanged -= Close;
        _builds.OnPetBuildsListChanged -= Close;
    }

    void ShowPet()
    {
        _petDetailsVisualsUpdater.UpdateVisuals(Pet);
        _petLevelProgressBar.UpdateVisuals(Pet);
        _petBasicStatDisplays.ForEach(display => display.UpdateVisuals(Pet));
        _petBuildAvailableNotification.ShowPet(Pet, _notifications);
        // With a single pet both arrows would only lead back to it.
        _nextPetButton.SetActive(_panelData.SortedOwnedPets.Count > 1);
        _previousPetButton.SetActive(_panelData.SortedOwnedPets.Count > 1);
        // Takes away the former pet's tab before the new one opens in the same container.
        HideLastChildScreenAndPopups(useTransition: false);
        if (_generalDetailsOpenedNow) OpenGeneralDetails();
        else OpenBuildDetails();
    }

    void Step(int by)
    {
        var pets = _panelData.SortedOwnedPets;
        // Compares ids, so the pet is found even if the list holds another object for it.
        var index = pets.Select(pet => pet.Id).ToList().IndexOf(Pet.Id);
        if (index < 0) throw new InvalidOperationException($"Pet with id {Pet.Id} not found in list. Check your pipeline");
        // Adding the count keeps the remainder from going negative: with 5 pets, a step of -1 from
        // index 0 gives (0 - 1 + 5) % 5 = 4, and a step of 1 from index 4 gives 10 % 5 = 0. The
        // choice is stored in the panel data because Pet reads it from there.
        _panelData.CurrentPetItem = pets[(index + by + pets.Count) % pets.Count];
        ShowPet();
    }

    void OpenGeneralDetails()
    {
        _panelService.Open<IUIPetGeneralDetailsPanel>(_childPanelsContainer,
            new UIPetGeneralDetailsPanelData { PetServiceItem = Pet, OnCloseGeneralDetails = OnCloseGeneralDetails });
        ShowTab(isGeneral: true);
    }

    void OpenBuildDetails()
    {
        // Checked here rather than in the click handler, so that it also holds when ShowPet
        // reopens the tab.
        if (_builds.AreLocked(_levels))
        {
            // The message names the level after the one the service returns: 14 is shown as 15.
            var level = _levels.GetFeatureUnlockLevel(FeatureEnum.Pets) + 1;
            _messages.ShowMessage(_localization.GetTranslation(_buildUnlocksAtStringTemplate_Revamp, level));
            OpenGeneralDetails();
            return;
        }

        _panelService.Open<IUIPetBuildDetailsPanel>(_childPanelsContainer,
            new UIPetBuildDetailsPanelData { PetBuildServiceItem = _builds.GetPetBuildServiceItem(Pet.Id)! });
        ShowTab(isGeneral: false);
    }

    void ShowTab(bool isGeneral)
    {
        _generalDetailsOpenedNow = isGeneral;
        _generalDetailsShortcut.SetActive(isGeneral, trySetLastSibling: true);
        _buildDetailsShortcut.SetActive(!isGeneral, trySetLastSibling: true);
        // The badge points to the other tab, so it is off while the traits are open. Switching it
        // on again makes it subscribe and refresh anew.
        _petBuildAvailableNotification.Object.SetActive(isGeneral);
    }

    void OnCloseGeneralDetails()
    {
        Close();
        // OnHideEnd invokes the same callback when the hiding is over, so its receiver must cope
        // with two calls for one closing.
        _panelData.OnUpdatePetsPowerRequired?.Invoke();
    }

    /// <summary>The left arrow: it goes to the pet before this one in the list.</summary>
    void BUTTON_OnNextPetClick() => Step(-1);

    /// <summary>
    /// Goes one pet further on in the list, and from the last one to the first.
    /// </summary>
    void BUTTON_OnPreviousPetClick() => Step(1);

    void BUTTON_OnGeneralDetailsClick() => OpenGeneralDetails();

    void BUTTON_OnBuildDetailsClick() => OpenBuildDetails();

    void BUTTON_OnPassivesClick() => _panelService.Open<IUIPetPassivesPanel>(new UIPetPassivesPanelData { PetServiceItem = Pet });

    /// <summary>
    /// Passes the mark itself along, which gives the info panel the means to consume it.
    /// </summary>
    void BUTTON_OnBuildInfosClick() =>
        _panelService.Open<IUIPetsBuildInfoPanel>(new UIPetTutorialPanelData { Notification = _petBuildInfoNotification });
}
