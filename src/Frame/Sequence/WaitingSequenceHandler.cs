using System.Collections;
using Brimvale.Engine.Injection;
using Brimvale.Launcher.GameFlow.Signals;

namespace Brimvale.Launcher.GameFlow.UI;

/// <summary>A handler whose sequence is a routine. The queue goes on when that is over, also after a failure.</summary>
public abstract class WaitingSequenceHandler<TQuery, TRun>(SignalBus signalBus, Scheduler scheduler)
    : SequenceSignalHandler<TQuery, TRun>(signalBus) where TQuery : ISequenceQuery where TRun : ISequenceRunSignal
{
    Routine? _playing;

    public override void Dispose()
    {
        _playing?.Stop();
        base.Dispose();
    }

    /// <summary>Starts something that calls back, and waits for that.</summary>
    protected static IEnumerator UntilDone(Action<Action> start)
    {
        var isDone = false;
        start(() => isDone = true);
        yield return Wait.Until(() => isDone);
    }

    protected abstract IEnumerator Play(TRun signal);

    protected sealed override void Run(TRun signal) => _playing = scheduler.Start(PlayAndComplete(signal));

    IEnumerator PlayAndComplete(TRun signal)
    {
        try
        {
            yield return Play(signal);
        }
        finally
        {
            signal.OnCompleted();
        }
    }
}
