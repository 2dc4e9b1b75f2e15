/*
 * Switches the controls under a preview between equipping, buying and explaining, according to the
 * state of one item. ShowItem sets everything from scratch and listens to that item; the buttons
 * act on the item it stored, and an unlock comes back through UpdateUnlocked, which calls ShowItem
 * again. _currentItem, _shown and _wasShownLocked are written only in ShowItem, so they belong
 * together. OnDisabled drops the subscription, and only another ShowItem restores it.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Audio;
using Brimvale.Common.BubblePopups;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Customization;
using Brimvale.Common.Localization;
using Brimvale.Common.PanelService;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Purchases;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Customization;

/// <summary>The one thing under a preview: a button to wear the cosmetic, its price, or the way to win it.</summary>
public sealed class UICustomizationEquipOrUnlockWidget : Component
{
    const EAnalyticsPlacementType Placement = EAnalyticsPlacementType.customization_unlock;

    UIButton equipButton;
    UIButton diamondsPurchaseButton;
    UIButton iapPurchaseButton;
    StringWithTranslation purchaseTemplate;
    Text unlockConditionText;
    Box unlockConditionInfoButton;
    string _unlockSound;
    string _unlockEffect;

    ICustomizationService _customizationService;
    ILocalizationService _localizationService;
    IPanelService _panelService;
    IBubblePopupsService _bubblePopupsService;
    IOffersAnalyticsService _offersAnalyticsService;
    IAudioService _audio;
    UnlockConditionTexts _conditions;
    ICustomizationItem? _currentItem;
    /// <summary>
    /// The offer last reported as shown, and null whenever the IAP button is hidden. A click is
    /// reported with the same object.
    /// </summary>
    OfferAnalyticsData? _shown;
    string _currentUnlockConditionText = "";
    bool _wasShownLocked;

    void Construct(ICustomizationService customization, ILocalizationService localization, IPanelService panels,
        IBubblePopupsService bubbles, IOffersAnalyticsService offers, IAudioService audio, IPantheonSeasonService? season = null)
    {
        (_customizationService, _localizationService, _panelService) = (customization, localization, panels);
        (_bubblePopupsService, _offersAnalyticsService, _audio) = (bubbles, offers, audio);
        _conditions = new UnlockConditionTexts(localization, season);
    }

    public void ShowItem(ICustomizationItem item)
    {
        // Removing before adding keeps a single subscription even when the same item is shown
        // again.
        _currentItem?.OnUnlockedChanged -= UpdateUnlocked;
        item.OnUnlockedChanged += UpdateUnlocked;
        (_currentItem, _wasShownLocked) = (item, !item.IsUnlocked);
        unlockConditionText.Value = _currentUnlockConditionText = _conditions.GenerateUnlockConditionText(item.BaseDefinition);
        // A locked item shows its condition as text, an unlocked one offers it behind the info
        // button, and an empty text hides both.
        unlockConditionText.Object.SetActive(!item.IsUnlocked && _currentUnlockConditionText != "");
        unlockConditionInfoButton.Object.SetActive(item.IsUnlocked && _currentUnlockConditionText != "");
        equipButton.Object.SetActive(item.IsUnlocked);
        equipButton.Interactable = !ItemIsEquipped(item);
        equipButton.Text = equipButton.Interactable ? "cosmetics.equip" : "cosmetics.equipped";
        ShowPrice(diamondsPurchaseButton, item.IsUnlocked ? null : item.DiamondsUnlockCost);
        ShowPrice(iapPurchaseButton, item.IsUnlocked ? null : item.IAPUnlockCost);
        // Relies on ShowPrice having just set the button's state.
        _shown = iapPurchaseButton.Object.ActiveSelf ? item.GetOfferDataForIAPPlacement(Placement) : null;
        if (_shown != null) _offersAnalyticsService.TrackOfferShown(_shown);
    }

    protected override void OnDisabled() => _currentItem?.OnUnlockedChanged -= UpdateUnlocked;

    bool ItemIsEquipped(ICustomizationItem item) => item == _customizationService.EquippedAvatar
        || item == _customizationService.EquippedFrame || item == _customizationService.EquippedBallsSkin;

    void ShowPrice(UIButton button, ICostInfo? cost)
    {
        button.Object.SetActive(cost != null);
        if (cost != null) button.Value = _localizationService.GetTranslation(purchaseTemplate, cost.GetCostTextWithIcon());
    }

    // Every purchase ends here, also one that the store confirms late.
    void UpdateUnlocked()
    {
        // The flag dates from the last ShowItem, so sound and effect play only on the step from
        // locked to unlocked. The ShowItem below resets it, and a repeated event stays silent.
        if (_wasShownLocked && _currentItem!.IsUnlocked)
        {
            _audio.PlaySfx(_unlockSound);
            World.Effects.Play(_unlockEffect, Transform);
        }
        ShowItem(_currentItem!);
    }

    /// <summary>
    /// An item that is neither avatar nor frame is cast to a ball skin, so a new kind needs its own
    /// branch before the last.
    /// </summary>
    void BUTTON_Equip()
    {
        if (_currentItem is not { IsUnlocked: true } item) return;
        if (item is IPlayerAvatarItem avatar) _customizationService.EquipAvatar(avatar);
        else if (item is IPlayerFrameItem frame) _customizationService.EquipFrame(frame);
        else _customizationService.EquipBallsSkin((IBallsSkinItem)item);
        // This widget listens for unlocks, not for equipping, so the button needs this call to
        // turn to its equipped state.
        ShowItem(item);
    }

    void BUTTON_UnlockForDiamonds()
    {
        if (_currentItem is not { DiamondsUnlockCost: { } cost } item)
        {
            Log.Error("This item cannot be unlocked for diamonds");
            return;
        }
        item.TryUnlockForDiamonds(result =>
        {
            // Counted after the attempt: 500 needed and 320 at hand leave 180 to exchange. A
            // purchase that worked can also leave less than the price, so the unlocked state is
            // checked too.
            var shortfall = (long)(cost.GetRequiredAmount() - cost.GetAvailableAmount());
            if (!item.IsUnlocked && shortfall > 0) _panelService.Open<IDiamondsExchangePanel>(new DiamondsExchangePanelData(shortfall));
        }, Placement);
    }

    void BUTTON_UnlockForIap()
    {
        if (_currentItem is not { IAPUnlockCost: not null } item)
        {
            Log.Error("This item cannot be unlocked for IAP");
            return;
        }

        if (_shown is not { } shown) return;     // bought by the first half of a double click
        _offersAnalyticsService.TrackOfferClicked(shown);
        item.TryUnlockForIAP(result =>
        {
            // A late answer may find the widget closed, and then no panel is opened. Other results
            // open nothing here; an unlock arrives through UpdateUnlocked.
            if (IsActiveAndEnabled && result.Result is EPurchaseResult.Deferred or EPurchaseResult.PurchaseAlreadyInProgress)
                _panelService.Open<IDeferredPurchasePanel>(new UIDeferredPurchasePanelData(null, result.PurchaseId));
        }, shown);
    }

    void BUTTON_ShowUnlockConditionInfo()
    {
        var button = unlockConditionInfoButton.ScreenRect;
        _bubblePopupsService.ShowBlackTextBubble(_currentUnlockConditionText, button.Center with { Y = button.Top });
    }
}
