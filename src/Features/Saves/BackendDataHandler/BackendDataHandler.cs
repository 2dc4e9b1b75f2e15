using Brimvale.Common.Data;
using Brimvale.Common.Utilities;
using Brimvale.Core.SplashScreen;
using Brimvale.Engine.Storage;
using Zarnok.Backend.Server;

namespace Brimvale.Features.Saves;

/// <summary>Keeps each save-data class as a document in a file and on the game server, and merges what two devices wrote.</summary>
public sealed class BackendDataHandler : ADataHandler, IDataWriterDelegate
{
    // Often enough for the loading bar to move; a frame for each would add half a second to every start.
    const int DocumentsPerFrame = 8;

    // A document that another device wrote takes two rounds: the merge, and its result.
    const int MostRoundsOfSending = 4;

    const string LogsPrefix = "[<color=orange>BackendDataHandler</color>]";

    readonly StorageLocationConfig _locations;
    readonly World _world;
    readonly SaveFiles _files;
    readonly SaveDocuments _documents;
    readonly BackendStorage _storage;
    readonly DataVersionHandler _versions;
    readonly DataReader _reader;
    readonly LocalDataWriter _localWriter;
    readonly CloudDataWriter _cloudWriter;

    public BackendDataHandler(
        IJsonSerializer jsonSerializer,
        BackendServer server,
        StorageLocationConfig locations,
        DataFolder folder,
        IStoredSettings settings,
        World world,
        BackendLog log,
        FileLogger? fileLog = null,
        ProblemNotice? notice = null) : base(jsonSerializer)
    {
        _locations = locations;
        _world = world;
        _files = new SaveFiles(folder.PathOf(BackendLoginState.SaveFolderPrefix + server.DeviceId), text => log.Error($"[Storage] {text}"));
        _files.FinishInterruptedBatch();
        _documents = new SaveDocuments(jsonSerializer, PrepareMerge);
        _storage = new BackendStorage(server, world.Clock, log);
        _versions = new DataVersionHandler(settings, server.DeviceId);
        _localWriter = new LocalDataWriter(_files, _versions, world.Clock, log, fileLog, problem =>
        {
            if (!IsQuitting) notice?.ShowSaving(problem == null ? null : SaveFiles.WithoutFileNames(problem));
        });
        _cloudWriter = new CloudDataWriter(_storage, _versions, world.Clock, this);
        _reader = new DataReader(_files, _localWriter, _storage, _versions, _documents, world, log, notice);
        world.Application.Quitting += OnApplicationQuitting;
    }

    public override bool IsSavedLocally => base.IsSavedLocally && _localWriter.IsIdle;

    /// <summary>No save waits for the server.</summary>
    public bool IsSavedToCloud => _repositoriesThatRequestedSave.Count == 0 && _cloudWriter.IsIdle;

    public override bool IsAwaitingSaves => _reader.IsWaiting;

    public EDataStorageLocation GetStorageLocation(string key) => _locations.GetStorageLocation(key);

    public override void RegisterData(IBaseDataRepository repository)
    {
        base.RegisterData(repository);
        WarnIfLate(repository, _world.Log);
        ReadAhead(repository.GetDataToLoad().GetType());
    }

    public override async Task LoadAllData(Action? onComplete = null, Action<float>? onProgress = null, bool forceLoad = false)
    {
        ResetAllDataLoaded();
        var repositories = _repositories.ToList();
        var answers = await _reader.Read(repositories.ConvertAll(RequestFor), forceLoad, writeQueued: SaveAndClearPendingData);
        _cloudWriter.Restart();
        for (var i = 0; i < repositories.Count; i++)
        {
            if (answers[i].IsAheadOfCloud) _cloudWriter.Add(answers[i].Key, answers[i].Json!);
            Fill(repositories[i], answers[i].Json, _world.Log);
            if (onProgress == null) continue;
            onProgress((i + 1f) / repositories.Count);
            if ((i + 1) % DocumentsPerFrame == 0) await _world.Scheduler.NextFrame();
        }
        NotifyAllDataLoaded(_world.Log);
        onComplete?.Invoke();
    }

    public override void LoadDataFromJson(string data)
    {
        foreach (var (key, json) in BeginImport(data, SaveFiles.IsKey)) _localWriter.Add(key, json ?? "");
        _localWriter.Flush();
        _cloudWriter.Clear();
    }

    public override void ClearData()
    {
        _repositoriesThatRequestedSave.Clear();
        _localWriter.Clear();
        _cloudWriter.Clear();
        _files.DeleteAll();
        _versions.ClearLastSeenVersions();
    }

    public override async Task CatchUp(IBaseDataRepository repository)
    {
        if (_storage.IsOnline) await ((IDataWriterDelegate)this).OnCloudDataWriteVersionMismatch(KeyOf(repository.GetDataToSave()));
    }

    public override async Task<bool?> IsBehind()
    {
        if (!_storage.HasServer) return false;
        var types = _repositories.Select(repository => repository.GetDataToSave().GetType())
            .Where(type => GetStorageLocation(type.Name) == EDataStorageLocation.LocalAndCloud).ToDictionary(type => type.Name);
        var seen = types.Keys.ToDictionary(key => key, _versions.GetLastSeenVersion);
        if (!_storage.IsOnline || await _storage.ReadFromCloud(seen.Keys) is not { } copies) return null;

        // What this build can't read stays unseen, and would be news for ever.
        return copies.Any(found => found is { Key: var key, Value: var copy }
            && copy.Version != seen[key]
            && seen[key] == _versions.GetLastSeenVersion(key)
            && !_versions.WasSentFromHere(key, copy.Json)
            && !_cloudWriter.IsWithheld(key)
            && _documents.FindFault(copy.Json, types[key]) == null);
    }

