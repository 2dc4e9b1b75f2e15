using System.Collections;
using System.Net.Http.Headers;
using System.Reflection;
using System.Text.RegularExpressions;
using BackendHttp;

namespace Brimvale.GameServer.Tests;

/// <summary>A call to one of the server's routes, filled in as the game's client would.</summary>
/// <param name="Route">As the server names it.</param>
sealed record AnyCall(string Route, HttpMethod Method, string Path, string? Body)
{
    /// <summary>One call for each route. Those that the client doesn't know have no body.</summary>
    /// <param name="words">What the requests' texts say, by the name of their member; "" is for all others.</param>
    public static List<AnyCall> ToAll(GameServerHost host, Dictionary<string, string> words)
    {
        var known = new Recorder();
        using var client = new BackendHttpClient(host.Address, "key", known);
        client.AssignSession(ClientSession.Restore("h.eyJ1aWQiOiJhbm4iLCJleHAiOjl9.s"));
        foreach (var method in typeof(BackendHttpClient).GetMethods().Where(method => method.Name.EndsWith("Async")))
        {
            // It fails at the empty answer, after the call was made.
            var task = (Task)method.Invoke(client, [.. method.GetParameters().Select(parameter => Fill(parameter.ParameterType, words))])!;
            ((IAsyncResult)task).AsyncWaitHandle.WaitOne();
        }
        return [.. host.Routes.Select(route => Find(known.Calls, route))];
    }

    public async Task<(int Status, string Text)> Send(HttpClient http, string? authorization, HttpContent? body = null)
    {
        using var request = new HttpRequestMessage(Method, Path) { Content = body ?? (Body == null ? null : new StringContent(Body)) };
        // So that a refusal can be read before all of a large body is written.
        request.Headers.ExpectContinue = request.Content?.Headers.ContentLength > 1 << 20;
        if (authorization != null) request.Headers.Authorization = AuthenticationHeaderValue.Parse(authorization);
        using var answer = await http.SendAsync(request);
        return ((int)answer.StatusCode, await answer.Content.ReadAsStringAsync());
    }

    static AnyCall Find(List<HttpCall> known, string route)
    {
        var (method, path) = (new HttpMethod(route.Split(' ')[0]), route.Split(' ')[1]);
        var pattern = $"^{Regex.Replace(path, "{.*?}", "[^/]+")}$";
        var call = known.Find(call => call.Method == method && Regex.IsMatch(call.Uri.AbsolutePath, pattern));
        return new(route, method, call?.Uri.PathAndQuery ?? path, call?.Body);
    }

    static object? Fill(Type type, Dictionary<string, string> words, string name = "")
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string)) return words.TryGetValue(name, out var word) ? word : words[""];
        if (type.IsEnum) return Enum.GetValues(type).GetValue(0);
        if (type == typeof(bool)) return true;
        if (type.IsValueType) return Convert.ChangeType(1, type);
        if (type.IsAbstract) return null;
        var filled = Activator.CreateInstance(type)!;
        var parts = type.GetGenericArguments().Select(part => Fill(part, words, name)).ToList();
        if (filled is IList list) list.Add(parts[0]);
        else if (filled is IDictionary map) map.Add(parts[0]!, parts[1]);
        else
        {
            foreach (var member in type.GetProperties(BindingFlags.Public | BindingFlags.Instance).Where(member => member.CanWrite))
                member.SetValue(filled, Fill(member.PropertyType, words, member.Name));
        }
        return filled;
    }

    sealed class Recorder : IHttpAdapter
    {
        public List<HttpCall> Calls { get; } = [];

        public Task<HttpAnswer> SendAsync(HttpCall call)
        {
            Calls.Add(call);
            return Task.FromResult(new HttpAnswer(200, ""));
        }

        public string GetCookieString(Uri address) => "";

        public void Dispose() { }
    }
}
