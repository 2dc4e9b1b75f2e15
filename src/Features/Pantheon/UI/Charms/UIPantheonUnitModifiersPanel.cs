/*
 * Lets the player pick a slot of one troop, unlock or level it, and fill it with a charm.
 * SelectSlot is the centre: it sets the active view, rebuilds the charm tiles and updates overlay,
 * buttons and texts, all of which read the slot through that view. Clicks on tiles open the buy or
 * equip pop-up, whose callbacks change the slot and refresh the tiles in place. Upgrade and unlock
 * run through the slot's own Try methods and redraw only on success.
 */
using Brimvale.Common.Costs;
using Brimvale.Common.Pantheon;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pantheon;

/// <summary>The charms of one troop: its slots above, and all charms that the chosen slot could hold below.</summary>
public sealed class UIPantheonUnitModifiersPanel : UIPanel<UIPantheonUnitModifiersPanelData>, IUIPantheonUnitModifiersPanel
{
    List<UIPantheonUnitModifierSlotView> _slotViews = [];
    Template<UIPantheonUnitModifierListItem> _modifierItemPrefab;
    SceneObject _modifiersContainer;

    /// <summary>Lies over the charms while their slot is locked.</summary>
    SceneObject _modifiersGridLockedOverlay;

    float _gridDimFadeDuration = 0.3f;
    UIButton _upgradeButton, _unlockButton;
    SceneObject _maxLevelButton;
    Text _slotNameText, _tooltipText;
    string _slotNameLocKey = "league.charms.slot";
    string _tooltipBuyCharmLocKey = "league.charms.hint.buy", _tooltipChooseCharmLocKey = "league.charms.hint.choose";
    string _tooltipSlotLockedLocKey = "league.charms.hint.locked";

    readonly List<UIPantheonUnitModifierListItem> _modifierItems = [];
    readonly UIListSpawnAnimationCoordinator _appearance = new();
    IInstantiator _instantiator;
    IPantheonSeasonService _season;
    IPantheonUnitsService _units;
    UIPantheonUnitModifierSlotView _activeSlot;

    /// <summary>
    /// Goes through the active view, so it can be read only once SelectSlot has set one.
    /// </summary>
    IPantheonUnitModifierSlotServiceItem Slot => _activeSlot.SlotServiceItem;

    void Construct(IInstantiator instantiator, IPantheonSeasonService season, IPantheonUnitsService units) =>
        (_instantiator, _season, _units) = (instantiator, season, units);

    public override void OnShowStart()
    {
        var slots = _panelData.UnitServiceItem.AllModifierSlots;
        for (var i = 0; i < _slotViews.Count; i++)
        {
            // Views beyond the troop's slots are hidden: with four views and three slots the last
            // one goes.
            _slotViews[i].Object.SetActive(i < slots.Count);
            if (i < slots.Count) _slotViews[i].Initialize(slots[i], HandleSlotClicked);
        }

        // An index outside the troop's slots, such as -1, falls back to the first slot.
        SelectSlot(_slotViews[_panelData.SlotIndex >= 0 && _panelData.SlotIndex < slots.Count ? _panelData.SlotIndex : 0]);
        // The requested index is used up here, so showing the panel again with the same data
        // starts at the first slot.
        _panelData.SlotIndex = -1;
    }

    protected override void OnHideStart()
    {
        // Charms of all the troop's slots count as seen on leaving, not just those of the slot
        // last chosen.
        var charms = _panelData.UnitServiceItem.AllModifierSlots.SelectMany(slot => slot.AllModifiers);
        foreach (var charm in charms.Where(charm => charm.HasNewNotification)) charm.MarkAsSeen();
    }

    /// <summary>
    /// Runs after OnHideStart has marked the charms as seen, so a listener that looks for new
    /// charms gets the final state.
    /// </summary>
    protected override void OnHideEnd() => _panelData.OnClosed?.Invoke();

    // A load replaces every slot, and what was paid for the old ones would be lost.
    protected override void OnEnabled() => _units.OnUnitsListChanged += Close;

    protected override void OnDisabled() => _units.OnUnitsListChanged -= Close;

    void HandleSlotClicked(UIPantheonUnitModifierSlotView view)
    {
        // A click on the active slot is ignored, or its tiles would be laid out and appear all
        // over again.
        if (view != _activeSlot) SelectSlot(view);
    }

