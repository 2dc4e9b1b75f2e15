namespace Zarnok.Live.Core;

public sealed class FreePayment : Payment
{
    public string Type => "free";

    public override bool CanAfford() => true;

    public override void Start()
    {
        SetState(PaymentState.Started);
        SetState(PaymentState.Paid);
    }
}
