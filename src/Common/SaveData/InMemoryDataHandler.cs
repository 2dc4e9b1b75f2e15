namespace Brimvale.Common.Data;

/// <summary>Keeps the documents in a dictionary, for tests and balance runs. A new handler over the same one plays a restart.</summary>
public sealed class InMemoryDataHandler(IJsonSerializer jsonSerializer, Dictionary<string, string> documents) : ADataHandler(jsonSerializer)
{
    /// <summary>The JSON of each saved class, by its name.</summary>
    public Dictionary<string, string> Documents { get; } = documents;

    /// <summary>A handler with the game's serializer, over the given documents or none.</summary>
    public static InMemoryDataHandler Create(Dictionary<string, string>? documents = null) =>
        new(new NewtonsoftJsonSerializer(), documents ?? []);

    public override Task LoadAllData(Action? onComplete = null, Action<float>? onProgress = null, bool forceLoad = false)
    {
        ResetAllDataLoaded();
        for (var i = 0; i < _repositories.Count; i++) Load(_repositories[i]);
        onProgress?.Invoke(1);
        NotifyAllDataLoaded();
        onComplete?.Invoke();
        return Task.CompletedTask;
    }

    public override void LoadDataFromJson(string data)
    {
        foreach (var (key, json) in BeginImport(data)) Documents[key] = json;
    }

    public override void ClearData()
    {
        _repositoriesThatRequestedSave.Clear();
        Documents.Clear();
    }

    protected override void SavePendingData()
    {
        foreach (var repository in _repositoriesThatRequestedSave)
        {
            var data = repository.GetDataToSave();
            Documents[KeyOf(data)] = _jsonSerializer.Serialize(data);
        }
    }

    void Load(IBaseDataRepository repository)
    {
        var data = repository.GetDataToLoad();
        if (!Documents.TryGetValue(KeyOf(data), out var json))
        {
            repository.OnDataNotFoundWhenLoading();
            return;
        }
        _jsonSerializer.DeserializeAndPopulateObject(json, data.GetType(), data);
        Announce(repository, data);
    }
}
