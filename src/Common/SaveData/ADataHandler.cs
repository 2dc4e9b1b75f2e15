using Brimvale.Engine.Injection;

namespace Brimvale.Common.Data;

/// <summary>Keeps the repositories and the queue of those that asked to be saved; subclasses say where documents live.</summary>
public abstract class ADataHandler(IJsonSerializer jsonSerializer) : IDataHandler, ILateTickable, IDisposable
{
    protected readonly IJsonSerializer _jsonSerializer = jsonSerializer;
    protected readonly List<IBaseDataRepository> _repositories = [];
    protected readonly List<IBaseDataRepository> _repositoriesThatRequestedSave = [];
    bool _isAllDataLoaded;
    Action? _onAllDataLoaded;

    /// <summary>No further frame will come, so every save must be written at once.</summary>
    protected bool IsQuitting { get; private set; }

    public abstract Task LoadAllData(Action? onComplete = null, Action<float>? onProgress = null, bool forceLoad = false);

    public abstract void LoadDataFromJson(string data);

    public abstract void ClearData();

    public virtual void RegisterData(IBaseDataRepository repository) => _repositories.Add(repository);

    public virtual List<IBaseDataRepository> GetRepositories() => _repositories;

    public virtual bool IsAllDataLoaded() => _isAllDataLoaded;

    public virtual void Save(IBaseDataRepository repository)
    {
        if (_repositoriesThatRequestedSave.Contains(repository)) return;
        _repositoriesThatRequestedSave.Add(repository);
        if (IsQuitting) SaveAndClearPendingData();
    }

    public virtual string SerializeDataToJson()
    {
        var documents = new Dictionary<string, string>();
        foreach (var data in _repositories.Select(repository => repository.GetDataToSave()))
            documents[KeyOf(data)] = _jsonSerializer.Serialize(data);
        return _jsonSerializer.Serialize(documents);
    }

    public virtual void WhenAllDataLoaded(Action callback)
    {
        if (_isAllDataLoaded) callback();
        else _onAllDataLoaded += callback;
    }

    public virtual void LateTick()
    {
        SaveAndClearPendingData();
        Tick();
    }

    /// <summary>Writes what is queued, and from now on every save at once.</summary>
    public virtual void OnApplicationQuitting()
    {
        IsQuitting = true;
        SaveAndClearPendingData();
    }

    /// <summary>The end of the container, as at a restart of the game, loses no save either.</summary>
    public virtual void Dispose() => OnApplicationQuitting();

    /// <summary>The name under which a data object is stored.</summary>
    protected static string KeyOf(BaseData data) => data.GetType().Name;

    /// <summary>Writes every repository of the queue; if it throws, the queue stays and the next frame tries again.</summary>
    protected abstract void SavePendingData();

    protected virtual void Tick() { }

    /// <summary>Hands a repository its stored document, or tells it that there is none. One that fails doesn't stop the others.</summary>
    protected void Fill(IBaseDataRepository repository, string? json, ILog log)
    {
        try
        {
            if (!string.IsNullOrEmpty(json))
            {
                var data = repository.GetDataToLoad();
                _jsonSerializer.DeserializeAndPopulateObject(json, data.GetType(), data);
                repository.OnDataFound(data);
                return;
            }
        }
        catch (Exception failure)
        {
            log.Error(failure.ToString());
            // The data is in and a listener failed: greeting a new player now would reset or gift it a second time.
            if (repository is IDataRepository loaded && loaded.IsLoaded()) return;
        }
        log.Guard(repository.OnDataNotFoundWhenLoading);
    }

    protected void WarnIfLate(IBaseDataRepository repository, ILog log)
    {
        if (!_isAllDataLoaded) return;
        log.Warning($"{repository.GetType().Name} was made after the load, so it neither loads nor saves; bind its service as eager.");
    }

    // Waiting callbacks stay: services register theirs when they are made, which is before the load starts.
    protected void ResetAllDataLoaded() => _isAllDataLoaded = false;

    protected void NotifyAllDataLoaded()
    {
        _isAllDataLoaded = true;
        var waiting = _onAllDataLoaded;
        _onAllDataLoaded = null;
        waiting?.Invoke();
    }

    protected void SaveAndClearPendingData()
    {
        if (_repositoriesThatRequestedSave.Count == 0) return;
        SavePendingData();
        _repositoriesThatRequestedSave.Clear();
    }
}
