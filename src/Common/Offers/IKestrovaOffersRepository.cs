using Brimvale.Common.Data;

namespace Brimvale.Common.Offers;

/// <summary>How often live offers were bought, and which offer of each random group is the player's.</summary>
public interface IKestrovaOffersRepository : IDataRepository
{
    /// <summary>Since local midnight.</summary>
    int GetDailyPurchaseCount(string offerId);

    int GetGlobalPurchaseCount(string purchaseGroupId);
    void RecordPurchase(string offerId, string purchaseGroupId);

    /// <summary>Null if none was chosen, or the choice has ended.</summary>
    string? GetSelectedOfferIdForRandomGroup(string randomGroupId);

    void SetSelectedOfferForRandomGroup(string randomGroupId, string offerId, DateTime expirationDateUtc);
}
