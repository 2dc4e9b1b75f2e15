/*
 * Draws one slot of the guild shop and sells it for guild tokens. SetData stores the slot and
 * fills in the view, and the bulk panel calls it again on each refresh. Between refreshes only the
 * price colour follows the token balance. A click is checked here for stock and price before the
 * service is asked to buy, and OnPurchaseCompleted then reports the outcome.
 */
using Brimvale.Common.Costs;
using Brimvale.Common.Guild;
using Brimvale.Common.Haptics;
using Brimvale.Common.Localization;
using Brimvale.Common.PanelService;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Common.RewardsDisplay;
using Brimvale.UI.Notifications;

namespace Brimvale.UI.GuildShop;

/// <summary>One ware of the guild shop. Its badge says that it is free.</summary>
public sealed class UIGuildShopItem : NotificationProvider
{
    const float MessageSeconds = 1;

    UIRewardDisplay _rewardDisplay;
    SceneObject _freeLayout, _priceLayout, _soldOutLayout;
    CanvasGroup _fade;
    float _soldOutAlpha = 1;
    Text _priceText, _purchaseLimitText;
    StringWithTranslation _purchaseLimitFormat, _soldOutText, _notEnoughResText;

    IGuildShopService _guildShopService;
    IGuildTokensService _guildTokensService;
    IPanelService _panelService;
    IPopupTextMessageService _popupTextMessageService;
    IHapticService _hapticService;
    ILocalizationService _localizationService;
    /// <summary>
    /// Null until the first SetData; clicks and balance changes do nothing before that.
    /// </summary>
    IGuildShopSlotState? _slotState;

    void Construct(IGuildShopService guildShopService, IGuildTokensService guildTokensService, IPanelService panelService,
        IPopupTextMessageService popupTextMessageService, IHapticService hapticService, ILocalizationService localizationService)
    {
        (_guildShopService, _guildTokensService, _panelService) = (guildShopService, guildTokensService, panelService);
        (_popupTextMessageService, _hapticService, _localizationService) = (popupTextMessageService, hapticService, localizationService);
    }

    public void SetData(IGuildShopSlotState slotState)
    {
        // Stored before UpdateView, which colours the price from this field and would otherwise
        // judge the previous slot.
        _slotState = slotState;
        UpdateView(slotState);
        DisplayReward(slotState);
    }

    protected override void OnEnabled()
    {
        _guildTokensService.OnAmountChanged += HandleGuildTokensAmountChanged;
        // The balance may have changed while the view was disabled and not listening.
        UpdateAffordability();
    }

    protected override void OnDisabled() => _guildTokensService.OnAmountChanged -= HandleGuildTokensAmountChanged;

    void BUTTON_OnBuyClick()
    {
        // The second half of a double click may come before the reward covers the ware, and would buy another.
        if (_slotState is not { } slot || _panelService.IsOpen<IRewardPanel>()) return;
        // Stock comes before price, so a player short of tokens is still told that a sold-out ware
        // is gone.
        if (slot.IsSoldOut) Say(_soldOutText);
        else if (IsPriceAffordable(slot)) _guildShopService.TryPurchaseSlot(slot.SlotIndex, OnPurchaseCompleted);
        else Say(_notEnoughResText);
    }

    void OnPurchaseCompleted(PurchaseResult result, List<IRewardInfo> rewards)
    {
        // The service can still refuse after the check in the click handler, and any refusal is
        // reported as a lack of tokens.
        if (!result.HasSucceeded)
        {
            Say(_notEnoughResText);
            return;
        }
        _hapticService.TriggerLightImpact();
        // A purchase that brings no rewards ends with the haptic tap alone, as there is nothing to
        // show.
        if (rewards.Count > 0) _panelService.Open<IRewardPanel>(new UIRewardPanelData(rewards));
    }

    void Say(StringWithTranslation message) =>
        _popupTextMessageService.ShowMessage(_localizationService.GetTranslation(message), MessageSeconds);

    void UpdateView(IGuildShopSlotState slot)
    {
        // A price of zero or below counts as free.
        var isFree = slot.PriceInGuildTokens < 1;
        // Just one of the three layouts is on: sold out wins over both others, then free or
        // priced.
        _soldOutLayout.SetActive(slot.IsSoldOut);
        _freeLayout.SetActive(isFree && !slot.IsSoldOut);
        _priceLayout.SetActive(!isFree && !slot.IsSoldOut);
        _fade.Alpha = slot.IsSoldOut ? _soldOutAlpha : 1;
        _priceText.Value = $"<icon=guild-token> {slot.PriceInGuildTokens}";
        // Shows what is left out of the limit: with a limit of 5 and 2 bought, the text gets 3 and
        // 5.
        _purchaseLimitText.SetKey(_purchaseLimitFormat.Key, slot.PurchaseLimit - slot.PurchasedCount, slot.PurchaseLimit);
        UpdateAffordability();
        // The badge goes out once the free ware is sold out, since nothing is left to collect.
        SetNotificationActive(isFree && !slot.IsSoldOut);
    }

    void DisplayReward(IGuildShopSlotState slot)
    {
        // Without a preview the reward display isn't touched, and only the log tells of it.
        if (_guildShopService.TryGetSlotRewardPreview(slot, out var preview)) _rewardDisplay.Display(preview);
        else Log.Warning($"[UIGuildShopItem] Failed to get reward preview for slot {slot.SlotIndex}");
    }

    void HandleGuildTokensAmountChanged(long change) => UpdateAffordability();

    void UpdateAffordability()
    {
        if (_slotState is { } slot) _priceText.Color = IsPriceAffordable(slot) ? Color.White : TextPainter.DefaultLightRedColor;
    }

    /// <summary>
    /// Having exactly the price is enough: 50 tokens buy a ware for 50.
    /// </summary>
    bool IsPriceAffordable(IGuildShopSlotState slot) => _guildTokensService.GetAmount() >= slot.PriceInGuildTokens;
}
