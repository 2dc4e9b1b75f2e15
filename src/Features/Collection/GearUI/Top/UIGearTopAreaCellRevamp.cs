/*
 * Draws the top of the gear list and passes its buttons on. The owner calls Initialize to hand
 * over the click callbacks; enabling the cell then fills the stats, the hero, the S-gear lock and
 * the shortcuts, and starts listening for their changes. Stats go through UpdateStatDisplays,
 * which either sets the numbers at once or lets them count. Nothing here listens for a change of
 * worn pieces, so whoever causes one has to call AnimateStatDisplays afterwards.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Customization;
using Brimvale.Common.Gear;
using Brimvale.Common.PanelService;
using Brimvale.Common.Pets;
using Brimvale.Common.Settings;
using Brimvale.Common.Tutorial;
using Brimvale.UI.Units;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Gear;

/// <summary>The hero between his six slots, the stats that he takes into a battle, and the buttons.</summary>
public sealed class UIGearTopAreaCellRevamp : Component
{
    UIUnitDisplay _unitDisplay;
    List<UIStatDisplay> _statDisplays = [];
    UIMainChapterPlayerPowerDisplay _powerDisplay;
    List<UIGearEquippedItemSlot> _equippedItemSlots = [];
    UIButton _sGearButton, _takeAllOffButton;
    SceneObject _chestsButton, _petsButton, _skinsButton;
    IGearService _gearService;
    IMainChapterService _chapters;
    IMainChapterMetaStatsProvider _battleStats;
    SGearAccess _sGear;
    ITutorialService _tutorial;
    IPanelService _panels;
    Action? _mergeButtonCallback, _sGradeButtonCallback;

    public SceneObject SGearButtonNormal => _sGearButton.Object;

    void Construct(IGearService gear, IMainChapterService chapters, IMainChapterMetaStatsProvider battleStats, SGearAccess sGear,
        ITutorialService tutorial, IPanelService panels) =>
        (_gearService, _chapters, _battleStats, _sGear, _tutorial, _panels) = (gear, chapters, battleStats, sGear, tutorial, panels);

    /// <summary>
    /// The item callback goes straight to the slots, while the other two are kept for the buttons,
    /// which do nothing until this has run.
    /// </summary>
    public void Initialize(Action<IGearServiceItem> itemClickCallback, Action mergeButtonCallback, Action sGradeButtonCallback)
    {
        foreach (var slot in _equippedItemSlots) slot.SetItemClickCallback(itemClickCallback);
        (_mergeButtonCallback, _sGradeButtonCallback) = (mergeButtonCallback, sGradeButtonCallback);
    }

    public void AnimateStatDisplays()
    {
        // A hidden cell can skip the update, because OnEnabled reads all the stats afresh.
        if (IsActiveAndEnabled) UpdateStatDisplays(animate: true);
    }

    protected override void OnEnabled()
    {
        // Set without counting, since the cell is only now coming into view and has no earlier
        // number to count from.
        UpdateStatDisplays(animate: false);
        if (_chapters.GetEquippedHeroDefinition() is { } hero) _unitDisplay.DisplayUnitAsync(hero, showUnitAsync: false).LogFailure();
        _sGear.Changed += UpdateSGearButtonState;
        _gearService.OnItemsLoaded += AnimateStatDisplays;
        _tutorial.OnLessonsChanged += UpdateShortcuts;
        UpdateSGearButtonState();
        UpdateShortcuts();
    }

    protected override void OnDisabled()
    {
        _sGear.Changed -= UpdateSGearButtonState;
        _gearService.OnItemsLoaded -= AnimateStatDisplays;
        _tutorial.OnLessonsChanged -= UpdateShortcuts;
    }

    void UpdateStatDisplays(bool animate)
    {
        _takeAllOffButton.Interactable = _gearService.EquippedItems.Any();
        var stats = _battleStats.GetMetaStatsContainer();
        // Each stat display gets the new container before the loop below draws any of them; the
        // power display needs none, as it works out its own value.
        foreach (var display in _statDisplays) display.SetStatsContainer(stats);
        foreach (var display in _statDisplays.Append<UIAnimatedValueDisplayBase>(_powerDisplay))
        {
            if (animate) display.UpdateAndAnimate();
            else display.UpdateImmediately();
        }
    }

    void UpdateSGearButtonState() => _sGearButton.Locked = !_sGear.SGearMenuAccessible;

    // The heroes' shortcut leads here before the lesson, when there are no chests yet.
    void UpdateShortcuts()
    {
        _chestsButton.SetActive(_tutorial.GetIsGearCompleted());
        _petsButton.SetActive(_tutorial.GetIsPetsCompleted());
        _skinsButton.SetActive(_tutorial.GetIsSkinsCompleted());
    }

    void BUTTON_OpenPetsPanel() => _panels.Open<IUIPetsPanel>();
    void BUTTON_OpenSkinsPanel() => _panels.Open<ICustomizationPanel>();

    /// <summary>
    /// Takes nothing off by itself: UnequipAll is handed to the confirmation panel as the action to
    /// confirm.
    /// </summary>
    void BUTTON_UnequipAll() =>
        _panels.Open<IConfirmationPanel>(new ConfirmationPanelData(UnequipAll) { Warning = "gear.takeAllOff.text" });

    void UnequipAll()
    {
        // ToList makes a copy, so the loop does not depend on EquippedItems while UnequipItem
        // changes what is worn. The last piece goes first.
        foreach (var item in _gearService.EquippedItems.Reverse().ToList()) _gearService.UnequipItem(item);
        AnimateStatDisplays();
    }

    void BUTTON_Merge() => _mergeButtonCallback?.Invoke();

    void BUTTON_SGrade()
    {
        // A locked button still answers a click, with the message that says why. Access is read
        // again here and not taken from the button's look.
        if (_sGear.SGearMenuAccessible) _sGradeButtonCallback?.Invoke();
        else _sGear.ShowSGearLockedMessage();
    }
}
