namespace Zarnok.Live.Core;

/// <summary>Makes the payment for a price. Its hooks into the game are looked up when a payment needs them.</summary>
public sealed class PurchaseFactory(Pemberkit pemberkit)
{
    public Func<string, int, bool>? currencyAvailability;
    public Action<string, int>? currencyDebit;
    public Action<string>? purchaseIAP;

    public IPayment? Create(IPrice? price) => price switch
    {
        null => null,
        FreePrice => new FreePayment(),
        RealCurrencyPrice money => new IAPPayment(money, PurchaseIAP),
        VirtualCurrencyPrice currency => new VirtualCurrencyPayment(currency, CurrencyAvailability, CurrencyDebit),
        RewardedVideoPrice videos => new RewardedVideoPayment(videos, pemberkit),
        _ => throw new NotSupportedException($"Type {price.GetType().Name} unexpected."),
    };

    public bool CurrencyAvailability(string item, int quantity) => currencyAvailability?.Invoke(item, quantity) ?? false;

    public void CurrencyDebit(string item, int quantity) => currencyDebit?.Invoke(item, quantity);

    public void PurchaseIAP(string productId) => purchaseIAP?.Invoke(productId);
}
