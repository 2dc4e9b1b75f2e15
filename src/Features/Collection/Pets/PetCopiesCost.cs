/*
 * Charges a price in the pet's own copies, read from the pet on each call, and reports a shortage
 * through the callback instead of throwing.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Pets;

namespace Brimvale.Features.Pets;

/// <summary>A price in copies of one pet.</summary>
public sealed class PetCopiesCost(IPetServiceItem pet, int amount, IAnalyticsService analytics) : Cost(analytics)
{
    public override bool IsAffordable() => pet.CopiesAmount >= amount;
    public override BigInteger GetAvailableAmount() => pet.CopiesAmount;
    public override BigInteger GetRequiredAmount() => amount;
    public override string GetCostText() => NumberFormatter.FormatCompared(amount);
    public override string GetCostTextWithIcon() => GetCostText();

    public override void TryPurchase(Action<PurchaseResult>? resultCallback, EAnalyticsPlacementType placementType)
    {
        // Kept from before the payment, as IsAffordable may change with it: 5 copies at a price of
        // 3 leave 2, and asking again would report a failure.
        var pays = IsAffordable();
        if (pays) pet.SubtractCopies(amount);
        resultCallback?.Invoke(pays ? new(EPurchaseResult.Success, "Purchased!") : new(EPurchaseResult.Failure, "Not enough Pet Copies!"));
    }
}
