/*
 * Keeps two records of purchases, the start of a cooldown and a count, and refuses while the
 * cooldown runs or once the count meets its limit. LinkToId loads both. OnStatusChanged passes a
 * purchase to OnPurchase, which picks the records to update by EntityType, and CanUse only reads
 * them.
 */
using Zarnok.Live.Utils;

namespace Zarnok.Live.Offers;

/// <summary>Rests after a purchase, and ends after so many. A feature's own only rests; a campaign's only counts.</summary>
public class PurchaseConditions(LiveContext context, EntityType entityType, int cooldownDurationInHours, int purchaseLimit)
    : BaseCondition(context, entityType)
{
    public const string DateFormat = "o";

    const string LastPurchasedDateKey = "LastPurchasedDateKey";
    const string PurchaseCountKey = "purchaseCountKey";

    public readonly int cooldownAfterPurchaseInHours = cooldownDurationInHours;

    /// <summary>0 or less is no limit.</summary>
    public readonly int purchaseLimit = purchaseLimit;

    readonly CooldownTracker _cooldown = new(cooldownDurationInHours);
    int _purchaseCount;

    /// <summary>With the hours and their start.</summary>
    public event Action<int, DateTime>? cooldownStarted;

    /// <summary>
    /// With a limit of 2, counts 0 and 1 leave it open and the second purchase closes it.
    /// </summary>
    public bool IsPurchaseLimitReached => purchaseLimit >= 1 && _purchaseCount >= purchaseLimit;

    public override void LinkToId(string id)
    {
        base.LinkToId(id);
        _purchaseCount = Context.Stored.GetInt(KeyOf(PurchaseCountKey));
        _cooldown.SetCooldownStartDate(LoadDate(LastPurchasedDateKey, "last time purchased"));
    }

    public override bool CanUse() => CanUse(Now);

    public bool CanUse(DateTime currentTime)
    {
        // Asked first, so its message is the one reported when a cooldown runs as well.
        if (IsPurchaseLimitReached)
            return Refuse($"Purchase limit reached, Purchase Count / Purchase Limit : {_purchaseCount} / {purchaseLimit}");
        return _cooldown.IsInCooldown(currentTime, out var reason) ? Refuse(reason) : Pass();
    }

    public override void OnStatusChanged(string status, IFeature? feature)
    {
        if (status is nameof(FeatureStatus.PurchaseRewarded) or nameof(NPOStatus.NPOCompleted)) OnPurchase();
    }

    public void OnPurchase()
    {
        // A ShopEntry takes both steps, a Feature only the cooldown and a Campaign only the count;
        // Unknown records nothing.
        if (EntityType is EntityType.Feature or EntityType.ShopEntry) SetLastPurchaseDate(Now);
        if (EntityType is EntityType.Campaign or EntityType.ShopEntry) IncrementPurchase();
    }

    public void IncrementPurchase() => Context.Stored.SetInt(KeyOf(PurchaseCountKey), ++_purchaseCount);

    public void SetLastPurchaseDate(DateTime date)
    {
        _cooldown.SetCooldownStartDate(date);
        // Listeners hear of it when the tracker already has the date but before it is stored.
        cooldownStarted?.Invoke(cooldownAfterPurchaseInHours, date);
        StoreDate(LastPurchasedDateKey, date);
    }

    public override void Reset()
    {
        // Memory and store are cleared together, or the next LinkToId would bring the old cooldown
        // back.
        _cooldown.SetCooldownStartDate(DateTime.MinValue);
        Context.Stored.SetInt(KeyOf(PurchaseCountKey), _purchaseCount = 0);
        Context.Stored.DeleteKey(KeyOf(LastPurchasedDateKey));
    }
}
