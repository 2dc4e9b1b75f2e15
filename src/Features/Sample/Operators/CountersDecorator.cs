/*
 * Turns a feature's status changes into the numbers that limit it. Tries, showings and purchases
 * are counted in the feature's blackboard under the keys of the two operators, so both sides have
 * to agree on them. Reset removes them all.
 */
using Zarnok.Live.Core;
using Zarnok.Live.Offers;

namespace Zarnok.Live.Sample;

/// <summary>Keeps the counts and the date that the operators "Frequency" and "PurchaseLimit" read.</summary>
public sealed class CountersDecorator(IBlackboard blackboard, LiveClock clock) : BaseDecorator(blackboard)
{
    /// <summary>
    /// Holds every key that OnStatusChanged writes. A new one must be added here as well, or it
    /// survives a reset.
    /// </summary>
    static readonly string[] Keys =
    [
        FrequencyOperator.triedCountKey, FrequencyOperator.triggerCountKey, FrequencyOperator.shownOnceKey,
        PurchaseLimitOperator.purchaseCountKey, PurchaseLimitOperator.lastPurchasedDateKey,
    ];

    public override void OnStatusChanged(string status, IFeature feature)
    {
        switch (status)
        {
            case nameof(FeatureStatus.TryTrigger):
                Count(FrequencyOperator.triedCountKey);
                break;
            case nameof(FeatureStatus.Shown):
                Count(FrequencyOperator.triggerCountKey);
                // Tries are counted from the last showing: after three tries and a showing, the
                // tries are back at 0 and the showings have gone up by 1.
                _blackboard.Set(FrequencyOperator.triedCountKey, 0);
                _blackboard.Set(FrequencyOperator.shownOnceKey, 1);
                break;
            case nameof(FeatureStatus.PurchaseRewarded) or nameof(NPOStatus.NPOCompleted):
                Count(PurchaseLimitOperator.purchaseCountKey);
                _blackboard.Set(PurchaseLimitOperator.lastPurchasedDateKey, clock.DeviceNow);
                break;
        }
    }

    public override void Reset() => Array.ForEach(Keys, _blackboard.Remove);

    /// <summary>
    /// Needs an absent key to read as 0, so that the first count after a reset is 1.
    /// </summary>
    void Count(string key) => _blackboard.Set(key, _blackboard.Get<int>(key) + 1);
}
