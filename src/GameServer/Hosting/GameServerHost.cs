/*
 * Runs the HTTP server inside another program, from an open port to an orderly end. Start binds
 * and listens in the caller's thread, then the constructor sends StartOrClose to the background,
 * which opens the store, builds the web with all its endpoints and hands Kestrel the socket that
 * is already listening. Until Kestrel accepts, the operating system queues the connections.
 * DisposeAsync first waits for that start to end, because both work on _store and _web, and then
 * takes things down in reverse: web, socket, store.
 */
using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.HttpOverrides;
using Microsoft.AspNetCore.Routing;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.AspNetCore.Server.Kestrel.Https;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;

namespace Brimvale.GameServer;

/// <summary>A running server. Its port is open at once and the rest starts in the background; early callers wait in line.</summary>
public sealed class GameServerHost : IAsyncDisposable
{
    readonly GameServerSettings _settings;
    readonly Socket _socket;
    /// <summary>
    /// Null until StartOrClose has set it, and still null if the start fails before that.
    /// </summary>
    IGameStore? _store;
    IHost? _web;

    GameServerHost(GameServerSettings settings, Socket socket)
    {
        _settings = settings;
        _socket = socket;
        Address = new Uri($"{(settings.Certificate == null ? "http" : "https")}://{socket.LocalEndPoint}");
        // Must stay last: the task reads _settings and _socket from another thread.
        Started = Task.Run(StartOrClose);
    }

    public Uri Address { get; }
    public string ServerKey => _settings.ServerKey;

    /// <summary>Completes when calls are answered; fails when the store can't be opened.</summary>
    public Task Started { get; }

    /// <summary>Every call that is answered, once the server has started, as "GET /v2/account".</summary>
    public IEnumerable<string> Routes =>
        from endpoint in _web!.Services.GetRequiredService<EndpointDataSource>().Endpoints.OfType<RouteEndpoint>()
        from verb in endpoint.Metadata.GetMetadata<HttpMethodMetadata>()?.HttpMethods ?? []
        select $"{verb} {endpoint.RoutePattern.RawText}";

    /// <summary>
    /// A port that can't be had throws here, at the caller; whatever fails later shows only in
    /// Started.
    /// </summary>
    public static GameServerHost Start(GameServerSettings settings)
    {
        ArgumentException.ThrowIfNullOrWhiteSpace(settings.ServerKey);
        var socket = new Socket(settings.Address.AddressFamily, SocketType.Stream, ProtocolType.Tcp);
        try
        {
            // All addresses of IPv6 are those of IPv4 too.
            if (settings.Address.Address.Equals(IPAddress.IPv6Any)) socket.DualMode = true;
            socket.Bind(settings.Address);
            socket.Listen();
            return new GameServerHost(settings, socket);
        }
        catch (SocketException)
        {
            // No host exists yet that could dispose of the socket.
            socket.Dispose();
            throw;
        }
    }

