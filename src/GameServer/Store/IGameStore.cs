namespace Brimvale.GameServer;

/// <summary>Everything that the server remembers. Another database needs only another of these.</summary>
interface IGameStore : IDisposable
{
    /// <summary>
    /// Runs the work on one state of the store; when it throws, none of its changes is kept. It runs again from the start if somebody else
    /// has changed a row that it changes, so it must do nothing outside the store. Work that decides by rows which it only reads, and whose
    /// change would matter, <see cref="IStoreTransaction.Claim">claims</see> them.
    /// </summary>
    /// <param name="claim">What the work is known to <see cref="IStoreTransaction.Claim">claim</see>.</param>
    T Transact<T>(Func<IStoreTransaction, T> work, string? claim = null);

    /// <summary>For a single question or change: a database across a network answers it in half the time.</summary>
    T Ask<T>(Func<IStoreTransaction, T> question) => Transact(question);

    /// <summary><see cref="IStoreTransaction.ReplaceObject"/> alone, which is most of what players ask for.</summary>
    Task<bool> ReplaceObject(StorageObject stored, string version);
}

partial interface IStoreTransaction
{
    /// <summary>Of all that claim one name at once, each sees what the others before it have done. A transaction may claim one.</summary>
    void Claim(string name);

    string? FindSetting(string name);

    /// <summary>Adds it, or replaces its value.</summary>
    void PutSetting(string name, string value);

    /// <summary>With the player's guild in its profile.</summary>
    StoredAccount? FindAccount(string userId);

    /// <summary>Reads them together, for those who then look for one after the other.</summary>
    void ExpectAccounts(IEnumerable<string> userIds);

    bool HasAccount(string userId);
    void PutAccount(StoredAccount account);
    int CountAccounts();

    /// <summary>Also deletes all else that is stored of the player, whose guild must have been left before.</summary>
    void DeleteAccount(string userId);

    Identity? FindIdentity(string kind, string name);
    List<Identity> IdentitiesOf(string userId);
    void PutIdentity(Identity identity);
    void DeleteIdentity(string kind, string name);

    StorageObject? FindObject(string userId, string collection, string key);
    (int Count, long Bytes) SizeOfObjects(string userId);
    void AddObject(StorageObject stored);

    /// <param name="version">Of the stored one; empty for any.</param>
    /// <returns>False if there is none.</returns>
    bool ReplaceObject(StorageObject stored, string version);

    void DeleteObject(string userId, string collection, string key);

    /// <summary>False if its id is taken.</summary>
    bool TryAddGift(StoredGift gift);

    /// <summary>The player's own, and those to everybody from that time on; claimed or not.</summary>
    List<StoredGift> GiftsFor(string userId, long sentFrom);

    List<GiftClaim> ClaimsOf(string userId);
    void AddClaim(GiftClaim claim);

    void PutScore(string board, ScoreEntry entry);

    IRanking<ScoreEntry> ScoreRanking(string board);
}

/// <param name="Written">Of equals, the earlier comes first.</param>
sealed record ScoreEntry(string UserId, long Score, long Written);
