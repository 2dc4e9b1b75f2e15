using Brimvale.Common.Rewards;

namespace Brimvale.Common.Offers;

/// <summary>The comfort offered to a player who keeps losing a chapter.</summary>
public interface IFomoOffersService
{
    bool ShouldShowFomoOffer();

    /// <summary>Rolls an offer and fits it to a hero who can still grow; none while none is due.</summary>
    IFomoOfferServiceItem? GetFomoOffer();

    void OnOfferShown();
}

public interface IFomoOfferServiceItem : IOfferServiceItem
{
    IFomoOfferConfig GetOfferConfig();

    List<IReward> GetRewards();
}

public interface IFomoOfferConfig : IOfferConfig;
