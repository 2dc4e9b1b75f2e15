/*
 * Sends JSON calls through one HttpClient, shared by all calls along with its cookies. SendAsync
 * gzips the body, waits for the headers under the call's timeout, then lets Read collect the
 * answer, which pushes the deadline back with each chunk. Any status, redirects included, comes
 * back as an HttpAnswer; silence becomes a TimeoutException, and other failures reach the caller
 * as they are. Dispose ends the shared client, so it must come after the last call.
 */
using System.IO.Compression;
using System.Net;
using System.Net.Http.Headers;
using System.Text;

namespace BackendHttp;

/// <summary>HTTP with compressed bodies and its own cookies.</summary>
public sealed class HttpAdapter : IHttpAdapter
{
    /// <summary>
    /// 33,554,432 bytes, counted after decompression, so an answer that is small on the wire can
    /// reach it too.
    /// </summary>
    const int LargestAnswer = 32 << 20;

    readonly CookieContainer _cookies = new();

    // Made by the first call, on its worker thread: loading the network stack would cost the main thread a frame.
    readonly Lazy<HttpClient> _http;

    public HttpAdapter(Uri server) => _http = new(() => NewClient(server));

    public async Task<HttpAnswer> SendAsync(HttpCall call)
    {
        using var request = new HttpRequestMessage(call.Method, call.Uri) { Content = call.Body == null ? null : Compress(call.Body) };
        request.Headers.Authorization = call.Authorization;
        request.Headers.Accept.Add(new MediaTypeWithQualityHeaderValue("application/json"));
        // The clock starts before the client is made and runs on into the body. With a timeout of
        // 10 seconds and headers after 8, the first chunk has 2 seconds left; each later one gets
        // the full 10.
        using var timeout = new CancellationTokenSource(call.Timeout);
        try
        {
            // Returns at the headers; by default the whole body would be buffered here, without
            // the size limit and the renewed deadline of Read.
            using var response = await _http.Value.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, timeout.Token)
                .ConfigureAwait(false);
            return new HttpAnswer((int)response.StatusCode, await Read(response.Content, call.Timeout, timeout).ConfigureAwait(false));
        }
        catch (OperationCanceledException) when (timeout.IsCancellationRequested)
        {
            throw new TimeoutException($"The server did not answer within {call.Timeout.TotalSeconds} seconds.");
        }
    }

    public string GetCookieString(Uri address) => string.Join(';', _cookies.GetCookies(address).Select(c => $"{c.Name}={c.Value}"));

    public void Dispose()
    {
        // Asking for Value without this check would make a client just to dispose it.
        if (_http.IsValueCreated) _http.Value.Dispose();
    }

    /// <summary>Has patience as long as something comes: on a slow line, a whole save may take minutes.</summary>
    static async Task<string> Read(HttpContent content, TimeSpan patience, CancellationTokenSource timeout)
    {
        // Bytes are gathered whole and decoded at the end, since a chunk may break off in the
        // middle of a UTF-8 character.
        var (text, chunk) = (new MemoryStream(), new byte[16 << 10]);
        using var body = await content.ReadAsStreamAsync(timeout.Token).ConfigureAwait(false);
        while (await body.ReadAsync(chunk, timeout.Token).ConfigureAwait(false) is > 0 and var count)
        {
            if (text.Length + count > LargestAnswer) throw new InvalidDataException("The server's answer is too long.");
            text.Write(chunk, 0, count);
            timeout.CancelAfter(patience);
        }
        // GetBuffer spares a copy but may be longer than what was written, hence the explicit
        // length.
        return Encoding.UTF8.GetString(text.GetBuffer(), 0, (int)text.Length);
    }

    HttpClient NewClient(Uri server)
    {
        var handler = new SocketsHttpHandler
        {
            CookieContainer = _cookies,
            AutomaticDecompression = DecompressionMethods.All,
            AllowAutoRedirect = false,
            UseProxy = !server.IsLoopback,
        };
        // The default of 100 seconds would cut short a call whose own timeout is longer.
        return new HttpClient(handler) { Timeout = Timeout.InfiniteTimeSpan };
    }

    static ByteArrayContent Compress(string body)
    {
        using var packed = new MemoryStream();
        // Must be closed before ToArray, as closing writes the last of the gzip data; ToArray
        // still works on the closed MemoryStream.
        using (var gzip = new GZipStream(packed, CompressionLevel.Fastest)) gzip.Write(Encoding.UTF8.GetBytes(body));
        var content = new ByteArrayContent(packed.ToArray());
        content.Headers.ContentType = new MediaTypeHeaderValue("application/json");
        content.Headers.ContentEncoding.Add("gzip");
        return content;
    }
}
