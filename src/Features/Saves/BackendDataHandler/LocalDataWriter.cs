using Brimvale.Common.Utilities;
using Zarnok.Backend.Server;

namespace Brimvale.Features.Saves;

/// <summary>Writes the newest text of each document to its file, one batch at a time, off the main thread.</summary>
sealed class LocalDataWriter(SaveFiles files, DataVersionHandler versions, GameClock clock, BackendLog log, FileLogger? fileLog)
{
    const int RetrySeconds = 5;

    readonly Dictionary<string, string> _pending = [];
    readonly HashSet<string> _failing = [];
    Task<List<Outcome>>? _batch;
    double _nextBatchTime;

    public bool IsIdle => _batch == null && _pending.Count == 0;

    public void Add(string key, string json)
    {
        fileLog?.Log($"[DataWriter] Adding data to local pending write: {key}");
        _pending[key] = json;
    }

    public void Tick()
    {
        if (_batch is { IsCompleted: true }) FinishBatch();
        if (_batch == null && _pending.Count > 0 && clock.RealTime >= _nextBatchTime) StartBatch();
    }

    /// <summary>Writes everything that waits before it returns.</summary>
    public void Flush()
    {
        FinishBatch();
        Settle(Write(TakePending()));
    }

    public void WriteNow(string key, string json)
    {
        Add(key, json);
        Flush();
    }

    /// <summary>Drops what waits. A running batch is waited for, so that it can't bring a deleted file back.</summary>
    public void Clear()
    {
        FinishBatch();
        _pending.Clear();
    }

    void StartBatch()
    {
        var documents = TakePending();
        _batch = Task.Run(() => Write(documents));
    }

    void FinishBatch()
    {
        var batch = _batch;
        _batch = null;
        if (batch != null) Settle(batch.Result);
    }

    List<KeyValuePair<string, string>> TakePending()
    {
        var documents = _pending.ToList();
        if (documents.Count > 0) fileLog?.Log($"[DataWriter] Writing to local: {string.Join(", ", _pending.Keys)}");
        _pending.Clear();
        return documents;
    }

    // All drafts first, then their list: a purchase and its goods are several documents, and no crash may come between them.
    List<Outcome> Write(List<KeyValuePair<string, string>> documents)
    {
        var drafts = documents.ConvertAll(one => new Outcome(one.Key, one.Value, FailureOf(() => files.WriteDraft(one.Key, one.Value))));
        var keys = drafts.Where(draft => draft.Failure == null).Select(draft => draft.Key).ToList();
        if (keys.Count > 1) FailureOf(() => files.BeginBatch(keys));
        var outcomes = drafts.ConvertAll(draft => draft with { Failure = draft.Failure ?? FailureOf(() => files.Publish(draft.Key)) });
        if (keys.Count > 1) FailureOf(files.EndBatch);
        return outcomes;
    }

    string? FailureOf(Action step)
    {
        try
        {
            step();
            return null;
        }
        catch (Exception failure)
        {
            return files.Describe(failure);
        }
    }

    // What a full disk refused stays pending, unless a newer text waits already.
    void Settle(List<Outcome> outcomes)
    {
        foreach (var (key, json, failure) in outcomes)
        {
            versions.SetFileBehind(key, failure != null);
            if (failure == null)
            {
                _failing.Remove(key);
                log.Info($"[Storage] Saved to local: {key}");
                continue;
            }
            _pending.TryAdd(key, json);
            _nextBatchTime = clock.RealTime + RetrySeconds;
            if (_failing.Add(key)) log.Error($"[Storage] {key} could not be saved and will be tried again: {failure}");
        }
    }

    sealed record Outcome(string Key, string Json, string? Failure);
}
