using Brimvale.Engine.Injection;
using Brimvale.Launcher.GameFlow.Signals;

namespace Brimvale.Launcher.GameFlow.UI;

/// <summary>A feature's answer to its pair of sequence signals. Derive, say when and what to show, and bind with BindAll.</summary>
public abstract class SequenceSignalHandler<TQuery, TRun>(SignalBus signalBus) : IInitializable, IDisposable
    where TQuery : ISequenceQuery
{
    readonly List<Action> _unsubscriptions = [];

    /// <summary>Whether the feature has something to show right now.</summary>
    protected abstract bool ShouldRun { get; }

    public void Initialize()
    {
        Listen<TQuery>(query => query.OnResult?.Invoke(ShouldRun));
        Listen<TRun>(Run);
        ListenToMore();
    }

    public virtual void Dispose()
    {
        foreach (var unsubscribe in _unsubscriptions) unsubscribe();
        _unsubscriptions.Clear();
    }

    /// <summary>Starts the sequence and returns; the queue goes on when the signal's OnCompleted is called.</summary>
    protected abstract void Run(TRun signal);

    /// <summary>The place to <see cref="Listen"/> to highlight signals and others.</summary>
    protected virtual void ListenToMore() { }

    protected void Listen<TSignal>(Action<TSignal> listener)
    {
        signalBus.Subscribe(listener);
        _unsubscriptions.Add(() => signalBus.Unsubscribe(listener));
    }
}
