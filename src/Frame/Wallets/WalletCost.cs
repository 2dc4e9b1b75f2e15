using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Currencies;

namespace Brimvale.Features.Wallets;

/// <summary>A price that is paid from one wallet. What is left to say are its words and its icon.</summary>
public abstract class WalletCost(BigInteger price, IWallet wallet, IAnalyticsService analytics) : CurrencyCost(price, analytics)
{
    public override BigInteger GetAvailableAmount() => wallet.Balance;

    protected override void Pay() => wallet.Pay(GetRequiredAmount());

    protected override void Listen(bool listen)
    {
        if (listen) wallet.OnChanged += NotifyIfAffordableHasChanged;
        else wallet.OnChanged -= NotifyIfAffordableHasChanged;
    }
}
