/*
 * Drives the S-grade screen: sets up both grids and the view of the selected piece, listens to the
 * services and opens the related panels. The selection itself lives in the other half of the
 * class, and this half reads it to word the requirement line. Refresh is the common way back to a
 * true picture: it drops a selection no longer owned, ends any picking, and redraws grid and line.
 * It runs on each show, after an enhancement and when gear items are loaded.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Currencies;
using Brimvale.Common.Gear;
using Brimvale.Common.Localization;
using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Gear;

public interface IUIGearSGradePanel : IUIPanel;

/// <param name="PreselectedDefinition">An S-grade piece to enhance, or an ordinary one whose twin is to be made.</param>
public sealed record UIGearSGradePanelEVData(IGearDefinition? PreselectedDefinition) : UIPanelData;

/// <summary>The hearth, where S-grade pieces are made and enhanced, over a drawer with all of them.</summary>
public sealed partial class UIGearSGradePanel : UIPanel<UIGearSGradePanelEVData>, IUIGearSGradePanel
{
    UISGradeGearSelectedItemView _selectedItemView;
    SceneObject _requirementTextRoot, _mainGridRoot, _consumeGridRoot, _notEnoughItemsText;
    Text _requirementText;
    RecycledList _mainGridScroller, _consumeGridScroller;
    Template _setRowPrefab, _consumeRowPrefab;
    int _itemsPerRow = 6;
    Box _createButtonTransform;
    UIButton _useTokenButton;

    IGearService _gearService;
    IInstantiator _instantiator;
    ILocalizationService _localizationService;
    IGearEnhanceService _enhanceService;
    ISGearTokensService _sGearTokensService;
    /// <summary>
    /// Null where no cheat service is supplied, so each use has to allow for that.
    /// </summary>
    ICheatsService? _cheats;
    GearSGradeGridScrollerDelegate _mainGridDelegate;
    SGearConsumeSelectScrollerDelegate _consumeDelegate;
    string _lastRequirementText = "";
    bool _wasShown;

    void Construct(IGearService gear, IInstantiator instantiator, ILocalizationService texts, IGearEnhanceService enhancing,
        ISGearTokensService tokens, ICheatsService? cheats = null) =>
        (_gearService, _instantiator, _localizationService, _enhanceService, _sGearTokensService, _cheats) =
        (gear, instantiator, texts, enhancing, tokens, cheats);

    public override void OnPanelCreated()
    {
        // The panel is itself the provider, so the view and the grid rows read the selection from
        // here and hear its events.
        _selectedItemView.SetSelectedItemProvider(this);
        _selectedItemView.SetOpenEnhancementResultPanelCallback(OpenEnhancementResultPanel);
        _mainGridDelegate = new(_gearService, _setRowPrefab, this, _instantiator);
        _consumeDelegate = new(_gearService, _instantiator, _consumeGridScroller, _consumeRowPrefab, _itemsPerRow, OnConsumeItemPicked);
    }

    public override void OnShowStart()
    {
        // Kept aside first, because Refresh clears both.
        var (copy, token) = (_itemSelectedToConsume, IsSGearTokenSelectedToConsume);
        Refresh();
        // Only the first show follows the preselection; on later ones it would override what the
        // player has chosen since.
        if (!_wasShown && _panelData?.PreselectedDefinition is { } definition) Preselect(definition);
        _wasShown = true;

        // Back from another screen, the choice stands if it still can.
        if (_selectedItem != null && (token || _gearService.SGradeItems.Contains(copy))) EndSelectingItemToConsume(copy, token);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _enhanceService.OnGearEnhanced += Refresh;
        _gearService.OnItemsLoaded += Refresh;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _enhanceService.OnGearEnhanced -= Refresh;
        _gearService.OnItemsLoaded -= Refresh;
    }

    /// <summary>Shows the pieces as they are now, with nothing chosen to burn.</summary>
    void Refresh()
    {
        // The last copy may be gone, and _selectedItem stands only for owned pieces. This comes
        // first, so that the listeners told below see the corrected selection.
        if (GetSelectedServiceItem() == null) _selectedItem = null;
        EndSelectingItemToConsume(null, token: false);
        _mainGridScroller.Show(_mainGridDelegate);
        ShowSelection();
    }

    void Preselect(IGearDefinition definition)
    {
        // Jumps without gliding, so the panel opens with the row of the set in place.
        _mainGridScroller.ScrollToRow(_mainGridDelegate.RowOf(definition.SetDefinition), glide: false);
        if (definition is ISGradeGearDefinition sGrade)
        {
            SelectItem(sGrade);
            // Picking starts right away only for a piece that is owned and can still be enhanced.
            // One not owned has become the piece to create, and GetSelectedServiceItem gives null.
            if (GetSelectedServiceItem() is { } item && _enhanceService.SGearCanBeEnhanced(item)) StartSelectingItemToConsume();
            return;
        }

        // An ordinary definition cannot pass through SelectItem, which takes S-grade ones, so the
        // field is set directly and the views are told here.
        _itemToCreateFrom = definition;
        ShowSelection();
    }

    string GetRequirementString()
    {
        // A selected piece goes before one to create: it needs another piece of its slot, or is at
        // its limit. With neither, the line is empty.
        if (GetSelectedServiceItem() is { } item)
        {
            var slot = _gearService.SlotName(item.Definition.SlotType, _localizationService);
            return _enhanceService.SGearCanBeEnhanced(item)
                ? _localizationService.GetTranslation("gear.s.needsPiece", 1, slot)
                : _localizationService.GetTranslation("gear.s.max");
        }

        return _itemToCreateFrom == null
            ? ""
            : _localizationService.GetTranslation("gear.s.needsTokens", _enhanceService.SGearCreationCost.GetRequiredAmount());
    }

    void UpdateRequirementText()
    {
        // From empty to a text the line scales in, from one text to another it punches, and from a
        // text to empty it scales out.
        var (before, line) = (_lastRequirementText, GetRequirementString());
        // Refresh and selection come here often; an unchanged line must not animate again.
        if (line.Equals(before, StringComparison.OrdinalIgnoreCase)) return;
        _lastRequirementText = line;
        // An empty line is not written, so the old words stay readable while the line shrinks
        // away.
        if (line != "") _requirementText.Value = line;
        if (line == "" || before == "") _requirementTextRoot.JShowOrHideScale(line != "");
        else _requirementTextRoot.JPunch();
    }

    void OpenEnhancementsPanelOfSelectedItem()
    {
        if (_selectedItem == null) return;
        // The item is looked up now, so the panel gets the best copy of the moment along with the
        // definition.
        _panelService.Open<ISGearEnhancementsPanel>(new SGearEnhancementsPanelData(GetSelectedServiceItem(), _selectedItem));
    }

    void OpenEnhancementResultPanel(SGearEnhancementResultPanelData data) => _panelService.Open<ISGearEnhancementResultPanel>(data);

    void BUTTON_Close()
    {
        // While a piece is being picked, the button only leaves the picking; a second press closes
        // the screen.
        if (IsSelectingItemForEnhanceOther) BUTTON_CancelSelectingItemToConsume();
        else Close();
    }

    void BUTTON_ShowItemDescription()
    {
        if (GetSelectedServiceItem() is { } item) _panelService.Open<IGearDescriptionPanel>(new GearDescriptionPanelData(item));
    }

    void BUTTON_GoToEnhancementsPanel() => OpenEnhancementsPanelOfSelectedItem();

    void BUTTON_OpenEnhancementsGeneralInfoPanel() =>
        _panelService.Open<ISGearEnhancementRulesPanel>(new SGearEnhancementRulesPanelData(null, IsFirstTimeShow: false));

    /// <summary>
    /// Does nothing without a cheat service. The amount passed is the new total, hence the current
    /// one plus one.
    /// </summary>
    void BUTTON_CHEAT_AddSGearToken() => _cheats?.UpdateSGearTokens(_sGearTokensService.Amount + 1);

    void BUTTON_CHEAT_RemoveAllSGearTokens() => _cheats?.UpdateSGearTokens(0);

    /// <summary>
    /// Raises the selected piece without burning anything, and only if cheats are allowed, a copy
    /// is owned and it is not at its limit.
    /// </summary>
    void CHEAT_EnhanceSelectedOnce()
    {
        if (_cheats is { CheatsAllowed: true } && GetSelectedServiceItem() is { } item && _enhanceService.SGearCanBeEnhanced(item))
            _enhanceService.EnhanceWithoutConsuming(item);
    }
}
