namespace Zarnok.Live;

static class Subscribers
{
    /// <summary>Raises an event so that a subscriber's failure is logged and doesn't keep it from the others.</summary>
    public static void CallEach<T>(this ILog log, T? subscribers, Action<T> call) where T : Delegate
    {
        foreach (var subscriber in Delegate.EnumerateInvocationList(subscribers)) log.Guard(() => call(subscriber));
    }
}
