/*
 * Fills the shelf of diamond packs and the monthly card each time the panel is shown. Packs meet
 * their items by position, whereas the card is looked up by its type among those of the growth
 * hub. Drawing and selling a pack is left to AUIStorePackItem.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Currencies;
using Brimvale.Common.GiftCards;
using Brimvale.Common.GrowthHub;
using Brimvale.UI.GiftCards;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Shop;

/// <summary>The shop's diamonds: the day's free ones, the diamond pass and the store's packs.</summary>
public sealed class UIDiamondsShopPanel : UIPanel
{
    /// <summary>In the order of the packs.</summary>
    List<UIDiamondsShopItem> _diamondsShopItems = [];

    AUIGiftCardItem _diamondsGiftCard;

    IDiamondsShopService _diamondsShopService;
    IGrowthHubService _growthHubService;

    public override bool IsOrnament => true;

    void Initialize(IDiamondsShopService diamondsShopService, IGrowthHubService growthHubService) =>
        (_diamondsShopService, _growthHubService) = (diamondsShopService, growthHubService);

    public override void OnShowStart()
    {
        // With 6 items and 4 packs, the last two items get null and Show hides them.
        foreach (var (index, item) in _diamondsShopItems.Index())
            item.SetData(_diamondsShopService.GetDiamondsShopServiceItems().ElementAtOrDefault(index));

        var pass = _growthHubService.GiftCardItems.FirstOrDefault(card => card.CardType == EGiftCardType.DiamondsMonthly);
        // A missing card only costs its own place: it is hidden and a warning is logged, while the
        // packs stay.
        _diamondsGiftCard.Object.SetActive(pass != null);
        if (pass != null) _diamondsGiftCard.Initialize(pass);
        else Log.Warning("Diamonds Monthly Gift Card Item not found in Growth Hub Service");
    }
}

public sealed class UIDiamondsShopItem : AUIStorePackItem
{
    protected override EAnalyticsPlacementType Placement => EAnalyticsPlacementType.diamond_shop;

    /// <summary>
    /// The fallbacks for a null pack are never drawn, because Show returns before it uses them.
    /// </summary>
    public void SetData(IDiamondsShopServiceItem? pack) => Show(pack, $"{pack?.GetDiamondsAmount()}", pack?.GetValueMultiplier() ?? 1);
}
