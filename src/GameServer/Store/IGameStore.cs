namespace Brimvale.GameServer;

/// <summary>Everything that the server remembers. Another database needs only another of these.</summary>
interface IGameStore : IDisposable
{
    /// <summary>Runs the work as if nothing else ran; when it throws, none of its changes is kept.</summary>
    T Transact<T>(Func<IStoreTransaction, T> work);
}

interface IStoreTransaction
{
    string? FindSetting(string name);

    /// <summary>Adds it, or replaces its value.</summary>
    void PutSetting(string name, string value);

    StoredAccount? FindAccount(string userId);
    void PutAccount(StoredAccount account);

    /// <summary>Also deletes its identities and its storage.</summary>
    void DeleteAccount(string userId);

    Identity? FindIdentity(string kind, string name);
    List<Identity> IdentitiesOf(string userId);
    void PutIdentity(Identity identity);
    void DeleteIdentity(string kind, string name);

    StorageObject? FindObject(string userId, string collection, string key);
    void PutObject(StorageObject stored);
    void DeleteObject(string userId, string collection, string key);
}
