/*
 * Loads, saves and deletes the stored values as a whole dictionary. Loading falls back to an empty
 * dictionary when the file is missing, cannot be read or cannot be parsed, so that the SDK can
 * start without its old values. Saving writes in the background and swallows its failure.
 */
using Newtonsoft.Json;

namespace Zarnok.Internal;

/// <summary>The file behind the <see cref="Blackboard"/>: one JSON object whose members hold JSON texts.</summary>
sealed class FileIO(PublisherFiles files, ILog log)
{
    public const string fileName = "blackboardData.json";

    public Dictionary<string, string> Load()
    {
        try
        {
            return Parse(files.Read(fileName));
        }
        catch (IOException failure)
        {
            // An unreadable file is left where it is, unlike a damaged one, which `Parse` sets
            // aside.
            log.Warning($"Blackboard could not use {files.PathOf(fileName)}: {failure.Message}");
            return [];
        }
    }

    /// <summary>A write that fails is given up; the next change writes everything again.</summary>
    public async Task Save(Dictionary<string, string> data) =>
        await files.WriteInBackground(fileName, JsonConvert.SerializeObject(data, Formatting.Indented))
            .ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);

    public void Delete() => files.Delete(fileName);

    Dictionary<string, string> Parse(string? text)
    {
        if (text == null) log.Info($"Blackboard persistent data path is invalid\nPath: {files.PathOf(fileName)}\nReturning empty data.");
        else if (text == "") log.Info("Blackboard has no persistent data, returning empty data.");
        try
        {
            // Null and empty text both end here as "", for which the deserializer returns null,
            // and that becomes an empty dictionary.
            return JsonConvert.DeserializeObject<Dictionary<string, string>>(text ?? "") ?? [];
        }
        catch (JsonException failure)
        {
            // Building this message is also what moves the file: `SetAside` runs inside it, so
            // removing the log line would leave the damaged file in place.
            log.Warning($"Blackboard: {fileName} is damaged and was set aside as {files.SetAside(fileName)}. {failure.Message}");
            return [];
        }
    }
}
