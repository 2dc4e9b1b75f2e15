namespace Zarnok.Live.Core;

/// <summary>Only asks the store; <see cref="KestrovaPurchaseManager"/> brings its answer.</summary>
public sealed class IAPPayment(RealCurrencyPrice price, Action<string>? purchaseIAP) : Payment
{
    public string Type => "iap";

    public override bool CanAfford() => true;

    public override void Start()
    {
        SetState(PaymentState.Started);
        purchaseIAP?.Invoke(price.productId);
    }
}
