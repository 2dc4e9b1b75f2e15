/*
 * Makes a uniquely named directory under the system's temp path and deletes it recursively when
 * disposed.
 */
namespace Brimvale.Tests.Saves;

sealed class TemporaryFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("brimvale-").FullName;

    public string Named(string name) => System.IO.Path.Combine(Path, name);

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
