/*
 * Runs the bazaar: it loads the saved sale, sells its items and rolls a new one when it is over.
 * The repository holds the saved records, and _items wraps those that can be shown. Loading, the
 * clock's ticks and purchases all lead to RollIfOver. Sell takes the payment, and HandOver then
 * marks the item, grants the reward and tells the listeners. Initialize has to be called once to
 * start this, and Dispose ends the ticks.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Data;
using Brimvale.Common.Rewards;
using Brimvale.Common.Shop;
using Brimvale.Common.Time;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.BulkSale;

public sealed class BulkSaleService(BulkSaleRepository repository, BulkSaleConfigContainer config, BulkSaleGoods goods,
    IDataHandler saves, IDateTimeService time, ITutorialService tutorial, ICoinsService coins, IDiamondsService diamonds, ILog log)
    : IBulkSaleService, IInitializable, IDisposable
{
    const int BASE_DISCOUNT_PERCENT = 10, DiscountPerItem = 10, MostDiscount = 90;
    const EAnalyticsPlacementType Placement = EAnalyticsPlacementType.bazaar_offers;

    /// <summary>
    /// Rebuilt in place at each roll. GetBulkSaleItems hands out this same list, so a caller that
    /// buys while going through it needs a copy.
    /// </summary>
    readonly List<BulkSaleServiceItem> _items = [];

    // Dice of its own, so that a roll which falls into a battle doesn't change how that goes.
    readonly SeededRandom _dice = new(time.Now.Ticks.GetHashCode());

    public event Action? OnNewBulkSaleItemsCreated, OnFreeBulkSaleItemAvailableStateChanged, OnBulkSaleItemPurchased;

    public bool HasFreeItem { get; private set; }

    /// <summary>
    /// A sale ends by the device's clock or by being bought empty. TrueForAll holds for an empty
    /// list, so without the count a sale with nothing to show would be rolled again at each tick.
    /// </summary>
    bool IsOver => time.IsOver(GetBulkSaleResetTime(), EClock.Device)
        || (_items.Count > 0 && _items.TrueForAll(item => item.IsPurchased()));

    public IReadOnlyList<IBulkSaleServiceItem> GetBulkSaleItems() => _items;
    public DateTime GetBulkSaleResetTime() => repository.GetBulkSaleResetTime();
    public bool IsBulkSaleAvailable() => tutorial.GetIsGearCompleted() && tutorial.GetIsHeroesCompleted();

    /// <summary>
    /// The base applies before anything is bought: none gives 10 percent, two give 30, and from
    /// eight on it stays at 90. It rises for the items that are left, so the order of buying
    /// matters.
    /// </summary>
    public int GetBulkSaleDiscountPercent() =>
        _items.Count == 0 ? 0 : Math.Min(MostDiscount, BASE_DISCOUNT_PERCENT + DiscountPerItem * _items.Count(item => item.IsPurchased()));

    // A roll asks the heroes, the gear and the chapters, so it waits for all saves.
    public void Initialize() => saves.WhenAllDataLoaded(() =>
    {
        time.OnSecondTick += RollIfOver;
        repository.WhenLoaded(() =>
        {
            // Loaded before the check, because IsOver judges by _items whether everything was
            // bought.
            LoadBulkSaleItemsFromRepository();
            RollIfOver();
        });
    });

    public void Dispose() => time.OnSecondTick -= RollIfOver;

    /// <summary>
    /// Replaces the sale even if it is still running. The records are stored first, as _items is
    /// then built from them.
    /// </summary>
    public void CreateNewBulkSaleItems()
    {
        repository.SetSale(goods.Roll(_dice), time.Now);
        LoadBulkSaleItemsFromRepository();
    }

    internal void Sell(BulkSaleServiceItem item, Action<PurchaseResult, List<IRewardInfo>>? onPurchase)
    {
        // A screen may still hold an item from an earlier sale. It is no longer in _items, so the
        // purchase fails before any payment is tried.
        if (item.IsPurchased() || !_items.Contains(item)) OnPaid(new PurchaseResult(EPurchaseResult.Failure, "No longer for sale"));
        else if (item.IsFree()) OnPaid(new PurchaseResult(EPurchaseResult.Success));
        else CostOf(item).TryPurchase(OnPaid, Placement);

        void OnPaid(PurchaseResult payment)
        {
            // The reward is handed over before the callback, which therefore gets what was
            // granted; a failed payment comes with an empty list.
            var granted = payment.HasSucceeded ? HandOver(item) : [];
            onPurchase?.Invoke(payment, granted);
        }
    }

    Cost CostOf(BulkSaleServiceItem item) => item.GetCurrencyType() == GenericBulkSaleCurrencyType.Coins
        ? coins.CreateCost(item.GetDiscountedPrice())
        : diamonds.CreateCost(item.GetDiscountedPrice());

    List<IRewardInfo> HandOver(BulkSaleServiceItem item)
    {
        // Marked before the claim, so that whatever the claim sets off already finds the item
        // sold.
        repository.SetIsPurchased(item.Record);
        var granted = item.GetReward().Claim(Placement, EAnalyticsRewardSourceType.gameplay);
        // After the last item this puts a new sale in place, so listeners to the purchase already
        // see the new goods.
        RollIfOver();
        UpdateFreeItemFlag();
        SafeInvoke(OnBulkSaleItemPurchased);
        return granted;
    }

    void RollIfOver()
    {
        if (IsOver) CreateNewBulkSaleItems();
    }

    // An item whose slot or kind of reward is gone stays in the save, unseen, until the next roll.
    void LoadBulkSaleItemsFromRepository()
    {
        _items.Clear();
        foreach (var record in repository.GetBulkSaleItems())
        {
            if (record.Reward != null && config.GetSlotConfigByIndex(record.ItemIndex) is { } slot)
                _items.Add(new BulkSaleServiceItem(this, record, slot.GetCurrencyType()));
        }

        UpdateFreeItemFlag();
        SafeInvoke(OnNewBulkSaleItemsCreated);
    }

    void UpdateFreeItemFlag()
    {
        // Goes on only if the answer has changed, so listeners aren't called when a second free
        // item joins the first.
        if (HasFreeItem == _items.Exists(item => item.IsFree() && !item.IsPurchased())) return;

        HasFreeItem = !HasFreeItem;
        SafeInvoke(OnFreeBulkSaleItemAvailableStateChanged);
    }

    /// <summary>A listener that fails must not keep a buyer from hearing what they got.</summary>
    void SafeInvoke(Action? listeners)
    {
        // Calls the listeners one by one, since a plain invocation would stop at the first
        // exception and skip the rest. An event without listeners is null and gives an empty loop.
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener();
            }
            catch (Exception failure)
            {
                log.Error($"[RevampBulkSaleService] A subscriber threw: {failure}");
            }
        }
    }
}
