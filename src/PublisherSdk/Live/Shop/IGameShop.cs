using Brimvale.Engine.Interface;

namespace Zarnok.Live.Shop;

/// <summary>A screen that shows the live shop.</summary>
public interface IGameShop
{
    void Init();
    void OpenShop(string sourceId, string sourceName);
}

public interface IShopSection
{
    /// <param name="scrollViewRect">The view in which a product counts as shown.</param>
    void Init(
        ShopSections shopSection, Action showLoadingScreen, GameShop gameShop, Box scrollViewRect, SpriteDictionarySO spriteDictionary);
}
