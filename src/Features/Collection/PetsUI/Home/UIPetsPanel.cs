/*
 * Runs the pets' screen, which switches between the hub with the nests and a list panel opened
 * inside it. ShowView switches the visible parts and slides the page, while OpenHub and
 * OpenPetsListPanel also hide or open the list panel. _petsListIsOpened tells which view is
 * current, and decides what showing, hiding and the close button do. While enabled, the screen
 * also shows the wandering pets through a camera and refreshes the power displays when the list of
 * pets changes.
 */
using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Haptics;
using Brimvale.Common.Mining;
using Brimvale.Common.PanelService;
using Brimvale.Common.Pets;
using Brimvale.Engine.Interface;
using Brimvale.Features.PetsWandering;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Pets;

/// <summary>The pets' screen: the tree house with the nests and the summon buttons, or the list of all pets under the nests.</summary>
public sealed class UIPetsPanel : UIPanel, IUIPetsPanel
{
    const float SlideSeconds = 0.2f;

    /// <summary>The tree house with the nests.</summary>
    Transform _hubPage;

    /// <summary>How far the page slides up, so that the nests stay in view above the list.</summary>
    float _listLift;

    /// <summary>What only the hub view has.</summary>
    List<SceneObject> _hubOnly = [];

    UIPetsPanelShortcut _hubShortcut;
    UIPetsPanelShortcut _petsListShortcut;
    UIPetsPanelShortcut _miningShortcut;
    SceneObject _childPanelsContainer;
    List<UIPetsPowerDisplay> _petsPowerDisplays = [];
    List<AUIPetsSummonButton> _summonButtons = [];
    List<UIPetEquipSlot> _petEquipSlots = [];
    UIPetPlayerPrefNotification _petBuildInfoNotification;
    CameraView _petsWanderingPicture;
    UIPetsWanderingClickArea _petsWanderingClickArea;

    IPetsService _pets;
    IPetsSummonService _summons;
    IPetsWanderingDisplayService _wandering;
    IPetNotificationsService _notifications;
    IAudioService _audio;
    AudioHolder _sounds;
    IHapticService _haptics;
    GameConfig _gameConfig;

    UIPetsListPanelData _petsListPanelData;
    IUIPanel? _petsListPanel;
    bool _petsListIsOpened;
    /// <summary>
    /// Set while a summon from this screen's own buttons is under way, to hold back the unlock
    /// effects until its result has closed.
    /// </summary>
    bool _summonStartedBySummonButtons;

    void Construct(IPetsService pets, IPetsSummonService summons, IPetsWanderingDisplayService wandering,
        IPetNotificationsService notifications, IAudioService audio, AudioHolder sounds, IHapticService haptics, GameConfig gameConfig)
    {
        (_pets, _summons, _wandering, _notifications) = (pets, summons, wandering, notifications);
        (_audio, _sounds, _haptics, _gameConfig) = (audio, sounds, haptics, gameConfig);
    }

    public override void OnShowStart()
    {
        TryPlayUnlockEffects();
        // If the list was open when the screen was hidden, that view is left as it is.
        if (!_petsListIsOpened) OpenHub();
    }

    public void OpenPetsSummonResultPanel(UIPetsSummonResultPanelData data) => _panelService.Open<IUIPetsSummonResultPanel>(data);

    public void OpenPetDetailsPanel(UIPetDetailsPanelData data) => _panelService.Open<IUIPetDetailsPanel>(data);

    public void OpenPetsListPanel()
    {
        if (_petsListIsOpened) return;
        ShowView(isList: true);
        // A list panel opened before is opened again; a new one is made the first time and after
        // OnHideEnd has disposed of the old one.
        if (_petsListPanel != null)
        {
            _petsListPanel.Open(_petsListPanelData);
            return;
        }

        _panelService.Open<IUIPetsListPanel>(_childPanelsContainer, _petsListPanelData);
        // Fetched right after opening, while the list is still the last child.
        _petsListPanel = GetLastChildScreen();
    }

    public void UpdateAndAnimatePetsPowerDisplays() => _petsPowerDisplays.ForEach(display => display.UpdateAndAnimate());

    /// <summary>Takes the picture away, but keeps the pets where they are for the next time that the screen is shown.</summary>
    public void ReleaseHidingPetsWandering()
    {
        // The picture lets go of the camera before the service releases the pets; OnDisabled keeps
        // the same order.
        _petsWanderingPicture.Camera = null;
        _wandering.ReleaseHidingPets();
    }

    protected override void OnHideEnd()
    {
        // Kept, the hidden list would come back together with the screen.
        if (_petsListIsOpened) return;
        _petsListPanel?.DisposePanel();
        // Forgotten together with the disposal, so that OpenPetsListPanel makes a new panel
        // instead of opening this one.
        _petsListPanel = null;
    }

