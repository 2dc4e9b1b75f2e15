using Brimvale.Engine.Definitions;

namespace Brimvale.Features.PopupOffers;

public sealed class PopupOfferConfig : Definition
{
    /// <summary>The most popups on the first visit to the hub in a run.</summary>
    int _offersCountOnStartup = 3;

    public int GetOffersCountOnStartup() => _offersCountOnStartup;
}
