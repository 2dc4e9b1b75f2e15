/*
 * Links the player's account to sign-in providers, unlinks it, and merges two accounts when an
 * identity already belongs to another. LinkProvider asks the provider to link; on a conflict,
 * Merge signs a second client in to the other account, lets the handler decide, and has SendMerge
 * join the two on the server. If the other account is kept, its client replaces Client and goes
 * through SessionCreated like an ordinary sign-in.
 */
using BackendHttp;

namespace Zarnok.Backend.Server;

public sealed partial class BackendServer
{
    IReadOnlyList<BackendAuthProvider> _authProviders = [];

    /// <summary>Two accounts have become one; after <c>KeepOther</c> the session is the other's.</summary>
    public event Action<AccountMergeOption>? OnAccountMerged;

    public T? GetAuthProvider<T>() where T : BackendAuthProvider => _authProviders.OfType<T>().FirstOrDefault();

    /// <summary>Answers whether the identity is linked now. If not, the server is as it was, so there is nothing to unlink.</summary>
    public async Task<bool> LinkProvider<T>(IBackendAccountMergeHandler mergeHandler) where T : BackendAuthProvider
    {
        if (FindProvider<T>() is not { } provider) return false;
        try
        {
            var result = await provider.Link();
            return result == LinkResult.AnotherAccountAlreadyExists ? await Merge(provider, mergeHandler) : result == LinkResult.Success;
        }
        catch (Exception failure)
        {
            log.Error($"Failed to link with {typeof(T).Name}\n: {failure.Message}");
            return false;
        }
        finally
        {
            // Runs after any merge, because Merge is awaited inside the try and its Authenticate
            // may still need the identity that Link obtained.
            provider.EndAttempt();
        }
    }

    public async Task<bool> UnlinkProvider<T>() where T : BackendAuthProvider
    {
        try
        {
            return FindProvider<T>() is { } provider && await provider.Unlink();
        }
        catch (Exception failure)
        {
            log.Error($"Failed to unlink with {typeof(T).Name}\n: {failure.Message}");
            return false;
        }
    }

    /// <summary>
    /// Changes only the marks stored on this device; the server is not called.
    /// </summary>
    public void SetProvidersUnlinked()
    {
        foreach (var provider in _authProviders) provider.SetUnlinked();
    }

    T? FindProvider<T>() where T : BackendAuthProvider
    {
        var provider = GetAuthProvider<T>();
        if (provider == null) log.Error($"Auth Provider not found: {typeof(T).Name}");
        return provider;
    }

    async Task<bool> Merge(BackendAuthProvider provider, IBackendAccountMergeHandler mergeHandler)
    {
        if (Client is not { } current || await provider.Authenticate() is not { } other) return false;
        try
        {
            var decision = await mergeHandler.MergeAccounts(current, other);
            if (decision == AccountMergeOption.Cancel || !await SendMerge(decision, current, other)) return false;
            if (decision == AccountMergeOption.KeepOther)
            {
                // StopServer disposes whatever Client holds, so the other client may take its
                // place only afterwards.
                StopServer();
                SessionCreated(Client = other, other.Session!);
            }
            provider.SetLinked();
            OnAccountMerged?.Invoke(decision);
            return true;
        }
        finally
        {
            // After KeepOther this client carries the session and must live on; after a cancel, a
            // failure or KeepCurrent nothing else disposes it.
            if (other != Client) other.Dispose();
        }
    }

    async Task<bool> SendMerge(AccountMergeOption decision, BackendHttpClient current, BackendHttpClient other)
    {
        // The kept account makes the call and hands in the lost one's token: with KeepCurrent,
        // current sends the token of other. Cancel never gets here.
        var (kept, lost) = decision == AccountMergeOption.KeepCurrent ? (current, other) : (other, current);
        try
        {
            await kept.MergeAccountAsync(new MergeAccountRequest { FromAccountSessionToken = lost.Session!.Token });
            return true;
        }
        catch (Exception failure)
        {
            log.Warning($"Can't merge accounts. Decision was {decision} Error: {failure.Message}");

            // Perhaps only the answer was lost. This device would then carry the saves that were given up into the kept account.
            return decision == AccountMergeOption.KeepOther && await OwnsThisDevice(other);
        }
    }

    /// <summary>
    /// Signs in by device id and compares user ids: if the device now leads to the other account,
    /// the merge went through although its call failed. Without a client, or on an error, the
    /// answer is no.
    /// </summary>
    async Task<bool> OwnsThisDevice(BackendHttpClient client)
    {
        if (NewClient() is not { } device) return false;
        try
        {
            await device.AuthenticateDeviceAsync(new AuthenticateDeviceRequest { Account = new() { Id = DeviceId }, Create = false });
            return device.Session!.UserId == client.Session!.UserId;
        }
        catch (Exception failure)
        {
            log.Warning($"Whether the accounts were merged is not known: {failure.Message}");
            return false;
        }
        finally
        {
            device.Dispose();
        }
    }
}
