/*
 * Writes the prices once in SetPrice, then compares the remembered price with the player's balance
 * in every late update to choose the colour.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.Shop;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.BulkSale;

/// <summary>A stall's price, reddish while the player can't pay it, and the price before the discount.</summary>
public sealed class UIBulkSalePriceDisplay : Component
{
    Text _initialPriceText, _actualPriceText;
    string _coinPriceTag = "<icon=icon-coin> ", _diamondPriceTag = "<icon=icon-diamond> ";

    ICoinsService _coins;
    IDiamondsService _diamonds;
    long _price;
    bool _isInCoins;

    void Construct(ICoinsService coins, IDiamondsService diamonds) => (_coins, _diamonds) = (coins, diamonds);

    public void SetPrice(long initialPrice, long actualPrice, GenericBulkSaleCurrencyType currencyType)
    {
        (_price, _isInCoins) = (actualPrice, currencyType == GenericBulkSaleCurrencyType.Coins);
        // The old price shows only if it differs. An initial price of 1 stays 1 after a discount,
        // so it isn't shown twice.
        _initialPriceText.Object.SetActive(initialPrice != actualPrice);
        _initialPriceText.Value = $"{initialPrice}";
        _actualPriceText.Value = (_isInCoins ? _coinPriceTag : _diamondPriceTag) + actualPrice;
    }

    /// <summary>
    /// Reading the balance each frame lets the colour follow money gained or spent elsewhere, with
    /// no event needed.
    /// </summary>
    protected override void OnLateUpdate()
    {
        var held = _isInCoins ? _coins.GetAmount() : _diamonds.GetAmount();
        _actualPriceText.Color = held >= _price ? Color.White : TextPainter.DefaultLightRedColor;
    }
}
