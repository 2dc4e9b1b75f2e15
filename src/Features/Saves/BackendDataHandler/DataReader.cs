using Brimvale.Common.Data;
using Brimvale.Core.SplashScreen;
using Zarnok.Backend.Server;

namespace Brimvale.Features.Saves;

/// <summary>Reads both copies of each document and decides with which the game goes on.</summary>
sealed class DataReader(
    SaveFiles files,
    LocalDataWriter fileWriter,
    BackendStorage storage,
    DataVersionHandler versions,
    SaveDocuments documents,
    World world,
    BackendLog log,
    ProblemNotice? notice)
{
    /// <summary>After this the game starts from its files; a newer copy on the server is merged at the next save.</summary>
    const float PatienceSeconds = 3;

    const float RetrySeconds = 2;

    /// <summary>This device has an account but no saves, and waits for the server's.</summary>
    public bool IsWaiting { get; private set; }

    /// <param name="writeQueued">Saves what this frame has changed so far, or the older files would replace it.</param>
    public async Task<List<ReadResponseDataEntry>> Read(List<ReadRequestDataEntry> entries, bool forceRead, Action writeQueued)
    {
        var versionsBefore = entries.ToDictionary(entry => entry.Key, entry => versions.GetLastSeenVersion(entry.Key));
        var keys = entries.Where(IsInCloud).Select(entry => entry.Key).ToList();
        var reading = storage.CanReadFromCloud(forceRead) ? storage.ReadFromCloud(keys) : null;
        var cloud = await InTime(reading);

        // In a running game a write may have been answered meanwhile, and this copy be the one before.
        foreach (var (key, version) in versionsBefore)
        {
            if (version != versions.GetLastSeenVersion(key)) cloud?.Remove(key);
        }

        writeQueued();
        fileWriter.Flush();
        var own = entries.ConvertAll(ReadFromLocal);
        if (cloud == null && own.TrueForAll(json => json == null))
        {
            IsWaiting = true;
            cloud = await WaitForCloud(reading, keys);
            IsWaiting = false;
        }
        var taken = new List<(string Key, JsonWithVersion Copy)>();
        var answers = entries.Zip(own, (entry, json) => Select(entry, json, cloud, taken)).ToList();

        // The files first, and all at once: with a new version noted beside an old file, a crash would let the old file win.
        fileWriter.Flush();
        foreach (var (key, copy) in taken) versions.UpdateLastSeenVersion(key, copy);
        return answers;
    }

    static bool IsInCloud(ReadRequestDataEntry entry) => entry.StorageLocation == EDataStorageLocation.LocalAndCloud;

    async Task<Dictionary<string, JsonWithVersion>?> InTime(Task<Dictionary<string, JsonWithVersion>?>? reading)
    {
        if (reading == null) return null;
        var deadline = world.Clock.RealTime + PatienceSeconds;
        await world.Scheduler.Until(() => reading.IsCompleted || world.Clock.RealTime >= deadline);
        return reading.IsCompleted ? await reading : null;
    }

    /// <summary>
    /// However long it takes: a new game would be merged with the old one later, and what was bought in it be lost. Null if there turns out
    /// to be no old one.
    /// </summary>
    async Task<Dictionary<string, JsonWithVersion>?> WaitForCloud(Task<Dictionary<string, JsonWithVersion>?>? reading, List<string> keys)
    {
        while (storage.HasOldAccount)
        {
            if (await (reading ?? SignInAndRead(keys)) is { } cloud) return cloud;
            reading = null;
            // A server that is merely busy is asked again unasked.
            if (!storage.IsOnline && notice != null) await notice.Ask("problem.noServer", "problem.tryAgain");
            await world.Scheduler.RealDelay(RetrySeconds);
        }
        return null;
    }

    async Task<Dictionary<string, JsonWithVersion>?> SignInAndRead(List<string> keys)
    {
        await storage.SignInNow();
        return storage.IsOnline ? await storage.ReadFromCloud(keys) : null;
    }

    string? ReadFromLocal(ReadRequestDataEntry entry)
    {
        // On a full disk a running game would go back to the file, which is older.
        if (fileWriter.FindWaiting(entry.Key) is { } refused) return refused;
        var json = files.Read(entry.Key, text => documents.FindFault(text, entry.Type), out var isLatest);
        if (!isLatest || versions.IsFileBehind(entry.Key)) versions.Forget(entry.Key);
        if (!isLatest && json != null) fileWriter.Add(entry.Key, json);
        return json;
    }

    /// <param name="taken">Gets the server's copy if it is now part of this device's.</param>
    ReadResponseDataEntry Select(ReadRequestDataEntry entry, string? local, Dictionary<string, JsonWithVersion>? cloud,
        List<(string Key, JsonWithVersion Copy)> taken)
    {
        var key = entry.Key;
        if (!IsInCloud(entry)) return new(key, local);
        var hasChanges = local != null && !versions.IsLastSeenContent(key, local);
        if (cloud == null) return new(key, local, hasChanges);
        if (!cloud.TryGetValue(key, out var copy)) return new(key, local, IsAheadOfCloud: local != null);
        if (local != null && copy.Version == versions.GetLastSeenVersion(key)) return new(key, local, hasChanges);
        if (documents.FindFault(copy.Json, entry.Type) is { } fault)
        {
            log.Error($"[Storage] The server's copy of {key} is {fault}; it is not used.");
            return new(key, local);
        }

        // What was last uploaded to another server is news to this one, whose copy may be far older.
        var json = Reconcile(entry, local, hasChanges || !versions.IsLastSeenAccount(key, copy.UserId), copy.Json);
        if (json == null) return new(key, local);
        if (json != local) fileWriter.Add(key, json);
        taken.Add((key, copy));
        return new(key, json, IsAheadOfCloud: json != copy.Json);
    }

    /// <summary>For a server copy of a version that this device has not seen; null when the merge failed.</summary>
    string? Reconcile(ReadRequestDataEntry entry, string? local, bool hasChanges, string cloud)
    {
        if (local == null || local == cloud) return cloud;
        if (versions.WasSentFromHere(entry.Key, cloud)) return local;
        if (!hasChanges) return cloud;
        try
        {
            return documents.Merge(local, cloud, entry.Type);
        }
        catch (Exception failure)
        {
            log.Error($"[Storage] The two copies of {entry.Key} could not be merged: {failure}");
            return null;
        }
    }
}
