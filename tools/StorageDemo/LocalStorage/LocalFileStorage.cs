/*
 * Maps each time to one text file in SaveDirectory, with reading and writing both going through
 * PathOf so that they agree on the name.
 */
using System.Globalization;

namespace LocalStorage;

/// <summary>Keeps texts in a folder, one file for each time.</summary>
public sealed class LocalFileStorage
{
    public LocalFileStorage(string savePath)
    {
        SaveDirectory = savePath;
        // Does nothing if the folder exists already.
        Directory.CreateDirectory(savePath);
    }

    public string SaveDirectory { get; }

    /// <summary>
    /// The name counts steps of 100 nanoseconds in UTC, so times within the same step share a file
    /// and the later write replaces the earlier.
    /// </summary>
    public static string ConvertToFileName(DateTime timestamp) =>
        timestamp.ToFileTime().ToString(CultureInfo.InvariantCulture) + ".txt";

    public async Task<string?> ReadFile(DateTime timestamp)
    {
        var path = PathOf(timestamp);
        return File.Exists(path) ? await File.ReadAllTextAsync(path) : null;
    }

    public Task WriteFile(DateTime timestamp, string text) => File.WriteAllTextAsync(PathOf(timestamp), text);

    string PathOf(DateTime timestamp) => Path.Combine(SaveDirectory, ConvertToFileName(timestamp));
}
