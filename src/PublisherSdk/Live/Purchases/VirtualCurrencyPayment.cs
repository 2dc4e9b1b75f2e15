namespace Zarnok.Live.Core;

public sealed class VirtualCurrencyPayment(
    VirtualCurrencyPrice price, Func<string, int, bool> currencyAvailability, Action<string, int> currencyDebit) : Payment
{
    public string Type => "virtual_currency";

    public override bool CanAfford() => price.IsValid() && currencyAvailability(price.currencyType, price.amount);

    public override void Start()
    {
        SetState(PaymentState.Started);
        var canAfford = CanAfford();
        if (canAfford) currencyDebit(price.currencyType, price.amount);
        SetState(canAfford ? PaymentState.Paid : PaymentState.Failed);
    }
}
