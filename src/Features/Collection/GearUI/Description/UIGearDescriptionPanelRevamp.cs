/*
 * Runs the panel that describes one gear item. OnShowStart fills it from the panel data, and an
 * owned item also gets its buttons, while a preview has none. While enabled, the panel follows
 * changes of designs and of S-grade access and closes itself when the items are loaded anew;
 * OnDisabled has to undo each subscription made in OnEnabled. Equipping and the S-grade action end
 * by closing the panel, whereas levelling up keeps it open and redraws it.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Gear;
using Brimvale.Common.Localization;
using Brimvale.Common.Tutorial;
using Brimvale.Core.PanelService;
using Brimvale.Engine.Interface;
using Brimvale.Features.Sequence;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Gear;

/// <summary>All about one piece. An owned one is levelled, put on and taken off here.</summary>
public sealed partial class UIGearDescriptionPanelRevamp : UIPanel<GearDescriptionPanelData>, IGearDescriptionPanel
{
    UIWindow _window;
    float _previewHeight;
    string _sGradeRibbonRamp = "";
    Text _rarityText;
    UIGearItemVisual _gearItemVisual;
    SceneObject _costAndButtonsContainer;
    UIButton _equipButton, _sGradeActionButton;
    UIGearLevelUpNotification _levelUpNotification;
    UIGearItemEquipNotification _equipNotification;
    UIGearDescriptionPanelSGradeInfoPopup _sGradeInfoPopup;
    UIGearInfoRevampPopup _gearInfoPopup;

    IGearService _gearService;
    ILocalizationService _texts;
    IGearAnalyticsService _analytics;
    SGearAccess _sGear;
    SGradeGearVisualsConfig _sGradeVisualsConfig;
    ITutorialPanelUtility _overlay;
    GearSequenceTriggerRevamp _lesson;
    ICheatsService? _cheats;
    Action? _onEquipTaught;

    /// <summary>
    /// Owned and SGrade are worked out from this on each read, so the three cannot disagree about
    /// which piece is shown.
    /// </summary>
    IGearItemInfo Item => _panelData.GearItem;

    /// <summary>Null for the preview of a piece.</summary>
    IGearServiceItem? Owned => Item as IGearServiceItem;

    /// <summary>
    /// Null for ordinary gear. This test decides the ribbon, the rarity text, the info note and
    /// what the S-grade button says and reports.
    /// </summary>
    ISGradeGearDefinition? SGrade => Item.Definition as ISGradeGearDefinition;

    void Construct(IGearService gear, ILocalizationService texts, IGearAnalyticsService analytics, SGearAccess sGear,
        SGradeGearVisualsConfig sGradeVisuals) =>
        (_gearService, _texts, _analytics, _sGear, _sGradeVisualsConfig) = (gear, texts, analytics, sGear, sGradeVisuals);

    void Construct(ITutorialPanelUtility overlay, GearSequenceTriggerRevamp lesson, ICheatsService? cheats = null) =>
        (_overlay, _lesson, _cheats) = (overlay, lesson, cheats);

    public override void OnShowStart()
    {
        _window.Title = Item.Definition.Name;
        if (SGrade != null) _window.RibbonRamp = _sGradeRibbonRamp;
        // A preview shows no buttons, so the window takes its own height for that case and keeps
        // its width.
        if (Owned == null) _window.Size = _window.Size with { Y = _previewHeight };
        _rarityText.Value = (SGrade == null ? "" : Painted(_sGradeVisualsConfig.SGradeName, _sGradeVisualsConfig.Color) + " ")
            + Painted(Item.RarityDefinition.Name, Item.RarityDefinition.Color);
        _gearItemVisual.ShowItem(Item);
        // Also redraws the rarity bonuses and the level-up price, which is why neither has a call
        // here.
        UpdateLevel();
        UpdateEnhancementBonuses();
        UpdateSetLine();
        ShowButtons();
    }

    /// <summary>
    /// Hide returns true if its note was open, and the chain stops there. One back press therefore
    /// closes one note, and the base handles it when both were hidden already.
    /// </summary>
    public override bool OnBackPressed() => _sGradeInfoPopup.Hide() || _gearInfoPopup.Hide() || base.OnBackPressed();

    public void HighlightButton(Action onComplete)
    {
        // The field does two jobs: it holds the lesson's callback, and the arrow below stays until
        // it is null again, which BUTTON_Equip brings about.
        _onEquipTaught = onComplete;
        StartRoutine(_overlay.PointAt(_equipButton.Object, () => _onEquipTaught == null));
    }

    protected override void OnHideEnd() => _panelData.OnCloseEndCallback?.Invoke();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _lesson.SetDelegate(HighlightButton);
        _designsService.OnDesignsChanged += OnDesignsChanged;
        _sGear.Changed += UpdateSGradeButtonLock;
        // A save from another device replaces every piece, this one too.
        _gearService.OnItemsLoaded += Close;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // The cast gives null the same delegate type that OnEnabled passes in.
        _lesson.SetDelegate((Action<Action>?)null);
        _designsService.OnDesignsChanged -= OnDesignsChanged;
        _sGear.Changed -= UpdateSGradeButtonLock;
        _gearService.OnItemsLoaded -= Close;
    }

    void ShowButtons()
    {
        _costAndButtonsContainer.SetActive(Owned != null);
        if (Owned is not { } item) return;
        _equipButton.Text = item.IsEquipped ? "gear.unequip" : "gear.equip";
        _equipButton.Style = item.IsEquipped ? ButtonStyle.Secondary : ButtonStyle.Positive;
        _levelUpNotification.ShowItem(item);
        _equipNotification.ShowItem(item);
        _sGradeActionButton.Text = SGrade == null ? "gear.createS" : "gear.enhance";
        // Hidden while the S-grade panel is open, since a press would close this description and
        // open that same panel.
        _sGradeActionButton.Object.SetActive(!_panelService.IsOpen<IUIGearSGradePanel>());
        UpdateSGradeButtonLock();
    }

    /// <summary>
    /// Called when the buttons are first shown and again on each change of access, so the lock can
    /// open while the player is looking at it.
    /// </summary>
    void UpdateSGradeButtonLock() => _sGradeActionButton.Locked = !_sGear.SGearMenuAccessible;

    string Painted(StringWithTranslation words, Color color) => TextPainter.Paint(_texts.GetTranslation(words), color);

    void BUTTON_Equip()
    {
        // Without the check for closing, a second quick press would find the item equipped and
        // take it off again.
        if (Owned is not { } item || PanelState == EUIPanelState.Closing) return;
        if (item.IsEquipped) _gearService.UnequipItem(item);
        else _gearService.EquipItem(item);
        (var taught, _onEquipTaught) = (_onEquipTaught, null);
        // The field was emptied before this call, so the callback runs once for a lesson and the
        // arrow's goal is already met when it does. Without a lesson it is null and nothing
        // happens.
        taught?.Invoke();
        Close();
    }

    void BUTTON_SGradeAction()
    {
        if (PanelState == EUIPanelState.Closing) return;
        _analytics.TrackSGearClick(SGrade == null
            ? SGearFunnelOrigin.FromCreateGearButtonInDescription
            : SGearFunnelOrigin.FromEnhanceGearButtonInDescription, Owned);
        Close();
        _panelService.Open<IUIGearSGradePanel>(new UIGearSGradePanelEVData(Item.Definition));
    }

    void BUTTON_SGradeLocked() => _sGear.ShowSGearLockedMessage();

    /// <summary>
    /// Ordinary gear opens the note on levels and an S-grade piece the note on S-grade. The cast
    /// gives both branches one common type.
    /// </summary>
    void BUTTON_SGradeInfo() => (SGrade == null ? _gearInfoPopup : (AGearInfoPopup)_sGradeInfoPopup).Show(Item);

    void BUTTON_CheatDuplicateItem() => _cheats?.DuplicateGearItem(Owned!);

    void BUTTON_CheatAddSGrade()
    {
        _cheats?.AddGearSGrade(Owned!);
        UpdateLevel();
    }
}
