/*
 * Stores each repository's document as JSON under its own key in the settings. Repositories ask
 * for a save and are gathered in _repositoriesThatRequestedSave, from which SavePendingData writes
 * them. LoadAllData does its work before it returns, so its task is already completed. A document
 * that cannot be read is set aside, and its repository is filled as if nothing had been stored.
 */
using Brimvale.Common.Data;
using Brimvale.Engine.Storage;

namespace Brimvale.Features.Saves;

/// <summary>Keeps every document in the stored settings: no files of its own, no server, no threads.</summary>
public sealed class PlayerPrefsDataHandler : ADataHandler
{
    readonly IStoredSettings _settings;
    readonly World _world;

    public PlayerPrefsDataHandler(IJsonSerializer jsonSerializer, IStoredSettings settings, World world) : base(jsonSerializer)
    {
        _settings = settings;
        _world = world;
        // Dispose takes this back; otherwise the application would keep the handler alive and
        // still call it on quitting.
        world.Application.Quitting += OnApplicationQuitting;
    }

    public override void RegisterData(IBaseDataRepository repository)
    {
        base.RegisterData(repository);
        WarnIfLate(repository, _world.Log);
    }

    public override Task LoadAllData(Action? onComplete = null, Action<float>? onProgress = null, bool forceLoad = false)
    {
        ResetAllDataLoaded();
        // Comes before the load, which would otherwise replace unsaved changes with the older
        // stored values.
        SaveAndClearPendingData();
        for (var i = 0; i < _repositories.Count; i++) PerformLoad(_repositories[i]);
        NotifyAllDataLoaded(_world.Log);
        onComplete?.Invoke();
        return Task.CompletedTask;
    }

    public override void LoadDataFromJson(string data)
    {
        var documents = BeginImport(data);
        // Writes to the settings, not into the repositories, which take up the imported values
        // when they are next loaded.
        foreach (var key in _repositories.Select(repository => KeyOf(repository.GetDataToLoad()))) _settings.SetString(key, documents[key]);
    }

    public override void ClearData()
    {
        // Dropped first, or a pending save would write a deleted document back.
        _repositoriesThatRequestedSave.Clear();
        foreach (var repository in _repositories) _settings.DeleteKey(KeyOf(repository.GetDataToSave()));
    }

    public override void Dispose()
    {
        _world.Application.Quitting -= OnApplicationQuitting;
        base.Dispose();
    }

    protected override void SavePendingData()
    {
        foreach (var repository in _repositoriesThatRequestedSave) PerformSave(repository.GetDataToSave());
        // SetString has handed over the documents by now; the settings themselves are told to save
        // only on quitting.
        if (IsQuitting) _settings.Save();
    }

    void PerformSave(BaseData data) => _settings.SetString(KeyOf(data), _jsonSerializer.Serialize(data));

    void PerformLoad(IBaseDataRepository repository)
    {
        var data = repository.GetDataToLoad();
        var json = _settings.GetString(KeyOf(data));
        if (json.Length > 0 && new SaveDocuments(_jsonSerializer).FindFault(json, data.GetType()) is { } fault)
        {
            // Copied before anything else is done, because the next save of this document
            // overwrites its usual key. A later fault of the same kind replaces the copy.
            _settings.SetString($"{KeyOf(data)}.{fault.Kind}", json);
            _world.Log.Error($"[PlayerPrefsDataHandler] {KeyOf(data)} is {fault}; it was set aside as {KeyOf(data)}.{fault.Kind}.");
            json = "";
        }
        Fill(repository, json, _world.Log);
    }
}
