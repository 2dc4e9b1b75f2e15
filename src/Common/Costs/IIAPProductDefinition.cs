using Brimvale.Common.Localization;

namespace Brimvale.Common.Costs;

public enum EIAPProductType { Consumable, NonConsumable, Subscription }

/// <summary>A product of the store.</summary>
public interface IIAPProductDefinition
{
    /// <summary>The product's identifier without the store's prefix.</summary>
    string GetProductIdBody();

    StringWithTranslation GetName();
    EIAPProductType GetProductType();

    /// <summary>The price shown when the store names none.</summary>
    float GetFallbackPrice();
}
