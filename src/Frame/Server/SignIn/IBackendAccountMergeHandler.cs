using BackendHttp;

namespace Zarnok.Backend.Server;

public enum LinkResult { Success = 0, Fail = 1, Cancel = 2, AnotherAccountAlreadyExists = 3 }

public enum AccountMergeOption { KeepCurrent = 0, KeepOther = 1, Cancel = 2 }

/// <summary>Decides which account stays when an identity belongs to another one already.</summary>
public interface IBackendAccountMergeHandler
{
    /// <param name="newClient">Signed in to the other account.</param>
    Task<AccountMergeOption> MergeAccounts(BackendHttpClient currentClient, BackendHttpClient newClient);
}
