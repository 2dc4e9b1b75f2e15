/*
 * Builds one section of the shop, with a card for each product, and shows or hides the cards as
 * products become usable or not. Init creates the cards and refreshes them; enabling the section
 * refreshes them again. The injected instantiator must be there before Init.
 */
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Zarnok.Live.Shop;
using Zarnok.Live.Utils;

namespace Zarnok.Live.Sample;

public sealed class ShopSectionUI : Component, IShopSection
{
    Text _sectionTitleTxt;
    SceneObject _productsContainer;
    Template<ProductUI> _singlePrefab;
    Template<ProductUI> _bundlePrefab;

    readonly List<ProductUI> _products = [];
    IInstantiator _instantiator;

    public void Init(
        ShopSections shopSection, Action showLoadingScreen, GameShop gameShop, Box scrollViewRect, SpriteDictionarySO spriteDictionary)
    {
        _sectionTitleTxt.ShowPlain(shopSection.name);
        foreach (var product in shopSection.products)
        {
            // Any size but SMALL gets the bundle card.
            _products.Add(_instantiator.Instantiate(product.size == Size.SMALL ? _singlePrefab : _bundlePrefab, _productsContainer));
            _products[^1].Init(product, gameShop, showLoadingScreen, scrollViewRect, spriteDictionary);
        }
        RefreshProducts();
    }

    public void RefreshProducts() => _products.ForEach(product => product.RefreshStatus());

    /// <summary>
    /// Before Init the list is empty, and this does nothing.
    /// </summary>
    protected override void OnEnabled() => RefreshProducts();

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;
}
