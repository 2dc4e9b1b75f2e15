/*
 * Holds the diamond packs sold for money and the amounts given for each day's videos, both read by
 * the diamonds shop service.
 */
using Brimvale.Common.Costs;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.DiamondsShop;

public sealed class DiamondsShopConfig : Definition
{
    List<DiamondsShopItemConfig> _productConfigs = [];
    /// <summary>
    /// Its length is also the daily limit: with 5, 3 and 2 there are three videos a day, and an
    /// empty list allows none.
    /// </summary>
    List<int> _dailyFreeDiamondsAmounts = [];

    /// <summary>From the smallest pack to the largest.</summary>
    public IReadOnlyList<DiamondsShopItemConfig> GetProductConfings() => _productConfigs;

    /// <summary>What the first, second... video of a day gives.</summary>
    public IReadOnlyList<int> GetDailyFreeDiamondsAmounts() => _dailyFreeDiamondsAmounts;
}

public sealed class DiamondsShopItemConfig
{
    IAPProductDefinition _product;
    float _valueMultiplier;
    int _diamondsAmount;

    public IIAPProductDefinition GetProduct() => _product;
    public float GetValueMultiplier() => _valueMultiplier;
    public int GetDiamondsAmountRevamp() => _diamondsAmount;
}
