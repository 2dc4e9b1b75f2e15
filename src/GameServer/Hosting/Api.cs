using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;

namespace Brimvale.GameServer;

/// <summary>Maps endpoints. There is no way to add one without saying who may call it, or without a limit to what it carries.</summary>
sealed class Api
{
    /// <summary>Smaller answers gain little, and most calls have those.</summary>
    const int PackedFrom = 4 << 10;

    readonly IEndpointRouteBuilder _routes;
    readonly Sessions _sessions;
    readonly Action<string> _log;
    readonly byte[] _keyHeader;
    readonly HeavyCalls _heavy;

    public Api(IEndpointRouteBuilder routes, Sessions sessions, HeavyCalls heavy, GameServerSettings settings)
    {
        _routes = routes;
        _sessions = sessions;
        _heavy = heavy;
        _log = settings.Log;
        _keyHeader = Encoding.UTF8.GetBytes("Basic " + Convert.ToBase64String(Encoding.UTF8.GetBytes(settings.ServerKey + ":")));
        routes.MapFallback("{*path}", http => Answer(
            http, "unknown call", CallWeight.Question, _ => throw Refusal.Unimplemented(), AtOnce(_ => Empty)));
    }

    /// <summary>The answer of a call that has nothing to say.</summary>
    public static object Empty => new Empty();

    /// <summary>For signed-in players; the route is a verb and a path, as "GET /v2/account".</summary>
    public void ForPlayers(string route, Func<ApiRequest, object> handler, CallWeight? weight = null) =>
        Map(route, weight, header => _sessions.Existing(CheckToken(header)), AtOnce(handler));

    /// <summary>The same, for a handler that looks for the account itself: frequent calls spare the database a question.</summary>
    public void ForVisitors(string route, Func<ApiRequest, object> handler) => Map(route, null, CheckToken, AtOnce(handler));

    /// <summary>The same, for a handler that holds no thread while it waits.</summary>
    public void ForVisitors(string route, Func<ApiRequest, Task<object>> handler, CallWeight? weight = null) =>
        Map(route, weight, CheckToken, handler);

    /// <summary>For games that present the server key.</summary>
    public void ForGames(string route, Func<ApiRequest, object> handler) => Map(route, null, CheckServerKey, AtOnce(handler));

    public void ForAnybody(string route, Func<ApiRequest, object> handler) => Map(route, null, _ => "", AtOnce(handler));

    static Func<ApiRequest, Task<object>> AtOnce(Func<ApiRequest, object> handler) => request => Task.FromResult(handler(request));

    void Map(string route, CallWeight? weight, Func<string, string> check, Func<ApiRequest, Task<object>> handler)
    {
        var (verb, path) = (route.Split(' ')[0], route.Split(' ')[1]);
        weight ??= verb is "GET" or "DELETE" ? CallWeight.Question : CallWeight.Usual;
        _routes.MapMethods(path, [verb], http => Answer(http, route, weight, check, handler));
    }

    string CheckToken(string header) => _sessions.UserOf(ApiRequest.TokenIn(header));

    string CheckServerKey(string header) => CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(header), _keyHeader)
        ? ""
        : throw Refusal.Unauthenticated("The server key is wrong.");

    async Task Answer(
        HttpContext http, string route, CallWeight weight, Func<string, string> check, Func<ApiRequest, Task<object>> handler)
    {
        byte[] answer;
        IDisposable? line = null;
        try
        {
            var userId = check(http.Request.Headers.Authorization.ToString());
            using (var body = new CallBody(http, userId, weight, _heavy))
            {
                answer = Write(await handler(new ApiRequest(http, userId, await body.Read())));
                if (answer.Length >= PackedFrom && MayPack(http.Request)) answer = Pack(http.Response, answer);
            }
            if (answer.Length > HeavyCalls.Limit) line = _heavy.Going.Open(userId, answer.Length, http.Abort);
        }
        catch (ApiResponseException refusal)
        {
            http.Response.StatusCode = refusal.StatusCode;
            answer = Write(new ApiErrorBody { Code = (int)refusal.GrpcStatusCode, Message = refusal.Message });
        }
        catch (Exception error) when (!http.RequestAborted.IsCancellationRequested)
        {
            _log($"{route} failed: {error}");
            http.Response.StatusCode = 500;
            answer = Write(new ApiErrorBody { Code = (int)ApiCode.Internal, Message = "The server failed." });
        }
        http.Response.ContentType = "application/json";
        http.Response.ContentLength = answer.Length;
        using (line) await Send(http, answer);
    }

    static byte[] Write(object answer) => Encoding.UTF8.GetBytes(ApiJson.Write(answer));

    // Accounts have tokens and addresses: packed beside words of others, their length would give them away letter by letter.
    static bool MayPack(HttpRequest request) =>
        request.Headers.AcceptEncoding.ToString().Contains("gzip") && !request.Path.StartsWithSegments("/v2/account");

    static byte[] Pack(HttpResponse response, byte[] answer)
    {
        response.Headers.ContentEncoding = "gzip";
        var packed = new MemoryStream();
        using (var gzip = new GZipStream(packed, CompressionLevel.Fastest)) gzip.Write(answer);
        return packed.ToArray();
    }

    // Bit by bit, or the web server would keep a copy of all that still waits for the line.
    static async Task Send(HttpContext http, byte[] answer)
    {
        for (var at = 0; at < answer.Length && !http.RequestAborted.IsCancellationRequested; at += HeavyCalls.Limit)
            await http.Response.Body.WriteAsync(answer.AsMemory(at, Math.Min(HeavyCalls.Limit, answer.Length - at)));
    }
}
