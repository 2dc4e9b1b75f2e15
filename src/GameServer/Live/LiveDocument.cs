using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brimvale.GameServer;

/// <summary>A file that designers edit and the server hands out. It is read anew when it has changed; a broken one is not taken.</summary>
/// <param name="fileName">In the folder of live documents.</param>
/// <param name="check">Throws <see cref="Mistake"/> for what is JSON but can't be served.</param>
sealed class LiveDocument(GameServerSettings settings, string fileName, Action<JObject>? check = null)
{
    /// <summary>In bytes; games read no more.</summary>
    const int Largest = 1 << 20;

    readonly Lock _lock = new();
    (DateTime Written, long Length)? _seen;
    JObject? _lastGood;

    public static JsonException Mistake(JToken place, string message) => new JsonReaderException(
        $"{message} Path '{place.Path}'.", place.Path, ((IJsonLineInfo)place).LineNumber, ((IJsonLineInfo)place).LinePosition, null);

    /// <summary>The last good content without its comments, as a copy that the caller may change.</summary>
    public JObject Read()
    {
        lock (_lock) return (JObject)Renew().DeepClone();
    }

    /// <summary>Reads the file if it has changed. The content is shared: look at it only.</summary>
    public JObject Renew()
    {
        lock (_lock)
        {
            if (settings.LiveFolder is { } folder) Refresh(new FileInfo(Path.Combine(folder, fileName)));
            return _lastGood ?? throw Refusal.NotFound("The server has no such document.");
        }
    }

    void Refresh(FileInfo file)
    {
        var state = file.Exists ? (file.LastWriteTimeUtc, file.Length) : default;
        if (state == _seen) return;
        _seen = state;
        try
        {
            _lastGood = Parse(file);
        }
        catch (Exception failure) when (failure is JsonException or IOException or UnauthorizedAccessException)
        {
            // An editor may hold the file for a moment, so that is tried again.
            if (failure is IOException && file.Exists) _seen = null;
            var line = Math.Max(1, (failure as JsonReaderException)?.LineNumber ?? 1);
            var outcome = _lastGood is null ? "It is not served." : "The last good one stays.";
            settings.Log($"{file.FullName}:{line}: {failure.Message} {outcome}");
        }
    }

    JObject Parse(FileInfo file)
    {
        var games = settings.GameLiveFolder is { } folder ? new FileInfo(Path.Combine(folder, fileName)) : null;
        // A file that isn't there lacks everything.
        var document = games == null || file.Exists ? Load(file) : [];
        if (games != null) Complete(document, Load(games));
        check?.Invoke(document);
        return document;
    }

    /// <summary>
    /// Adds what the record lacks. Lists stay as they are. All keep their lines for <see cref="Mistake"/>, which JObject.Merge mixes up.
    /// </summary>
    static void Complete(JObject record, JObject games)
    {
        foreach (var (name, value) in games)
        {
            if (record[name] is not { } own) record[name] = value;
            else if (own is JObject inner && value is JObject gamesInner) Complete(inner, gamesInner);
        }
    }

    static JObject Load(FileInfo file)
    {
        if (file.Length > Largest) throw new JsonReaderException("The file is larger than 1 MB.");

        using var reader = new JsonTextReader(file.OpenText()) { DateParseHandling = DateParseHandling.None };
        var document = JObject.Load(reader, new JsonLoadSettings { DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error });
        // Reading on fails at anything but comments.
        while (reader.Read()) { }
        return document;
    }
}
