/*
 * Carries a feature through its life: a trigger is tried, the conditions are asked, and a purchase
 * ends in a status that tells the outcome. Each change goes through SetStatus, which queues it and
 * delivers it to the subscribers, among them the feature's own conditions. Subclasses supply
 * price, rewards and items, and may replace the purchase steps. InvalidData is final: once it is
 * delivered, the subscribers are dropped and no other status is accepted.
 */
using Newtonsoft.Json;
using Zarnok.Live.Core;

namespace Zarnok.Live.Offers;

/// <summary>What every kind of feature shares: its status, the attempt to show it and its purchase.</summary>
public abstract class Feature(LiveContext context) : Conditionnal(context), IFeature
{
    /// <summary>
    /// Statuses set by a subscriber wait here until the current one has reached all subscribers, so
    /// everyone hears them in the same order.
    /// </summary>
    readonly Queue<string> _statusQueue = [];
    bool _isProcessingStatus;

    public event Action<string, IFeature>? statusChanged;

    public string id { get; set; } = "";
    public string name { get; set; } = "";
    public string[] triggers { get; set; } = [];
    public int multiplier { get; set; } = 1;
    public string campaign { get; set; } = "";
    public string campaignId { get; set; } = "";
    public FeatureVisual visual { get; set; } = new(context.Log);
    public string type { get; set; } = "";
    public string[] OptionalTags { get; set; } = [];
    public string Status { get; private set; } = nameof(FeatureStatus.Idle);

    /// <summary>Of the last attempt that was judged; empty when a badge made it.</summary>
    public string? LastTrigger { get; set; }

    /// <summary>
    /// Created on first use under the id of that moment, so the id must be set before anything
    /// reads the blackboard.
    /// </summary>
    public override IBlackboard Blackboard => _blackboard ??= new PersistentData(Context, id);
    public virtual bool IsDataValid => AreTriggersValid && IsPriceValid && AreRewardsValid;
    public bool AreTriggersValid => triggers.Length > 0;
    public bool IsPriceValid => GetPrice()?.IsValid() ?? false;
    public virtual bool AreRewardsValid => GetReward() is { items.Length: > 0 };

    [JsonIgnore] public virtual bool ShouldDisplayBadges => visual.displayMenuBadge && CanUseBadge();

    /// <summary>The status that it has once all that wait are delivered.</summary>
    internal string LatestStatus => _statusQueue.LastOrDefault(Status);

    public abstract void SetupItems(Item[] items);

    public abstract IPrice? GetPrice();

    public abstract Reward? GetReward();

    public abstract IReadOnlyList<Reward> GetRewards();

    public abstract List<ItemToQuantity> GetAllFeatureItems();

    /// <summary>
    /// Frequency is ignored on top of the caller's flags, so a limit on how often a feature appears
    /// doesn't hide its badge.
    /// </summary>
    public bool CanUseBadge(ConditionFlags ignoreFlags = ConditionFlags.None) => CanUse(ignoreFlags | ConditionFlags.Frequency);

    public override bool AddCondition(ICondition condition)
    {
        if (!base.AddCondition(condition)) return false;
        // The condition gets the id as it is now, so the id must be final before conditions are
        // added.
        condition.LinkToId(id);
        statusChanged += condition.OnStatusChanged;
        return true;
    }

    public override void RemoveCondition(ICondition condition)
    {
        base.RemoveCondition(condition);
        statusChanged -= condition.OnStatusChanged;
    }

    public void InvalidateFeature()
    {
        SetStatus(nameof(FeatureStatus.InvalidData));

        // In the middle of a delivery the subscribers have yet to hear of it; they are dropped when they have.
        if (!_isProcessingStatus) statusChanged = null;
    }

    public void SetStatus(string status)
    {
        // Compares with the delivered status, not with those still waiting. After InvalidData
        // nothing more gets in.
        if (string.IsNullOrEmpty(status) || status == Status || Status == nameof(FeatureStatus.InvalidData)) return;
        _statusQueue.Enqueue(status);
        if (!_isProcessingStatus) ProcessNextStatus();
    }

    /// <summary>
    /// Only the feature's own triggers are lowered here; the caller must pass lower case, or
    /// "Start" would miss "start".
    /// </summary>
    public bool HasTrigger(string? trigger) => Array.Exists(triggers, own => own.ToLowerInvariant() == trigger);

    public bool TryTrigger(string? trigger, bool forceTrigger = false)
    {
        if (!forceTrigger && !HasTrigger(trigger)) return false;
        // Holds for a forced trigger too, which otherwise skips both the trigger's name and the
        // conditions.
        if (Status is nameof(FeatureStatus.InQueue) or nameof(FeatureStatus.Shown) or nameof(FeatureStatus.InvalidData)) return false;

        LastTrigger = trigger;
        SetStatus(nameof(FeatureStatus.TryTrigger));
        // Asked after TryTrigger was set, so that conditions which follow the status can take this
        // attempt into account.
        var passes = forceTrigger || CanUse();
        SetStatus(passes ? nameof(FeatureStatus.Triggered) : nameof(FeatureStatus.Idle));
        return passes;
    }

    public virtual Dictionary<string, object?> GetContextParameters() => new()
    {
        ["offer_id"] = id,
        ["offer_name"] = name,
        ["offer_type"] = type,
        ["reward_name"] = GetReward()?.ToString(),
        ["reward_id"] = GetReward()?.hashId,
    };

    public virtual Transaction? ToTransaction() => new(Context, id, GetPrice(), GetReward());

    public virtual void LinkTransaction(Transaction transaction)
    {
        // Removing first keeps a single subscription when the same transaction is linked twice.
        transaction.transactionCompleted -= OnTransactionCompleted;
        transaction.transactionCompleted += OnTransactionCompleted;
    }

    public virtual void Purchase()
    {
        SetStatus(nameof(FeatureStatus.PurchaseStarted));
        if (ToTransaction() is not { } transaction) return;
        // Linked before the start, so that a transaction which completes at once is still heard.
        LinkTransaction(transaction);
        Context.Transactions.Start(transaction);
    }

    public virtual void OnTransactionCompleted(Transaction transaction, bool succeed) => SetStatus(OutcomeOf(succeed));

    protected static string OutcomeOf(bool succeed) =>
        succeed ? nameof(FeatureStatus.PurchaseRewarded) : nameof(FeatureStatus.PurchaseFailed);

    void ProcessNextStatus()
    {
        _isProcessingStatus = true;
        while (_statusQueue.TryDequeue(out var status))
        {
            // Set before the subscribers run, so the property agrees with the status they are
            // given. If FeatureQueue answers Triggered with InQueue, the loop delivers InQueue
            // next, after the remaining subscribers have heard Triggered.
            Status = status;
            Context.Log.CallEach(statusChanged, subscriber => subscriber(status, this));
            if (status != nameof(FeatureStatus.InvalidData)) continue;
            statusChanged = null;
            // Whatever was queued behind InvalidData is never delivered.
            _statusQueue.Clear();
        }
        _isProcessingStatus = false;
    }
}
