namespace Zarnok;

/// <summary>A list of callbacks in which one that throws stops none of the others.</summary>
/// <param name="report">Hears of each failure, for the crash reporter.</param>
public sealed class HandledAction<T>(string tag, ZarnokLog log, Action<Exception>? report = null)
{
    readonly List<Action<T>> _callbacks = [];

    public void Add(Action<T> callback)
    {
        if (!_callbacks.Contains(callback)) _callbacks.Add(callback);
    }

    public void Remove(Action<T> callback) => _callbacks.Remove(callback);

    public void Clear() => _callbacks.Clear();

    public void Invoke(T value)
    {
        foreach (var callback in _callbacks.ToArray())
        {
            try
            {
                callback(value);
            }
            catch (Exception failure)
            {
                log.LogError(Module.COMMON, tag, $"Exception caught: {failure}");
                report?.Invoke(failure);
            }
        }
    }
}
