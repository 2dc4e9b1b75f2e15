/*
 * Starts a game server on a temporary folder, signs a client in and measures writing and reading
 * of stored documents. Write and Read both go through ForEachKey, which makes eight calls at once,
 * and OperationsPerInvoke counts each of them as one operation.
 */
using BackendHttp;
using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Columns;
using BenchmarkDotNet.Configs;
using Brimvale.GameServer;

namespace Brimvale.Benchmarks;

/// <summary>Storage calls a second (the column Op/s), through the game's client and the loopback, eight under way at a time.</summary>
[Config(typeof(WithCallsPerSecond))]
public class ServerStorageBenchmarks
{
    const int AtATime = 8;

    /// <summary>
    /// The numbers 0 to 1199 in a JSON list, 4,901 characters in all.
    /// </summary>
    static readonly string Document = $$"""{"Items":[{{string.Join(',', Enumerable.Range(0, 1200))}}]}""";

    string _folder;
    GameServerHost _host;
    BackendHttpClient _client;

    [GlobalSetup]
    public async Task SignIn()
    {
        _folder = Directory.CreateTempSubdirectory("brimvale-").FullName;
        _host = GameServerHost.Start(new GameServerSettings(_folder, GameServerSettings.NewKey()));
        _client = new BackendHttpClient(_host.Address, _host.ServerKey, new HttpAdapter(_host.Address));
        await _client.AuthenticateDeviceAsync(new() { Account = new() { Id = Guid.NewGuid().ToString() } });
        // Stores the eight documents, so that Read finds them even when it runs without the Write
        // benchmark.
        await Write();
    }

    [GlobalCleanup]
    public async Task Stop()
    {
        // The client goes before its server, and the folder last, once the server has stopped.
        _client.Dispose();
        await _host.DisposeAsync();
        Directory.Delete(_folder, recursive: true);
    }

    [Benchmark(OperationsPerInvoke = AtATime)]
    public Task Write() => ForEachKey(key =>
        _client.WriteStorageObjectsAsync(new() { Objects = [new() { Collection = "PlayerData", Key = key, Value = Document }] }));

    [Benchmark(OperationsPerInvoke = AtATime)]
    public Task Read() => ForEachKey(key =>
        _client.ReadStorageObjectsAsync(new() { ObjectIds = [new() { Collection = "PlayerData", Key = key }] }));

    /// <summary>
    /// WhenAll starts all eight calls before it waits. The keys are Data0 to Data7 each time, so
    /// later writes meet documents that already exist.
    /// </summary>
    static Task ForEachKey(Func<string, Task> call) => Task.WhenAll(Enumerable.Range(0, AtATime).Select(number => call($"Data{number}")));

    sealed class WithCallsPerSecond : ManualConfig
    {
        public WithCallsPerSecond() => AddColumn(StatisticColumn.OperationsPerSecond);
    }
}
