/*
 * Runs the game on a temporary folder that outlasts each run, so a test can restart it and see
 * what was really kept. Start comes before nearly everything else: it makes the World, the
 * container, Treasure and TreasureFile anew, so objects taken from an earlier run must not be used
 * after it. Waiting goes through Until, which steps the World until a condition holds; Await, Find
 * and Sync build on it. Sibling and FindsOnServer need a Server and a started game.
 */
using System.Diagnostics;
using Brimvale.Common.Data;
using Brimvale.Common.Server;
using Brimvale.Common.Time;
using Brimvale.Common.Utilities;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Storage;
using Brimvale.Features.GameVersion;
using Brimvale.Features.Saves;
using Brimvale.Features.Time;
using Brimvale.GameServer;
using Zarnok.Backend.Server;

namespace Brimvale.Saves.Tests;

/// <summary>One machine with the game's saves and clock on it. Its time moves only when the test says so.</summary>
sealed class Device(GameServerHost? server = null) : IDisposable
{
    readonly TemporaryFolder _folder = new();
    Container? _container;

    public GameServerHost? Server { get; set; } = server;
    public Line Line { get; } = new();
    public StorageLocationConfig Locations { get; } = new();
    /// <summary>
    /// Read by Start, so a change counts from the next start. Left alone, a restart sets the clock
    /// back to this same moment.
    /// </summary>
    public DateTimeOffset StartsAt { get; set; } = DateTimeOffset.UtcNow;
    public TimeZoneInfo? Zone { get; init; }
    public bool BearsCurses { get; set; }
    public World World { get; private set; }
    public TreasureRepository Treasure { get; private set; }
    public MemoryLog Log => (MemoryLog)World.Log;
    public BackendDataHandler Handler => Get<BackendDataHandler>();
    public BackendServer Session => Get<BackendServer>();
    public string Folder => _folder.Path;
    public string TreasureFile { get; private set; }

    public T Get<T>() where T : notnull => _container!.Resolve<T>();

    /// <summary>Starts the game, after closing it if it runs.</summary>
    public Device Start()
    {
        Close();
        World = new World();
        Line.Hold(World);
        _container = ProgramContainer.Create(World, dataFolder: new DataFolder(Folder));
        var settings = Server == null ? BackendServerSettings.None : BackendServerSettings.For(Server.Address, Server.ServerKey);
        _container.BindInstance(Line.On(settings) with { LogLevel = BackendLog.LogLevel.Info });
        _container.BindInstance<TimeProvider>(new SteppedTimeProvider(World.Clock, StartsAt, Zone));
        _container.BindInstance(Locations);
        _container.Bind<FileLogger>();
        _container.Install<SavesInstaller>();
        _container.Install<DateTimeInstaller>();
        _container.Install<TrackingActiveDaysInstaller>();
        _container.Install<GameVersionInstaller>();
        _container.Start();
        // The repository gets the Handler before LoadAllData runs below, so that its document is
        // part of that load.
        Treasure = new TreasureRepository(Handler) { BearsCurses = BearsCurses };
        TreasureFile = Path.Combine(Folder, $"BackendLocal_{Session.DeviceId}", "TreasureData.data");
        // On a slow line the answers are held back and only passing time ends the wait, hence
        // steps of 0.1 seconds. LateReads holds back storage calls alone, so time has to pass for
        // the load but not for this sign-in.
        Await(Get<IServerService>().StartServer(null), Line.State == ELine.Slow ? 0.1f : 0);
        Await(Get<IDataHandler>().LoadAllData(), Line.IsSlow ? 0.1f : 0);
        return this;
    }

    public void Close()
    {
        // Lets Close be called repeatedly, as by a test and then by Start or Dispose.
        if (_container == null) return;
        _container.Dispose();
        World.Dispose();
        _container = null;
    }

    /// <summary>Steps, by default without time passing, while other threads do their part.</summary>
    public void Until(Func<bool> condition, float stepSeconds = 0)
    {
        // Another Device may have made its own World current since this one last stepped.
        World.MakeCurrent();
        // The condition is tested before the first step, so one that already holds costs no frame.
        // The pause gives other threads a chance to finish.
        for (var watch = Stopwatch.StartNew(); !condition(); Thread.Sleep(1))
        {
            // Counts real seconds, not the World's, so waits without game time end as well.
            Assert.True(watch.Elapsed.TotalSeconds < 300, $"Waited in vain. The log:\n{string.Join('\n', Log.Messages.TakeLast(20))}");
            World.Step(stepSeconds);
        }
    }

    public void Await(Task task, float stepSeconds = 0)
    {
        Until(() => task.IsCompleted, stepSeconds);
        // Throws the task's own exception if it failed, not one wrapped in an AggregateException.
        task.GetAwaiter().GetResult();
    }

    /// <summary>Adds to the treasure and waits for the file.</summary>
    public void Find(string find)
    {
        Treasure.Add(find);
        Until(() => Handler.IsSavedLocally);
    }

    /// <summary>Lets time pass until the server has everything.</summary>
    public void Sync() => Until(() => Handler.IsSavedToCloud && Handler.IsSavedLocally, stepSeconds: 1);

    /// <summary>A further machine, not yet started, that signs in to this one's account.</summary>
    public Device Sibling()
    {
        var sibling = new Device(Server);
        var id = Guid.NewGuid().ToString();
        // Written before the sibling's first start, so that it signs in with the id that is linked
        // below. The settings are disposed of first, as the sibling will open the same folder.
        using (var settings = new StoredSettings(Log, new DataFolder(sibling.Folder)))
            settings.SetString("backend.login_state", $$"""{"_deviceID":"{{id}}"}""");
        // The link request begins before Await makes this World current, so that has to happen
        // here.
        World.MakeCurrent();
        Await(Session.Client!.LinkDeviceAsync(new() { Id = id }));
        return sibling;
    }

    /// <summary>The treasure that a new machine on this account starts with.</summary>
    public string FindsOnServer()
    {
        // The sibling's folder holds no saves, so its finds can only come from the server. Each
        // call links one more device to the account.
        using var sibling = Sibling();
        return sibling.Start().Treasure.Finds;
    }

    public void Dispose()
    {
        // The game has to stop before the folder that it writes to goes away.
        Close();
        _folder.Dispose();
    }
}
