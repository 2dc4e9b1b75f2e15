using Brimvale.Common.Costs;
using Brimvale.Common.Localization;

namespace Brimvale.Features.KestrovaOffers;

/// <summary>The product of a live offer that the store has no part in.</summary>
public sealed class KestrovaIapProductDefinition(
    string productIdBody, StringWithTranslation name, EIAPProductType productType, float fallbackPrice) : IIAPProductDefinition
{
    public string GetProductIdBody() => productIdBody;
    public StringWithTranslation GetName() => name;
    public EIAPProductType GetProductType() => productType;
    public float GetFallbackPrice() => fallbackPrice;
}
