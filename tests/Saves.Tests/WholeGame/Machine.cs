using System.Diagnostics;
using System.Text;
using Brimvale.Common.Campaign;
using Brimvale.Common.Currencies;
using Brimvale.Common.Data;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Time;
using Brimvale.Core.Constants;
using Brimvale.Engine.Storage;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Saves;
using Brimvale.GameServer;
using Zarnok.Backend.Server;

namespace Brimvale.Saves.Tests.WholeGame;

/// <summary>A player's machine, on which the whole game is started and closed over the same files.</summary>
sealed class Machine(GameServerHost? server) : IDisposable
{
    readonly TemporaryFolder _folder = new();
    TestGame? _game;

    public GameServerHost? Server { get; set; } = server;
    public TestGame Game => _game!;

    /// <summary>The way to the server.</summary>
    public Line Line { get; } = new();

    /// <summary>Whether the server is one for testers.</summary>
    public bool TakesDebugCalls { get; init; }

    /// <summary>Adds to the program's container at each start.</summary>
    public Action<Brimvale.Engine.Injection.Container>? Bind { get; init; }

    public IMainChapterService Chapters => Get<IMainChapterService>();
    public IMainChaptersBattleService Battle => Get<IMainChaptersBattleService>();
    public ICoinsService Coins => Get<ICoinsService>();

    public T Get<T>() where T : notnull => Game.Get<T>();

    /// <summary>Starts the game, after closing it if it runs. Errors stay in the log for the test to judge.</summary>
    /// <param name="chaptersWon">Progress that the player is given before the first scene is chosen.</param>
    public Machine Start(int? chaptersWon = null)
    {
        Begin();
        return Arrive(chaptersWon);
    }

    /// <summary>The same, but waits for nothing.</summary>
    public void Begin()
    {
        Close();
        var settings = Server == null ? BackendServerSettings.None
            : BackendServerSettings.For(Server.Address, Server.ServerKey, TakesDebugCalls);
        _game = new TestGame(dataFolder: _folder.Path, bind: services =>
        {
            services.BindInstance(Line.On(settings));
            Line.Hold(services.Resolve<World>());
            Bind?.Invoke(services);
        });
    }

    /// <summary>Waits for a restart that the game has begun by itself.</summary>
    public Machine AwaitReboot()
    {
        var before = Get<IDataHandler>();
        Until(() => Game.Scene is "" or ScenesNames.PRELOADER || Get<IDataHandler>() != before, stepSeconds: 0.05f);
        return Arrive(null);
    }

    public T Await<T>(Task<T> task)
    {
        Until(() => task.IsCompleted, stepSeconds: 0);
        return task.Result;
    }

    Machine Arrive(int? chaptersWon)
    {
        // No time passes until the saves are in, so that a busy machine is not taken for a slow server.
        Until(() => Game.Scene == ScenesNames.BOOTSTRAP, stepSeconds: 0);
        if (chaptersWon is { } won) Get<IDataHandler>().WhenAllDataLoaded(() => Win(won));
        Until(Get<IDataHandler>().IsAllDataLoaded, stepSeconds: 0);
        Until(() => Game.Scene != ScenesNames.BOOTSTRAP, stepSeconds: 0.05f);
        Game.World.Run(3);
        return this;
    }

    /// <summary>A further machine, not yet started, that signs in to this one's account.</summary>
    public Machine Sibling()
    {
        var sibling = new Machine(Server);
        var id = Guid.NewGuid().ToString();
        using (var settings = new StoredSettings(new MemoryLog(), new DataFolder(sibling._folder.Path)))
            settings.SetString("backend.login_state", $$"""{"_deviceID":"{{id}}"}""");

        Game.World.MakeCurrent();
        var linking = Get<BackendServer>().Client!.LinkDeviceAsync(new() { Id = id });
        Until(() => linking.IsCompletedSuccessfully, stepSeconds: 0);
        return sibling;
    }

    /// <summary>Leaves the game open, and goes on at another machine, where 600 coins are spent.</summary>
    public Machine GoToAnother()
    {
        Game.World.MakeCurrent();
        Coins.AddAmount(1000);
        Sync();
        Game.World.Application.SetFocused(false);
        var other = Sibling().Start();
        other.Coins.SubtractAmount(600);
        return other;
    }

    /// <summary>Waits until the game, which must go on where it stands, has heard of the other one.</summary>
    public void ComeBackFrom(Machine other)
    {
        other.Game.World.MakeCurrent();
        other.Sync();
        var (coins, scene) = (other.Coins.GetAmount(), Game.Scene);
        other.Close();
        Game.World.MakeCurrent();
        ((SteppedTimeProvider)Get<TimeProvider>()).Skip(TimeSpan.FromMinutes(4));
        Game.World.Application.SetFocused(true);
        Until(() => Coins.GetAmount() == coins, stepSeconds: 0.05f);
        Assert.Equal(scene, Game.Scene);
    }

    public void Win(int chapters)
    {
        Chapters.SetTopCompletedChapter(chapters);
        Chapters.SetSelectedChapterLevel(chapters + 1);
    }

    /// <summary>Enters the battle, new or saved, and plays until the board of that wave waits for a throw.</summary>
    public void PlayToBoard(int wave)
    {
        Game.World.MakeCurrent();
        if (Game.Scene != ScenesNames.BATTLE) Get<IGameFlowService>().GoToBattleSceneLoader();
        using var player = new AutoPlayer(Game);
        player.PlayUntil<ThrowBallsState>(wave);
        WaitForFiles();
    }

    public void EndBattle(bool isWon)
    {
        Game.World.MakeCurrent();
        if (isWon) Get<ILevelBehaviour>().GotoWinStateImmediate();
        else Get<ILevelBehaviour>().GotoLoseStateImmediate();
        Game.World.Run(1);
        WaitForFiles();
    }

    public void WaitForFiles() => Until(() => Get<BackendDataHandler>().IsSavedLocally, stepSeconds: 0);

    /// <summary>Lets time pass until the server has everything.</summary>
    /// <param name="stepSeconds">Short where a slow server must not cost the game a minute.</param>
    public void Sync(float stepSeconds = 1) =>
        Until(() => Get<BackendDataHandler>() is { IsSavedToCloud: true, IsSavedLocally: true }, stepSeconds);

    public string FileOf(string key) => Directory.GetFiles(_folder.Path, $"{key}.data", SearchOption.AllDirectories).Single();

    /// <returns>The JSON of a save file.</returns>
    public string Read(string key) => Encoding.UTF8.GetString(Convert.FromBase64String(File.ReadAllText(FileOf(key))));

    /// <summary>Closes the game and rewrites the JSON of a save file.</summary>
    public void Damage(string key, Func<string, string> change)
    {
        Close();
        var json = Read(key);
        Assert.NotEqual(json, change(json));
        File.WriteAllText(FileOf(key), Convert.ToBase64String(Encoding.UTF8.GetBytes(change(json))));
    }

    public void Close()
    {
        _game?.Dispose();
        _game = null;
    }

    public void Dispose()
    {
        Close();
        _folder.Dispose();
    }

    public void Until(Func<bool> condition, float stepSeconds)
    {
        Game.World.MakeCurrent();
        for (var watch = Stopwatch.StartNew(); !condition(); Thread.Sleep(1))
        {
            Assert.True(watch.Elapsed.TotalSeconds < 300, $"Waited in vain. The log:\n{string.Join('\n', Game.Log.Messages.TakeLast(20))}");
            Game.World.Step(stepSeconds);
        }
    }
}
