using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.PanelService;
using Brimvale.Common.Purchases;
using Brimvale.Common.Rewards;
using Brimvale.Common.Shop;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Shop;

/// <summary>A pack of the store on a shelf: its name, amount and price, and the buying of it.</summary>
public abstract class AUIStorePackItem : Component
{
    Text _priceText, _amountText, _packNameText, _valueText;
    SceneObject _valueLayout;

    /// <summary>The key of a text whose {0} is by how many per cent the pack is a better buy than the smallest.</summary>
    string _valueTextTemplate = "";

    IPanelService _panelService;
    IOffersAnalyticsService _offersAnalyticsService;
    IStorePack? _pack;
    OfferAnalyticsData _shown;

    protected virtual EAnalyticsPlacementType Placement => EAnalyticsPlacementType.shop;

    void Construct(IPanelService panelService, IOffersAnalyticsService offersAnalyticsService) =>
        (_panelService, _offersAnalyticsService) = (panelService, offersAnalyticsService);

    /// <summary>Without a pack, its place on the shelf goes.</summary>
    protected void Show(IStorePack? pack, string amount, float valueMultiplier = 1)
    {
        _pack = pack;
        Object.SetActive(pack != null);
        if (pack == null) return;

        _priceText.Value = pack.CostInfo.GetCostTextWithIcon();
        _amountText.Value = amount;
        _packNameText.Key = pack.ProductDefinition.GetName().Key;
        var percentMore = (int)MathF.Round((valueMultiplier - 1) * 100);
        _valueLayout.SetActive(percentMore > 0);
        _valueText.SetKey(_valueTextTemplate, percentMore);
        _offersAnalyticsService.TrackOfferShown(_shown = pack.GetOfferDataForPlacement(Placement));
    }

    protected void BUTTON_Purchase()
    {
        if (_pack == null) return;

        _offersAnalyticsService.TrackOfferClicked(_shown);
        _pack.TryPurchaseProduct(OnPurchaseResult, _shown);
    }

    void OnPurchaseResult(RewardPurchaseResult result)
    {
        if (IsDestroyed || result.Result == EPurchaseResult.Failure) return;

        if (result.HasSucceeded) _panelService.Open<IRewardPanel>(new UIRewardPanelData(result.Rewards));
        else _panelService.Open<IDeferredPurchasePanel>(new UIDeferredPurchasePanelData(null, result.PurchaseId));
    }
}
