using Brimvale.Common.Utilities;
using Zarnok.Backend.Server;

namespace Brimvale.Features.Saves;

/// <summary>Writes the newest text of each document to its file, one batch at a time, off the main thread.</summary>
/// <param name="onTried">Hears after each batch what the disk says against it, or null.</param>
sealed class LocalDataWriter(
    SaveFiles files, DataVersionHandler versions, GameClock clock, BackendLog log, FileLogger? fileLog, Action<string?> onTried)
{
    const int RetrySeconds = 5;

    readonly Dictionary<string, string> _pending = [];
    Task<Outcome>? _batch;
    double _nextBatchTime;
    bool _isFailing;

    public bool IsIdle => _batch == null && _pending.Count == 0;

    public void Add(string key, string json)
    {
        fileLog?.Log($"[DataWriter] Adding data to local pending write: {key}");
        _pending[key] = json;
    }

    /// <summary>What the disk has not taken yet, or null.</summary>
    public string? FindWaiting(string key) => _pending.GetValueOrDefault(key);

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

    Outcome Write(List<KeyValuePair<string, string>> documents)
    {
        try
        {
            if (documents.Count > 0) files.Write(documents);
            return new(documents, null);
        }
        catch (Exception failure)
        {
            return new(documents, files.Describe(failure));
        }
    }

    // What a full disk refused stays pending, unless a newer text waits already.
    void Settle(Outcome outcome)
    {
        var (documents, failure) = outcome;
        if (documents.Count == 0) return;
        foreach (var (key, json) in documents)
        {
            versions.SetFileBehind(key, failure != null);
            if (failure != null) _pending.TryAdd(key, json);
            else log.Info($"[Storage] Saved to local: {key}");
        }
        if (failure != null)
        {
            _nextBatchTime = clock.RealTime + RetrySeconds;
            if (!_isFailing) log.Error($"[Storage] Nothing can be saved, which will be tried again: {failure}");
        }
        _isFailing = failure != null;
        onTried(failure);
    }

    sealed record Outcome(List<KeyValuePair<string, string>> Documents, string? Failure);
}
