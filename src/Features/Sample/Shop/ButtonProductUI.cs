/*
 * Shows the part of a button that suits a product's price type, and starts a purchase when that
 * type is real money. The other types get a fixed text and a dimmed button without a handler from
 * here.
 */
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;
using Zarnok.Live.Analytics;
using Zarnok.Live.Shop;

namespace Zarnok.Live.Sample;

/// <summary>A product's price. Only real money buys here; what the other two prices do is for a game to add.</summary>
public sealed class ButtonProductUI : Component
{
    UIButton _button;
    SceneObject _iapGO;
    SceneObject _adsGO;
    SceneObject _softGO;
    Text _iapTxt;
    Text _adsTxt;
    Text _softTxt;

    Pemberkit _pemberkit;
    AnalyticsTracker _tracker;

    public void Init(Product product, Action? showLoadingScreen, GameShop gameShop)
    {
        // Lowered in an invariant way, so that "IAP" and "iap" match under any system language.
        var type = product.price.type.ToLowerInvariant();
        _iapGO.SetActive(type == "iap");
        _adsGO.SetActive(type == "ads");
        _softGO.SetActive(type == "soft");
        (_adsTxt.Value, _softTxt.Value) = ("Watch Ad", "SOFT");
        _button.Dimmed = type != "iap";
        if (type != "iap") return;
        var productId = product.price.GetProductIAPId();
        _iapTxt.Value = _pemberkit.GetLocalizedProductPrice(productId);
        // Every call adds a handler, so Init is meant to run once for each button.
        _button.Click += PurchaseIAP;

        void PurchaseIAP()
        {
            _tracker.TrackShopProductClicked(gameShop, product);
            // The loading screen is up before the purchase starts, so that a result that comes at
            // once can still take it down.
            showLoadingScreen?.Invoke();
            _pemberkit.Purchase(productId);
        }
    }

    void Construct(Pemberkit pemberkit, LiveContext context) => (_pemberkit, _tracker) = (pemberkit, context.Tracker);
}
