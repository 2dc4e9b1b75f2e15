/*
 * Charges the price of a barracks purchase and builds the results that tell callers whether it
 * went through.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;

namespace Brimvale.Features.Pantheon;

/// <summary>How the barracks are paid.</summary>
static class Purchases
{
    public static PurchaseResult Done => new(EPurchaseResult.Success);

    public static PurchaseResult Refused(string message) => new(EPurchaseResult.Failure, message);

    /// <summary>Takes the price, or nothing at all.</summary>
    public static bool TryPay(Cost? cost, EAnalyticsPlacementType placement, string unitDefinitionId)
    {
        // Stays false for a null or unaffordable cost, and when the purchase itself fails. The
        // callback sets it, so only a result reported before TryPurchase returns is counted.
        var isPaid = false;
        if (cost?.IsAffordable() == true)
        {
            cost.TryPurchase(result => isPaid = result.HasSucceeded,
                PantheonAnalyticsPlacementUtility.BuildUnitPlacement(placement, unitDefinitionId));
        }

        return isPaid;
    }
}
