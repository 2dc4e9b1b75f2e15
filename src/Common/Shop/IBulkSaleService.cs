using Brimvale.Common.Costs;
using Brimvale.Common.Rewards;

namespace Brimvale.Common.Shop;

public enum GenericBulkSaleCurrencyType { Free, Coins, Diamonds }

/// <summary>The bazaar: goods rolled anew every eight hours, or when all are sold. Each one taken makes the rest cheaper.</summary>
public interface IBulkSaleService
{
    /// <summary>The items are others: after a roll, a load or a merge. Those from before can no longer be bought.</summary>
    event Action? OnNewBulkSaleItemsCreated;

    event Action? OnFreeBulkSaleItemAvailableStateChanged;
    event Action? OnBulkSaleItemPurchased;

    bool HasFreeItem { get; }

    /// <summary>Rolls now, whether or not it is time.</summary>
    void CreateNewBulkSaleItems();

    IReadOnlyList<IBulkSaleServiceItem> GetBulkSaleItems();
    int GetBulkSaleDiscountPercent();
    DateTime GetBulkSaleResetTime();

    /// <summary>Whether the player has been taught about gear and heroes, for which the goods are.</summary>
    bool IsBulkSaleAvailable();
}

public interface IBulkSaleServiceItem
{
    bool IsFree();
    bool IsPurchased();
    IReward GetReward();
    GenericBulkSaleCurrencyType GetCurrencyType();
    long GetInitialPrice();
    long GetDiscountedPrice();

    /// <summary>Answers once, with what was granted.</summary>
    void TryPurchase(Action<PurchaseResult, List<IRewardInfo>>? onPurchase);
}
