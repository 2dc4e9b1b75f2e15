using System.Security.Cryptography;
using System.Text;

namespace Zarnok.Live.Utils;

/// <summary>One text file, which is replaced as a whole and only when its content changes. A disk that refuses is logged.</summary>
public sealed class CacheSystem
{
    readonly LiveContext _context;

    /// <param name="buildCache">Written if there is no file yet.</param>
    public CacheSystem(LiveContext context, string fileName, string buildCache = "")
    {
        _context = context;
        FilePath = fileName;
        if (buildCache.Length > 0 && !context.Files.Exists(FilePath)) WriteCache(buildCache);
    }

    /// <summary>Among the publisher's files.</summary>
    public string FilePath { get; }

    public static string GetChecksum(string inputData) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(inputData)));

    public string ReadCache()
    {
        string? text = null;
        Use(() => text = _context.Files.Read(FilePath));
        return text ?? "";
    }

    public void WriteCache(string data) => Use(() => _context.Files.Write(FilePath, data));

    public void DeleteCache() => Use(() =>
    {
        var exists = _context.Files.Exists(FilePath);
        _context.Files.Delete(FilePath);
        _context.Log.Info($"Cache file {FilePath} {(exists ? "deleted" : "does not exist")}.");
    });

    public void UpdateCacheIfNeeded(string? newData)
    {
        if (string.IsNullOrEmpty(newData) || newData == ReadCache()) return;
        _context.Log.Info($"Kestrova data change at {FilePath}, updating the cache...");
        WriteCache(newData);
    }

    void Use(Action useFile)
    {
        try
        {
            useFile();
        }
        catch (IOException failure)
        {
            _context.Log.Warning($"Kestrova: {FilePath}: {failure.Message}");
        }
    }
}
