using System.Data.Common;

namespace Brimvale.GameServer;

/// <summary>Stands before a database that may be away, also at the start: calls are then refused until it is back.</summary>
sealed class PatientStore(Func<IGameStore> open, Action<string> log) : IGameStore
{
    const int CalmMilliseconds = 10_000;

    readonly Lock _opening = new();
    volatile IGameStore? _store;
    volatile bool _isAway;
    long _refused;

    public T Transact<T>(Func<IStoreTransaction, T> work, string? claim) => Answer(store => store.Transact(work, claim));

    public T Ask<T>(Func<IStoreTransaction, T> question) => Answer(store => store.Ask(question));

    public Task<bool> ReplaceObject(StorageObject stored, string version) => AnswerLater(store => store.ReplaceObject(stored, version));

    public void Dispose() => _store?.Dispose();

    T Answer<T>(Func<IGameStore, T> call) => AnswerLater(store => Task.FromResult(call(store))).GetAwaiter().GetResult();

    async Task<T> AnswerLater<T>(Func<IGameStore, Task<T>> call)
    {
        try
        {
            var answer = await call(Opened());
            // A full disk still answers most calls.
            if (_isAway && Environment.TickCount64 - Volatile.Read(ref _refused) > CalmMilliseconds)
            {
                _isAway = false;
                log("The database is back.");
            }
            return answer;
        }
        catch (DbException error) when (IsAway(error))
        {
            // One line for each outage is enough.
            if (!_isAway) log($"The database does not answer: {error.Message}");
            _isAway = true;
            Volatile.Write(ref _refused, Environment.TickCount64);
            throw Refusal.Unavailable();
        }
        catch (DbException error) when (error.SqlState?.StartsWith("22", StringComparison.Ordinal) == true)
        {
            throw Refusal.Invalid("The request holds something that can't be stored.");
        }
    }

    // By the standard's classes: no connection, no resources, or an operator who stopped it.
    static bool IsAway(DbException error) =>
        error.IsTransient || error.SqlState is ['0', '8', ..] or ['5', '3' or '7' or '8', ..] || SqliteStore.IsAway(error);

    IGameStore Opened()
    {
        if (_store is { } ready) return ready;
        lock (_opening) return _store ??= open();
    }
}
