/*
 * Lets mining tools be spent like a currency. Both the available amount and the payment go through
 * IMiningToolsService, so the stock is kept in one place and a payment raises the same change
 * event as other changes.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Mining;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.Mining;

public sealed class MiningToolCost(int price, MiningToolType toolType, IMiningToolsService tools, IAnalyticsService analytics)
    : CurrencyCost(price, analytics)
{
    readonly int _amount = price;

    protected override string FailureMessage => $"Not enough {toolType} tickets!";

    public override BigInteger GetAvailableAmount() => tools.GetMiningToolAmount(toolType);
    public override string GetIconTag() => $"<icon={tools.GetMiningToolIcon(toolType)}>";

    protected override void Pay() => tools.DecreaseMiningToolAmount(toolType, _amount);
    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetMiningToolCurrencyType(toolType);

    /// <summary>
    /// Must remove exactly what it added, or the tools service would keep this cost alive through
    /// its event.
    /// </summary>
    protected override void Listen(bool listen)
    {
        if (listen) tools.OnMiningToolAmountsChanged += OnAmountChanged;
        else tools.OnMiningToolAmountsChanged -= OnAmountChanged;
    }
}
