/*
 * Refuses when the feature's non-consumable items are reported as purchased. The first check that
 * can find the feature collects those items, and later checks ask about the same list again.
 */
namespace Zarnok.Live.Offers;

/// <summary>Keeps a feature from selling what the player owns for good.</summary>
public sealed class NonConsumableCondition(LiveContext context, EntityType entityType) : BaseCondition(context, entityType)
{
    public List<ItemToQuantity> rewardItems = [];

    bool _isInitialized;

    public void RetrieveItems()
    {
        // Leaves the flag unset when there is no client or feature yet, so that the next check
        // tries again.
        if (Context.FeatureClient?.GetFeatureById(OwnerId) is not { } feature) return;
        _isInitialized = true;
        rewardItems = feature.GetAllFeatureItems().FindAll(line => Context.NonConsumables.IsItemNonConsumable(line.item));
    }

    public override bool CanUse()
    {
        if (!_isInitialized) RetrieveItems();
        if (!Context.NonConsumables.HasItemPurchased(rewardItems)) return Pass();
        var names = string.Join(", ", rewardItems.Select(line => line.item?.name));
        return Refuse($"Non consumable item(s) is(are) already purchased item list:\n{names}.");
    }

    public override void Reset() { }

    public override void OnStatusChanged(string status, IFeature? feature) { }
}
