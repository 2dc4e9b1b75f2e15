/*
 * Creates a uniquely named folder under the system's temporary path, fills it from text or another
 * folder, and deletes it with its contents on Dispose.
 */
namespace Brimvale.Testing;

/// <summary>An empty folder that goes with the test.</summary>
public sealed class TemporaryFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("brimvale-").FullName;

    /// <summary>Writes a file, with the folders that lead to it.</summary>
    public void Write(string relativePath, string text)
    {
        var file = new FileInfo(System.IO.Path.Combine(Path, relativePath));
        file.Directory!.Create();
        File.WriteAllText(file.FullName, text);
    }

    public void CopyTo(string folder) => Copy(Path, folder);

    public void CopyFrom(string folder) => Copy(folder, Path);

    static void Copy(string from, string to)
    {
        // Only files are listed, so empty folders are not copied.
        foreach (var file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
        {
            // The path below the source is kept: from/a/b.txt lands in to/a/b.txt, replacing a
            // file already there.
            var copy = new FileInfo(System.IO.Path.Combine(to, System.IO.Path.GetRelativePath(from, file)));
            copy.Directory!.Create();
            File.Copy(file, copy.FullName, overwrite: true);
        }
    }

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
