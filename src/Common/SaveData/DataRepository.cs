namespace Brimvale.Common.Data;

/// <summary>Holds the one object of a save-data class and has it loaded and saved.</summary>
public abstract class DataRepository<T> : IBaseDataRepository, IDataRepository where T : BaseData, new()
{
    protected T _data;
    protected readonly IDataHandler _dataHandler;
    bool _isLoaded;
    bool _isLoadedForTheFirstTime;

    protected DataRepository(IDataHandler dataHandler, T data)
    {
        _dataHandler = dataHandler;
        _data = data;
        dataHandler.RegisterData(this);
    }

    public event Action? OnRepositoryDataLoaded;
    public event Action? OnRepositoryDataCreatedForTheFirstTime;

    public virtual BaseData GetDataToSave() => _data;

    public virtual BaseData GetDataToLoad() => _data;

    public virtual void ClearData() => _data = new T();

    public virtual bool IsLoaded() => _isLoaded;

    public virtual void OnDataFound(BaseData data)
    {
        _isLoaded = true;
        OnDataFound();
        OnRepositoryDataLoaded?.Invoke();
    }

    public virtual void OnDataNotFoundWhenLoading()
    {
        _isLoaded = true;
        _isLoadedForTheFirstTime = true;
        OnDataNotFound();
        OnRepositoryDataCreatedForTheFirstTime?.Invoke();
        OnRepositoryDataLoaded?.Invoke();
    }

    public virtual void WhenRepositoryCreated(Action action)
    {
        OnRepositoryDataCreatedForTheFirstTime += action;
        if (_isLoadedForTheFirstTime) action();
    }

    public virtual void WhenLoaded(Action action)
    {
        OnRepositoryDataLoaded += action;
        if (_isLoaded) action();
    }

    public virtual void Save()
    {
        if (!_isLoaded) return;
        OnPrepareDataToSave();
        _dataHandler.Save(this);
    }

    /// <inheritdoc cref="IDataHandler.CatchUp"/>
    public Task CatchUp() => _dataHandler.CatchUp(this);

    /// <summary>Sets a field of the data and saves, unless it has that value already.</summary>
    protected void Change<TValue>(ref TValue field, TValue value)
    {
        if (EqualityComparer<TValue>.Default.Equals(field, value)) return;
        field = value;
        Save();
    }

    /// <summary>Refreshes derived fields before a save is queued.</summary>
    protected virtual void OnPrepareDataToSave() { }

    /// <summary>Adjusts the defaults of a first-time player.</summary>
    protected virtual void OnDataNotFound() { }

    /// <summary>Reacts to loaded or merged data.</summary>
    protected virtual void OnDataFound() { }
}
