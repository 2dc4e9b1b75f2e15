using Brimvale.Common.Utilities;
using Brimvale.Desktop.Outside;
using Brimvale.Engine;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Platform;
using Brimvale.Engine.Storage;
using Brimvale.Engine.Templates;
using Brimvale.Features.Localization;

namespace Brimvale.Desktop;

/// <summary>One run of the program: its data folder, server, world and game. All of it is made while the window opens.</summary>
sealed class Launch : IDisposable
{
    static readonly string[] SplashHeroes = ["hald", "nova", "woodie", "suna", "yasuhiro"];

    static readonly string[] SplashArt =
        ["01-mill-road-1-far", "01-mill-road-2-mid/-sails", "01-mill-road-3-near", "splash-logo", .. SplashHeroes, "app-icon"];

    /// <summary>The window is gone by then, so nobody sees the game wait for a slow server.</summary>
    static readonly TimeSpan PatienceAtTheEnd = TimeSpan.FromSeconds(2);

    readonly DataFolderClaim _claim;
    readonly ServerConnection? _server;
    readonly Game _game;

    public Launch(string[] arguments, HostOptions options, NumberSigns signs)
    {
        var folder = ContentFolder.Locate();

        // The first frame waits for it. If it is broken, the start meets the same error and shows it.
        _ = Task.Run(() => ContentCatalog.Of(folder).Template("splash-screen").Load());
        var art = new ArtLibrary(folder);
        art.ParseAhead(SplashArt);

        var log = new ConsoleLog(arguments.Contains("--verbose") || options.LogsFrameRate ? ELogLevel.Info : ELogLevel.Warning);
        World = new World(log, seed: Random.Shared.Next()) { Art = art };
        var switches = LaunchOptions.Read(arguments, World.Application.IsDevelopmentBuild);
        var dataFolder = switches.RunsSample ? SampleFolderIn(DataFolder.Locate()) : DataFolder.Locate();
        _claim = DataFolderClaim.Await(dataFolder, PatienceAtTheEnd + TimeSpan.FromSeconds(1));
        if (_claim.Problem is { } refusal) log.Warning(refusal);

        var server = Task.Run(() => _claim.IsTaken ? null : ServerConnection.Open(dataFolder, log));
        var characters = World.Characters;
        var heroes = Task.Run(() => Array.ConvertAll(SplashHeroes, characters.Get));
        _game = new Game(World, _claim.IsTaken ? null : dataFolder);
        _game.Services.BindInstance(signs);
        AppDomain.CurrentDomain.UnhandledException += (_, crash) =>
            _game.Services.Resolve<PlayLogCrashReporter>().LogCrash((Exception)crash.ExceptionObject);
        _game.WarmUp();
        heroes.GetAwaiter().GetResult();
        _server = server.GetAwaiter().GetResult();
        if (_server != null) _game.Services.BindInstance(_server.Settings);
        _game.Services.BindInstance(switches);
        _game.Services.Resolve<TasksUtilities>().RegisterToUnobservedTaskExceptionEvent();
    }

    public World World { get; }

    public void Start() => _game.Start(_claim);

    public void Dispose()
    {
        _game.QuitAndSend(PatienceAtTheEnd);
        _game.Dispose();
        World.Dispose();
        _server?.Dispose();
        _claim.Dispose();
    }

    // The game's folder comes first, or it would be made on the way, open to the machine's other users.
    static DataFolder SampleFolderIn(DataFolder gameFolder)
    {
        try
        {
            gameFolder.Create();
        }
        catch (Exception refusal) when (refusal is IOException or UnauthorizedAccessException)
        {
            // The claim of the sample's folder fails too, and says so.
        }
        return new DataFolder(gameFolder.PathOf("sample"));
    }
}
