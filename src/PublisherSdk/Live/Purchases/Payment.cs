namespace Zarnok.Live.Core;

public enum PaymentState { None, Started, Failed, Paid, Rewarded }

/// <summary>Collects one price, once.</summary>
public interface IPayment
{
    /// <summary>A state that a subscriber sets waits until all have seen this one.</summary>
    event Action<PaymentState>? stateChanged;

    PaymentState State { get; }

    bool CanAfford();
    void SetState(PaymentState state);
    void Start();
}

public abstract class Payment : IPayment
{
    readonly Queue<PaymentState> _statusQueue = [];
    bool _isProcessingStatus;

    public event Action<PaymentState>? stateChanged;

    public PaymentState State { get; private set; }

    public abstract bool CanAfford();

    public abstract void Start();

    public void SetState(PaymentState state)
    {
        if (state == State) return;
        _statusQueue.Enqueue(state);
        if (_isProcessingStatus) return;

        _isProcessingStatus = true;
        try
        {
            while (_statusQueue.TryDequeue(out var next)) Dispatch(next);
        }
        finally
        {
            _isProcessingStatus = false;
        }
    }

    void Dispatch(PaymentState state)
    {
        State = state;
        stateChanged?.Invoke(state);
    }
}
