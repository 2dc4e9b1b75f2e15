using BackendHttp;
using Brimvale.Engine.Storage;

namespace Zarnok.Backend.Server;

/// <summary>A way to sign in that can be tied to the device's account. Failures are logged and answered, never thrown.</summary>
public abstract class BackendAuthProvider(BackendServer backend, IStoredSettings stored, BackendLog log)
{
    public BackendServer Backend => backend;

    /// <summary>Why the server did not take the latest link or sign-in, if it didn't.</summary>
    public Exception? LastFailure { get; private set; }

    protected BackendLog Log => log;

    /// <summary>What the log calls it.</summary>
    protected abstract string Name { get; }

    protected virtual string LinkedMessage => $"Successfully linked {Name}!";
    protected virtual string LinkFailedMessage => $"Failed To link {Name}. -> ";
    protected virtual string UnlinkedMessage => $"{Name} unlinked";

    BackendHttpClient Client => backend.Client ?? throw new InvalidOperationException("There is no server.");

    public void SetLinked() => stored.SetInt(GetType().Name, 1);

    public void SetUnlinked() => stored.SetInt(GetType().Name, -1);

    public bool IsLinked() => stored.GetInt(GetType().Name, -1) > 0;

    public virtual void Init() { }

    public virtual void Tick() { }

    /// <summary>Called when an attempt to link has ended: forgets the secrets that it needed.</summary>
    public virtual void EndAttempt() { }

    public virtual async Task<LinkResult> Link()
    {
        LastFailure = null;
        try
        {
            if (await ObtainIdentity() is not LinkResult.Success and var result) return result;
            await SendLink(Client);
            log.Info(LinkedMessage);
            SetLinked();
            return LinkResult.Success;
        }
        catch (ApiResponseException refusal) when (refusal.GrpcStatusCode == ApiCode.AlreadyExists)
        {
            log.Warning("MERGE Accounts!");
            return LinkResult.AnotherAccountAlreadyExists;
        }
        catch (Exception failure)
        {
            LastFailure = failure;
            log.Warning(LinkFailedMessage + failure.Message);
            return LinkResult.Fail;
        }
    }

    /// <summary>The session is proof enough: no password or token is sent.</summary>
    public virtual async Task<bool> Unlink()
    {
        try
        {
            await SendUnlink(Client);
            SetUnlinked();
            log.Info(UnlinkedMessage);
            return true;
        }
        catch (Exception failure)
        {
            log.Warning($"Failed to unlink {Name}.\n{failure.Message}");
            return false;
        }
    }

    /// <summary>A new client, signed in to the account that owns the identity; null if that failed.</summary>
    public virtual async Task<BackendHttpClient?> Authenticate()
    {
        if (await ObtainIdentity() != LinkResult.Success || backend.NewClient() is not { } client) return null;
        try
        {
            await SendAuthenticate(client);
            return client;
        }
        catch (Exception failure)
        {
            client.Dispose();
            LastFailure = failure;
            log.Warning($"Failed to create session with {Name}.\n{failure.Message}");
            return null;
        }
    }

    protected abstract Task<LinkResult> ObtainIdentity();
    protected abstract Task SendLink(BackendHttpClient client);
    protected abstract Task SendUnlink(BackendHttpClient client);
    protected abstract Task SendAuthenticate(BackendHttpClient client);
}
