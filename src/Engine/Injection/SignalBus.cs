namespace Brimvale.Engine.Injection;

/// <summary>
/// Carries messages between parts that don't know each other. A signal's class is its channel; listeners hear it at once.
/// </summary>
public sealed class SignalBus
{
    // Arrays are replaced, never changed, so listeners may come and go while a signal is being delivered.
    readonly Dictionary<Type, Delegate[]> _listeners = [];

    public void Subscribe<TSignal>(Action<TSignal> listener) => Add(typeof(TSignal), listener);

    public void Subscribe<TSignal>(Action listener) => Add(typeof(TSignal), listener);

    /// <summary>Does nothing when the listener is not subscribed.</summary>
    public void Unsubscribe<TSignal>(Action<TSignal> listener) => Remove(typeof(TSignal), listener);

    public void Unsubscribe<TSignal>(Action listener) => Remove(typeof(TSignal), listener);

    public void Fire<TSignal>() where TSignal : notnull, new() => Fire(new TSignal());

    public void Fire<TSignal>(TSignal signal) where TSignal : notnull
    {
        foreach (var listener in Listeners(signal.GetType()))
        {
            if (listener is Action<TSignal> typed) typed(signal);
            else if (listener is Action plain) plain();
            else listener.DynamicInvoke(signal);
        }
    }

    Delegate[] Listeners(Type signal) => _listeners.GetValueOrDefault(signal, []);

    void Add(Type signal, Delegate listener) => _listeners[signal] = [.. Listeners(signal), listener];

    void Remove(Type signal, Delegate listener) => _listeners[signal] = [.. Listeners(signal).Where(other => !other.Equals(listener))];
}