    void SelectSlot(UIPantheonUnitModifierSlotView view)
    {
        _activeSlot?.SetSelected(false);
        // Must be set before the calls below, because they all read Slot, which looks through this
        // field. The old view is deselected first; on the first show there is none.
        _activeSlot = view;
        view.SetSelected(true);
        ShowCharms();
        // Unlocking fades this same overlay out, so its opacity is restored before it may be
        // needed for another locked slot.
        _modifiersGridLockedOverlay.EnsureCanvasGroup().Alpha = 1;
        _modifiersGridLockedOverlay.SetActive(!Slot.IsUnlocked);
        UpdateUpgradeSection();
        UpdateSlotInfo();
    }

    void ShowCharms()
    {
        // The delay of an index one past the last tile, plus one growing time. Attention effects
        // are put off by this much, so that they don't run into the tiles' appearance.
        var grown = _appearance.DelayFor(Slot.AllModifiers.Count) + UISpawnScaleAnimator.DURATION;
        _appearance.BeginRefresh();
        // Fits the list of tiles to the number of charms and sets up each one by index. Tile and
        // charm share that index, which also staggers the appearance.
        _instantiator.AdjustUIItems(_modifierItems, _modifierItemPrefab, _modifiersContainer, Slot.AllModifiers.Count, (item, index) =>
        {
            item.Initialize(Slot.AllModifiers[index], IsEquipped(Slot.AllModifiers[index]), HandleModifierClicked);
            item.Appear(_appearance.Token, _appearance.DelayFor(index));
            // A newly purchasable charm plays its change after the tiles have grown, staggered by
            // the same index.
            if (item.ModifierServiceItem.HasNewNotification) item.PlayToPurchasable(grown + _appearance.DelayFor(index));
        });
        _appearance.EndRefresh();
        UpdateModifierShakeStates(grown);
    }

    /// <summary>
    /// Compares definition ids, not objects. With an empty slot the left side is null and no charm
    /// matches.
    /// </summary>
    bool IsEquipped(IPantheonUnitModifierServiceItem charm) => Slot.EquippedModifierServiceItem?.DefinitionId == charm.DefinitionId;

    /// <summary>Every charm that could go into the slot asks for attention.</summary>
    void UpdateModifierShakeStates(float delay = 0)
    {
        foreach (var (index, item) in _modifierItems.Index())
        {
            var charm = item.ModifierServiceItem;
            // A charm shakes only if the slot is open, the charm is owned and it isn't the one
            // equipped. With three owned and one of them equipped, two shake; in a locked slot
            // none does.
            item.SetShaking(Slot.IsUnlocked && charm.IsUnlocked && !IsEquipped(charm), delay + _appearance.DelayFor(index));
        }
    }

    /// <summary>
    /// Exactly one of the three buttons is visible: unlock for a locked slot, upgrade below the
    /// maximum level, and the maximum mark from there on. At level 4 of 5 the upgrade shows, at 5
    /// of 5 the mark.
    /// </summary>
    void UpdateUpgradeSection()
    {
        _unlockButton.Object.SetActive(!Slot.IsUnlocked);
        _upgradeButton.Object.SetActive(Slot.IsUnlocked && Slot.Level < Slot.MaxLevel);
        _maxLevelButton.SetActive(Slot.IsUnlocked && Slot.Level >= Slot.MaxLevel);
        if (!Slot.IsUnlocked && Slot.UnlockCostInfo is { } price)
        {
            _unlockButton.Interactable = price.IsAffordable();
            _unlockButton.Detail = $"{price.GetIconTag()} {FormatPossession(price)}";
        }
        else if (Slot.LevelUpCostInfo is { } levelPrice)
        {
            _upgradeButton.Interactable = levelPrice.IsAffordable();
            _upgradeButton.Detail = levelPrice.GetCostTextWithIcon();
        }
    }

    /// <summary>
    /// Gives what the player has against what is needed. With 3 of 5 the left number is painted as
    /// lacking; with 5 of 5 it stays plain.
    /// </summary>
    static string FormatPossession(ICostInfo price)
    {
        var available = NumberFormatter.FormatCompared(price.GetAvailableAmount());
        if (!price.IsAffordable()) available = TextPainter.Paint(available, Palette.Lacking);
        return $"{available}/{NumberFormatter.FormatCompared(price.GetRequiredAmount())}";
    }

    void UpdateSlotInfo()
    {
        // Slot indices start at zero, while the player counts from one: index 0 is shown as 1.
        _slotNameText.SetKey(_slotNameLocKey, Slot.SlotIndex + 1);
        // The locked slot comes first, as its hint matters whatever charms are owned. In an open
        // slot one owned charm is enough to switch from the hint to buy to the hint to choose.
        _tooltipText.Key = !Slot.IsUnlocked ? _tooltipSlotLockedLocKey
            : Slot.AllModifiers.Any(charm => charm.IsUnlocked) ? _tooltipChooseCharmLocKey : _tooltipBuyCharmLocKey;
    }

