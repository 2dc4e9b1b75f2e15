/*
 * Sends GET, PUT and POST requests through one HttpClient and turns answers, time-outs and network
 * failures into a WebAnswer. The shortcuts lead to SendAsync, which refuses foreign addresses,
 * builds the message and hands it to Send on a worker thread. Send joins the time limit with the
 * shared cancellation source, reads the body and sorts the failures. A request left without an
 * answer moves _leftAloneUntil ahead, which closes IsWorthAsking for two seconds. Sending does not
 * look at that property, so a caller that wants to spare the wait has to ask it first.
 */
using System.Text;

namespace Zarnok.Dialwise.Core;

/// <summary>The SDK's HTTP: only to the game's server, without redirects, for at most 1 MB, and always with a time-out.</summary>
public sealed class WebRequest(PublisherHosts hosts, ILog log, TimeProvider? time = null) : IDisposable
{
    public const int DefaultTimeoutInSeconds = 10;

    /// <summary>
    /// 1 &lt;&lt; 20 is 1,048,576 bytes. HttpClient throws when a body goes beyond it, and Send
    /// turns that into an error of its own.
    /// </summary>
    const int LargestAnswer = 1 << 20;
    const int SecondsLeftAlone = 2;

    readonly TimeProvider _time = time ?? TimeProvider.System;

    // Made by the first call, on its worker thread: loading the network stack would cost the main thread a frame.
    readonly Lazy<HttpClient> _http = new(() =>
        new HttpClient(new SocketsHttpHandler { AllowAutoRedirect = false, UseCookies = false, UseProxy = !hosts.Address!.IsLoopback })
        {
            // HttpClient's own limit is off, so the one that Send sets for each request is the
            // only one, and Send can tell a time-out from a cancel.
            Timeout = Timeout.InfiniteTimeSpan,
            MaxResponseContentBufferSize = LargestAnswer,
        });

    /// <summary>
    /// Shared by the requests under way, so one Cancel reaches them together. SendAsync replaces it
    /// after a cancel.
    /// </summary>
    CancellationTokenSource _cancellation = new();
    /// <summary>
    /// A timestamp of _time, not a date. Worker threads write it while others read it, hence the
    /// Volatile calls.
    /// </summary>
    long _leftAloneUntil;

    public bool IsCancellationRequested => _cancellation.IsCancellationRequested;

    /// <summary>There is a server, and it hasn't just left a request unanswered: so a start waits for one time-out at most.</summary>
    public bool IsWorthAsking => hosts.IsReachable && _time.GetTimestamp() >= Volatile.Read(ref _leftAloneUntil);

    public static bool HadErrors(WebAnswer request) => request.Error.Length > 0;

    public static string PathOf(string url) => url.Split('?')[0];

    /// <summary>
    /// Expects an address without a query. Keys and values are escaped: "/a" with q = "a b" gives
    /// "/a?q=a%20b".
    /// </summary>
    public static string WithQuery(string url, Dictionary<string, string> query) =>
        $"{url}?{string.Join('&', query.Select(pair => $"{Uri.EscapeDataString(pair.Key)}={Uri.EscapeDataString(pair.Value)}"))}";

    /// <param name="timeoutInSeconds">0 or less for the default.</param>
    public Task<WebAnswer> GetAsync(string url, Header? header = null, int timeoutInSeconds = -1) =>
        SendAsync(HttpMethod.Get, url, Seconds(timeoutInSeconds), header);

    public Task<WebAnswer> PutAsync(string url, string body, Header? header = null, int timeoutInSeconds = -1) =>
        SendAsync(HttpMethod.Put, url, Seconds(timeoutInSeconds), header, body);

    public Task<WebAnswer> PostAsync(string url, string body, Header? header = null, int timeoutInSeconds = -1) =>
        SendAsync(HttpMethod.Post, url, Seconds(timeoutInSeconds), header, body);

    /// <summary>
    /// Returns at once. After CancelAllTasks neither callback runs, because the awaited task throws
    /// before one is chosen.
    /// </summary>
    public void Get(string url, Header? header, Action<WebAnswer> onSuccess, Action<WebAnswer> onError, int timeoutInSeconds = -1) =>
        CallBack(GetAsync(url, header, timeoutInSeconds), onSuccess, onError).LogFailure();

    public void Put(string url, string body, Header? header, Action<WebAnswer> onSuccess, Action<WebAnswer> onError, int timeout = -1) =>
        CallBack(PutAsync(url, body, header, timeout), onSuccess, onError).LogFailure();

    public void Post(string url, string body, Header? header, Action<WebAnswer> onSuccess, Action<WebAnswer> onError, int timeout = -1) =>
        CallBack(PostAsync(url, body, header, timeout), onSuccess, onError).LogFailure();

