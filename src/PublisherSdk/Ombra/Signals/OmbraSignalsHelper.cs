using Brimvale.Engine.Storage;
using Newtonsoft.Json;

namespace Zarnok.Ombra.Internal;

/// <summary>Keeps the trackers' records in the stored settings. One that is missing or unreadable is a new one.</summary>
public sealed class OmbraSignalsHelper(IStoredSettings settings)
{
    static readonly JsonSerializerSettings DatesAsText = new() { DateParseHandling = DateParseHandling.None };

    /// <summary>The values that are there, in their order.</summary>
    public static Dictionary<string, object> Present(params (string Key, object? Value)[] values) =>
        values.Where(entry => entry.Value != null).ToDictionary(entry => entry.Key, entry => entry.Value!);

    public T Get<T>(string key) where T : new()
    {
        try
        {
            return JsonConvert.DeserializeObject<T>(settings.GetString(key), DatesAsText) ?? new();
        }
        catch (JsonException)
        {
            return new();
        }
    }

    public void Save(string key, object record) => settings.SetString(key, JsonConvert.SerializeObject(record));

    public List<OmbraAdData> GetAdsSession(string key) => [.. Get<List<OmbraAdData?>>(key).OfType<OmbraAdData>()];
    public int GetAdsCount(string key) => settings.GetInt(key);
    public void SaveAdsCount(string key, int count) => settings.SetInt(key, count);

    /// <summary>Stores the date and returns the one before, which is empty the first time.</summary>
    public string GetAndUpdateSessionDate(string key, string date)
    {
        var previous = settings.GetString(key);
        settings.SetString(key, date);
        return previous;
    }

    public void EraseAll()
    {
        foreach (var key in OmbraSignalsConstants.StoredKeys) settings.DeleteKey(key);
    }
}
