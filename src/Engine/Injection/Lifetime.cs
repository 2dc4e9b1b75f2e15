/*
 * Sorts services by the callbacks they implement and runs those callbacks for the container. Add
 * registers a service for initialising and ticking, while Own separately registers it for
 * disposal. The container runs InitializeNewcomers before Tick, so a service queued by then is
 * initialised before its first tick. End drops all callbacks and disposes what is owned.
 */
namespace Brimvale.Engine.Injection;

/// <summary>The callbacks of one container and its sub-containers, each called in the order of the bindings.</summary>
sealed class Lifetime
{
    readonly HashSet<object> _known = new(ReferenceEqualityComparer.Instance);
    readonly Queue<IInitializable> _uninitialized = new();
    readonly List<ITickable> _tickables = [];
    readonly List<ILateTickable> _lateTickables = [];
    readonly List<IDisposable> _disposables = [];

    public static bool WantsCallbacks(Type type) =>
        type.IsAssignableTo(typeof(IInitializable)) || type.IsAssignableTo(typeof(ITickable)) || type.IsAssignableTo(typeof(ILateTickable));

    public void Add(object service)
    {
        // Compares by reference, so an object reached through two bindings is called once per
        // frame, while equal but distinct objects both register.
        if (!_known.Add(service)) return;
        if (service is IInitializable initializable) _uninitialized.Enqueue(initializable);
        if (service is ITickable tickable) _tickables.Add(tickable);
        if (service is ILateTickable lateTickable) _lateTickables.Add(lateTickable);
    }

    public void Own(object service)
    {
        if (service is IDisposable disposable && !_disposables.Contains(disposable)) _disposables.Add(disposable);
    }

    /// <summary>
    /// Also reaches services queued by an Initialize that is running. A failure here goes to the
    /// caller, not to the report, and the failed service is already off the queue.
    /// </summary>
    public void InitializeNewcomers()
    {
        while (_uninitialized.TryDequeue(out var service)) service.Initialize();
    }

    public void Tick(Action<Exception> report) => CallEach(_tickables, static service => service.Tick(), report);

    public void LateTick(Action<Exception> report) => CallEach(_lateTickables, static service => service.LateTick(), report);

    /// <summary>Disposes the youngest first, so that a service can still use what it was built from.</summary>
    public void End(Action<Exception> report)
    {
        // Emptying the lists first also ends a Tick pass that is under way when a service disposes
        // the container.
        _uninitialized.Clear();
        _tickables.Clear();
        _lateTickables.Clear();
        _disposables.Reverse();
        CallEach(_disposables, static service => service.Dispose(), report);
        _disposables.Clear();
    }

    static void CallEach<T>(List<T> services, Action<T> call, Action<Exception> report)
    {
        // The index lets a call add services, which this same pass then reaches; a foreach would
        // throw.
        for (var i = 0; i < services.Count; i++)
        {
            try
            {
                call(services[i]);
            }
            catch (Exception failure)
            {
                report(failure);
            }
        }
    }
}
