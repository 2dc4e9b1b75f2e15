/*
 * Hands the shop's packs to a fixed row of item views when shown, and stops their updates when
 * hidden.
 */
using Brimvale.Common.Currencies;
using Brimvale.UI.Panels;

namespace Brimvale.Features.CoinsShop;

public sealed class UICoinsShopPanel : UIPanel, ICoinsShopPanel
{
    /// <summary>In the order of the packs.</summary>
    List<UICoinsShopItem> _coinsShopItems = [];

    ICoinsShopService _shop;

    public override bool IsOrnament => true;

    void Initialize(ICoinsShopService coinsShopService) => _shop = coinsShopService;

    public override void OnShowStart()
    {
        var packs = _shop.GetCoinsShopItemServices();
        foreach (var (index, item) in _coinsShopItems.Index())
        {
            // Views without a pack are switched off, while packs beyond the number of views aren't
            // shown. Activation comes before SetData, which starts the updates.
            item.Object.SetActive(index < packs.Count);
            if (index < packs.Count) item.SetData(packs[index]);
        }
    }

    protected override void OnHideStart() => _coinsShopItems.ForEach(item => item.OnHide());
}
