/*
 * Shows a shop product that holds several rewards, adding a small view with picture and amount for
 * each item.
 */
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Zarnok.Live.Shop;

namespace Zarnok.Live.Sample;

public sealed class ProductBundleUI : ProductUI
{
    SceneObject rewardsContainer;
    Template<ProductRewardUI> rewardPrefab;

    IInstantiator _instantiator;

    public override void Init(
        Product product, GameShop gameShop, Action showLoadingScreen, Box scrollViewRect, SpriteDictionarySO spriteDictionary)
    {
        // The base class sets up what products have in common; the rewards are added to the
        // container afterwards. Nothing here clears it, so a second call would add them again.
        base.Init(product, gameShop, showLoadingScreen, scrollViewRect, spriteDictionary);
        foreach (var item in product.reward.items)
            _instantiator.Instantiate(rewardPrefab, rewardsContainer).Init(item.name, item.quantity, spriteDictionary);
    }

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;
}

public sealed class ProductRewardUI : Component
{
    Text amountTxt;
    Image icon;

    public void Init(string item, int quantity, SpriteDictionarySO spriteDictionarySo)
    {
        amountTxt.Value = $"x{quantity}";
        // The picture is looked up by the item's name, which therefore has to be its id in the
        // sprite dictionary.
        icon.Sprite = spriteDictionarySo.GetSpriteById(item);
    }
}
