using Newtonsoft.Json;
using Zarnok.Live.Offers;
using Zarnok.Live.Utils;

namespace Zarnok.Live.Core;

/// <summary>The file of one blackboard. Its name may come from a document, so it only ever picks a file among the blackboards.</summary>
public sealed class FileIO(LiveContext context, string fileName)
{
    volatile string _newest = "";
    bool _isDirty;

    public string filePath { get; } = $"kestrova_blackboard_{PublisherFiles.SafeName(fileName)}.json";

    public Dictionary<string, string> Read()
    {
        string? text = null;
        try
        {
            text = context.Files.Read(filePath);
            return string.IsNullOrEmpty(text) ? [] : LiveJson.Read<Dictionary<string, string>>(text);
        }
        catch (IOException failure)
        {
            context.Log.Error($"File read failed with exception:\n{failure}");
            return [];
        }
        catch (JsonException)
        {
            text = DocumentTexts.Quoted(text!);
            context.Log.Error($"Content deserialization failed with content:\n{text}\nDue to this failure return content will be empty.");
            return [];
        }
    }

    /// <summary>Returns at once. While one write runs, only the newest of those that follow is kept.</summary>
    public void Save(Dictionary<string, string> data)
    {
        _newest = JsonConvert.SerializeObject(data, Formatting.Indented);
        if (!Interlocked.Exchange(ref _isDirty, true)) context.Files.WriteInBackground(filePath, TakeNewest).LogFailure();
    }

    public void Clear() => context.Files.Delete(filePath);

    string TakeNewest()
    {
        Interlocked.Exchange(ref _isDirty, false);
        return _newest;
    }
}
