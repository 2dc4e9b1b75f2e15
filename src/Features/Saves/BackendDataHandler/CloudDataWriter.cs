namespace Brimvale.Features.Saves;

interface IDataWriterDelegate
{
    /// <summary>The server holds a copy that this device has not seen. Answers whether the refused text should be sent again.</summary>
    Task<bool> OnCloudDataWriteVersionMismatch(string key);
}

/// <summary>Sends the newest text of each document to the server, at most every 15 seconds, until it has arrived.</summary>
sealed class CloudDataWriter(BackendStorage storage, DataVersionHandler versions, GameClock clock, IDataWriterDelegate owner)
{
    const int WriteToCloudCooldownInSeconds = 15;

    readonly Dictionary<string, string> _pending = [];
    readonly Dictionary<string, double> _nextWriteTimes = [];
    readonly HashSet<string> _withheld = [];
    Task _batch = Task.CompletedTask;

    /// <summary>Goes up with every <see cref="Restart"/>, so that answers still under way can tell that they are void.</summary>
    public int Generation { get; private set; }

    public bool IsIdle => _batch.IsCompleted && _pending.Count == 0;

    public bool IsSending => !_batch.IsCompleted;

    /// <summary>While set, nothing new is sent.</summary>
    public bool IsHeld { get; set; }

    public void Add(string key, string json)
    {
        if (!_withheld.Contains(key)) _pending[key] = json;
    }

    /// <summary>Leaves the server's copy of this document alone for this run; the next start merges it as a stranger's.</summary>
    public void Withhold(string key)
    {
        _withheld.Add(key);
        _pending.Remove(key);
        versions.Forget(key);
    }

    public bool IsWithheld(string key) => _withheld.Contains(key);

    /// <summary>What waits goes with the next batch, however recently it was sent.</summary>
    public void Hurry() => _nextWriteTimes.Clear();

    public void Tick()
    {
        if (IsHeld || IsSending || !AnyIsDue() || !storage.IsOnline) return;
        _batch = WriteBatch();
        _batch.LogFailure();
    }

    /// <summary>Drops what waits. A load does so: merged with a newer copy of the server's, the old text would replace that.</summary>
    public void Restart()
    {
        Generation++;
        _pending.Clear();
    }

    public void Clear()
    {
        Restart();
        _withheld.Clear();
        _nextWriteTimes.Clear();
    }

    bool IsDue(string key) => clock.RealTime >= _nextWriteTimes.GetValueOrDefault(key);

    bool AnyIsDue()
    {
        foreach (var key in _pending.Keys)
        {
            if (IsDue(key)) return true;
        }
        return false;
    }

    async Task WriteBatch()
    {
        var generation = Generation;
        var due = _pending.Where(document => IsDue(document.Key)).ToList();
        foreach (var (key, _) in due)
        {
            _pending.Remove(key);
            _nextWriteTimes[key] = clock.RealTime + WriteToCloudCooldownInSeconds;
        }

        // The server takes a write without a version unchecked, so look first whether another device has written.
        var unseen = due.Select(document => document.Key).Where(key => versions.GetLastSeenVersion(key) == "").ToList();
        var found = unseen.Count == 0 ? [] : await storage.ReadFromCloud(unseen);
        if (generation != Generation) return;

        await Task.WhenAll(due.ConvertAll(async document =>
        {
            var (key, json) = document;
            var sendAgain = found == null
                || await (found.ContainsKey(key) ? owner.OnCloudDataWriteVersionMismatch(key) : Write(key, json, generation));
            if (sendAgain && generation == Generation) _pending.TryAdd(key, json);
        }));
    }

    /// <summary>Answers whether the text should be sent again.</summary>
    async Task<bool> Write(string key, string json, int generation)
    {
        versions.NoteSent(key, json);
        var (outcome, version) = await storage.WriteToCloud(key, json, versions.GetLastSeenVersion(key));
        if (generation != Generation) return false;
        if (outcome == ECloudWrite.VersionMismatch) return await owner.OnCloudDataWriteVersionMismatch(key);
        if (outcome == ECloudWrite.Written) versions.UpdateLastSeenVersion(key, new JsonWithVersion(json, version, storage.UserId));
        return outcome == ECloudWrite.Failed;
    }
}
