/*
 * A price in the designs of one gear slot. Balance, payment and change events come from
 * IDesignsService, and the slot type given at construction selects the balance and the icon.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Gear;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.Designs;

public sealed class DesignsCost(int price, GearSlotType slotType, IDesignsService wallet, IAnalyticsService analytics)
    : CurrencyCost(price, analytics)
{
    /// <summary>
    /// Kept as an int, the type that SubtractDesigns takes.
    /// </summary>
    readonly int _amount = price;

    protected override string FailureMessage => "Not enough designs!";

    public override string GetIconTag() => $"<icon=gear-designs-{slotType.ToString().ToLowerInvariant()}>";

    public override BigInteger GetAvailableAmount() => wallet.GetDesignsAmount(slotType);

    protected override void Pay() => wallet.SubtractDesigns(slotType, _amount);

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetDesignCurrencyType(slotType);

    protected override void Listen(bool listen)
    {
        // The event is raised for all slots and not filtered here, so a change in another slot
        // also reaches OnAmountChanged.
        if (listen) wallet.OnDesignsChanged += OnAmountChanged;
        else wallet.OnDesignsChanged -= OnAmountChanged;
    }
}
