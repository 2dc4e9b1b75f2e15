using System.Text;
using System.Text.RegularExpressions;

namespace Brimvale.Features.Saves;

/// <summary>
/// One folder of documents, each the Base64 of its JSON in "Key.data". A file is only ever replaced by a complete one,
/// and the one before stays beside it as "Key.data.previous".
/// </summary>
public sealed partial class SaveFiles(string folder, Action<string> report)
{
    const string Draft = ".temp";
    const string Previous = ".previous";
    const string EndOfBatch = ".";

    static readonly UTF8Encoding StrictUtf8 = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    string BatchPath => Path.Combine(folder, "batch");

    /// <summary>Keys are class names; anything else, as in an imported save, could lead out of the folder.</summary>
    public static bool IsKey(string key) => key.Length > 0 && key.All(letter => char.IsAsciiLetterOrDigit(letter) || letter == '_');

    public static bool IsDiskFailure(Exception failure) => failure is IOException or UnauthorizedAccessException;

    public string GetFilePath(string key) =>
        IsKey(key) ? Path.Combine(folder, key + ".data") : throw new ArgumentException($"'{key}' names no save document.", nameof(key));

    /// <summary>When this returns, the document is on the disk.</summary>
    public void Write(string key, string json)
    {
        WriteDraft(key, json);
        Publish(key);
    }

    /// <summary>
    /// Puts all of the documents on the disk, or none: a price and its goods are several, and neither a crash nor a full disk may come
    /// between them. A failure past that point is made good by the next write or start.
    /// </summary>
    public void Write(IReadOnlyCollection<KeyValuePair<string, string>> documents)
    {
        // One whose drafts could not all be moved. It ends first, or these drafts would take the place of its own.
        FinishBatch();
        var keys = documents.Select(document => document.Key).ToList();
        try
        {
            foreach (var (key, json) in documents) WriteDraft(key, json);
            if (keys.Count > 1) BeginBatch(keys);
        }
        catch (Exception failure) when (IsDiskFailure(failure))
        {
            // On a full disk they would take the room that the next try needs.
            foreach (var key in keys) DeleteDraft(key);
            throw;
        }
        foreach (var key in keys) Publish(key);
        if (keys.Count > 1) EndBatch();
    }

    /// <summary>The slow half of a write, which changes nothing that a load would see.</summary>
    public void WriteDraft(string key, string json)
    {
        var draft = GetFilePath(key) + Draft;
        Directory.CreateDirectory(folder);
        using var file = new FileStream(draft, FileMode.Create, FileAccess.Write, FileShare.None);
        file.Write(Encoding.ASCII.GetBytes(Convert.ToBase64String(Encoding.UTF8.GetBytes(json))));
        file.Flush(flushToDisk: true);
    }

    /// <summary>Puts the draft in the place of the file.</summary>
    public void Publish(string key)
    {
        var path = GetFilePath(key);
        var draft = path + Draft;
        if (File.Exists(path)) File.Replace(draft, path, path + Previous);
        else File.Move(draft, path);
    }

    /// <summary>Notes that these drafts are complete and belong together. A list that was cut short lacks its last line.</summary>
    public void BeginBatch(IEnumerable<string> keys)
    {
        using var file = new FileStream(BatchPath, FileMode.Create, FileAccess.Write, FileShare.None);
        file.Write(Encoding.ASCII.GetBytes(string.Join('\n', [.. keys, EndOfBatch])));
        file.Flush(flushToDisk: true);
    }

    /// <summary>Publishes the rest of a batch that the last run died in.</summary>
    public void FinishInterruptedBatch()
    {
        try
        {
            FinishBatch();
        }
        catch (Exception failure) when (IsDiskFailure(failure))
        {
            report($"The saves that the last run began could not be finished: {Describe(failure)}");
        }
    }

    /// <summary>The newest good copy, or null. A file that fails the check is set aside and reported.</summary>
    /// <param name="isLatest">False when the file that was written last is missing or bad.</param>
    public string? Read(string key, Func<string, DocumentFault?> findFault, out bool isLatest)
    {
        var path = GetFilePath(key);
        FinishInterruptedReplacement(path);
        var json = ReadOrSetAside(path, findFault);
        isLatest = json != null;
        if (isLatest) return json;
        json = ReadOrSetAside(path + Previous, findFault);
        if (json != null) report($"{key} goes on from the save before the last.");
        return json;
    }

