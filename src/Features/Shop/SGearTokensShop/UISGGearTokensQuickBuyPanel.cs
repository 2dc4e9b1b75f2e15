/*
 * Proposes one product to a player who is short of S-Gear tokens. Each show picks the one-time
 * offer or a pack, and the setup method for it fills the common view and leaves in _purchase the
 * call that buys it. The button closes the panel, reports the click and runs that call. A success
 * then opens the reward panel.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Localization;
using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;
using Brimvale.Common.Shop;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.SGearTokensShop;

/// <summary>Says how many tokens are missing, and proposes the running offer or else the pack that fits best.</summary>
public sealed class UISGGearTokensQuickBuyPanel : UIPanel<UISGGearTokensQuickBuyPanelData>, ISGGearTokensQuickBuyPanel
{
    const EAnalyticsPlacementType Placement = EAnalyticsPlacementType.s_gear_tokens_quick_buy;

    Text _deficitText, _productTitleText, _productAmountText;
    Color _highlightColor;
    Image _productIcon;
    UIButton _buyButton;

    /// <summary>A product that isn't listed takes the first picture.</summary>
    List<ProductIdAndSprite> _productIdAndSprites = [];

    ILocalizationService _texts;
    ISGearTokensShopService _shop;
    Container _container;
    IOfferAnalyticsDataFactory _offerData;
    IOffersAnalyticsService _analytics;
    /// <summary>
    /// The same data goes into the reports of the showing and the click and into the purchase, so
    /// that the three belong together. It is null until a product has been set up.
    /// </summary>
    OfferAnalyticsData? _shown;
    Action? _purchase;

    void Construct(ILocalizationService texts, ISGearTokensShopService shop, Container container, IOfferAnalyticsDataFactory offerData,
        IOffersAnalyticsService analytics) =>
        (_texts, _shop, _container, _offerData, _analytics) = (texts, shop, container, offerData, analytics);

    public override void OnShowStart()
    {
        var missing = _panelData.MissingAmount;
        var unit = _texts.GetTranslation(missing == 1 ? "gear.tokens.one" : "gear.tokens.many");
        _deficitText.SetKey("gear.tokens.missing", TextPainter.Paint(NumberFormatter.Format(missing), _highlightColor), unit);

        // A one-time offer goes first, whatever its amount. Otherwise, with packs of 100, 500 and
        // 1200, a lack of 300 picks 500 and a lack of 2000 picks 1200. The pick is null only if
        // the shop has no packs.
        if (_shop.TryGetSGearTokensOneTimeOfferServiceItem() is { } offer) SetupViewForOneTimeOffer(offer);
        else if (PickBestPack(missing) is { } pack) SetupViewForRegularIap(pack);
        else Log.Error("UISGTokensQuickBuyPanel: No S-Gear Tokens IAP items available");
    }

    /// <summary>The smallest that is enough, or else the largest.</summary>
    ISGearTokensShopServiceItem? PickBestPack(int missingAmount) =>
        _shop.SGearTokensShopServiceItems.Where(pack => pack.SGearTokensAmount >= missingAmount).MinBy(pack => pack.SGearTokensAmount)
        ?? _shop.SGearTokensShopServiceItems.MaxBy(pack => pack.SGearTokensAmount);

    void SetupViewForOneTimeOffer(ILimitedOneTimeOfferServiceItem offer)
    {
        var (config, shown) = (offer.GetOfferConfig(), _offerData.Create(offer, Placement));
        var first = config.GetRewards(_container)[0].GetPreview();
        // Only the first reward is looked at, so the offer needs at least one. If that isn't a
        // counted reward of S-Gear tokens, the amount shown is 0.
        var tokens = first is IAmountRewardInfo counted && first.GetRewardType() == ERewardType.SGearTokens ? (int)counted.GetAmount() : 0;
        SetupCommonView(config.GetIAPProductDefinition(), tokens, offer.GetCostInfo(), shown);
        // The lambda keeps this offer and its data, so the button needn't know whether it sells an
        // offer or a pack.
        _purchase = () => offer.TryPurchase(OnPurchaseResult, shown);
    }

    void SetupViewForRegularIap(ISGearTokensShopServiceItem pack)
    {
        var shown = pack.GetOfferDataForPlacement(Placement);
        SetupCommonView(pack.ProductDefinition, pack.SGearTokensAmount, pack.CostInfo, shown);
        _purchase = () => pack.TryPurchaseProduct(OnPurchaseResult, shown);
    }

    void SetupCommonView(IIAPProductDefinition product, int tokens, ICostInfo cost, OfferAnalyticsData shown)
    {
        var picture = _productIdAndSprites.Find(entry => entry.ProductId == product.GetProductIdBody());
        // With an empty list there is no first picture either, and the sprite becomes null.
        _productIcon.Sprite = (picture ?? _productIdAndSprites.FirstOrDefault())?.Sprite;
        _productTitleText.SetKey(product.GetName().Key);
        _productAmountText.Value = $"<icon=s-gear-token> {NumberFormatter.Format(tokens)}";
        _buyButton.Value = cost.GetCostTextWithIcon();
        _analytics.TrackOfferShown(_shown = shown);
    }

    void BUTTON_Purchase()
    {
        if (!IsOpened()) return;
        // The panel closes before the purchase starts, so the result arrives without it, and
        // OnPurchaseResult uses only the panel service.
        Close();
        if (_shown != null) _analytics.TrackOfferClicked(_shown);
        _purchase?.Invoke();
    }

    void OnPurchaseResult(RewardPurchaseResult result)
    {
        if (result.HasSucceeded) _panelService.Open<IRewardPanel>(new UIRewardPanelData(result.Rewards));
    }
}

public sealed class ProductIdAndSprite
{
    public string ProductId = "";
    public string Sprite = "";
}
