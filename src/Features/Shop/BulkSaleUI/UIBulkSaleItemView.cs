/*
 * Shows one sale item as purchased, free, discounted or regular, and lets the player buy it.
 * SetData binds the item, and UpdateDiscount picks the state, from which Show switches the layouts
 * and the badge. A click goes to the item's TryPurchase; success opens the reward panel, whose
 * data carries the owner's callback, while failure may lead to an offer to exchange currency.
 */
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Gear;
using Brimvale.Common.Haptics;
using Brimvale.Common.Localization;
using Brimvale.Common.PanelService;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Common.Rewards;
using Brimvale.Common.Shop;
using Brimvale.Engine.Interface;
using Brimvale.UI.Common.RewardsDisplay;
using Brimvale.UI.Notifications;

namespace Brimvale.UI.BulkSale;

/// <summary>One stall of the bazaar. Its badge says that it is free.</summary>
public sealed class UIBulkSaleItemView : NotificationProvider
{
    const float MessageSeconds = 1;

    UIBulkSaleDiscountStickerBehaviour _discountSticker;
    UIBulkSalePriceDisplay _bulkSalePriceDisplay;
    List<SceneObject> _freeLayout = [];
    SceneObject _purchasedLayout, _unpurchasedLayout;
    UIRewardDisplay _rewardDisplay;
    RewardLooks _looks;
    Text _nameText;
    string _alreadyPurchasedString = "";

    IPanelService _panels;
    IPopupTextMessageService _messages;
    ILocalizationService _texts;
    IHapticService _haptics;
    ICoinsService _coins;
    IDiamondsService _diamonds;
    ICurrencyConversionService _conversion;
    IRewardsService _rewards;
    IGearService _gear;
    IBulkSaleServiceItem _item;
    Action _onPurchaseSuccess;

    enum SaleItemState { Purchased, Free, Discounted, Regular }

    void Construct(IPanelService panels, IPopupTextMessageService messages, ILocalizationService texts, IHapticService haptics,
        IGearService gear) => (_panels, _messages, _texts, _haptics, _gear) = (panels, messages, texts, haptics, gear);

    void Initialize(ICoinsService coins, IDiamondsService diamonds, ICurrencyConversionService conversion, IRewardsService rewards) =>
        (_coins, _diamonds, _conversion, _rewards) = (coins, diamonds, conversion, rewards);

    /// <param name="onPurchaseSuccess">Called when the player has seen what they bought.</param>
    public void SetData(IBulkSaleServiceItem item, int discount, Action onPurchaseSuccess)
    {
        (_item, _onPurchaseSuccess) = (item, onPurchaseSuccess);
        // This reads _item, so the item has to be set first.
        UpdateDiscount(discount);
        var preview = item.GetReward().GetPreview();
        _rewardDisplay.Display(preview);
        _nameText.Key = NameKeyOf(preview);
    }

    public void UpdateDiscount(int discount)
    {
        // The order matters: a free item already taken counts as purchased and loses its badge,
        // and a free one ignores the discount.
        var state = _item.IsPurchased() ? SaleItemState.Purchased
            : _item.IsFree() ? SaleItemState.Free
            : discount > 0 ? SaleItemState.Discounted
            : SaleItemState.Regular;
        // The sticker must be switched on before it gets its number, since it plays its animation
        // only while active in the hierarchy.
        Show(state);
        if (state == SaleItemState.Discounted) _discountSticker.UpdateDiscount(discount);
        _bulkSalePriceDisplay.SetPrice(_item.GetInitialPrice(), _item.GetDiscountedPrice(), _item.GetCurrencyType());
    }

    /// <summary>
    /// Gear takes its name from its own definition, and other goods from their looks. The result is
    /// null when no match is found.
    /// </summary>
    string? NameKeyOf(IRewardInfo goods) => goods is ISpecificGearRewardInfo piece
        ? _gear.RegularGearDefinitions.FirstOrDefault(gear => gear.GetDefinitionId() == piece.GetGearDefinitionId())?.Name
        : _looks.Find(goods)?.Name.Key;

    /// <summary>
    /// Each part is set in every state, so a view can go from any state to any other without
    /// leftovers.
    /// </summary>
    void Show(SaleItemState state)
    {
        _purchasedLayout.SetActive(state == SaleItemState.Purchased);
        _unpurchasedLayout.SetActive(state != SaleItemState.Purchased);
        foreach (var part in _freeLayout) part.SetActive(state == SaleItemState.Free);
        _bulkSalePriceDisplay.Object.SetActive(state is SaleItemState.Discounted or SaleItemState.Regular);
        _discountSticker.Object.SetActive(state == SaleItemState.Discounted);
        SetNotificationActive(state == SaleItemState.Free);
    }

    void BUTTON_Buy()
    {
        // The second half of a double click may come before the reward covers the stall, which by then may hold new goods.
        if (_panels.IsOpen<IRewardPanel>()) return;

        if (_item.IsPurchased()) _messages.ShowMessage(_texts.GetTranslation(_alreadyPurchasedString), MessageSeconds);
        else _item.TryPurchase(OnPurchase);
    }

    /// <summary>
    /// Answers TryPurchase. The item is drawn as sold right away, but the other stalls are told of
    /// a new discount only by the callback given to the reward panel.
    /// </summary>
    void OnPurchase(PurchaseResult result, List<IRewardInfo> granted)
    {
        if (!result.HasSucceeded)
        {
            HandlePurchaseFailure();
            return;
        }

        Show(SaleItemState.Purchased);
        _panels.Open<IRewardPanel>(new UIRewardPanelData(granted, _onPurchaseSuccess));
        _haptics.TriggerLightImpact();
    }

    /// <summary>Missing coins are offered for diamonds, and missing diamonds for money.</summary>
    void HandlePurchaseFailure()
    {
        // Right as it stands for a price in diamonds; for a price in coins it is replaced below by
        // what the missing coins cost.
        var priceInDiamonds = _item.GetDiscountedPrice();
        if (_item.GetCurrencyType() == GenericBulkSaleCurrencyType.Coins)
        {
            var deficit = _item.GetDiscountedPrice() - _coins.GetAmount();
            // With enough coins the purchase failed for another reason, and no exchange would
            // help.
            if (deficit <= 0) return;

            // Say the price is 500 coins and 300 are held: 200 are missing. If those convert to 20
            // diamonds, a player with 20 or more is offered the exchange, and one with 5 falls
            // through to the offer of 15 diamonds below.
            priceInDiamonds = _conversion.GetDiamondsForCoinsAmount(deficit);
            if (priceInDiamonds <= _diamonds.GetAmount())
                _panels.Open<ICurrencyExchangePanel>(new CurrencyExchangePanelData([_rewards.CreateCoinsReward(deficit)]));
        }

        // Skipped after a coin exchange was offered, because the diamonds sufficed there, so at
        // most one panel opens. A free item has price 0 and opens none.
        if (priceInDiamonds > _diamonds.GetAmount())
            _panels.Open<IDiamondsExchangePanel>(new DiamondsExchangePanelData(priceInDiamonds - _diamonds.GetAmount()));
    }
}
