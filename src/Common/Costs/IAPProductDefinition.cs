/*
 * Describes a store product through getters alone, so users can't alter it. A field left unset
 * keeps its default: the type reads Consumable, the enum's first value, and the price 0.
 */
using Brimvale.Common.Localization;
using Brimvale.Engine.Definitions;

namespace Brimvale.Common.Costs;

public sealed class IAPProductDefinition : Definition, IIAPProductDefinition
{
    string _productIdBody = "";
    StringWithTranslation _name = StringWithTranslation.Empty;
    EIAPProductType _productType;
    float _fallbackPrice;

    public string GetProductIdBody() => _productIdBody;
    public StringWithTranslation GetName() => _name;
    public EIAPProductType GetProductType() => _productType;
    public float GetFallbackPrice() => _fallbackPrice;
}
