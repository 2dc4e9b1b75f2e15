using Brimvale.Common.Data;
using Brimvale.Core.Constants;
using Brimvale.Engine;
using Brimvale.Engine.Storage;
using Brimvale.Engine.Templates;
using Brimvale.Features.Saves;
using Zarnok.Backend.Server;

namespace Brimvale.Testing;

/// <summary>A machine on which a career is played. From one start of the game to the next, only its files stay.</summary>
sealed class CareerMachine(CareerServer server, ContentCatalog? content) : IDisposable
{
    TemporaryFolder _folder = new();
    TestGame? _game;

    public TemporaryFolder Files => _folder;
    public TestGame Game => _game ?? throw new InvalidOperationException("The game is closed.");

    public bool IsOn => _game != null;

    /// <summary>Starts the game up to the moment in which its saves are read.</summary>
    public TestGame Start(int seed)
    {
        _game = new TestGame(seed, _folder.Path, server.Bind, content);
        server.Hold(_game.World);
        server.Clock.Follow(_game.World.Clock);

        // No time passes meanwhile, so that a busy machine is not taken for a slow server.
        StepUntil(() => _game.Scene == ScenesNames.BOOTSTRAP);
        StepUntil(() => _game.Get<IDataHandler>().IsAllDataLoaded());
        return _game;
    }

    /// <param name="lastLook">Called when the game has been told to quit, and has sent its saves.</param>
    public void Close(Action? lastLook = null)
    {
        Game.QuitAndSend();
        lastLook?.Invoke();
        Game.Dispose();
        Game.ThrowOnErrors();
        _game = null;
    }

    public void AwaitSaves() => StepUntil(() => Game.Get<BackendDataHandler>().IsSavedLocally);

    /// <summary>Ends the game as a power cut would. A test of its own shows that no file is torn by one: await the saves first.</summary>
    public void Kill()
    {
        var files = new TemporaryFolder();
        _folder.CopyTo(files.Path);

        server.Line.IsCutOff = true;
        Game.Dispose();
        server.Line.IsCutOff = false;
        _folder.Dispose();
        (_folder, _game) = (files, null);
    }

    /// <summary>Makes another machine, not yet started, that signs in to the account of this one, on which the game runs.</summary>
    public CareerMachine Sibling()
    {
        var sibling = new CareerMachine(server, content);
        var id = Guid.NewGuid().ToString();
        using (var settings = new StoredSettings(new MemoryLog(), new DataFolder(sibling._folder.Path)))
            settings.SetString("backend.login_state", $$"""{"_deviceID":"{{id}}"}""");
        var linking = Game.Get<BackendServer>().Client!.LinkDeviceAsync(new() { Id = id });
        StepUntil(() => linking.IsCompletedSuccessfully);
        return sibling;
    }

    public void Dispose()
    {
        _game?.Dispose();
        _folder.Dispose();
    }

    void StepUntil(Func<bool> condition)
    {
        Game.World.MakeCurrent();
        for (var patience = 60_000; !condition(); patience--)
        {
            Game.ThrowOnErrors();
            if (patience == 0) throw new TimeoutException("The game neither starts nor saves.");
            Game.World.Step(0);
            Thread.Sleep(1);
        }
    }
}
