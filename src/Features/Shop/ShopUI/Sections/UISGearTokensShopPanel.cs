/*
 * Fills the shelf of S-Gear tokens on each show, pairing packs and items by position. The items
 * pass their pack to AUIStorePackItem, which draws and sells it.
 */
using Brimvale.Common.Shop;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Shop;

public sealed class UISGearTokensShopPanel : UIPanel
{
    /// <summary>In the order of the packs.</summary>
    List<UISGearTokensShopItem> _tokensShopItems = [];

    ISGearTokensShopService _sGearTokensShopService;

    public override bool IsOrnament => true;

    void Construct(ISGearTokensShopService shop) => _sGearTokensShopService = shop;

    public override void OnShowStart()
    {
        // An item beyond the last pack gets null, and Show takes it off the shelf.
        foreach (var (index, item) in _tokensShopItems.Index())
            item.SetData(_sGearTokensShopService.SGearTokensShopServiceItems.ElementAtOrDefault(index));
    }
}

public sealed class UISGearTokensShopItem : AUIStorePackItem
{
    public void SetData(ISGearTokensShopServiceItem? pack) => Show(pack, $"{pack?.SGearTokensAmount}", pack?.ValueMultiplier ?? 1);
}