    public async ValueTask DisposeAsync()
    {
        // A failed start is not thrown again here; whoever awaits Started learns of it.
        await Started.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        // The exchange lets one caller alone stop the web, even if DisposeAsync is called twice or
        // at once.
        if (Interlocked.Exchange(ref _web, null) is { } web)
        {
            // Calls under way get one second to finish, after which the token ends the polite part
            // of the stop.
            using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(1));
            // On the thread pool, so that stopping doesn't depend on the caller's synchronization
            // context.
            await Task.Run(() => web.StopAsync(patience.Token)).ConfigureAwait(false);
            web.Dispose();
        }
        _socket.Dispose();
        // After the web, since calls that are still being answered use the store.
        _store?.Dispose();
    }

    async Task StartOrClose()
    {
        try
        {
            _store = new PatientStore(() => GameStore.Open(_settings, isOnlyOne: true), _settings.Log);
            // Any failure but an ApiResponseException ends the start here, before there is a web.
            TryStore(_store);
            // Set before StartAsync, so that DisposeAsync also stops and disposes a web whose
            // start failed.
            _web = BuildWeb(_store);
            await _web.StartAsync();
        }
        catch (Exception error)
        {
            // Callers are refused at once, in place of waiting for an answer that will never come.
            _socket.Dispose();
            _settings.Log($"The game server did not start: {error.GetBaseException().Message}");
            // Makes Started fail with the same exception.
            throw;
        }
    }

    WebApplication BuildWeb(IGameStore store)
    {
        // The empty builder has no loggers, so the framework can't write headers or addresses anywhere.
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions { ContentRootPath = AppContext.BaseDirectory });
        // Kestrel would bind a socket of its own; the delegate ignores the endpoint it is given
        // and returns the one that Start bound.
        builder.WebHost.UseKestrelCore().UseSockets(sockets => sockets.CreateBoundListenSocket = _ => _socket).ConfigureKestrel(kestrel =>
        {
            kestrel.AddServerHeader = false;
            // The ceiling for all routes, 4 MB, while CallBody enforces the lower one of each
            // route. A new weight larger than WritesSaves would be cut off here unless this grows
            // too.
            kestrel.Limits.MaxRequestBodySize = CallWeight.WritesSaves.LargestBody;
            // What a caller has sent that nobody reads
            kestrel.Limits.MaxRequestBufferSize = 64 << 10;
            kestrel.Listen((IPEndPoint)_socket.LocalEndPoint!, Encrypt);
        });
        builder.Services.AddRoutingCore().AddSingleton<IHostLifetime, GuestLifetime>()
            // These are disposed with the web.
            .AddSingleton<HeavyCalls>().AddSingleton(_ => new SignInLimit(_settings));
        var web = builder.Build();

        // Each name is taken only from a known proxy, so there may be any number of them in a row.
        var proxies = new ForwardedHeadersOptions { ForwardedHeaders = ForwardedHeaders.XForwardedFor, ForwardLimit = null };
        foreach (var proxy in _settings.Proxies) proxies.KnownProxies.Add(proxy);
        // Replaces the connection's remote address, which ApiRequest.RemoteAddress reads, so it
        // has to run before the endpoints.
        web.UseForwardedHeaders(proxies);

        // One instance serves Sessions and the sign-in and account endpoints, so they share what
        // it knows; the same goes for the limit, calendar and guilds below.
        var ended = new EndedSessions(store, _settings.Time);
        var sessions = new Sessions(store, ended, _settings.Time);
        var limit = web.Services.GetRequiredService<SignInLimit>();
        var badWords = new BadWordFile(_settings);
        var calendar = new Calendar(store, _settings);
        var guilds = new Guilds(store, calendar, _settings);
        // Its constructor maps the fallback for unknown calls. Fallbacks come last in routing, so
        // the routes mapped below still win.
        var api = new Api(web, sessions, web.Services.GetRequiredService<HeavyCalls>(), _settings);
        new SignInEndpoints(store, sessions, ended, limit, _settings.Time, _settings.AllowsDebugCalls).Map(api);
        new AccountEndpoints(store, sessions, ended, limit, guilds, badWords, _settings.Time).Map(api);
        new ClientAttributeEndpoints(store, _settings.Time).Map(api);
        new StorageEndpoints(store, _settings.Time).Map(api);
        new ProfileEndpoints(store, badWords, _settings.Time).Map(api);
        new GiftEndpoints(store, _settings).Map(api);
        // Without the setting these routes don't exist, and a call to them gets the fallback's
        // refusal.
        if (_settings.AllowsDebugCalls) new GiftDebugEndpoints(store, _settings.Time).Map(api);
        new OfferEndpoints(_settings).Map(api);
        new SettingsEndpoints(_settings).Map(api);
        new NewsEndpoints(_settings).Map(api);
        new CalendarEndpoints(calendar, _settings).Map(api);
        // Kept in a variable, as is highScore, because the leaderboard endpoints need both.
        var waves = new InfiniteWavesEndpoints(store, calendar, _settings);
        waves.Map(api);
        var highScore = new HighScoreEndpoints(store, calendar, _settings);
        highScore.Map(api);
        new LeaderboardEndpoints(store, _settings.Time, waves, highScore).Map(api);
        new GuildEndpoints(guilds).Map(api);
        new GuildFindingEndpoints(guilds).Map(api);
        new GuildFeedEndpoints(guilds).Map(api);
        new GuildEffortEndpoints(guilds, _settings).Map(api);
        new GuildQuestEndpoints(guilds, _settings).Map(api);
        new GuildAchievementEndpoints(guilds, calendar, _settings).Map(api);
        new GuildXpEndpoints(guilds, store, _settings).Map(api);
        new RaidEndpoints(store, calendar, guilds, _settings).Map(api);
        new LeagueEndpoints(store, new LeagueCalendar(calendar), _settings).Map(api);
        StatusEndpoints.Map(api, new Readiness(store, _settings), _settings.Time);
        return web;
    }

    static void TryStore(IGameStore store)
    {
        try
        {
            // Does nothing in the transaction; only whether the store can run one matters.
            store.Transact(_ => 0);
        }
        catch (ApiResponseException)
        {
            // It is away, and the server waits for it.
        }
    }

    void Encrypt(ListenOptions listen)
    {
        // CertificateKey falls back to Certificate, so only a missing certificate leaves the line
        // plain, which agrees with the scheme chosen for Address.
        if (_settings is not { Certificate: { } file, CertificateKey: { } keyFile }) return;
        var certificate = new ServerCertificate(file, keyFile, _settings.Log);
        // Read once while the server starts, so that an exception fails the start and not a
        // caller's handshake.
        certificate.Read();
        // The callback asks for the certificate at each handshake, so connections follow whatever
        // Read returns by then.
        listen.UseHttps(new TlsHandshakeCallbackOptions
        {
            OnConnection = _ => ValueTask.FromResult(new SslServerAuthenticationOptions { ServerCertificateContext = certificate.Read() }),
        });
    }

    /// <summary>Leaves Ctrl+C and SIGTERM to the program around the server, which must save first.</summary>
    sealed class GuestLifetime : IHostLifetime
    {
        /// <summary>
        /// The host awaits this before it starts Kestrel, so it has to complete by itself.
        /// </summary>
        public Task WaitForStartAsync(CancellationToken cancellation) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellation) => Task.CompletedTask;
    }
}
