/*
 * Supplies the catalogues of colour schemes and value definitions for live offers, set only at
 * initialization.
 */
using Brimvale.Common.Offers;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.KestrovaOffers;

public sealed class KestrovaConfig : Definition, IKestrovaConfig
{
    public OfferColorSchemeCatalog OfferColorSchemeCatalog { get; init; }
    public OfferValueDefinitionCatalog OfferValueDefinitionCatalog { get; init; }
}
