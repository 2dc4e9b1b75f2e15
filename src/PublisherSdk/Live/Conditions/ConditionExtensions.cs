/*
 * Turns a condition's class into the flag by which Conditionnal ignores or resets it; null and
 * classes with no arm give None.
 */
using Zarnok.Live.Core;

namespace Zarnok.Live.Offers;

public static class ConditionExtensions
{
    /// <summary>
    /// The patterns match subclasses too, so NPOPurchaseConditions gives Purchase.
    /// </summary>
    public static ConditionFlags GetFlag(this ICondition? condition) => condition switch
    {
        FrequencyConditions => ConditionFlags.Frequency,
        PurchaseConditions => ConditionFlags.Purchase,
        TimeConditions => ConditionFlags.Time,
        CustomConditions => ConditionFlags.Custom,
        SpinConditions => ConditionFlags.Spin,
        NonConsumableCondition => ConditionFlags.NonConsumable,
        _ => ConditionFlags.None,
    };

    /// <summary>No flag lets a check pass over an operator.</summary>
    public static ConditionFlags GetFlag(this IOperator _) => ConditionFlags.None;
}
