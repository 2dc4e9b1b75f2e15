/*
 * Plays one scenario on two storages, first over a connection to a server in this same process,
 * then in a temporary folder. SaveAndRestore knows only IRequirements, so both rounds take the
 * same path through SaveSystem.
 */
using System.Net;
using FakeBackend;
using SaveSystem;

namespace AppLayer;

/// <summary>Saves a state on a server of its own, loses it, and gets it back; then the same with files.</summary>
public static class MainBehaviour
{
    static async Task Main()
    {
        var loopback = IPAddress.Loopback.ToString();
        using var server = new Server();
        // Run listens before it hands back its task, so the port picked for 0 can be read on the
        // next line.
        var serving = server.Run(loopback, port: 0);
        using (var remote = new RemoteStorageAdapter(loopback, server.EndPoint.Port)) await SaveAndRestore(remote);
        // Without this the accept loop would go on and the next line would wait forever.
        server.Stop();
        await serving;

        var folder = Directory.CreateTempSubdirectory("storage-demo-");
        await SaveAndRestore(new LocalStorageAdapter(folder.FullName));
        folder.Delete(recursive: true);
    }

    static async Task SaveAndRestore(IRequirements storage)
    {
        Console.WriteLine($"With {storage.GetType().Name}:");
        var saves = new SaveSystem.SaveSystem(storage);
        var state = new GameState("Player Health: 77%");
        Console.WriteLine($"Current state: {state}");
        // Loading needs this very value, since the file name is made from it.
        var now = DateTime.Now;
        await saves.SaveNewSaveState(now, state);

        state = new GameState("Player Health: 5%");
        Console.WriteLine($"New state: {state}");
        state = await saves.LoadLastSaveState(now);
        Console.WriteLine($"Restored state: {state}");
    }
}
