/*
 * Fills a fixed set of shop slots with the skeleton key packs on sale, pairing slot and pack by
 * position each time the panel starts to show.
 */
using Brimvale.Common.Shop;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Shop;

public sealed class UISkeletonKeysShopPanel : UIPanel
{
    /// <summary>In the order of the packs.</summary>
    List<UISkeletonKeysShopItem> _items = [];

    ISkeletonKeysShopService _skeletonKeysShopService;

    public override bool IsOrnament => true;

    void Construct(ISkeletonKeysShopService shop) => _skeletonKeysShopService = shop;

    public override void OnShowStart()
    {
        // A slot beyond the last pack is handed null, since ElementAtOrDefault does not throw.
        foreach (var (index, item) in _items.Index())
            item.SetData(_skeletonKeysShopService.SkeletonKeysShopServiceItems.ElementAtOrDefault(index));
    }
}

public sealed class UISkeletonKeysShopItem : AUIStorePackItem
{
    public void SetData(ISkeletonKeysShopServiceItem? pack) => Show(pack, $"x{pack?.Amount}");
}
