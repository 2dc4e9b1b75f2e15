/*
 * Checks the client's requests and its reading of answers, mostly without a network: the test
 * class is itself the adapter, so each call lands in _sent and is answered with _answer. The two
 * timeout tests use the real HttpAdapter against a bare TCP listener on the loopback address
 * instead.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using BackendHttp;

namespace Brimvale.GameServer.Tests;

/// <summary>What the client puts on the wire, and what it makes of answers that our server never gives.</summary>
public sealed class ClientTests : IHttpAdapter
{
    static readonly Uri Address = new("http://server.test:7350");

    /// <summary>
    /// One answer serves all calls of the first test: the client must pass over the unknown member,
    /// read user ann and expiry 9 from the token, and turn operator 2 into SET.
    /// </summary>
    HttpAnswer _answer = new(200, """{"token":"h.eyJ1aWQiOiJhbm4iLCJleHAiOjl9.s","unknown":[1],"operator":2}""");
    HttpCall _sent;

    [Fact]
    public async Task CallsTravelAsTheServerExpects()
    {
        var client = new BackendHttpClient(Address, "key", this);
        // Without a session the call fails in the client itself, before anything is sent.
        await Assert.ThrowsAsync<InvalidOperationException>(client.GetAccountAsync);

        await client.AuthenticateDeviceAsync(new() { Account = new() { Id = "d" }, Create = true, UtcOffset = -3 });
        Assert.Equal("""POST /v2/account/authenticate/device?create=true&utc_offset=-3& Basic a2V5Og== {"id":"d"}""", Sent());
        Assert.Equal(("ann", 9), (client.Session!.UserId, client.Session.ExpireTime));

        // The slash and the ampersand must be escaped, or they would split the path and the query.
        // A list becomes one owner_ids pair per entry, and the unset offset still travels as 0.
        await client.ListLeaderboardRecordsAsync(new() { LeaderboardId = "a/b", Limit = 5, OwnerIds = ["x", "y&z"] });
        Assert.Equal($"GET /v2/leaderboard/a%2Fb?limit=5&offset=0&owner_ids=x&owner_ids=y%26z& Bearer {client.Session.Token} ", Sent());
        Assert.Equal(Operator.SET, (await client.DebugCreateLeaderboardAsync(new())).Operator);
    }

    /// <summary>
    /// An error status without a readable code becomes Unknown, while a success whose body is no
    /// JSON object goes to the third callback.
    /// </summary>
    [Theory]
    [InlineData(400, """{"code":6,"message":"taken"}""", "refused AlreadyExists")]
    [InlineData(502, "<html>", "refused Unknown")]
    [InlineData(200, "<html>", "failed")]
    [InlineData(200, "null", "failed")]
    [InlineData(200, """{"value":"1.2"}""", "1.2")]
    public async Task EachAnswerReachesItsCallback(int status, string text, string expected)
    {
        _answer = new HttpAnswer(status, text);
        // Makes the callbacks awaitable; a second callback would throw, since a result can be set
        // only once.
        var outcome = new TaskCompletionSource<string?>();
        new BackendHttpClient(Address, "key", this).VersionAsync().Then(
            version => outcome.SetResult(version.Value),
            refusal => outcome.SetResult($"refused {refusal.GrpcStatusCode}"),
            _ => outcome.SetResult("failed"));
        Assert.Equal(expected, await outcome.Task);
    }

    [Fact]
    public async Task ASilentServerIsGivenUp()
    {
        // Port 0 lets the system pick a free one. Connections are taken up by the listener's
        // backlog, but nobody ever answers.
        using var silent = new TcpListener(IPAddress.Loopback, 0);
        silent.Start();
        var address = new Uri($"http://{silent.LocalEndpoint}");
        using var client = new BackendHttpClient(address, "key", new HttpAdapter(address)) { Timeout = 1 };
        await Assert.ThrowsAsync<TimeoutException>(client.VersionAsync);
    }

    [Fact]
    public async Task ASlowAnswerIsAwaitedAsLongAsItComes()
    {
        using var slow = new TcpListener(IPAddress.Loopback, 0);
        slow.Start();
        var address = new Uri($"http://{slow.LocalEndpoint}");
        using var client = new BackendHttpClient(address, "key", new HttpAdapter(address)) { Timeout = 2 };
        var call = client.VersionAsync();

        using var line = (await slow.AcceptTcpClientAsync()).GetStream();
        const string answer = """{"value":"1.2"}""";
        line.Write(Encoding.ASCII.GetBytes($"HTTP/1.1 200 OK\r\nContent-Length: {answer.Length}\r\n\r\n"));
        // Fifteen characters make eight pieces, the last sent about 2.8 seconds after the first.
        // That exceeds the timeout of 2, though no single pause does, so the timeout must count
        // silence and not the whole call.
        foreach (var letters in answer.Chunk(2))
        {
            line.Write(Encoding.ASCII.GetBytes(letters));
            await Task.Delay(400);
        }
        Assert.Equal("1.2", (await call).Value);
    }

    Task<HttpAnswer> IHttpAdapter.SendAsync(HttpCall call)
    {
        _sent = call;
        return Task.FromResult(_answer);
    }

    string IHttpAdapter.GetCookieString(Uri address) => "";

    void IDisposable.Dispose() { }

    string Sent() => $"{_sent.Method} {_sent.Uri.PathAndQuery} {_sent.Authorization} {_sent.Body}";
}