    /// <summary>Runs on another thread. A failure is an answer with an error; only <see cref="CancelAllTasks"/> cancels the task.</summary>
    public Task<WebAnswer> SendAsync(HttpMethod method, string url, TimeSpan timeout, Header? header = null, string? body = null)
    {
        // The refusal is a finished task with ResponseCode 0, so callers handle it like any other
        // failed answer.
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || !hosts.IsOwn(address))
            return Task.FromResult(new WebAnswer(PathOf(url), "That is not the game's server"));

        // A cancelled source stays cancelled. Without a new one, requests after CancelAllTasks
        // would end before they were sent.
        if (IsCancellationRequested) _cancellation = new();
        var request = new HttpRequestMessage(method, address);
        if (body != null) request.Content = new StringContent(body, Encoding.UTF8, "application/json");
        if (header is { IsPlain: true }) request.Headers.TryAddWithoutValidation(header.name, header.value);
        // The token is taken before the work is queued, so a CancelAllTasks right after this call
        // still reaches the request. Task.Run doesn't get the token: Send has to run even then, to
        // dispose the message.
        var cancel = _cancellation.Token;
        return Task.Run(() => Send(request, PathOf(url), timeout, cancel));
    }

    public void CancelAllTasks() => _cancellation.Cancel();

    public void Dispose()
    {
        CancelAllTasks();
        // Reading Value without this check would create a client just to dispose it.
        if (_http.IsValueCreated) _http.Value.Dispose();
    }

    static TimeSpan Seconds(int seconds) => TimeSpan.FromSeconds(seconds > 0 ? seconds : DefaultTimeoutInSeconds);

    static async Task CallBack(Task<WebAnswer> sending, Action<WebAnswer> onSuccess, Action<WebAnswer> onError)
    {
        // The await resumes on the caller's synchronization context if there is one, so the
        // callbacks run there and not on the worker thread.
        var answer = await sending;
        (HadErrors(answer) ? onError : onSuccess)(answer);
    }

    async Task<WebAnswer> Send(HttpRequestMessage request, string path, TimeSpan timeout, CancellationToken cancel)
    {
        // Ends with CancelAllTasks as well as with the time limit. The first catch therefore tests
        // cancel itself, or a cancelled request would pass for a time-out.
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(cancel);
        // LeastPatience is a lower bound: if it were 5 s, a limit of 3 s would become 5 s and one
        // of 8 s would stay. Zero or less, which only a direct call of SendAsync can bring, ends
        // at once as a time-out.
        if (timeout > TimeSpan.Zero) patience.CancelAfter(timeout > hosts.LeastPatience ? timeout : hosts.LeastPatience);
        else patience.Cancel();
        try
        {
            using var response = await _http.Value.SendAsync(request, patience.Token);
            var (status, bytes) = ((int)response.StatusCode, await response.Content.ReadAsByteArrayAsync(patience.Token));
            // GetString keeps a byte order mark, which would upset a parser. DownloadedBytes still
            // counts it: the mark and "{}" give 2 letters and 5 bytes.
            var text = Encoding.UTF8.GetString(bytes).TrimStart('\uFEFF');
            // A status outside 200 to 299 is an error, but keeps its text. Redirects aren't
            // followed, so a 302 ends here as "HTTP 302".
            return new WebAnswer(path, response.IsSuccessStatusCode ? "" : $"HTTP {status}", status, text, (ulong)bytes.Length);
        }
        catch (Exception) when (cancel.IsCancellationRequested)
        {
            log.Info($"The following web request got canceled : {path}");
            throw new OperationCanceledException(cancel);
        }
        catch (HttpRequestException failure) when (failure.HttpRequestError == HttpRequestError.ConfigurationLimitExceeded)
        {
            // The server did answer, so _leftAloneUntil stays as it is.
            return new WebAnswer(path, "The answer is larger than 1 MB");
        }
        catch (Exception failure) when (failure is HttpRequestException or IOException or OperationCanceledException)
        {
            // TimestampFrequency is ticks per second: at 10,000,000 the pause is 20,000,000 ticks.
            Volatile.Write(ref _leftAloneUntil, _time.GetTimestamp() + SecondsLeftAlone * _time.TimestampFrequency);
            // A cancel was caught above, so a cancelled patience means that the time ran out. A
            // refused connection leaves it false and reports the exception's message.
            var hasTimedOut = patience.IsCancellationRequested;
            return new WebAnswer(path, hasTimedOut ? "Request timeout" : failure.Message) { HasTimedOut = hasTimedOut };
        }
        finally
        {
            request.Dispose();
        }
    }
}
