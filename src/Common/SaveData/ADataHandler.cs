using Brimvale.Common.Time;
using Brimvale.Engine.Injection;

namespace Brimvale.Common.Data;

/// <summary>Keeps the repositories and the queue of those that asked to be saved; subclasses say where documents live.</summary>
public abstract class ADataHandler(IJsonSerializer jsonSerializer) : IDataHandler, ILateTickable, IDisposable
{
    protected readonly IJsonSerializer _jsonSerializer = jsonSerializer;
    protected readonly List<IBaseDataRepository> _repositories = [];
    protected readonly List<IBaseDataRepository> _repositoriesThatRequestedSave = [];
    bool _isAllDataLoaded;
    bool _isReplaced;
    Action? _onAllDataLoaded;
    Action? _onSavedLocally;
    IDateTimeService? _clock;

    /// <summary>Every save asked for so far is on the disk.</summary>
    public virtual bool IsSavedLocally => _repositoriesThatRequestedSave.Count == 0;

    public bool IsFilling { get; private set; }

    public virtual bool IsAwaitingSaves => false;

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
        if (_isReplaced || _repositoriesThatRequestedSave.Contains(repository)) return;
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

    public void Abandon()
    {
        _isReplaced = true;
        _repositoriesThatRequestedSave.Clear();
        ClearData();
    }

    public virtual Task CatchUp(IBaseDataRepository repository) => Task.CompletedTask;

    public virtual Task<bool?> IsBehind() => Task.FromResult<bool?>(false);

    public virtual Task<bool> SendEverything() => Task.FromResult(true);

    public virtual Task HoldSending() => Task.CompletedTask;

    public virtual void ResumeSending() { }

    public void JudgeDatesBy(IDateTimeService clock) => _clock = clock;

    public void PullDatesBack(ILog log)
    {
        foreach (var repository in _repositories.ToList())
        {
            var data = repository.GetDataToSave();
            if (!PullDatesBack(data)) continue;
            Save(repository);
            log.Guard(() => Announce(repository, data));
        }
    }

    public void WhenSavedLocally(Action callback) => _onSavedLocally += callback;

    public virtual void LateTick()
    {
        SaveAndClearPendingData();
        Tick();
        NotifyIfSavedLocally();
    }

    /// <summary>Writes what is queued, and from now on every save at once.</summary>
    public virtual void OnApplicationQuitting()
    {
        IsQuitting = true;
        SaveAndClearPendingData();
    }

    /// <summary>The end of the container, as at a restart of the game, loses no save either.</summary>
    public virtual void Dispose()
    {
        OnApplicationQuitting();
        NotifyIfSavedLocally();
    }

    /// <summary>The name under which a data object is stored.</summary>
    protected static string KeyOf(BaseData data) => data.GetType().Name;

    /// <summary>Writes every repository of the queue; if it throws, the queue stays and the next frame tries again.</summary>
    protected abstract void SavePendingData();

    protected virtual void Tick() { }

    /// <summary>Hands a repository its stored document, or tells it that there is none. One that fails doesn't stop the others.</summary>
    protected void Fill(IBaseDataRepository repository, string? json, ILog log)
    {
        if (string.IsNullOrEmpty(json))
        {
            log.Guard(repository.OnDataNotFoundWhenLoading);
            return;
        }

        if (TryFill(repository, json) is not { } failure) return;

        var data = repository.GetDataToLoad();
        var defaults = _jsonSerializer.Serialize((BaseData)Activator.CreateInstance(data.GetType())!);
        if (ReadLastGoodCopy(data) is { } earlier && TryFill(repository, defaults, earlier) == null)
        {
            SetAside(repository, failure, log);
        }
        else if (TryFill(repository, defaults) == null)
        {
            SetAside(repository, failure, log);
            log.Guard(repository.OnDataNotFoundWhenLoading);
        }
        else
        {
            // A new player's data fails as well, so the document is not to blame, and the player keeps it.
            log.Error(failure.ToString());
            TryFill(repository, json);
        }
    }

    /// <summary>The document as it was before its latest change, where that is kept.</summary>
    protected virtual string? ReadLastGoodCopy(BaseData data) => null;

    /// <summary>A document could not be loaded, and the repository has been given an earlier one or none.</summary>
    protected virtual void SetAside(IBaseDataRepository repository, Exception failure, ILog log) =>
        log.Error($"{KeyOf(repository.GetDataToLoad())} could not be loaded and is not used: {failure}");

