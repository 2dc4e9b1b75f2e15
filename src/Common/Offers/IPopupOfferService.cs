namespace Brimvale.Common.Offers;

public enum EPopupOfferType
{
    None = 0,
    SeasonPass = 1,
    LimitedTimeOffer = 2,
    OneTimeOffer = 3,
    LimitedOneTimeOffer = 4,
    SpecialDaysEvent = 5,
    Fomo = 7,
    BountyRoad = 8,
}

/// <summary>Chooses what pops up in the hub: a series on the first visit of a run, and one offer after a battle.</summary>
public interface IPopupOfferService
{
    EPopupOfferType GetPopupOfferTypeToShow();

    /// <summary><see cref="EOfferType.NotSet"/> for a popup that is no offer.</summary>
    EOfferType GetOfferTypeToShow();

    int GetStartupOffersCountRevamp();

    bool HasShownStartupOffersRevamp();

    /// <summary>Makes the choice for this arrival.</summary>
    void NotifyMainMenuEntered();

    /// <summary>The player has seen the chosen popup, or another offer after a battle: the next one has to wait.</summary>
    void RegisterOfferShown();

    /// <summary>Ends the choice that followed a battle.</summary>
    void MarkNonStartupOffersAsShown();
}
