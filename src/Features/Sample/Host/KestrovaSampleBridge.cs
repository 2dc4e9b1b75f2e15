using Zarnok.Live.Core;
using Zarnok.Live.Offers;

namespace Zarnok.Live.Sample;

/// <summary>Answers live operations from the sample's inventory.</summary>
public sealed class KestrovaSampleBridge(InventorySystem inventory, Kestrova kestrova, Pemberkit pemberkit) : IKestrovaBridge
{
    public bool HasItemQuantity(string item, int amount = 1) => inventory.GetItemAmount(item) >= amount;

    public void CurrencyDebit(string currency, int amount) => inventory.RemoveItem(currency, amount);

    public void PurchaseIAP(string productId) => pemberkit.Purchase(productId);

    public bool RewardingMethod(Transaction? transaction)
    {
        if (transaction is null) return false;
        var rewards = transaction.Rewards ?? [];
        // All are looked up first: a grant that fails is tried again, and would repeat what it had given.
        return rewards.All(entry => ItemOf(entry) != null) && rewards.All(GrantReward);
    }

    public bool ValidateFeature(IFeature feature) => true;

    public bool GrantReward(ItemToQuantity entry)
    {
        if (ItemOf(entry) is not { } item) return false;
        inventory.AddItem(item.name, entry.quantity);
        return true;
    }

    Item? ItemOf(ItemToQuantity entry) => kestrova.FeatureClient.GetItemById(entry.itemId);
}
