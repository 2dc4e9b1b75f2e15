namespace Brimvale.Common.Offers;

/// <summary>A live offer's description, with the limits that only live offers have.</summary>
public interface IKestrovaOfferConfig : IOfferConfig
{
    int GetDailyPurchaseLimit();

    /// <summary>Empty for none; so is the random group.</summary>
    string GetPurchaseGroupId();

    int GetGlobalPurchaseGroupLimit();
    string GetRandomGroupId();
    string GetOfferId();
}

/// <summary>What the tags of live offers can name.</summary>
public interface IKestrovaConfig
{
    OfferColorSchemeCatalog OfferColorSchemeCatalog { get; }
    OfferValueDefinitionCatalog OfferValueDefinitionCatalog { get; }
}
