/*
 * Lists the packs of S-Gear tokens, from which the shop service makes one item each, in the same
 * order.
 */
using Brimvale.Common.Costs;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.SGearTokensShop;

public sealed class SGearTokenShopConfig : Definition
{
    List<SGearTokenShopItemConfig> _sGearTokenShopItems = [];

    public IReadOnlyList<SGearTokenShopItemConfig> SGearTokenShopItems => _sGearTokenShopItems;
}

public sealed class SGearTokenShopItemConfig
{
    IAPProductDefinition _iapProductDefinition;
    int _sGearTokensAmount;
    /// <summary>
    /// The shelf shows (multiplier - 1) * 100 per cent: 1.25 gives 25, and 1 hides the label.
    /// </summary>
    float _valueMultiplier = 1;

    public IIAPProductDefinition IAPProductDefinition => _iapProductDefinition;
    public int SGearTokensAmount => _sGearTokensAmount;
    public float ValueMultiplier => _valueMultiplier;
}
