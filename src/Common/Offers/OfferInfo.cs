/*
 * Records what was offered to the player and whether it was bought, as a base for the offers that
 * also expire.
 */
using Brimvale.Common.Rewards;

namespace Brimvale.Common.Offers;

/// <summary>An offer that has been made to the player.</summary>
public interface IOfferInfo
{
    EOfferType GetOfferType();
    List<IReward> GetRewards();
    bool IsOfferPurchased();
    void SetIsPurchased(bool isPurchased);
}

public class OfferInfo(EOfferType offerType, List<IReward> rewards) : IOfferInfo
{
    public EOfferType OfferType = offerType;
    public List<IReward> Rewards = rewards;
    public bool IsPurchased;

    public EOfferType GetOfferType() => OfferType;
    /// <summary>
    /// Hands out the stored list itself, so a caller that changes it changes the offer.
    /// </summary>
    public List<IReward> GetRewards() => Rewards;
    public bool IsOfferPurchased() => IsPurchased;
    public void SetIsPurchased(bool isPurchased) => IsPurchased = isPurchased;
}