    /// <summary>The latest copy as it lies there, if it is text at all.</summary>
    public string? Peek(string key)
    {
        var path = GetFilePath(key);
        try
        {
            return File.Exists(path) ? Decode(path) : null;
        }
        catch (Exception failure) when (IsUnreadable(failure))
        {
            return null;
        }
    }

    /// <summary>The copy before the latest, if it passes the check.</summary>
    public string? ReadPrevious(string key, Func<string, DocumentFault?> findFault) =>
        ReadOrSetAside(GetFilePath(key) + Previous, findFault);

    /// <summary>For a file that passed the check but could not be used all the same.</summary>
    public void SetAside(string key, DocumentFault fault) => MoveAside(GetFilePath(key), fault);

    public void DeleteAll()
    {
        try
        {
            if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
        }
        catch (Exception failure) when (IsDiskFailure(failure))
        {
            report($"The saves could not be deleted: {Describe(failure)}");
        }
    }

    /// <summary>The failure's message without the folder's name, which holds the device id.</summary>
    public string Describe(Exception failure) => failure.Message.Replace(folder, "<saves>");

    /// <summary>A failure's description for players, who know of no files.</summary>
    public static string WithoutFileNames(string failure) => FileName().Replace(failure, "");

    [GeneratedRegex(@"\s*:?\s*'[^']*'")]
    private static partial Regex FileName();

    // On Windows others could neither replace the file nor set it aside meanwhile, unless it is shared for that.
    static string Decode(string path)
    {
        using var file = new StreamReader(new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete));
        return StrictUtf8.GetString(Convert.FromBase64String(file.ReadToEnd()));
    }

    static bool IsUnreadable(Exception failure) => failure is FormatException or DecoderFallbackException || IsDiskFailure(failure);

    void FinishBatch()
    {
        if (!File.Exists(BatchPath)) return;
        var keys = File.ReadAllLines(BatchPath) is [.. var listed, EndOfBatch] ? listed : [];
        foreach (var key in keys.Where(key => IsKey(key) && File.Exists(GetFilePath(key) + Draft))) Publish(key);
        EndBatch();
    }

    void EndBatch() => File.Delete(BatchPath);

    void DeleteDraft(string key)
    {
        try
        {
            File.Delete(GetFilePath(key) + Draft);
        }
        catch (Exception failure) when (IsDiskFailure(failure))
        {
            // It lies there unread until the next try writes over it.
        }
    }

    // Not every system replaces a file in one step: a crash may come when the old one has been moved away and the new one not yet in.
    void FinishInterruptedReplacement(string path)
    {
        if (File.Exists(path) || !File.Exists(path + Previous) || !File.Exists(path + Draft)) return;
        try
        {
            File.Move(path + Draft, path);
        }
        catch (Exception failure) when (IsDiskFailure(failure))
        {
            report($"The last save of {Path.GetFileName(path)} could not be put in its place: {Describe(failure)}");
        }
    }

    string? ReadOrSetAside(string path, Func<string, DocumentFault?> findFault)
    {
        if (!File.Exists(path)) return null;
        DocumentFault? fault;
        try
        {
            var json = Decode(path);
            fault = findFault(json);
            if (fault == null) return json;
        }
        catch (Exception failure) when (IsUnreadable(failure))
        {
            fault = new DocumentFault("damaged", Describe(failure));
        }
        MoveAside(path, fault);
        return null;
    }

    void MoveAside(string path, DocumentFault fault)
    {
        var aside = Enumerable.Range(1, int.MaxValue).Select(number => $"{path}.{fault.Kind}-{number}").First(name => !File.Exists(name));
        var finding = $"The save file {Path.GetFileName(path)} is {fault}";
        try
        {
            File.Move(path, aside);
            report($"{finding}; it was set aside as {Path.GetFileName(aside)}.");
        }
        catch (Exception failure) when (IsDiskFailure(failure))
        {
            report($"{finding} and could not be set aside: {Describe(failure)}");
        }
    }
}
