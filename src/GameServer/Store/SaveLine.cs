using System.Collections.Concurrent;
using Npgsql;

namespace Brimvale.GameServer;

/// <summary>
/// Brings the database all documents that wait, in one call and one transaction: each of these costs it more than ten documents do.
/// </summary>
sealed class SaveLine : IDisposable
{
    const int Carriers = 2, MostAtOnce = 100;

    // Until the end of the transaction.
    const string WaitShortly = "SELECT set_config('lock_timeout', '1s', true)";

    readonly NpgsqlDataSource _source;
    readonly BlockingCollection<Save> _line = [];

    public SaveLine(NpgsqlDataSource source)
    {
        _source = source;
        for (var i = 0; i < Carriers; i++) new Thread(Serve) { IsBackground = true, Name = "Saves" }.Start();
    }

    /// <inheritdoc cref="IStoreTransaction.ReplaceObject"/>
    public Task<bool> Replace(StorageObject stored, string version)
    {
        var save = new Save(SqlStoreTransaction.ReplacementValues(stored, version));
        _line.Add(save);
        return save.Kept.Task;
    }

    /// <summary>Waits for nobody, since the database may never answer.</summary>
    public void Dispose() => _line.CompleteAdding();

    void Serve()
    {
        foreach (var first in _line.GetConsumingEnumerable())
        {
            List<Save> saves = [first];
            while (saves.Count < MostAtOnce && _line.TryTake(out var next)) saves.Add(next);
            Write(saves);
        }
    }

    /// <param name="isPatient">Waits for a row that another transaction has locked as long as any call does.</param>
    void Write(List<Save> saves, bool isPatient = false)
    {
        try
        {
            using var connection = _source.OpenConnection();
            using var batch = new NpgsqlBatch(connection);
            if (!isPatient) batch.BatchCommands.Add(new(WaitShortly));
            var commands = saves.ConvertAll(save => save.AsCommand());
            foreach (var command in commands) batch.BatchCommands.Add(command);
            batch.ExecuteNonQuery();
            for (var i = 0; i < saves.Count; i++) saves[i].Kept.SetResult(commands[i].RecordsAffected > 0);
        }
        catch (PostgresException error) when (saves.Count > 1 && error.InvariantSeverity == "ERROR")
        {
            // The database has kept none, and only the one at fault shall fail.
            foreach (var save in saves) Write([save]);
        }
        catch (PostgresException error) when (!isPatient && error.SqlState == PostgresErrorCodes.LockNotAvailable)
        {
            // It steps aside, so that nobody waits with it.
            Task.Run(() => Write(saves, isPatient: true));
        }
        catch (Exception error)
        {
            foreach (var save in saves) save.Kept.SetException(error);
        }
    }

    sealed record Save(object?[] Values)
    {
        public TaskCompletionSource<bool> Kept { get; } = new(TaskCreationOptions.RunContinuationsAsynchronously);

        public NpgsqlBatchCommand AsCommand()
        {
            var command = new NpgsqlBatchCommand(SqlStoreTransaction.Replacement);
            for (var i = 0; i < Values.Length; i++) command.Parameters.Add(new($"p{i}", Values[i]));
            return command;
        }
    }
}
