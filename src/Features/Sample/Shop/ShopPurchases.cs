/*
 * Settles what the store reports about a purchase in the live shop. Both reports look the product
 * up by its store id: a payable purchase grants the reward's items and completes the product, a
 * failure only stops it. Each then goes through End, which posts the clean-up of the tracker and
 * tells the listeners of Ended.
 */
using Brimvale.Common.Audio;
using Zarnok.IAP;
using Zarnok.Live.Shop;

namespace Zarnok.Live.Sample;

/// <summary>The seller of the live shop's products.</summary>
public sealed class ShopPurchases(Kestrova kestrova, InventorySystem inventory, IAudioService audio, World world)
    : IPurchaseDelegateWithInfo
{
    /// <summary>With whether the product was bought.</summary>
    public event Action<bool>? Ended;

    public bool OnPurchaseComplete(ProductReceivedInfo productReceivedInfo, PurchaseValidation purchaseValidation)
    {
        // False means that nothing was granted and Ended wasn't raised.
        if (!purchaseValidation.IsPayable || ProductOf(productReceivedInfo) is not { } product) return false;
        // Granted before Ended is raised, so its listeners find the items in the inventory.
        foreach (var item in product.reward.items) inventory.AddItem(item.name, item.quantity);
        product.CompletePurchase();
        audio.PlaySfx("claim-burst");
        End(success: true);
        return true;
    }

    public void OnPurchaseFailure(ZarnokPurchaseFailureReason reason, ProductReceivedInfo? productReceivedInfo, string description)
    {
        if (ProductOf(productReceivedInfo) is not { } product) return;
        product.StopPurchase();
        End(success: false);
    }

    public void OnInitializeSuccess() { }

    public void OnInitializeFailure(ZarnokInitializationFailureReason reason) { }

    Product? ProductOf(ProductReceivedInfo? info) => info is null ? null : kestrova.ShopManager.GetProductByIapId(info.ProductId);

    void End(bool success)
    {
        // The store's own report of this purchase is still to come, and carries the product.
        world.Post(kestrova.Context.Tracker.RemoveIAPContextParameters);
        Ended?.Invoke(success);
    }
}
