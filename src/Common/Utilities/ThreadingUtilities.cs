namespace Brimvale.Common.Utilities;

/// <summary>Knows the thread on which it was made as the main one.</summary>
public sealed class ThreadingUtilities
{
    readonly int _mainThread = Environment.CurrentManagedThreadId;

    public bool IsMainThread() => Environment.CurrentManagedThreadId == _mainThread;
}
