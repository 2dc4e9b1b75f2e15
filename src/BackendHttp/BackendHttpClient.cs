using System.Net.Http.Headers;
using System.Text;

namespace BackendHttp;

/// <summary>The game server's API. Calls do their work on a worker thread and resume where they were awaited.</summary>
/// <param name="reAuthenticate">
/// Called when the server no longer takes the session's token, as after a night's sleep. If it brings a new one, the call is made again.
/// </param>
public sealed partial class BackendHttpClient(Uri baseUri, string serverKey, IHttpAdapter httpAdapter, Func<Task>? reAuthenticate = null)
    : IDisposable
{
    const string Hidden = "(hidden)";

    readonly AuthenticationHeaderValue _serverKey = new("Basic", Convert.ToBase64String(Encoding.UTF8.GetBytes(serverKey + ":")));

    /// <summary>Seconds after which a call is given up.</summary>
    public int Timeout { get; set; } = 15;

    public Uri BaseUri { get; } = baseUri;
    public IHttpAdapter HttpAdapter { get; } = httpAdapter;
    public ClientSession? Session { get; private set; }

    /// <summary>Receives a line before and after each call, on a worker thread.</summary>
    public Action<string>? Logger { get; set; }

    public void AssignSession(ClientSession? session) => Session = session;

    public string GetCookieString() => HttpAdapter.GetCookieString(BaseUri);

    public void Dispose() => HttpAdapter.Dispose();

    static string ParseForUrl(string? value) => Uri.EscapeDataString(value ?? "");

    async Task<Session> OpenSession(ApiCall call)
    {
        var answer = await Send<Session>(call);
        Session = ClientSession.Restore(answer.Token, answer.RefreshToken, answer.Created)
            ?? throw new InvalidDataException("The server's answer holds no usable token.");
        return answer;
    }

    async Task<T> Send<T>(ApiCall call) where T : class
    {
        if (call.UsesServerKey) return await HttpAdapter.Run(() => Exchange<T>(call, _serverKey));
        var session = Session ?? throw new InvalidOperationException("There is no session.");
        try
        {
            return await HttpAdapter.Run(() => Exchange<T>(call, BearerOf(session)));
        }
        catch (ApiResponseException error) when (error.IsUnauthenticated)
        {
            // Only the current token counts: a late answer to an old one says nothing about the session.
            if (session == Session && reAuthenticate != null) await reAuthenticate();
            if (session == Session || session.UserId != Session?.UserId) throw;
        }
        return await HttpAdapter.Run(() => Exchange<T>(call, BearerOf(Session)));
    }

    static AuthenticationHeaderValue BearerOf(ClientSession session) => new("Bearer", session.Token);

    async Task<T> Exchange<T>(ApiCall call, AuthenticationHeaderValue authorization) where T : class
    {
        var uri = new Uri(BaseUri, call.PathAndQuery);
        var body = call.Body == null ? null : ApiJson.Write(call.Body);
        Logger?.Invoke($"Send: method='{call.Method}', uri='{uri}', body='{(call.CarriesSecrets ? Hidden : body)}'");
        var answer = await HttpAdapter.SendAsync(new HttpCall(call.Method, uri, authorization, body, TimeSpan.FromSeconds(Timeout)));
        Logger?.Invoke($"Received: status={answer.Status}, contents='{(call.CarriesSecrets ? Hidden : answer.Text)}'");
        if (answer.Status is < 200 or > 299) throw ApiResponseException.From(answer);
        return ApiJson.Read<T>(answer.Text) ?? throw new InvalidDataException("The server's answer is empty.");
    }
}
