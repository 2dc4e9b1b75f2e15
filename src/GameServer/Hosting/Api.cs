using System.Security.Cryptography;
using System.Text;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;

namespace Brimvale.GameServer;

/// <summary>Maps endpoints. There is no way to add one without saying who may call it.</summary>
sealed class Api
{
    readonly IEndpointRouteBuilder _routes;
    readonly Sessions _sessions;
    readonly Action<string> _log;
    readonly byte[] _keyHeader;

    public Api(IEndpointRouteBuilder routes, Sessions sessions, GameServerSettings settings)
    {
        _routes = routes;
        _sessions = sessions;
        _log = settings.Log;
        _keyHeader = Encoding.UTF8.GetBytes("Basic " + Convert.ToBase64String(Encoding.UTF8.GetBytes(settings.ServerKey + ":")));
        routes.MapFallback("{*path}", http => Answer(http, "unknown call", _ => throw Refusal.Unimplemented(), AtOnce(_ => Empty)));
    }

    /// <summary>The answer of a call that has nothing to say.</summary>
    public static object Empty => new Empty();

    /// <summary>For signed-in players; the route is a verb and a path, as "GET /v2/account".</summary>
    public void ForPlayers(string route, Func<ApiRequest, object> handler) =>
        Map(route, header => _sessions.Existing(CheckToken(header)), handler);

    /// <summary>The same, for a handler that looks for the account itself: frequent calls spare the database a question.</summary>
    public void ForVisitors(string route, Func<ApiRequest, object> handler) => Map(route, CheckToken, handler);

    /// <summary>The same, for a handler that holds no thread while it waits.</summary>
    public void ForVisitors(string route, Func<ApiRequest, Task<object>> handler) => Map(route, CheckToken, handler);

    /// <summary>For games that present the server key.</summary>
    public void ForGames(string route, Func<ApiRequest, object> handler) => Map(route, CheckServerKey, handler);

    public void ForAnybody(string route, Func<ApiRequest, object> handler) => Map(route, _ => "", handler);

    static Func<ApiRequest, Task<object>> AtOnce(Func<ApiRequest, object> handler) => request => Task.FromResult(handler(request));

    void Map(string route, Func<string, string> check, Func<ApiRequest, object> handler) => Map(route, check, AtOnce(handler));

    void Map(string route, Func<string, string> check, Func<ApiRequest, Task<object>> handler)
    {
        var verbAndPath = route.Split(' ');
        _routes.MapMethods(verbAndPath[1], [verbAndPath[0]], http => Answer(http, route, check, handler));
    }

    string CheckToken(string header) => _sessions.UserOf(ApiRequest.TokenIn(header));

    string CheckServerKey(string header) => CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(header), _keyHeader)
        ? ""
        : throw Refusal.Unauthenticated("The server key is wrong.");

    async Task Answer(HttpContext http, string route, Func<string, string> check, Func<ApiRequest, Task<object>> handler)
    {
        object answer;
        try
        {
            var userId = check(http.Request.Headers.Authorization.ToString());
            answer = await handler(new ApiRequest(http, userId, await ApiRequest.ReadBody(http.Request)));
        }
        catch (ApiResponseException refusal)
        {
            http.Response.StatusCode = refusal.StatusCode;
            answer = new ApiErrorBody { Code = (int)refusal.GrpcStatusCode, Message = refusal.Message };
        }
        catch (Exception error) when (!http.RequestAborted.IsCancellationRequested)
        {
            _log($"{route} failed: {error}");
            http.Response.StatusCode = 500;
            answer = new ApiErrorBody { Code = (int)ApiCode.Internal, Message = "The server failed." };
        }
        var bytes = Encoding.UTF8.GetBytes(ApiJson.Write(answer));
        http.Response.ContentType = "application/json";
        http.Response.ContentLength = bytes.Length;
        await http.Response.Body.WriteAsync(bytes);
    }
}