    void HandleModifierClicked(IPantheonUnitModifierServiceItem charm)
    {
        // Each charm not yet owned goes to the buy pop-up, also one locked by its league, which is
        // then only shown there.
        if (charm.IsUnlocked) OpenEquipPopUp(charm);
        else OpenBuyPopUp(charm);
    }

    void OpenBuyPopUp(IPantheonUnitModifierServiceItem charm)
    {
        // Locked is narrower than not unlocked: it bars buying altogether. Only then is a league
        // name passed on, and if no league is found, the value from the charm's definition stands
        // in for the name.
        var isLocked = charm.State == EPantheonUnitModifierState.Locked;
        _panelService.Open<IUIPantheonUnitModifiersBuyPopUp>(new UIPantheonUnitModifiersBuyPopUpData
        {
            ModifierServiceItem = charm,
            SlotLevel = Slot.Level,
            IsLocked = isLocked,
            LockedLeagueName = isLocked ? _season.LeagueOf(charm)?.Name ?? $"{charm.Definition.LeagueToBecomeUnlockableAt}" : null,
            OnPurchaseSuccess = () => HandlePurchase(charm),
            OnDiscarded = RefreshCharms,
        });
    }

    void OpenEquipPopUp(IPantheonUnitModifierServiceItem charm) =>
        _panelService.Open<IUIPantheonUnitModifiersEquipPopUp>(new UIPantheonUnitModifiersEquipPopUpData
        {
            ModifierServiceItem = charm,
            SlotLevel = Slot.Level,
            IsAlreadyEquipped = IsEquipped(charm),
            OnEquipConfirmed = () => Equip(charm),
            OnUnequipConfirmed = Unequip,
        });

    /// <summary>
    /// Buying doesn't equip the charm. The tiles are brought up to date first, then the bought one
    /// plays its transition; the hint is renewed because this may be the first charm owned for the
    /// slot.
    /// </summary>
    void HandlePurchase(IPantheonUnitModifierServiceItem charm)
    {
        RefreshCharms();
        UpdateSlotInfo();
        _modifierItems.Find(item => item.ModifierServiceItem == charm)?.PlayTransitionToPurchased();
    }

    /// <summary>
    /// Updates the existing tiles without laying them out again, so nothing reappears. It also
    /// serves a declined purchase, because the buy pop-up may have marked the charm as seen.
    /// </summary>
    void RefreshCharms()
    {
        foreach (var item in _modifierItems)
        {
            item.RefreshState();
            item.SetEquipped(IsEquipped(item.ModifierServiceItem));
        }

        UpdateModifierShakeStates();
    }

    /// <summary>
    /// The slot changes first and is then redrawn, so that the icon is active and shows the new
    /// charm when its landing plays. The tiles follow, to move the equipped mark and the shaking.
    /// </summary>
    void Equip(IPantheonUnitModifierServiceItem charm)
    {
        Slot.EquipModifier(charm);
        _activeSlot.RefreshSlotData();
        _activeSlot.PlayValidateAnimation();
        RefreshCharms();
    }

    void Unequip()
    {
        Slot.ClearEquippedModifier();
        _activeSlot.RefreshSlotData();
        RefreshCharms();
    }

    /// <summary>
    /// Success redraws the slot for its new level and the buttons for the next price or the
    /// maximum. A failure changes nothing on the screen.
    /// </summary>
    void BUTTON_OnUpgradeClick() => Slot.TryLevelUp(result =>
    {
        if (!result.HasSucceeded) return;
        _activeSlot.RefreshSlotData();
        _activeSlot.PlayUpgradeAnimation();
        UpdateUpgradeSection();
    });

    /// <summary>
    /// The tiles stay in place under the fading overlay. They only start to shake, as owned charms
    /// can now go into the slot.
    /// </summary>
    void BUTTON_OnUnlockClick() => Slot.TryUnlock(result =>
    {
        if (!result.HasSucceeded) return;
        _activeSlot.RefreshSlotData();
        _activeSlot.PlayUnlockAnimation();
        _modifiersGridLockedOverlay.JHideFadeOut(_gridDimFadeDuration);
        UpdateUpgradeSection();
        UpdateSlotInfo();
        UpdateModifierShakeStates();
    });

    void BUTTON_OnOpenUnitModifiersTutorial() => _panelService.Open<IUIPantheonUnitModifiersTutorialPanel>(
        new UIPantheonUnitModifiersTutorialPanelData { UnitServiceItem = _panelData.UnitServiceItem });
}
