/*
 * Keeps the hearth, the two buttons and their prices in step with the selection provider. A
 * changed selection runs through UpdateSelectedItem, which tells an owned piece from one that can
 * be made and passes it to the requirements view. Choosing what to consume is a phase of its own:
 * its start dims the screen and opens an empty slot, and its end lifts the dimming and fills or
 * hides that slot. SetSelectedItemProvider has to come before the other work, because the handlers
 * use the provider without a null check.
 */
using System.Numerics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Gear;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Gear;

/// <summary>The upper half of the S-grade screen: the chosen piece in the hearth, and the button that makes or enhances it.</summary>
public sealed partial class UISGradeGearSelectedItemView : Component
{
    const float SlideSeconds = 0.3f;
    const float DimSeconds = 0.3f;
    const float DimAlpha = 0.6f;

    Text _itemNameText;
    UIButton _enchantButton, _createButton;
    Transform _itemsContainer;
    float _slideDistance;
    CanvasGroup _dimImage;
    SceneObject _additionSlotOverDimImage, _waitForSelectionParent;
    List<SceneObject> _haveSelectionParent = [];
    UISGradeEnhanceRequirementsView _enhanceRequirementsView;

    IGearService _gearService;
    IGearEnhanceService _enhanceService;
    ISGearTokensService _sGearTokensService;
    ISGradeSelectedItemProvider _selectedItemProvider;
    Tween? _moveLeftRightTween;
    /// <summary>
    /// The side the container is on or sliding to; it changes when a slide starts, not when it
    /// ends.
    /// </summary>
    bool _panelHasMovedToLeft;

    void Construct(IGearService gear, IGearEnhanceService enhancing, ISGearTokensService tokens) =>
        (_gearService, _enhanceService, _sGearTokensService) = (gear, enhancing, tokens);

    /// <summary>Once: the provider is the panel around the view, and goes with it.</summary>
    public void SetSelectedItemProvider(ISGradeSelectedItemProvider provider)
    {
        _selectedItemProvider = provider;
        provider.OnSelectedItemChanged += UpdateSelectedItem;
        provider.OnEndSelectingItemForEnhanceOther += UpdateItemSelectedToConsume;
        provider.OnStartSelectingItemForEnhanceOther += OnStartSelectingItemToConsume;
    }

    /// <summary>
    /// Token amounts can change with no change of selection, so the prices follow them while the
    /// view is enabled.
    /// </summary>
    protected override void OnEnabled() => _sGearTokensService.OnAmountChanged += UpdatePriceTexts;

    protected override void OnDisabled() => _sGearTokensService.OnAmountChanged -= UpdatePriceTexts;

    void UpdateSelectedItem()
    {
        var owned = _selectedItemProvider.GetSelectedServiceItem();
        // An owned piece takes precedence. Otherwise the set and slot of the source definition
        // decide which S-grade piece can be made.
        var toMake = owned == null && _selectedItemProvider.GetGearDefinitionToCreateFrom() is { } from
            ? _gearService.GetSGradeDefinitionForSetAndSlot(from.SetDefinition, from.SlotType)
            : null;
        // Goes before the buttons, because ShowButton leaves out its punch while a slide started
        // here is active.
        PlayTopPanelAnimationsOnItemSelectedUpdate(owned != null || toMake != null);
        ShowButton(_enchantButton, owned != null && _enhanceService.SGearCanBeEnhanced(owned));
        ShowButton(_createButton, toMake != null);
        UpdatePriceTexts();
        _itemNameText.Key = (owned?.Definition ?? toMake)?.Name;
        // The requirements view takes a service item, so a piece still to be made is looked up as
        // one from its definition.
        if (owned != null) _enhanceRequirementsView.ShowSelectedAndNextLevelItems(owned);
        else if (toMake != null) _enhanceRequirementsView.ShowDefinitionAllLevels(_gearService.GetSGradeServiceItem(toMake));
    }

    void ShowButton(UIButton button, bool isShown)
    {
        // Has to be read before SetActive; a button that was already showing doesn't punch again
        // on each change of selection.
        var appears = isShown && !button.Object.ActiveSelf;
        button.Object.SetActive(isShown);
        if (appears && _moveLeftRightTween is not { IsActive: true }) button.Transform.JPunch();
    }

    void PlayTopPanelAnimationsOnItemSelectedUpdate(bool haveSelectedItem)
    {
        // Going from one piece to another keeps the container where it is; a slide is for gaining
        // or losing a selection.
        if (haveSelectedItem == _panelHasMovedToLeft) return;
        _panelHasMovedToLeft = haveSelectedItem;
        _waitForSelectionParent.SetActive(!haveSelectedItem);
        foreach (var part in _haveSelectionParent) part.SetActive(haveSelectedItem);
        // A quick change of selection can come in mid-slide, and two tweens would then pull the
        // container both ways.
        _itemsContainer.KillTweens();
        // The button is picked when the slide ends, so a selection changed on the way punches the
        // one showing then.
        _moveLeftRightTween = _itemsContainer.MoveLocalTo(new Vector2(haveSelectedItem ? -_slideDistance : 0, 0), SlideSeconds)
            .InRealTime().OnComplete(() => (_createButton.Object.ActiveSelf ? _createButton : _enchantButton).Transform.JPunch());
    }

    void OnStartSelectingItemToConsume()
    {
        _enhanceRequirementsView.ShowEmptySelectionSlotToConsume();
        ChangeDimState(isDimmed: true);
        UpdatePriceTexts();
    }

    /// <summary>
    /// Also covers a choice that ended with nothing picked: neither branch applies, the slot is
    /// hidden and the enchant button doesn't punch.
    /// </summary>
    void UpdateItemSelectedToConsume()
    {
        ChangeDimState(isDimmed: false);
        UpdatePriceTexts();
        if (_selectedItemProvider.GetItemSelectedToConsume() is { } copy) _enhanceRequirementsView.ShowItemSelectedToConsume(copy);
        else if (_selectedItemProvider.IsSGearTokenSelectedToConsume) _enhanceRequirementsView.ShowTokenSelectedToConsume();
        else _enhanceRequirementsView.HideSlotSelectedToConsume();
        if (HasChosenWhatToConsume) _enchantButton.Transform.JPunch();
    }

    void ChangeDimState(bool isDimmed)
    {
        _additionSlotOverDimImage.SetActive(isDimmed);
        // Switches at once while the fade takes its 0.3 s, so input is blocked or let through from
        // the first frame of the change.
        _dimImage.BlocksRaycasts = isDimmed;
        _dimImage.FadeTo(isDimmed ? DimAlpha : 0, DimSeconds).Eased(Ease.EaseInOutSine);
    }

    void UpdatePriceTexts()
    {
        SetCostTextState(_createButton, _enhanceService.SGearCreationCost);
        var (item, token) = (_selectedItemProvider.GetSelectedServiceItem(), _selectedItemProvider.IsSGearTokenSelectedToConsume);
        // The enhancement has no price until a copy or the token is chosen, and a null cost blanks
        // the text.
        SetCostTextState(_enchantButton, HasChosenWhatToConsume ? _enhanceService.GetCostForEnhance(item, token) : null);
    }

    /// <summary>
    /// With 3 available and 5 required, the text ends in "3/5". For a null cost the comparison with
    /// false fails, so the button isn't dimmed.
    /// </summary>
    static void SetCostTextState(UIButton button, Cost? cost)
    {
        button.Detail = cost == null ? "" : $"{cost.GetIconTag()} {cost.GetAvailableAmount()}/{cost.GetRequiredAmount()}";
        button.Dimmed = cost?.IsAffordable() == false;
    }
}
