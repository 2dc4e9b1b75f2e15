/*
 * Splits what can be said about a purchase into narrow read-only interfaces, which a single record
 * implements together. The common values stand alone; a reward adds a duration, and a failure adds
 * a duration, an iteration count and a reason. A receiver that takes one of the interfaces sees
 * only the values of its step, though the object behind it has the others too.
 */
namespace Zarnok.Analytics;

/// <summary>What every report of a purchase says.</summary>
public interface IIAPCommonInfo
{
    double Price { get; }
    string? Currency { get; }
    string? ProductId { get; }
    string? ProductName { get; }
    string? PurchaseType { get; }
    string? PurchaseTransactionId { get; }
    /// <summary>
    /// Null leaves open whether the purchase was restored, which false does not.
    /// </summary>
    bool? PurchaseRestored { get; }
    string? Environment { get; }
    string? Id { get; }
    string? Placement { get; }
    float Discount { get; }
    int PurchaseCount { get; }
    string? ProductFamily { get; }
    float UsdPrice { get; }
    Dictionary<string, object>? ContextProperties { get; }
    string? Rewards { get; }
}

public interface IDurationInfo
{
    double Duration { get; }
}

public interface IIterationCountInfo
{
    int IterationCount { get; }
}

public interface IIAPRewardedInfo : IIAPCommonInfo, IDurationInfo;

public interface IIAPFailedInfo : IIAPCommonInfo, IDurationInfo, IIterationCountInfo
{
    string? FailureReason { get; }
    string? FailureDescription { get; }
    bool IsUserCanceled { get; }
}

/// <summary>One purchase as the purchase module reports it, at whichever step.</summary>
public sealed record IAPAnalyticsInfo : IIAPRewardedInfo, IIAPFailedInfo
{
    /// <summary>
    /// A value left out of the initializer keeps its type's default, so a price of 0 cannot be told
    /// from one that was not set.
    /// </summary>
    public double Price { get; init; }
    public string? Currency { get; init; }
    public string? ProductId { get; init; }
    public string? ProductName { get; init; }
    public string? PurchaseType { get; init; }
    public string? PurchaseTransactionId { get; init; }
    public bool? PurchaseRestored { get; init; }
    public string? Environment { get; init; }
    public string? Id { get; init; }
    public string? Placement { get; init; }
    public float Discount { get; init; }
    public int PurchaseCount { get; init; }
    public string? ProductFamily { get; init; }
    public float UsdPrice { get; init; }
    public Dictionary<string, object>? ContextProperties { get; init; }
    public string? Rewards { get; init; }
    /// <summary>
    /// Serves the rewarded and the failed view alike, since both inherit it from the same
    /// interface.
    /// </summary>
    public double Duration { get; init; }
    public int IterationCount { get; init; }
    public string? FailureReason { get; init; }
    public string? FailureDescription { get; init; }
    public bool IsUserCanceled { get; init; }
}