    protected void WarnIfLate(IBaseDataRepository repository, ILog log)
    {
        if (!_isAllDataLoaded) return;
        log.Warning($"{repository.GetType().Name} was made after the load, so it neither loads nor saves; bind its service as eager.");
    }

    // Waiting callbacks stay: services register theirs when they are made, which is before the load starts.
    protected void ResetAllDataLoaded() => _isAllDataLoaded = _isReplaced = false;

    /// <summary>
    /// Reads an export, with a new player's document for each that it lacks. From then until the next load nothing is saved:
    /// what is in memory belongs to the save that is being replaced.
    /// </summary>
    protected Dictionary<string, string> BeginImport(string export, Predicate<string>? isKey = null)
    {
        Dictionary<string, string> documents;
        try
        {
            documents = _jsonSerializer.Deserialize<Dictionary<string, string>>(export) ?? [];
        }
        catch (Exception failure)
        {
            throw new ArgumentException(failure.Message, nameof(export), failure);
        }

        var live = _repositories.ConvertAll(repository => repository.GetDataToSave());
        if (documents.Keys.FirstOrDefault(key => isKey?.Invoke(key) == false) is { } stranger)
            throw new ArgumentException($"'{stranger}' names no save document.", nameof(export));
        if (!live.Exists(data => documents.ContainsKey(KeyOf(data)))) throw new ArgumentException("It holds no save.", nameof(export));

        foreach (var data in live.Where(data => string.IsNullOrEmpty(documents.GetValueOrDefault(KeyOf(data)))))
            documents[KeyOf(data)] = _jsonSerializer.Serialize((BaseData)Activator.CreateInstance(data.GetType())!);
        _repositoriesThatRequestedSave.Clear();
        _isReplaced = true;
        return documents;
    }

    /// <param name="log">With one, a callback that fails is logged and stops neither the others nor the start.</param>
    protected void NotifyAllDataLoaded(ILog? log = null)
    {
        _isAllDataLoaded = true;
        var waiting = _onAllDataLoaded;
        _onAllDataLoaded = null;
        foreach (var callback in Delegate.EnumerateInvocationList(waiting))
        {
            if (log == null) callback();
            else log.Guard(callback);
        }
    }

    /// <summary>Lays the documents over one another on the repository's data and announces it; answers what that threw.</summary>
    protected Exception? TryFill(IBaseDataRepository repository, params ReadOnlySpan<string> documents)
    {
        try
        {
            var data = repository.GetDataToLoad();
            foreach (var json in documents) _jsonSerializer.DeserializeAndPopulateObject(json, data.GetType(), data);
            Announce(repository, data);
            return null;
        }
        catch (Exception failure)
        {
            return failure;
        }
    }

    /// <summary>Tells the repository that its data has been filled.</summary>
    protected void Announce(IBaseDataRepository repository, BaseData data)
    {
        // Saved too, or each later start would pull the date back to a later day.
        if (PullDatesBack(data)) Save(repository);
        IsFilling = true;
        try
        {
            repository.OnDataFound(data);
        }
        finally
        {
            IsFilling = false;
        }
    }

    /// <summary>Else the copy with a date that can't be would win. Until the server has told its time, the device's has to do.</summary>
    protected void PrepareMerge(BaseData own, BaseData other)
    {
        if (_clock == null) return;
        foreach (var copy in new[] { own, other })
        {
            GoBack(copy, _clock);
            SavedDates.PullBack(copy, _clock, isServerTimeKnown: true);
        }
    }

    // A device's clock that is set back must not shorten the waits of the server's, which comes soon.
    bool PullDatesBack(BaseData data) =>
        _clock != null && GoBack(data, _clock) | SavedDates.PullBack(data, _clock, _clock.ServerTimeAvailable);

    static bool GoBack(BaseData data, IDateTimeService clock) =>
        clock.IsSet(EClock.Device) && clock.IsSet(EClock.Server) && data.GoBack(clock);

    protected void SaveAndClearPendingData()
    {
        if (_repositoriesThatRequestedSave.Count == 0) return;
        SavePendingData();
        _repositoriesThatRequestedSave.Clear();
    }

    void NotifyIfSavedLocally()
    {
        if (_onSavedLocally is not { } waiting || !IsSavedLocally) return;
        _onSavedLocally = null;
        waiting();
    }
}
