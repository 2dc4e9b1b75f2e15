namespace Zarnok.IAP;

public sealed record StoreReceipt(string Id, string ProductId);

/// <param name="Text">The price as the store writes it.</param>
public sealed record StorePrice(double Amount, string IsoCurrencyCode, string Text);

/// <summary>The platform's store. It keeps a paid receipt open, also over a restart, until it is told that the goods are safe.</summary>
public interface IStore
{
    event Action<StoreReceipt>? Paid;

    /// <summary>Carries the product, the reason and a description.</summary>
    event Action<string, ZarnokPurchaseFailureReason, string>? Failed;

    /// <summary>Calls back with null when the store is ready.</summary>
    void Connect(Action<ZarnokInitializationFailureReason?> onDone);

    /// <summary>Null for a product that the store doesn't sell.</summary>
    StorePrice? GetPrice(string productId);

    /// <summary>Ends in <see cref="Paid"/> or <see cref="Failed"/>, never before it returns, and perhaps much later.</summary>
    void Purchase(string productId);

    /// <summary>Those that are paid and not finished, oldest first.</summary>
    IReadOnlyList<StoreReceipt> GetOpenReceipts();

    /// <summary>Whether the store knows this receipt as paid, for that product, and still open.</summary>
    bool Confirms(StoreReceipt receipt);

    void Finish(StoreReceipt receipt);

    /// <summary>One finished receipt for each product that was bought for good; null if the store can't be asked.</summary>
    IReadOnlyList<StoreReceipt>? GetOwned();
}
