/*
 * Matches packs to the shelf's items by joker type, not by position. An item without a pack of its
 * type gets null and is hidden by Show. A type without an item is logged as an error, since its
 * packs would go unseen.
 */
using Brimvale.Common.Jokers;
using Brimvale.Common.Shop;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Shop;

public sealed class UIJokerPacksShopPanel : UIPanel
{
    List<UIJokerPacksShopItem> _jokerPacksShopItems = [];

    IJokerPacksShopService _jokerPacksShopService;

    public override bool IsOrnament => true;

    void Construct(IJokerPacksShopService shop) => _jokerPacksShopService = shop;

    public override void OnShowStart()
    {
        var packs = _jokerPacksShopService.JokerPacksShopServiceItems;
        // If several packs share a type, the last one is shown.
        foreach (var item in _jokerPacksShopItems) item.SetData(packs.LastOrDefault(pack => pack.GetJokerType() == item.JokerType));

        // Except drops duplicates, so a type is logged once however many packs it has.
        foreach (var type in packs.Select(pack => pack.GetJokerType()).Except(_jokerPacksShopItems.Select(item => item.JokerType)))
            Log.Error($"No UI item found for joker type {type}");
    }
}

public sealed class UIJokerPacksShopItem : AUIStorePackItem
{
    /// <summary>The kind that its picture shows.</summary>
    public JokerType JokerType { get; init; }

    public void SetData(IJokerPacksShopServiceItem? pack) => Show(pack, $"x{pack?.Amount}");
}
