/*
 * Keeps a blackboard's entries in memory as JSON texts, read from the file once, in the
 * constructor. Lookups use the memory only, while each change hands the whole dictionary to
 * FileIO, which writes it in the background. All keys pass through Normalised, so " Gems " and
 * "gems" are one entry.
 */
using Newtonsoft.Json;

namespace Zarnok.Live.Core;

public sealed class PersistentData : IBlackboard
{
    readonly ILog _log;
    readonly FileIO _io;
    readonly Dictionary<string, string> _data;

    public PersistentData(LiveContext context, string contextName)
    {
        _log = context.Log;
        _io = new FileIO(context, contextName);
        _data = _io.Read();
    }

    public bool HasKey(string? key) => _data.ContainsKey(Normalised(key));

    public void Set(string? key, object? value)
    {
        // A key that is null or blank normalises to "", which is refused here, so nothing is ever
        // set under it.
        if (value is null || Normalised(key).Length == 0) return;
        try
        {
            _data[Normalised(key)] = JsonConvert.SerializeObject(value);
            TrySave();
        }
        catch (JsonException failure)
        {
            _log.Error(failure.ToString());
        }
    }

    public T? Get<T>(string? key)
    {
        try
        {
            // A text that does not fit T is logged and also gives the default, so a caller cannot
            // tell it from a missing key.
            return _data.GetValueOrDefault(Normalised(key)) is { Length: > 0 } text ? JsonConvert.DeserializeObject<T>(text) : default;
        }
        catch (JsonException failure)
        {
            _log.Error(failure.ToString());
            return default;
        }
    }

    public Dictionary<string, string> GetAll() => new(_data);

    public void Remove(string? key)
    {
        if (_data.Remove(Normalised(key))) TrySave();
    }

    public void Clear() => _io.Clear();

    public void TrySave() => _io.Save(_data);

    static string Normalised(string? key) => key?.Trim().ToLowerInvariant() ?? "";
}
