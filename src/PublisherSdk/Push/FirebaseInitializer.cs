/*
 * Runs one dependency check and passes its outcome to the subscribers. Start lets Check run only
 * from NONE, and Check ends in SUCCESS or FAIL. Callbacks that come earlier wait in a list until
 * then; later ones are answered directly.
 */
namespace Zarnok.Push;

/// <summary>Checks once whether the messaging service can be used, and tells everybody who waits for that.</summary>
public sealed class FirebaseInitializer(IPushMessaging messaging, ZarnokLog log)
{
    const string TAG = nameof(FirebaseInitializer);

    readonly List<Action<bool>> _callbacks = [];
    InitState _initState;

    enum InitState { NONE, INITIALIZING, SUCCESS, FAIL }

    /// <summary>Calls back at once if the outcome is known.</summary>
    public void Subscribe(Action<bool> callback)
    {
        if (_initState is InitState.SUCCESS or InitState.FAIL) callback(_initState == InitState.SUCCESS);
        else _callbacks.Add(callback);
    }

    public void Start()
    {
        if (_initState == InitState.INITIALIZING) log.LogWarning(Module.ANALYTICS, TAG, "Firebase is already initializing.");
        if (_initState == InitState.NONE) Check().LogFailure();
    }

    async Task Check()
    {
        _initState = InitState.INITIALIZING;
        // Stands if the check throws, so the finally block still answers those who wait with
        // false.
        var status = DependencyStatus.UnavailableOther;
        try
        {
            status = await messaging.CheckAndFixDependenciesAsync();
        }
        finally
        {
            if (status != DependencyStatus.Available)
                log.LogError(Module.ANALYTICS, TAG, $"Could not resolve all Firebase dependencies: {status}");
            var isUsable = status == DependencyStatus.Available && messaging.HasDefaultApp;
            // Set before the loop: a callback that subscribes another gets it answered at once,
            // and the list does not change while it is walked.
            _initState = isUsable ? InitState.SUCCESS : InitState.FAIL;
            foreach (var callback in _callbacks) callback(isUsable);
            _callbacks.Clear();
        }
    }
}
