/*
 * Sells several features together: either the selected one, through Purchase, or the whole set at
 * its own price, through PurchaseAllFeatures. A flag tells which is under way and decides which
 * reward GetReward returns. The purchase id in the receipt, a feature's or the set's, lets a
 * finished transaction restore that choice before the outcome is reported. Validity, items and
 * rewards are gathered from the nested features.
 */
using Zarnok.Live.Core;

namespace Zarnok.Live.Offers;

public class FeatureSet(LiveContext context) : Feature(context), IFeatureSet
{
    public const string BuyAllSetPurchaseId = "BuyAll";

    /// <summary>Null if the set can't be bought whole.</summary>
    public IPrice? buyAllPrice;

    protected bool _isBuyAllTransactionStarted;
    Reward? _combineFeatureRewards;

    public List<IFeature> Features { get; set; } = [];
    public IFeature? SelectedFeature { get; set; }

    /// <summary>
    /// The selection has no say here, so a set is valid before anything is selected. A missing
    /// price for the whole set is fine, an invalid one is not.
    /// </summary>
    public override bool IsDataValid => AreTriggersValid && IsBuyAllPriceValid && AreSubFeaturesValid();
    public virtual bool IsBuyAllPriceValid => buyAllPrice?.IsValid() ?? true;

    public bool IsBuyAllTransactionStarted() => _isBuyAllTransactionStarted;

    public bool AreSubFeaturesValid() => Features.TrueForAll(feature => feature.IsDataValid);

    public override void SetupItems(Item[] items) => Features.ForEach(feature => feature.SetupItems(items));

    public override IPrice? GetPrice() => SelectedFeature?.GetPrice();

    public override Reward? GetReward() => _isBuyAllTransactionStarted ? CombineFeaturesRewards() : SelectedFeature?.GetReward();

    public override IReadOnlyList<Reward> GetRewards() => [.. Features.SelectMany(feature => feature.GetRewards())];

    /// <summary>
    /// A nested feature without a reward adds no lines.
    /// </summary>
    public override List<ItemToQuantity> GetAllFeatureItems() => [.. Features.SelectMany(feature => feature.GetReward()?.items ?? [])];

    /// <summary>
    /// Carries the selected feature's id, while ToBuyAllTransaction carries the set's;
    /// SelectWhatIsBoughtBy tells them apart by this.
    /// </summary>
    public override Transaction? ToTransaction() =>
        SelectedFeature is null ? null : new(Context, SelectedFeature.id, GetPrice(), GetReward());

    public Transaction? ToBuyAllTransaction() => CombineFeaturesRewards() is { } reward ? new(Context, id, buyAllPrice, reward) : null;

    public override void LinkTransaction(Transaction transaction)
    {
        SelectWhatIsBoughtBy(transaction);
        base.LinkTransaction(transaction);
    }

    public override void Purchase()
    {
        // Cleared before the transaction is built, because GetReward would otherwise return the
        // combined reward for a single feature's price.
        _isBuyAllTransactionStarted = false;
        if (SelectedFeature is null)
        {
            Context.Log.Error($"Could not purchase NPO feature set \"{name}\" because no feature is selected. " +
                "Please fill in the \"SelectedFeature\" field before calling this method.");
            return;
        }
        SelectedFeature.SetStatus(nameof(FeatureStatus.PurchaseStarted));
        base.Purchase();
    }

    public virtual void PurchaseAllFeatures()
    {
        if (buyAllPrice is null)
        {
            Context.Log.Warning($"Could not buy all the features of the set {name} because there is no price defined for that.");
            return;
        }
        if (ToBuyAllTransaction() is not { } transaction) return;
        // Set only when there is a transaction, and before the status, so subscribers to
        // PurchaseStarted already get the combined reward.
        _isBuyAllTransactionStarted = true;
        transaction.transactionCompleted += OnTransactionCompleted;
        SetStatus(nameof(FeatureStatus.PurchaseStarted));
        Context.Transactions.Start(transaction);
    }

    public override void OnTransactionCompleted(Transaction transaction, bool succeed)
    {
        transaction.transactionCompleted -= OnTransactionCompleted;
        // Settled before any status is set, so the outcome goes to the feature that was paid for
        // and not to a later selection.
        SelectWhatIsBoughtBy(transaction);
        SelectedFeature?.SetStatus(OutcomeOf(succeed));
        SetStatus(succeed ? nameof(FeatureSetStatus.SubFeaturePurchaseSuccess) : nameof(FeatureSetStatus.SubFeaturePurchaseFailed));
    }

    public Reward? CombineFeaturesRewards()
    {
        // Combined once and kept, so features added afterwards don't change the reward.
        if (_combineFeatureRewards != null) return _combineFeatureRewards;
        if (Features.Count == 0)
        {
            Context.Log.Warning("No features available to combine rewards");
            return null;
        }
        // Lines of the same item become one: 100 and 50 coins give a single line of 150.
        var lines = GetAllFeatureItems().GroupBy(line => line.itemId).Select(Combine);
        return _combineFeatureRewards = new Reward { hashId = $"{BuyAllSetPurchaseId}_{id}", items = [.. lines] };
    }

    // After a restart nothing is selected, and while a payment takes its time the player may select something else.
    void SelectWhatIsBoughtBy(Transaction transaction)
    {
        var purchaseId = transaction.Receipt.purchaseId;
        // If "a" was bought and the player has since selected "b", the ids differ and "a" is
        // selected again. If the set's own id comes back, no feature matches and the flag is
        // raised instead.
        if (purchaseId == (_isBuyAllTransactionStarted ? id : SelectedFeature?.id)) return;
        SelectedFeature = Features.Find(feature => feature.id == purchaseId);
        _isBuyAllTransactionStarted = SelectedFeature is null && purchaseId == id;
    }

    ItemToQuantity Combine(IEnumerable<ItemToQuantity> lines)
    {
        var first = lines.First();
        // A non-consumable item is owned once, so its first quantity stands. Others are summed as
        // long and capped: twice 2,000,000,000 gives 2,147,483,647 instead of overflowing.
        var quantity = Context.NonConsumables.IsItemNonConsumable(first.item) ? first.quantity : lines.Sum(line => (long)line.quantity);
        return new ItemToQuantity { itemId = first.itemId, item = first.item, quantity = int.CreateSaturating(quantity) };
    }
}
