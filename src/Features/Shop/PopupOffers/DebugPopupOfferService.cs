/*
 * Answers each question as if no popup were left to show, and ignores what it is told.
 */
using Brimvale.Common.Offers;

namespace Brimvale.Features.PopupOffers;

/// <summary>Nothing ever pops up: for a start with the debug services.</summary>
public sealed class DebugPopupOfferService : IPopupOfferService
{
    public EPopupOfferType GetPopupOfferTypeToShow() => EPopupOfferType.None;

    public EOfferType GetOfferTypeToShow() => EOfferType.NotSet;

    public int GetStartupOffersCountRevamp() => 0;

    /// <summary>
    /// True, so that callers take the startup popups as finished.
    /// </summary>
    public bool HasShownStartupOffersRevamp() => true;

    public void NotifyMainMenuEntered() { }

    public void RegisterOfferShown() { }

    public void MarkNonStartupOffersAsShown() { }
}
