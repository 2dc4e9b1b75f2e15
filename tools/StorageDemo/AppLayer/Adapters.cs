/*
 * Fits a folder and a server connection to IRequirements, each adapter creating its own storage
 * and passing calls straight on to it, so that SaveSystem runs unchanged on either.
 */
using LocalStorage;
using RemoteStorage;
using SaveSystem;

namespace AppLayer;

/// <summary>Lets the save system use files.</summary>
public sealed class LocalStorageAdapter(string folder) : IRequirements
{
    readonly LocalFileStorage _localStorage = new(folder);

    public Task<string?> Load(DateTime timestamp) => _localStorage.ReadFile(timestamp);

    public Task Save(DateTime timestamp, string text) => _localStorage.WriteFile(timestamp, text);
}

/// <summary>Lets the save system use a server.</summary>
public sealed class RemoteStorageAdapter(string hostname, int port) : IRequirements, IDisposable
{
    readonly NetworkClient _client = new(hostname, port);

    /// <summary>
    /// Gives an empty text, not null, when nothing was saved, because the client strips the
    /// server's placeholder.
    /// </summary>
    public async Task<string?> Load(DateTime timestamp) => await _client.GetData(timestamp);

    public Task Save(DateTime timestamp, string text) => _client.PostData(timestamp, text);

    public void Dispose() => _client.Dispose();
}
