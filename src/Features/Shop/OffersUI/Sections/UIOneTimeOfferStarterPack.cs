using Brimvale.Common.Offers;

namespace Brimvale.UI.Offers;

/// <summary>The starter's card, whose template may state a worth of its own.</summary>
public sealed class UIOneTimeOfferStarterPack : UIOneTimeOfferWithValue
{
    OfferValueDefinition? offerValueDefinitionRevamp;

    protected override OfferValueDefinition? StatedWorth => offerValueDefinitionRevamp ?? Worth;
}
