/*
 * Narrows the base's reaction to statuses: only NPOCompleted on a feature starts the cooldown,
 * PurchaseRewarded does nothing, and no purchase is counted through this path.
 */
namespace Zarnok.Live.Offers;

/// <summary>Rests only once the whole chain has been bought.</summary>
public sealed class NPOPurchaseConditions(LiveContext context, EntityType entityType, int cooldownDurationInHours, int purchaseLimit)
    : PurchaseConditions(context, entityType, cooldownDurationInHours, purchaseLimit)
{
    public override void OnStatusChanged(string status, IFeature? feature)
    {
        if (EntityType == EntityType.Feature && status == nameof(NPOStatus.NPOCompleted)) SetLastPurchaseDate(Now);
    }
}
