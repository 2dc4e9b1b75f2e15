using BackendHttp;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Storage;

namespace Zarnok.Backend.Server;

/// <summary>The session with the game server: signs the device in, keeps its token, and tries again when that fails or runs out.</summary>
public sealed partial class BackendServer(
    BackendServerSettings settings,
    BackendEnvironments environments,
    BackendLoginState loginState,
    TrustedTime trustedTime,
    IStoredSettings stored,
    TimeProvider deviceTime,
    World world,
    BackendLog log) : ITickable, IDisposable
{
    const string TokenKey = "backend.token";
    const string FormerSessionKey = "backend.former_session";
    const int InitialSecondsToWait = 2;
    const int MaxSecondsToWait = 120;
    const double Never = double.MaxValue;

    /// <summary>A token refused sooner than this counts as a failed sign-in, or sign-in and refusal would chase each other.</summary>
    const int FreshTokenSeconds = 30;

    Action? _onInitFinishedEvent;
    Task _signIn = Task.CompletedTask;
    string _zarnokId = "";
    int _authenticationAttempts;
    int _freshTokensRefused;
    bool _isAuthenticating;
    bool _isTokenRefused;
    double _reAuthenticateAt = Never;
    double _tokenIsFreshUntil;

    public event Action? OnUserAuthenticated;

    /// <summary>For calls while <see cref="IsOnline"/>; null when the game runs without a server.</summary>
    public BackendHttpClient? Client { get; private set; }

    /// <summary>The first attempt to sign in has ended, well or not.</summary>
    public bool IsInitFinished { get; private set; }

    public bool IsUserAuthenticated { get; private set; }
    public bool IsOnline => IsUserAuthenticated && environments.IsReachable;
    public string UserId => Client?.Session?.UserId ?? "";
    public string DeviceId => loginState.DeviceID;

    /// <summary>This device has signed in before, so there may be saves on the server that it lacks.</summary>
    public bool HasOldAccount => Client is { Session: null or { Created: false } } && stored.HasKey(TokenKey);

    /// <summary>Of the account that was last signed out here.</summary>
    public string? FormerSession => stored.GetString(FormerSessionKey) is { Length: > 0 } proof ? proof : null;

    public ServerRefusals Refusals { get; } = new();

    public void StartServer(string zarnokId, IReadOnlyList<BackendAuthProvider>? providers = null, BackendEnvironmentType? env = null)
    {
        StopServer();
        _zarnokId = zarnokId;
        environments.Choose(env);
        Client = NewClient();
        _authProviders = providers ?? [];
        foreach (var provider in _authProviders) provider.Init();
        if (Client == null) FinishInit();
        else if (!ResumeStoredSession(Client)) Authenticate();
    }

    public void StopServer()
    {
        Client?.Dispose();
        Client = null;
        IsUserAuthenticated = false;
        _isAuthenticating = false;
        _reAuthenticateAt = Never;
    }

    public BackendHttpClient? NewClient() => environments.Current is { } server
        ? new BackendHttpClient(server.Address, server.ServerKey, settings.NewAdapter(server.Address), ReAuthenticate)
        : null;

    /// <summary>Calls back when the first attempt to sign in has ended; at once if it has.</summary>
    public void SubscribeOnInitFinishedEvent(Action callback)
    {
        if (IsInitFinished) callback();
        else _onInitFinishedEvent += callback;
    }

    public void UnSubscribeOnInitFinishedEvent(Action callback) => _onInitFinishedEvent -= callback;

    /// <summary>Signs out for good: the next start is that of a new device.</summary>
    public void ClearUserData()
    {
        StopServer();
        SetProvidersUnlinked();
        if (stored.GetString(TokenKey) is { Length: > 0 } token)
            stored.SetString(FormerSessionKey, BackendHttp.FormerSession.ProofOf(token));
        DEBUG_ClearUserTokens();
    }

    public void DEBUG_ClearUserTokens()
    {
        stored.DeleteKey(TokenKey);
        loginState.Forget();
    }

    public void DEBUG_ClearTokenKey() => stored.DeleteKey(TokenKey);

    /// <summary>Tries at once what else would be tried later; completes when that has ended, well or not.</summary>
    public Task SignInNow()
    {
        if (!IsUserAuthenticated) Authenticate();
        return _signIn;
    }

    public void Tick()
    {
        if (world.Clock.RealTime >= _reAuthenticateAt) Authenticate();
        for (var i = 0; i < _authProviders.Count; i++) _authProviders[i].Tick();
    }

    public void Dispose() => StopServer();

    bool ResumeStoredSession(BackendHttpClient client)
    {
        if (ClientSession.Restore(stored.GetString(TokenKey)) is not { } session || session.HasExpired(trustedTime.Timestamp)) return false;
        client.AssignSession(session);
        SessionCreated(client, session);
        Confirm(client);
        return true;
    }

    /// <summary>
    /// A stored session is taken before the server has been heard. Where it can't be, the device signs in as soon as it can, which tells
    /// all who have asked in vain to ask again.
    /// </summary>
    void Confirm(BackendHttpClient client)
    {
        client.AssociateZarnokIdAsync(new ZarnokId { Id = _zarnokId }).Then(_ => { }, OnRefused, OnUnheard);

        void OnRefused(ApiResponseException refusal)
        {
            if (refusal.StatusCode >= 500) OnUnheard(refusal);
        }

        void OnUnheard(Exception failure)
        {
            if (client != Client || !IsUserAuthenticated) return;
            IsUserAuthenticated = false;
            RetryLater(failures: 0);
        }
    }

    /// <summary>Until the outcome is known, the player stays signed in: what is asked meanwhile is asked again.</summary>
    Task ReAuthenticate()
    {
        if (!IsUserAuthenticated || _isTokenRefused) return _signIn;
        _isTokenRefused = true;
        // Its place stays: there is an account all the same.
        stored.SetString(TokenKey, "");
        _freshTokensRefused = world.Clock.RealTime < _tokenIsFreshUntil ? _freshTokensRefused + 1 : 0;
        if (_freshTokensRefused == 0) Authenticate();
        else
        {
            IsUserAuthenticated = false;
            RetryLater(_freshTokensRefused);
        }
        return _signIn;
    }

    void Authenticate()
    {
        _reAuthenticateAt = Never;
        if (Client == null || _isAuthenticating) return;
        _isAuthenticating = true;
        _signIn = AuthenticateAsync(Client);
        _signIn.LogFailure();
    }

    async Task AuthenticateAsync(BackendHttpClient client)
    {
        var failure = await TrySignIn(client);
        if (client != Client) return;
        _isAuthenticating = false;
        if (failure == null)
        {
            _tokenIsFreshUntil = world.Clock.RealTime + FreshTokenSeconds;
            if (client.Session!.Created) NoticeLostAccount();
            SessionCreated(client, client.Session!);
            return;
        }
        if (_isTokenRefused) IsUserAuthenticated = false;
        _authenticationAttempts = environments.IsReachable ? _authenticationAttempts + 1 : 0;
        if (_authenticationAttempts > 0) log.Warning($"Failed to log in. \n{failure}");
        RetryLater(_authenticationAttempts);
        FinishInit();
    }

    /// <summary>Answers why it failed, or null.</summary>
    async Task<string?> TrySignIn(BackendHttpClient client)
    {
        if (!environments.IsReachable) return "There is no network.";
        try
        {
            await client.AuthenticateDeviceAsync(new AuthenticateDeviceRequest
            {
                Account = new AccountDevice { Id = DeviceId },
                ZarnokId = _zarnokId,
                UtcOffset = deviceTime.GetLocalNow().Offset.Hours,
            });
            return null;
        }
        catch (Exception failure)
        {
            return failure.Message;
        }
    }

    /// <summary>The player's account has a new password or was deleted on another device, or is on another server.</summary>
    void NoticeLostAccount()
    {
        if (!_authProviders.Any(provider => provider.IsLinked())) return;
        SetProvidersUnlinked();
        Refusals.Add(new("account.lost"));
    }

    void RetryLater(int failures) =>
        _reAuthenticateAt = world.Clock.RealTime + Math.Min(InitialSecondsToWait * Math.Pow(2, failures), MaxSecondsToWait);

    void SessionCreated(BackendHttpClient client, ClientSession session)
    {
        stored.SetString(TokenKey, session.Token);
        (IsUserAuthenticated, _isTokenRefused) = (true, false);
        _authenticationAttempts = 0;
        var secondsLeft = session.ExpireTime - trustedTime.Timestamp;
        // A device clock that runs ahead makes every new token look expired.
        _reAuthenticateAt = world.Clock.RealTime + Math.Max(secondsLeft, MaxSecondsToWait);
        log.Info($"Session expires in {secondsLeft} seconds, at {session.ExpireTime}");
        log.Info($"Logged in with id. {session.UserId}");
        world.Log.Guard(OnUserAuthenticated);
        Announce(client.OnSessionInitAsync(new OnSessionInitReq
        {
            Platform = settings.IsSomebodyElses ? "" : world.Application.SystemName,
            Version = world.Application.Version,
        }));
        FinishInit();
    }

    /// <summary>For calls that only inform the server: nothing depends on their outcome.</summary>
    static void Announce<T>(Task<T> call) => call.Then(_ => { }, _ => { }, _ => { });

    void FinishInit()
    {
        if (IsInitFinished) return;
        IsInitFinished = true;
        world.Log.Guard(_onInitFinishedEvent);
        _onInitFinishedEvent = null;
    }
}
