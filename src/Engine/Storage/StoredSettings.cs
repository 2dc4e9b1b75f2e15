/*
 * Holds the settings in memory as text sorted by key and writes them all to one JSON file. The
 * constructor loads that file, the typed getters and setters go through the text in _values, and
 * two flags record what the file still lacks. LateTick writes only for _isChanged, while Save and
 * Dispose also write what is merely owed. A file that cannot be read is set aside; if that fails
 * too, _path becomes null and the settings stay in memory.
 */
using System.Globalization;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Templates;
using Newtonsoft.Json;

namespace Brimvale.Engine.Storage;

/// <summary>Stored settings as one JSON file in the data folder; without a folder they last only as long as the world.</summary>
public sealed class StoredSettings : IStoredSettings, ILateTickable, IDisposable
{
    public const string FileName = "settings.json";

    readonly SortedDictionary<string, string> _values = new(StringComparer.Ordinal);
    readonly ILog _log;
    string? _path;
    bool _isChanged;
    /// <summary>
    /// Set by unhurried values and by failed writes. Save heeds it, but LateTick does nothing for
    /// it alone.
    /// </summary>
    bool _isOwed;

    public StoredSettings(ILog log, DataFolder? folder = null)
    {
        _log = log;
        _path = folder?.PathOf(FileName);
        if (File.Exists(_path)) Load(_path);
    }

    public IReadOnlyCollection<string> Keys => _values.Keys;

    public bool HasKey(string key) => _values.ContainsKey(key);

    public string GetString(string key, string fallback = "") => _values.GetValueOrDefault(key, fallback);

    public int GetInt(string key, int fallback = 0) => Get(key, fallback);

    public float GetFloat(string key, float fallback = 0) => Get(key, fallback);

    public bool GetBool(string key, bool fallback = false) => GetInt(key, fallback ? 1 : 0) != 0;

    public void SetString(string key, string value)
    {
        // An equal value leaves the flag alone, so setting the same thing every frame costs no
        // write.
        if (_values.TryGetValue(key, out var old) && old == value) return;
        _values[key] = value;
        _isChanged = true;
    }

    public void SetInt(string key, int value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));

    public void SetFloat(string key, float value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));

    public void SetBool(string key, bool value) => SetInt(key, value ? 1 : 0);

    public void SetUnhurried(string key, string value) => (_values[key], _isOwed) = (value, true);

    /// <summary>
    /// The operator |= runs Remove even when a change is already pending; a key that was absent
    /// asks for no write.
    /// </summary>
    public void DeleteKey(string key) => _isChanged |= _values.Remove(key);

    public void Save()
    {
        if (_path == null || !(_isChanged || _isOwed)) return;
        _isChanged = false;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(_path)!);
            // The text goes to settings.json.new, is flushed to the disk and only then takes the
            // old file's name, so a failure halfway leaves the last complete settings.json in
            // place.
            var draft = $"{_path}.new";
            using (var file = new FileStream(draft, FileMode.Create))
            {
                file.Write(System.Text.Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(_values, Formatting.Indented)));
                file.Flush(flushToDisk: true);
            }
            File.Move(draft, _path, overwrite: true);
            _isOwed = false;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            _isOwed = true;
            _log.Error($"[StoredSettings] Could not write {_path}: {failure.Message}");
        }
    }

    // After a failure only a new change or the end tries again, or a full disk would fill the log every frame.
    void ILateTickable.LateTick()
    {
        if (_isChanged) Save();
    }

    public void Dispose() => Save();

    /// <summary>
    /// Text that does not parse counts as absent: "abc" read by GetInt gives the fallback. The
    /// invariant culture matches the setters, so 0.5 reads back the same whatever the device's
    /// language.
    /// </summary>
    T Get<T>(string key, T fallback) where T : IParsable<T> =>
        _values.TryGetValue(key, out var text) && T.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : fallback;

    void Load(string path)
    {
        try
        {
            var root = DataReader.ReadJson(path, File.ReadAllText(path));
            if (root.Kind != DataKind.Record) throw root.Error("keys with their values are expected");
            foreach (var pair in root.Children) _values[pair.Name] = pair.Text ?? throw pair.Error($"'{pair.Name}' holds no single value");
        }
        catch (Exception failure) when (failure is ContentException or IOException or UnauthorizedAccessException)
        {
            // Pairs read before the bad one are dropped as well: the game starts with the whole
            // file or with none of it.
            _values.Clear();
            SetAside(path, failure.Message);
        }
    }

    void SetAside(string path, string cause)
    {
        // Takes the lowest free number, so earlier broken files are kept: with broken-1 present,
        // the name ends in broken-2.
        var aside = Enumerable.Range(1, int.MaxValue).Select(number => $"{path}.broken-{number}").First(name => !File.Exists(name));
        try
        {
            File.Move(path, aside);
            _log.Warning($"[StoredSettings] {cause} The file was set aside as {aside}; the game starts with default settings.");
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // Writing over a file that could be neither read nor moved would lose it.
            _path = null;
            _log.Error($"[StoredSettings] {cause} The file could not be set aside ({failure.Message}); settings are not kept this time.");
        }
    }
}
