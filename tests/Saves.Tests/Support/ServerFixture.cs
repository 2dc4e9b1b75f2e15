using Brimvale.GameServer;

namespace Brimvale.Saves.Tests;

/// <summary>The real game server, shared by the tests of a class; each of them has accounts of its own.</summary>
public sealed class ServerFixture : IAsyncLifetime
{
    readonly TemporaryFolder _folder = new();

    public GameServerHost Host { get; private set; }

    public async ValueTask InitializeAsync()
    {
        Host = GameServerHost.Start(new GameServerSettings(_folder.Path, GameServerSettings.NewKey()));
        await Host.Started;
    }

    public async ValueTask DisposeAsync()
    {
        await Host.DisposeAsync();
        _folder.Dispose();
    }
}
