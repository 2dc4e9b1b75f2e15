using BackendHttp;

namespace Brimvale.Testing;

/// <summary>
/// The way to a game server for games that are stepped faster than it answers. They wait for it, so that every answer comes within a few
/// frames.
/// </summary>
public sealed class PatientLine
{
    int _openCalls;
    long _workSeen;

    /// <summary>The server doesn't answer.</summary>
    public bool IsCutOff { get; set; }

    public IHttpAdapter NewAdapter(Uri address) => new CountingAdapter(this, new HttpAdapter(address));

    /// <summary>To be called once a frame, or at least several times a second.</summary>
    public void Wait()
    {
        // A call is made on a worker thread, which may need a moment to begin.
        var workDone = ThreadPool.CompletedWorkItemCount;
        if (workDone != _workSeen || ThreadPool.PendingWorkItemCount > 0 || OthersWork()) Thread.Sleep(1);
        _workSeen = workDone;
        WaitForOpenCalls();
    }

    static bool OthersWork()
    {
        ThreadPool.GetMaxThreads(out var all, out _);
        ThreadPool.GetAvailableThreads(out var free, out _);
        return all - free > (Thread.CurrentThread.IsThreadPoolThread ? 1 : 0);
    }

    public void WaitForOpenCalls() => SpinWait.SpinUntil(() => Volatile.Read(ref _openCalls) == 0, TimeSpan.FromSeconds(1));

    sealed class CountingAdapter(PatientLine line, HttpAdapter real) : IHttpAdapter
    {
        public async Task<HttpAnswer> SendAsync(HttpCall call)
        {
            Interlocked.Increment(ref line._openCalls);
            try
            {
                return line.IsCutOff ? throw new HttpRequestException("Connection refused") : await real.SendAsync(call);
            }
            finally
            {
                Interlocked.Decrement(ref line._openCalls);
            }
        }

        public string GetCookieString(Uri address) => real.GetCookieString(address);

        public void Dispose() => real.Dispose();
    }
}