    protected override void OnCreated()
    {
        // A list that closes by its own means also brings the hub back, and with it the shortcuts
        // and the page's position.
        _petsListPanelData = new UIPetsListPanelData { OnClose = OpenHub, OnUpdatePetsPowerRequired = UpdateAndAnimatePetsPowerDisplays };
        _petEquipSlots.ForEach(slot => slot.SetOnUpdatePetsPowerRequired(UpdateAndAnimatePetsPowerDisplays));
        // A missing mining config hides the shortcut, just as either flag being false does.
        _miningShortcut.Object.SetActive(_gameConfig.MiningConfig is { IsEnabled: true, PlaceInPetsScreen: true });
        _petsWanderingClickArea.OnClick += OnTreeHouseClicked;
        foreach (var button in _summonButtons)
        {
            button.OnStartSummon += () => _summonStartedBySummonButtons = true;
            button.OnSummonPanelClosed += OnSummonPanelClosed;
        }
    }

    protected override void OnEnabled()
    {
        // A mark left over from an earlier showing would keep holding back the unlock effects.
        _summonStartedBySummonButtons = false;
        _wandering.DisplayPetsWandering();
        _petsWanderingPicture.Camera = _wandering.GetPicture();
        _summons.OnSummonLevelIncremented += OnSummonLevelIncremented;
        _pets.OnPetsListChanged += UpdateAndAnimatePetsPowerDisplays;
    }

    protected override void OnDisabled()
    {
        _petsWanderingPicture.Camera = null;
        _wandering.ReleaseDestroyingPets();
        _summons.OnSummonLevelIncremented -= OnSummonLevelIncremented;
        _pets.OnPetsListChanged -= UpdateAndAnimatePetsPowerDisplays;
    }

    void OpenHub()
    {
        // The field still describes the former view here, so it has to be read before ShowView
        // changes it. OnShowStart can call this with the hub already in view, and then there is no
        // list to hide.
        if (_petsListIsOpened) _petsListPanel?.Hide(useTransition: true);
        ShowView(isList: false);
    }

    void ShowView(bool isList)
    {
        _petsListIsOpened = isList;
        _hubShortcut.SetActive(!isList);
        _petsListShortcut.SetActive(isList);
        _hubOnly.ForEach(part => part.SetActive(!isList));
        // Stops a slide still under way, which would pull against the new one when the views
        // change quickly.
        _hubPage.KillTweens();
        // A negative y lifts the page.
        _hubPage.MoveLocalTo(new Vector2(0, isList ? -_listLift : 0), SlideSeconds).Eased(Ease.EaseInOutSine).InRealTime();
    }

    void OnTreeHouseClicked(Vector2 position)
    {
        // A click that hits no pet ends here, without sound or vibration.
        if (_wandering.TryGetPetAtNormalizedPosition(position) is not { } pet) return;
        _audio.PlayOneShotSFX(_sounds.ButtonClickUp, _sounds.ButtonClickVolumeMultiplier);
        _haptics.TriggerLightImpact();
        // This pet was picked in the tree house and not for a nest, so an earlier choice of a nest
        // is dropped.
        _pets.SetSelectedSlotForEquip(null);
        OpenPetDetailsPanel(_pets.DetailsOf(pet, UpdateAndAnimatePetsPowerDisplays));
    }

    void OnSummonPanelClosed()
    {
        _summonStartedBySummonButtons = false;
        // With the screen hidden, the effects wait for OnShowStart, which tries them again.
        if (IsActiveAndEnabled) TryPlayUnlockEffects();
    }

    // A nest that a summon opens waits with its effect until the result is out of the way.
    void OnSummonLevelIncremented()
    {
        if (!_summonStartedBySummonButtons) TryPlayUnlockEffects();
    }

    /// <summary>
    /// Can be called at any time, since each nest passes over itself while it is locked or once its
    /// unlocking has been marked as shown.
    /// </summary>
    void TryPlayUnlockEffects() => _petEquipSlots.ForEach(slot => slot.TryPlayUnlockEffects());

    void BUTTON_OnHubClick() => OpenHub();

    void BUTTON_OnPetsListClick() => OpenPetsListPanel();

    void BUTTON_OnGeneralInfoClick() =>
        _panelService.Open<IUIPetsGeneralInfoPanel>(new UIPetTutorialPanelData { Notification = _petBuildInfoNotification });

    void BUTTON_OnSummonLevelInfoClick() => _panelService.Open<IUIPetsSummonLevelInfoPanel>();

    void BUTTON_OnMiningClick() => _panelService.Open<IMiningPanel>();

    void BUTTON_OnCloseClick()
    {
        // Goes back one step at a time: from the list to the hub, and from the hub out of the
        // screen.
        if (_petsListIsOpened)
        {
            OpenHub();
            return;
        }

        Close();
        // Reached only when the whole screen closes, not on the way from the list to the hub.
        _notifications.ProcessPetsPanelClosed();
    }
}
