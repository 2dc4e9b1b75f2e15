using Brimvale.Engine.Definitions;

namespace Brimvale.Features.PopupOffers;

public sealed class PopupOfferConfig : Definition
{
    /// <summary>The most popups on the first visit to the hub in a run.</summary>
    int _offersCountOnStartup = 3;

    /// <summary>After one, so many battles bring none; the next is then another one. With 0 each battle may bring any.</summary>
    int _battlesBetweenOffers;

    public int GetOffersCountOnStartup() => _offersCountOnStartup;

    public int GetBattlesBetweenOffers() => _battlesBetweenOffers;
}
