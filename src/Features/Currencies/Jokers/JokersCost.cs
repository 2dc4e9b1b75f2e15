/*
 * A price in jokers of one type, read from and paid through IJokersService. While it is listened
 * to, changes in the service's counts make it check again whether it is affordable.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Jokers;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.Jokers;

public sealed class JokersCost(JokerType type, long price, IJokersService wallet, IAnalyticsService analytics)
    : CurrencyCost(price, analytics)
{
    readonly long _amount = price;

    protected override string FailureMessage => "Not enough jokers!";

    public override BigInteger GetAvailableAmount() => wallet.GetAmount(type);
    public override string GetIconTag() => $"<icon={wallet.GetJokerDefinition(type).Icon}>";
    public override string GetCostText() => NumberFormatter.Format(_amount, 1000);

    protected override void Pay() => wallet.SubstractAmount(type, _amount);
    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetJokerCurrencyType(type);

    protected override void Listen(bool listen)
    {
        if (listen) wallet.OnAmountChanged += OnJokersChanged;
        else wallet.OnAmountChanged -= OnJokersChanged;
    }

    /// <summary>
    /// The type is not compared, so a change to another joker also leads to a check; the check
    /// itself reads only this cost's type through GetAvailableAmount.
    /// </summary>
    void OnJokersChanged(JokerType changed, long change) => NotifyIfAffordableHasChanged();
}
