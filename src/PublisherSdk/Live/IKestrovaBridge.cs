using Zarnok.Live.Core;
using Zarnok.Live.Offers;

namespace Zarnok.Live;

/// <summary>The way from live operations into a game's economy.</summary>
public interface IKestrovaBridge
{
    bool HasItemQuantity(string item, int amount = 1);
    void CurrencyDebit(string currency, int amount);

    /// <summary>The store's answer comes back through <see cref="KestrovaPurchaseManager"/>.</summary>
    void PurchaseIAP(string productId);

    /// <summary>Grants all of the transaction's rewards and says true, or none and false.</summary>
    bool RewardingMethod(Transaction transaction);

    /// <summary>A feature that the game refuses is dropped.</summary>
    bool ValidateFeature(IFeature feature);
}
