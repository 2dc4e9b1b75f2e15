using System.Numerics;
using Brimvale.Common.Analytics;

namespace Brimvale.Features.Wallets;

/// <summary>A price in a currency that has a purse of its own: what is left to say are its words and its icon.</summary>
public abstract class PurseCost(BigInteger price, IPurse purse, IAnalyticsService analytics) : WalletCost(price, analytics)
{
    public override BigInteger GetAvailableAmount() => purse.Balance;

    protected override void Pay() => purse.Pay(GetRequiredAmount());

    protected override void Listen(bool listen)
    {
        if (listen) purse.OnChanged += NotifyIfAffordableHasChanged;
        else purse.OnChanged -= NotifyIfAffordableHasChanged;
    }
}
