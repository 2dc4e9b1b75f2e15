using System.Collections.Concurrent;
using BackendHttp;
using Zarnok.Backend.Server;

namespace Brimvale.Saves.Tests;

public enum ELine
{
    Sound, Gone, Slow, Garbage, EmptyAnswers, ServerErrors, RefusesTokens, LosesAnswers, LosesMergeAnswers,
    LosesEndAnswers, LosesClaimAnswers, LosesFightAnswers, LosesPurchaseAnswers, LosesDeedAnswers,

    /// <summary>The server has too many saves to carry, and tells games to come back.</summary>
    Busy,

    /// <summary>The saves are read before the write that was sent earlier, and that answer comes last.</summary>
    LateReads,
}

/// <summary>The way to the server, on which a test can make things go wrong.</summary>
sealed class Line
{
    readonly TaskCompletionSource _mended = new(), _hasRead = new();
    readonly PatientLine _patience = new();
    volatile ELine _state;

    public ConcurrentQueue<string> Calls { get; } = new();

    public ELine State
    {
        get => _state;
        set
        {
            if (IsSlow) _mended.TrySetResult();
            _state = value;
            _patience.IsPatient = !IsSlow;
        }
    }

    /// <summary>Answers don't come while a test waits for them; time must pass.</summary>
    public bool IsSlow => State is ELine.Slow or ELine.LateReads;

    public int Count(string call) => Calls.Count(made => made == call);

    /// <summary>The settings for a game that reaches the server on this line.</summary>
    public BackendServerSettings On(BackendServerSettings server) => _patience.On(server) with
    {
        NewAdapter = address => _patience.Around(new Adapter(this, new HttpAdapter(address))),
    };

    /// <summary>Makes a game wait for the answers, so that a busy machine is not taken for a slow server.</summary>
    public void Hold(World world) => _patience.Hold(world);

    sealed class Adapter(Line line, HttpAdapter real) : IHttpAdapter
    {
        public async Task<HttpAnswer> SendAsync(HttpCall call)
        {
            var state = line.State;
            line.Calls.Enqueue($"{call.Method} {call.Uri.AbsolutePath}");
            switch (state)
            {
                case ELine.Gone:
                    throw new HttpRequestException("Connection refused");
                case ELine.Slow:
                    await line._mended.Task;
                    throw new TimeoutException();
                case ELine.LateReads when call.Method == HttpMethod.Post && call.Uri.AbsolutePath == "/v2/storage":
                    var copies = await real.SendAsync(call);
                    line._hasRead.TrySetResult();
                    await line._mended.Task;
                    return copies;
                case ELine.LateReads when call.Method == HttpMethod.Put:
                    await Task.WhenAny(line._hasRead.Task, line._mended.Task);
                    return await real.SendAsync(call);
                case ELine.Garbage:
                    return new HttpAnswer(200, "<html>Welcome to the hotel's network</html>");
                case ELine.EmptyAnswers:
                    return new HttpAnswer(200, "{}");
                case ELine.ServerErrors:
                    return new HttpAnswer(502, "Bad gateway");
                case ELine.Busy when call.Uri.AbsolutePath == "/v2/storage":
                    return new HttpAnswer(503, """{"code":14,"message":"Try again in a moment."}""");
                case ELine.RefusesTokens when call.Authorization?.Scheme == "Bearer":
                    return await real.SendAsync(call with { Authorization = new("Bearer", "stale") });
                case ELine.LosesAnswers when call.Method == HttpMethod.Put:
                case ELine.LosesEndAnswers when call.Uri.AbsolutePath.EndsWith("/end"):
                case ELine.LosesClaimAnswers when call.Uri.AbsolutePath.Contains("/claim"):
                case ELine.LosesFightAnswers when call.Uri.AbsolutePath.EndsWith("/fight_completed"):
                case ELine.LosesPurchaseAnswers when call.Uri.AbsolutePath.EndsWith("/guild/create"):
                case ELine.LosesPurchaseAnswers when call.Uri.AbsolutePath.EndsWith("/guild_effort/contribute"):
                case ELine.LosesDeedAnswers when call.Uri.AbsolutePath.EndsWith("s/contribute"):
                case ELine.LosesMergeAnswers when call.Uri.AbsolutePath.EndsWith("/merge"):
                    await real.SendAsync(call);
                    throw new TimeoutException();
                default:
                    return await real.SendAsync(call);
            }
        }

        public string GetCookieString(Uri address) => real.GetCookieString(address);

        public void Dispose() => real.Dispose();
    }
}
