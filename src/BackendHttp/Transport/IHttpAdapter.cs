using System.Net.Http.Headers;

namespace BackendHttp;

/// <summary>Carries one request to the server and its answer back.</summary>
public interface IHttpAdapter : IDisposable
{
    /// <summary>Does all of a call on a worker thread, also what comes before and after <see cref="SendAsync"/>.</summary>
    Task<T> Run<T>(Func<Task<T>> call) => Task.Run(call);

    /// <summary>Answers whatever the status; throws when there is no answer in time.</summary>
    Task<HttpAnswer> SendAsync(HttpCall call);

    string GetCookieString(Uri address);
}

public sealed record HttpCall(HttpMethod Method, Uri Uri, AuthenticationHeaderValue? Authorization, string? Body, TimeSpan Timeout);

public sealed record HttpAnswer(int Status, string Text);
