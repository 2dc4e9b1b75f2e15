namespace Zarnok.IAP;

public enum ProductType { Consumable, NonConsumable, Subscription }

/// <param name="Name">A text key, or the words themselves.</param>
public sealed record ConfiguredProduct(string ProductId, string Name, ProductType ProductType, float UsdPrice);

/// <summary>What the program has to sell.</summary>
public interface IProductCatalog
{
    ConfiguredProduct? Find(string productId);
}
