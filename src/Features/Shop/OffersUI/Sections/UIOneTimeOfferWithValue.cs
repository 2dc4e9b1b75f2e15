using Brimvale.Common.Offers;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Offers;

/// <summary>A bundle's card that also says in words what it is worth.</summary>
public class UIOneTimeOfferWithValue : UIOneTimeOffer
{
    /// <summary>For an offer that has none of its own.</summary>
    OfferValueDefinition? offerValueDefinition;

    Text valueText;

    protected virtual OfferValueDefinition? StatedWorth => Worth ?? offerValueDefinition;

    public override void Initialize(IOneTimeOfferServiceItem offer)
    {
        base.Initialize(offer);
        valueText.Value = StatedWorth is { } worth ? _localizationService.GetTranslation(worth.Name, NumberOf(worth)) : "";
    }

    protected virtual float NumberOf(OfferValueDefinition worth) => OfferPrices.NumberOf(worth);
}
