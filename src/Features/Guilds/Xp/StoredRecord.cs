/*
 * Load gives null both for a setting that is absent or empty and for one that can't be used, so
 * callers need a single fallback.
 */
using Brimvale.Engine.Storage;
using Newtonsoft.Json;

namespace Brimvale.Features.Guilds;

/// <summary>One small record in this device's settings, as JSON. What can't be read is deleted.</summary>
public sealed class StoredRecord<T>(IStoredSettings settings, string key, ILog log) where T : class
{
    public T? Load()
    {
        if (settings.GetString(key) is not { Length: > 0 } json) return null;
        try
        {
            if (JsonConvert.DeserializeObject<T>(json) is { } record) return record;
        }
        catch (JsonException failure)
        {
            log.Warning($"The setting {key} can't be read: {failure.Message}");
        }
        // Reached after a JsonException and also when the text is the JSON literal null, which
        // parses without an exception.
        Delete();
        return null;
    }

    public void Save(T record) => settings.SetString(key, JsonConvert.SerializeObject(record));
    public void Delete() => settings.DeleteKey(key);
}
