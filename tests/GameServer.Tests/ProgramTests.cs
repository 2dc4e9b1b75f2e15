/*
 * Runs the built server as a process of its own on an empty data folder and signs a device in with
 * the key that the process has written there. The output is read in order: the first line must
 * name the key file, the second holds the address, and only then is the key read and used.
 */
using System.Diagnostics;
using BackendHttp;

namespace Brimvale.GameServer.Tests;

public sealed class ProgramTests : IDisposable
{
    readonly TemporaryFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public async Task TheFirstStartInAnEmptyFolderMakesAKeyWithWhichGamesSignIn()
    {
        var data = Path.Combine(_folder.Path, "data");
        // Port 0 lets the system pick a free one, so the address is known only from the output.
        var start = new ProcessStartInfo(Environment.ProcessPath!.Contains("dotnet") ? Environment.ProcessPath : "dotnet")
        {
            ArgumentList = { typeof(GameServerHost).Assembly.Location, "--address", "127.0.0.1:0", "--data", data },
            WorkingDirectory = _folder.Path,
            RedirectStandardOutput = true,
        };
        // The child would inherit these from the machine that runs the tests. ToList copies the
        // names, as the loop removes from the collection it reads.
        foreach (var setting in start.Environment.Keys.Where(name => name.StartsWith("BRIMVALE_", StringComparison.Ordinal)).ToList())
            start.Environment.Remove(setting);
        using var server = Process.Start(start)!;
        try
        {
            Assert.Contains(Path.Combine(data, "server.key"), await server.StandardOutput.ReadLineAsync());
            var words = (await server.StandardOutput.ReadLineAsync())!.Split(' ', ',');
            Assert.Equal(["Listening", "on"], words[..2]);
            var address = new Uri(words[2]);
            var key = File.ReadAllText(Path.Combine(data, "server.key")).Trim();
            using var ann = new BackendHttpClient(address, key, new HttpAdapter(address)) { Timeout = 300 };
            Assert.True((await ann.AuthenticateDeviceAsync(new() { Account = new() { Id = "device-of-ann" } })).Created);
        }
        finally
        {
            // Also after a failed assertion, or the process would outlive the test.
            server.Kill();
            await server.WaitForExitAsync();
        }
    }
}
