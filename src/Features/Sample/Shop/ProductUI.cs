using Brimvale.Engine.Interface;
using Zarnok.Live.Analytics;
using Zarnok.Live.Shop;
using Zarnok.Live.Utils;

namespace Zarnok.Live.Sample;

/// <summary>A product in the shop. It is reported once for each showing of the screen, when it first comes into view.</summary>
public abstract class ProductUI : Component
{
    Text productNameTxt;
    ButtonProductUI buttonProductUI;
    Text badgeTxt;

    Product? _product;
    GameShop _gameShop;
    Box _scrollViewRect;
    bool _isVisible;
    AnalyticsTracker _tracker;

    public virtual void Init(
        Product product, GameShop gameShop, Action showLoadingScreen, Box scrollViewRect, SpriteDictionarySO spriteDictionary)
    {
        (_product, _gameShop, _scrollViewRect, Object.Name) = (product, gameShop, scrollViewRect, product.id);
        productNameTxt.ShowPlain(product.name);
        buttonProductUI.Init(product, showLoadingScreen, gameShop);
        badgeTxt.ShowPlain(product.tags.FirstOrDefault());
        badgeTxt.Object.Parent!.SetActive(badgeTxt.Value != "");
    }

    public void RefreshStatus() => Object.SetActive(_product?.CanUse() == true);

    // Looking in every frame also catches the product that moves up because another has gone.
    protected override void OnLateUpdate()
    {
        if (!_isVisible && _product != null) TryToTrackProductShown(_product);
    }

    protected override void OnDisabled() => _isVisible = false;

    void Construct(LiveContext context) => _tracker = context.Tracker;

    void TryToTrackProductShown(Product product)
    {
        World.Interface.UpdateLayout();
        _isVisible = IsVisible();
        if (_isVisible) _tracker.TrackShopProductShown(_gameShop, product);
    }

    bool IsVisible()
    {
        var (own, view) = (GetComponent<Box>()!.ScreenRect, _scrollViewRect.ScreenRect);
        return own.Top < view.Bottom && own.Bottom > view.Top && own.Right > view.Left && own.Left < view.Right;
    }
}
