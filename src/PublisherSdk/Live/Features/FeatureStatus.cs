namespace Zarnok.Live.Offers;

// A status travels as its name, so that all of these lists share one event.

public enum FeatureStatus
{
    InvalidData = 0,
    Idle = 1,
    TryTrigger = 2,
    Triggered = 3,
    InQueue = 4,
    Shown = 5,
    PurchaseStarted = 6,
    PurchaseRewarded = 7,
    PurchaseFailed = 8,
    Closed = 9,
}

public enum FeatureSetStatus { SubFeaturePurchaseSuccess, SubFeaturePurchaseFailed }

public enum NPOStatus { NPOCompleted }

public enum SpinStatus { SpinCompleted, SpinLimitedReached, RerollStarted, RerollFailed, RerollPurchased }
