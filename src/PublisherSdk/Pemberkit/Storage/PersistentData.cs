using Newtonsoft.Json;

namespace Zarnok.Internal;

/// <summary>The values that outlast the run. One write runs at a time, and at most one waits behind it.</summary>
sealed class PersistentData(FileIO io, ILog log) : IDisposable
{
    readonly Dictionary<string, string> _data = io.Load();
    Task _saveTask = Task.CompletedTask;
    bool _isDirty;

    public bool HasKey(string key) => _data.ContainsKey(key);

    /// <summary>False also for a stored text that is no <typeparamref name="T"/>.</summary>
    public bool TryGet<T>(string key, out T value)
    {
        value = default!;
        if (_data.GetValueOrDefault(key) is not { } json) return false;
        try
        {
            value = JsonConvert.DeserializeObject<T>(json)!;
            return value != null;
        }
        catch (JsonException failure)
        {
            log.Warning($"Blackboard: the value of {key} is damaged. {failure.Message}");
            return false;
        }
    }

    public void Set<T>(string key, T value)
    {
        _data[key] = JsonConvert.SerializeObject(value, Formatting.Indented);
        log.Info($"Set key {key}");
        _ = TrySave();
    }

    public void Remove(string key)
    {
        if (_data.Remove(key)) _ = TrySave();
    }

    public void DeleteFile() => io.Delete();

    /// <summary>No further frame will come in which the waiting write could start.</summary>
    public void Dispose()
    {
        if (_isDirty) _saveTask = io.Save(_data);
    }

    async Task TrySave()
    {
        log.Info("Try save");
        if (_isDirty)
        {
            log.Info("Save is already dirty and waiting");
            return;
        }

        if (_saveTask.IsCompleted) log.Info("Did save");
        else
        {
            log.Info("Save already in progress wait and resave");
            _isDirty = true;
            await _saveTask;
            log.Info("Save after waiting");
            _isDirty = false;
        }
        _saveTask = io.Save(_data);
    }
}
