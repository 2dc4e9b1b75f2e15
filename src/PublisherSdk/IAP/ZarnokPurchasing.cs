namespace Zarnok.IAP;

/// <summary>The connection to the store, and what the store and the configuration together know of a product.</summary>
public sealed class ZarnokPurchasing(IStore? store = null, IProductCatalog? catalog = null)
{
    public event Action<IAPStatus>? OnStatusUpdate;

    /// <summary>Without a store the module stays disabled.</summary>
    public IAPStatus Status { get; private set; } = store == null ? IAPStatus.Disabled : new(IAPInitializationState.NotInitialized);

    public IAPInitializationState State => Status.iapInitializationState;

    /// <summary>Null until it is ready.</summary>
    public IStore? Store => State == IAPInitializationState.Initialized ? store : null;

    public void Connect(Action onDone)
    {
        Report(new IAPStatus(IAPInitializationState.InitializationInProgress));
        store!.Connect(failure =>
        {
            Report(failure == null
                ? new IAPStatus(IAPInitializationState.Initialized)
                : new IAPStatus(IAPInitializationState.InitializationFailed, failure, $"The store did not start: {failure}"));
            onDone();
        });
    }

    /// <summary>For a product that either of them doesn't know, the record has only the id and is not available.</summary>
    public ProductReceivedInfo Describe(string productId, string receiptId = "")
    {
        var info = new ProductReceivedInfo(productId) { TransactionID = receiptId, Token = receiptId };
        if (catalog?.Find(productId) is not { } product || Store?.GetPrice(productId) is not { } price) return info;
        return info with
        {
            LocalizedPriceInfo = new LocalizedPriceInfo(price.Amount, price.IsoCurrencyCode),
            ProductName = product.Name,
            ProductType = product.ProductType,
            UsdPrice = product.UsdPrice,
            IsAvailable = true,
        };
    }

    void Report(IAPStatus status)
    {
        Status = status;
        OnStatusUpdate?.Invoke(status);
    }
}
