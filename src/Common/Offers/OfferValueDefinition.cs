using Brimvale.Common.Definitions;
using Brimvale.Common.Localization;
using Brimvale.Engine.Definitions;

namespace Brimvale.Common.Offers;

public enum OfferValueDisplayMode { Multiplier, DiscountTier }

public enum DiscountTier { None = 0, Discount20 = 20, Discount40 = 40, Discount50 = 50, Discount60 = 60, Discount80 = 80 }

/// <summary>The badge that says how good an offer is.</summary>
public sealed class OfferValueDefinition : ScriptableObjectWithId
{
    public StringWithTranslation Name = StringWithTranslation.Empty;
    public float Value;
    public OfferValueDisplayMode DisplayMode;
    public DiscountTier DiscountTier;
}

/// <summary>The badges that a live offer can name.</summary>
public sealed class OfferValueDefinitionCatalog : Definition
{
    List<OfferValueDefinition> _definitions = [];

    public OfferValueDefinition? GetById(string id) => _definitions.Find(definition => definition.Id == id);
}
