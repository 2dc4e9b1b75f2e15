/*
 * Holds one thing for sale with its reward, price and conditions, and announces how its purchase
 * ended. CompletePurchase and StopPurchase both go through EndPurchase, which raises
 * OnPurchaseCompleted; only a success then raises statusChanged as well, which reaches the
 * conditions added by AddCondition.
 */
using Zarnok.Live.Core;
using Zarnok.Live.Offers;

namespace Zarnok.Live.Shop;

/// <summary>How much room a product's reward needs.</summary>
public enum Size { SMALL, MEDIUM, LARGE, EXTRA_LARGE }

/// <summary>Something that the live shop sells.</summary>
public sealed class Product(LiveContext context) : Conditionnal(context)
{
    public string id = "";
    public string name = "";
    public Reward reward = new();
    public Price price = new();

    /// <summary>Its labels; the tags of its conditions are <see cref="Conditionnal.Tags"/>.</summary>
    public List<string> tags = [];

    public int productIndex;
    public Size size;

    /// <summary>With whether it was bought.</summary>
    public event Action<bool>? OnPurchaseCompleted;

    public event Action<string, IFeature?>? statusChanged;

    /// <summary>
    /// Made at first use, which reads its file. The id names that file, so it must be set before
    /// anything asks for the blackboard.
    /// </summary>
    public override IBlackboard Blackboard => _blackboard ??= new PersistentData(Context, id);

    /// <summary>
    /// Two items give MEDIUM. An empty reward falls to the last arm, as four or more items do, and
    /// gives EXTRA_LARGE.
    /// </summary>
    public void SetSize() =>
        size = reward.items.Length switch { 1 => Size.SMALL, 2 => Size.MEDIUM, 3 => Size.LARGE, _ => Size.EXTRA_LARGE };

    public override bool AddCondition(ICondition condition)
    {
        // A condition that the base refuses is neither linked nor subscribed, so it hears nothing
        // of purchases.
        if (!base.AddCondition(condition)) return false;
        condition.LinkToId(id);
        statusChanged += condition.OnStatusChanged;
        return true;
    }

    public void CompletePurchase()
    {
        EndPurchase(success: true);
        Context.Log.CallEach(statusChanged, subscriber => subscriber(nameof(FeatureStatus.PurchaseRewarded), null));
    }

    public void StopPurchase() => EndPurchase(success: false);

    void EndPurchase(bool success)
    {
        Context.Tracker.SetContext("offer_id", "");
        Context.Log.CallEach(OnPurchaseCompleted, subscriber => subscriber(success));
    }
}
