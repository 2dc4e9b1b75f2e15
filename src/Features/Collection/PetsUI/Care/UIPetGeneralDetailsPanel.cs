/*
 * Runs the care tab for the pet in the panel data. OnShowStart subscribes to that pet and to the
 * food wallet and draws everything; from then on their events repaint the costs, the buttons or,
 * on a new level, the whole tab. The click handlers change the pet and leave the repainting to
 * those events. Hiding or disabling the tab ends the subscriptions through StopListening.
 */
using System.Collections;
using Brimvale.Common.Localization;
using Brimvale.Common.Pets;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pets;

/// <summary>The tab for a pet's care: its skill, feeding it, taking it along, starting over.</summary>
public sealed partial class UIPetGeneralDetailsPanel : UIPanel<UIPetGeneralDetailsPanelData>, IUIPetGeneralDetailsPanel
{
    const float ScrollSeconds = 0.25f;

    ScrollView _skillsScrollView;
    List<UIPetSkillDisplay> _petSkillDisplays = [];
    Button _refundButton;
    SceneObject _showInHubButtonState;
    SceneObject _dontShowInHubButtonState;
    UIButton _equipButton;
    StringWithTranslation _equipStringTemplate = "pets.equip";
    StringWithTranslation _unequipStringTemplate = "pets.unequip";

    IPetsService _pets;
    IPetFoodService _food;
    ILocalizationService _localization;
    IPopupTextMessageService _messages;
    /// <summary>
    /// The pet whose events are subscribed, or null if there is none. It is kept apart from Pet
    /// because the panel data may already hold another pet when the old handlers have to come off.
    /// </summary>
    IPetServiceItem? _currentPetSubscribedTo;

    public IPetServiceItem Pet => _panelData.PetServiceItem;

    void Construct(IPetsService pets, IPetFoodService food, ILocalizationService localization, IPopupTextMessageService messages) =>
        (_pets, _food, _localization, _messages) = (pets, food, localization, messages);

    public override void OnShowStart()
    {
        StopListening();
        _currentPetSubscribedTo = Pet;
        _food.OnAmountChanged += UpdateCosts;
        Pet.OnCopiesAmountChanged += UpdateCosts;
        Pet.OnEquippedStateChanged += UpdateButtons;
        Pet.OnShowInHubChanged += UpdateButtons;
        Pet.OnPetLevelChanged += Refresh;
        // Comes before Refresh, because it records the pet's present level in each step; merely
        // opening the tab then doesn't count as reaching one.
        _petSkillDisplays.ForEach(step => step.UpdateVisuals(Pet));
        Refresh();
    }

    protected override void OnHideStart() => StopListening();

    protected override void OnDisabled() => StopListening();

    void StopListening()
    {
        // Without a subscription there is nothing to do, so hiding and then disabling unsubscribes
        // only once.
        if (_currentPetSubscribedTo is not { } pet) return;
        _currentPetSubscribedTo = null;
        _food.OnAmountChanged -= UpdateCosts;
        pet.OnCopiesAmountChanged -= UpdateCosts;
        pet.OnEquippedStateChanged -= UpdateButtons;
        pet.OnShowInHubChanged -= UpdateButtons;
        pet.OnPetLevelChanged -= Refresh;
    }

    void Refresh()
    {
        UpdateCosts();
        UpdateButtons();
        UpdateSkillDisplaysLockState();
    }

    void UpdateButtons()
    {
        _equipButton.Text = (Pet.IsEquipped ? _unequipStringTemplate : _equipStringTemplate).Key;
        _equipButton.Style = Pet.IsEquipped ? ButtonStyle.Secondary : ButtonStyle.Positive;
        _refundButton.Interactable = Pet.Level > 1;
        _showInHubButtonState.SetActive(Pet.ShowInHub);
        _dontShowInHubButtonState.SetActive(!Pet.ShowInHub);
    }

    // A step that has just been reached opens only once it has scrolled into view.
    void UpdateSkillDisplaysLockState()
    {
        // Looked up before the loop, since TryUpdateLockState overwrites the previous level this
        // test relies on. When nothing was just reached it is null, and the loop updates each step
        // at once.
        var justReached = _petSkillDisplays.FindLast(step => step.ShouldPlayUnlockEffects(Pet));
        foreach (var step in _petSkillDisplays.Where(step => step != justReached)) step.TryUpdateLockState(Pet);
        // A quick second level-up cuts off the scroll under way. A step that scroll had yet to
        // open still has its old level, so it is either found as just reached again or updated by
        // the loop above.
        StopAllRoutines();
        StartRoutine(ScrollToSkill(_petSkillDisplays.FindLast(step => step.SkillLevel <= Pet.Level), justReached));
    }

    IEnumerator ScrollToSkill(UIPetSkillDisplay? target, UIPetSkillDisplay? justReached)
    {
        // No target means the pet is below each step's level, and then justReached is null as
        // well.
        if (target != null)
        {
            yield return null;
            _skillsScrollView.ScrollTo(target.GetComponent<Box>()!);
            yield return Wait.RealSeconds(ScrollSeconds);
        }

        justReached?.TryUpdateLockState(Pet);
    }

    void BUTTON_OnEquipClick()
    {
        var freeSlot = _pets.GetFirstEmptyEquipableSlotServiceItem();
        // Worked out before the pet is equipped or taken off, as both change what it reads. An
        // equipped pet comes off, another goes into the free slot, and only without a free slot
        // does the chooser open, after the details have been told to close.
        var mustChoose = !Pet.IsEquipped && freeSlot == null;
        if (Pet.IsEquipped) Pet.Unequip();
        else freeSlot?.EquipPet(Pet);
        _panelData.OnCloseGeneralDetails?.Invoke();
        if (mustChoose) _panelService.Open<IUIPetEquipSelectedPanel>(new UIPetEquipSelectedPanelData { SelectedPetItem = Pet });
    }

    void BUTTON_OnRefundClick()
    {
        // A refund that gives null or an empty list opens no reward panel.
        if (Pet.TryRefund() is { Count: > 0 } rewards) _panelService.Open<IRewardPanel>(new UIRewardPanelData(rewards));
    }

    void BUTTON_OnShowHideInHubClick()
    {
        Pet.ToggleShowInHubState();
        _messages.ShowMessage(_localization.GetTranslation(Pet.ShowInHub ? "pets.shown" : "pets.hidden"));
    }
}