    public override async Task<bool> SendEverything()
    {
        foreach (var repository in _repositories.Where(WasSentToAnotherAccount)) Save(repository);
        for (var round = 0; round < MostRoundsOfSending && !IsSavedToCloud && _storage.IsOnline; round++)
        {
            SaveAndClearPendingData();
            _cloudWriter.Hurry();
            _cloudWriter.Tick();
            await _world.Scheduler.Until(() => !_cloudWriter.IsSending);
        }
        return IsSavedToCloud;
    }

    public override Task HoldSending()
    {
        _cloudWriter.IsHeld = true;
        return _world.Scheduler.Until(() => !_cloudWriter.IsSending);
    }

    public override void ResumeSending() => _cloudWriter.IsHeld = false;

    // The server is not waited for: what it lacks is found and sent at the next start.
    public override void OnApplicationQuitting()
    {
        base.OnApplicationQuitting();
        _localWriter.Flush();
    }

    public override void Dispose()
    {
        _world.Application.Quitting -= OnApplicationQuitting;
        base.Dispose();
        _cloudWriter.Clear();
    }

    async Task<bool> IDataWriterDelegate.OnCloudDataWriteVersionMismatch(string key)
    {
        var (generation, version) = (_cloudWriter.Generation, _versions.GetLastSeenVersion(key));
        var copies = await _storage.ReadFromCloud([key]);
        if (copies == null || generation != _cloudWriter.Generation) return true;
        // A write has been answered meanwhile. This copy may be the one before, which would bring back what was spent since.
        if (version != _versions.GetLastSeenVersion(key)) return true;
        if (!copies.TryGetValue(key, out var copy))
        {
            // The server has lost the copy, and would refuse the old version for ever.
            _versions.Forget(key);
            return true;
        }
        if (copy.Version == version) return true;
        if (copy.Json == "" || _versions.WasSentFromHere(key, copy.Json))
        {
            _versions.UpdateLastSeenVersion(key, copy);
            return true;
        }
        MergeIntoLiveData(key, copy);
        return false;
    }

    protected override void SavePendingData()
    {
        foreach (var repository in _repositoriesThatRequestedSave)
        {
            try
            {
                Queue(repository.GetDataToSave());
            }
            catch (Exception failure)
            {
                // Thrown on, it would keep every document behind it in the queue from ever being saved.
                _world.Log.Error($"{LogsPrefix} {repository.GetType().Name} could not be saved: {failure}");
            }
        }
        if (IsQuitting) _localWriter.Flush();
    }

    protected override string? ReadLastGoodCopy(BaseData data) =>
        _files.ReadPrevious(KeyOf(data), json => _documents.FindFault(json, data.GetType()));

    protected override void SetAside(IBaseDataRepository repository, Exception failure, ILog log)
    {
        var key = KeyOf(repository.GetDataToLoad());
        _files.SetAside(key, new DocumentFault("damaged", $"loading it failed: {failure.Message}"));

        // The fault may be this build's. What took the document's place must not replace the progress on the server and other devices.
        _cloudWriter.Withhold(key);
        Save(repository);
    }

    protected override void Tick()
    {
        _localWriter.Tick();
        if (IsAllDataLoaded()) _cloudWriter.Tick();
    }

    // Finding out how a class is written takes longer than reading its document, and is then known to all. The load judges the document
    // anew: this serializer may lack converters that are still to come.
    void ReadAhead(Type type) => Task.Run(() =>
    {
        if (_files.Peek(type.Name) is { } json) new SaveDocuments(new NewtonsoftJsonSerializer()).FindFault(json, type);
    });

    ReadRequestDataEntry RequestFor(IBaseDataRepository repository)
    {
        var data = repository.GetDataToLoad();
        return new ReadRequestDataEntry(data.GetType(), GetStorageLocation(KeyOf(data)));
    }

    /// <summary>As when the account was deleted elsewhere while the game ran: the new one lacks even what hasn't changed.</summary>
    bool WasSentToAnotherAccount(IBaseDataRepository repository)
    {
        var key = KeyOf(repository.GetDataToSave());
        return _versions.GetLastSeenVersion(key) != "" && !_versions.IsLastSeenAccount(key, _storage.UserId);
    }

    void Queue(BaseData data)
    {
        var (key, json) = (KeyOf(data), _jsonSerializer.Serialize(data));
        _localWriter.Add(key, json);
        if (GetStorageLocation(key) == EDataStorageLocation.LocalAndCloud) _cloudWriter.Add(key, json);
    }

    void MergeIntoLiveData(string key, JsonWithVersion copy)
    {
        var repository = _repositories.First(candidate => KeyOf(candidate.GetDataToSave()) == key);
        var live = repository.GetDataToSave();
        string? unmerged = null;
        try
        {
            if (_documents.FindFault(copy.Json, live.GetType()) is { } fault) throw new InvalidDataException($"The copy is {fault}");
            unmerged = _jsonSerializer.Serialize(live);
            var other = _jsonSerializer.Deserialize(copy.Json, live.GetType())!;
            PrepareMerge(live, other);
            live.MergeWith(other);
            Announce(repository, live);
            Queue(repository.GetDataToSave());
            // The version counts as seen only once the merge is on the disk; else a crash would let the unmerged file win.
            _localWriter.Flush();
            _versions.UpdateLastSeenVersion(key, copy);
            Save(repository);
        }
        catch (Exception failure)
        {
            _world.Log.Error(
                $"{LogsPrefix} Error while deserializing cloud data for {key} with error: {failure.Message} - {failure.StackTrace}");

            // Saved, a merge that can't be loaded would cost this device its own good copy at the next start.
            if (unmerged == null) return;
            _cloudWriter.Withhold(key);
            TryFill(repository, unmerged);
        }
    }
}
