/*
 * Tries the storage demo over a loopback connection, first through the adapters and then through
 * the bare client, and finally with files in a temporary folder. The server keeps one latest state
 * for all clients, whereas the files keep one state for each time.
 */
using System.Net;
using AppLayer;
using FakeBackend;
using RemoteStorage;
using SaveSystem;

namespace Brimvale.Saves.Tests;

public sealed class StorageDemoTests
{
    static readonly string Loopback = IPAddress.Loopback.ToString();

    [Fact]
    public async Task AServerGivesBackTheLatestStateOfAnybodyAndNothingBeforeTheFirst()
    {
        using var server = new Server();
        // Port 0 lets the system choose a free port, which EndPoint tells once Run has been
        // called.
        var serving = server.Run(Loopback, port: 0);
        using var one = new RemoteStorageAdapter(Loopback, server.EndPoint.Port);
        using var other = new RemoteStorageAdapter(Loopback, server.EndPoint.Port);
        Assert.Equal("", await one.Load(DateTime.Now));

        await one.Save(DateTime.Now, "Player Health: 77%");
        await other.Save(DateTime.Now, "Player Health: 5%");
        // The time asked for plays no part here: even the epoch gives the state saved last.
        Assert.Equal("Player Health: 5%", await one.Load(DateTime.UnixEpoch));

        server.Stop();
        await serving.WaitAsync(TimeSpan.FromMinutes(5), TestContext.Current.CancellationToken);
    }

    [Fact]
    public async Task WhatWouldNotArriveWholeIsRefused()
    {
        using var server = new Server();
        _ = server.Run(Loopback, port: 0);
        using var client = new NetworkClient(Loopback, server.EndPoint.Port);

        // The last text is exactly LongestMessage long, and that is already too much. After three
        // refusals the same client must still work.
        foreach (var text in (string[])["a|b", "é", new string('x', NetworkClient.LongestMessage)])
            await Assert.ThrowsAsync<ArgumentException>(() => client.PostData(DateTime.Now, text));
        Assert.Equal("Status:Complete", await client.PostData(DateTime.Now, "fine"));
    }

    [Fact]
    public async Task FilesKeepEachState()
    {
        var folder = Directory.CreateTempSubdirectory();
        IRequirements files = new LocalStorageAdapter(folder.FullName);
        await files.Save(DateTime.UnixEpoch, "é|x");

        Assert.Equal(("é|x", null), (await files.Load(DateTime.UnixEpoch), await files.Load(DateTime.Now)));
        folder.Delete(recursive: true);
    }
}
