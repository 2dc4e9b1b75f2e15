/*
 * Offers a single diamond pack to a player who needs a given number of diamonds. OnShowStart picks
 * the pack, fills in the widgets and reports the offer as shown; the buy button closes the panel
 * and starts the store purchase. The callbacks in the panel data tell the opener how it ended: by
 * the cross, or after the purchase has run its course.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Purchases;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Exchange;

public sealed class DiamondsExchangePanel : UIPanel<DiamondsExchangePanelData>, IDiamondsExchangePanel
{
    const int ShortenedFrom = 50_000;

    Text DeficitDiamondsText, ShopItemText, _amountText;
    Image ShopItemIcon;
    UIButton _buyButton;

    Color HighlightColor;
    List<DiamondProductIdAndSprite> _diamondProductIdAndSprites = [];

    IDiamondsShopService _shop;
    IOffersAnalyticsService _analytics;
    IDiamondsShopServiceItem _diamondsShopServiceItem;
    OfferAnalyticsData _offer;
    bool _wasPurchaseStarted;

    void Construct(IDiamondsShopService shop, IOffersAnalyticsService analytics) => (_shop, _analytics) = (shop, analytics);

    public override void OnShowStart()
    {
        var packs = _shop.GetDiamondsShopServiceItems();
        var needed = _panelData.DiamondAmountNeeded;
        // Takes the first pack in list order that covers the need, or else the last one. With
        // packs of 80, 500 and 1200, a need of 300 gives 500, and a need of 5000 gives 1200. The
        // list must not be empty.
        var pack = _diamondsShopServiceItem = packs.FirstOrDefault(item => item.GetDiamondsAmount() >= needed) ?? packs[^1];
        var productId = pack.GetProductDefinition().GetProductIdBody();
        DeficitDiamondsText.SetKey("exchange.diamonds", TextPainter.Paint(NumberFormatter.Format(needed, ShortenedFrom), HighlightColor));
        // A product without a row in the table leaves the icon with no sprite.
        ShopItemIcon.Sprite = _diamondProductIdAndSprites.Find(row => row.ProductId == productId)?.Sprite;
        ShopItemText.SetKey(pack.GetProductDefinition().GetName().Key);
        _amountText.Value = $"<icon=icon-diamond> {NumberFormatter.Format(pack.GetDiamondsAmount(), ShortenedFrom)}";
        _buyButton.Value = pack.GetCostInfo().GetCostTextWithIcon();
        // Kept so that the click and the purchase report the same offer data as the showing.
        _analytics.TrackOfferShown(_offer = pack.GetOfferDataForPlacement(_panelData.PlacementType));
    }

    protected override void OnHideEnd()
    {
        _panelData.OnHideEnd?.Invoke();
        if (!_wasPurchaseStarted) _panelData.OnCloseWithCross?.Invoke();
    }

    void BUTTON_Buy()
    {
        if (!IsOpened()) return;

        // Set before Close, so that OnHideEnd doesn't take this closing for a press on the cross.
        _wasPurchaseStarted = true;
        _analytics.TrackOfferClicked(_offer);
        Close();
        _diamondsShopServiceItem.TryPurchaseProduct(OnPurchaseResult, _offer);
    }

    /// <summary>
    /// OnRewardsPanelHideEnd is passed on to the reward panel or the deferred purchase panel when
    /// one of them opens. After a plain failure no panel follows, so it is called at once.
    /// </summary>
    void OnPurchaseResult(RewardPurchaseResult result)
    {
        var onDone = _panelData.OnRewardsPanelHideEnd;
        if (result.HasSucceeded) _panelService.Open<IRewardPanel>(new UIRewardPanelData(result.Rewards, onDone));
        else if (result.Result == EPurchaseResult.Failure) onDone?.Invoke();
        else _panelService.Open<IDeferredPurchasePanel>(new UIDeferredPurchasePanelData(onDone, result.PurchaseId));
    }
}

public sealed class DiamondProductIdAndSprite
{
    public string ProductId = "", Sprite = "";
}
