/*
 * Fills a shop card for one item: the base class sets up name, button and badge, then the reward's
 * item adds its picture, name and amount.
 */
using Brimvale.Engine.Interface;
using Zarnok.Live.Shop;
using Zarnok.Live.Utils;

namespace Zarnok.Live.Sample;

public sealed class ProductSingleUI : ProductUI
{
    Text rewardNameTxt;
    Text rewardAmountTxt;
    Image rewardImg;

    public override void Init(
        Product product, GameShop gameShop, Action showLoadingScreen, Box scrollViewRect, SpriteDictionarySO spriteDictionary)
    {
        base.Init(product, gameShop, showLoadingScreen, scrollViewRect, spriteDictionary);
        // The reward needs at least one item; later ones aren't shown.
        var item = product.reward.items[0];
        rewardImg.Sprite = spriteDictionary.GetSpriteById(item.name);
        rewardNameTxt.ShowPlain(item.name);
        rewardAmountTxt.Value = $"x{item.quantity}";
    }
}
