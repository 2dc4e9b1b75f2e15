using BackendHttp;
using Brimvale.Engine;
using Brimvale.Engine.Injection;
using Zarnok.Backend.Server;

namespace Brimvale.Testing;

/// <summary>
/// The way to a game server for games that are stepped faster than it answers. They wait for it, so that every answer comes in the next
/// frame, however busy the machine is.
/// </summary>
public sealed class PatientLine
{
    public static readonly TimeSpan Patience = TimeSpan.FromMinutes(5);

    int _openCalls;
    long _workSeen;

    /// <summary>The server doesn't answer.</summary>
    public bool IsCutOff { get; set; }

    /// <summary>Whether the answers are waited for. Not if a test keeps them back to see the game lose its patience.</summary>
    public bool IsPatient { get; set; } = true;

    public IHttpAdapter NewAdapter(Uri address) => Around(new HttpAdapter(address));

    public IHttpAdapter Around(IHttpAdapter real) => new CountingAdapter(this, real);

    /// <summary>For a game's <c>bind</c>: it plays with that server, and no frame begins while it owes an answer.</summary>
    public void Bind(Container services, BackendServerSettings server)
    {
        services.BindInstance(On(server));
        Hold(services.Resolve<World>());
    }

    /// <summary>The settings for a game that reaches the server on this line.</summary>
    public BackendServerSettings On(BackendServerSettings server) => server with { NewAdapter = NewAdapter, LeastPatience = Patience };

    public void Hold(World world) => world.FrameEnded.Add(WaitForOpenCalls);

    /// <summary>Also gives other work on worker threads a moment. To be called several times a second.</summary>
    public void Wait()
    {
        var workDone = ThreadPool.CompletedWorkItemCount;
        if (workDone != _workSeen || ThreadPool.PendingWorkItemCount > 0 || OthersWork()) Thread.Sleep(1);
        _workSeen = workDone;
        WaitForOpenCalls();
    }

    public void WaitForOpenCalls()
    {
        if (!IsPatient || SpinWait.SpinUntil(() => Volatile.Read(ref _openCalls) == 0, Patience)) return;
        throw new TimeoutException("A call doesn't end.");
    }

    static bool OthersWork()
    {
        ThreadPool.GetMaxThreads(out var all, out _);
        ThreadPool.GetAvailableThreads(out var free, out _);
        return all - free > (Thread.CurrentThread.IsThreadPoolThread ? 1 : 0);
    }

    sealed class CountingAdapter(PatientLine line, IHttpAdapter real) : IHttpAdapter
    {
        // A call is open from here on, not from when a worker thread has time for it, until its answer lies ready for the next frame.
        public Task<T> Run<T>(Func<Task<T>> call)
        {
            Interlocked.Increment(ref line._openCalls);
            var answer = new TaskCompletionSource<T>();
            Task.Run(async () =>
            {
                try
                {
                    answer.SetResult(await call());
                }
                catch (Exception failure)
                {
                    answer.SetException(failure);
                }
                finally
                {
                    Interlocked.Decrement(ref line._openCalls);
                }
            });
            return answer.Task;
        }

        public Task<HttpAnswer> SendAsync(HttpCall call) => line.IsCutOff
            ? throw new HttpRequestException("Connection refused")
            : real.SendAsync(call with { Timeout = Patience });

        public string GetCookieString(Uri address) => real.GetCookieString(address);

        public void Dispose() => real.Dispose();
    }
}
