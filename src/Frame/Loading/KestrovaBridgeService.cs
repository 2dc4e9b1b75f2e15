using Zarnok.Live;
using Zarnok.Live.Core;
using Zarnok.Live.Offers;

namespace Brimvale.Features.Loading;

/// <summary>Accepts every live offer, no more: the game sells them through its own items, not through transactions.</summary>
public sealed class KestrovaBridgeService(ILog log) : IKestrovaBridge
{
    public bool HasItemQuantity(string item, int amount = 1)
    {
        log.Error("HasItemQuantity not implemented yet");
        return false;
    }

    public void CurrencyDebit(string currency, int amount) => log.Error("CurrencyDebit not implemented yet");

    public void PurchaseIAP(string productId) { }

    public bool RewardingMethod(Transaction transaction) => false;

    public bool ValidateFeature(IFeature feature) => true;
}
