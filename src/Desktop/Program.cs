using Brimvale.Common.Utilities;
using Brimvale.Desktop;
using Brimvale.Engine;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Platform;
using Brimvale.Engine.Storage;

try
{
    var options = new HostOptions("Brimvale") { Icon = "app-icon" }.WithArguments(args);
    var dataFolder = DataFolder.Locate();
    var log = new ConsoleLog(args.Contains("--verbose") || options.LogsFrameRate ? ELogLevel.Info : ELogLevel.Warning);
    using var claim = new DataFolderClaim(dataFolder);
    if (claim.Problem is { } refusal) log.Warning(refusal);
    var art = StartParsingArt();
    using var server = claim.IsTaken ? null : ServerConnection.Open(dataFolder, log);
    using var world = new World(log, seed: Random.Shared.Next()) { Art = art };
    using var game = new Game(world, claim.IsTaken ? null : dataFolder);
    if (server != null) game.Services.BindInstance(server.Settings);
    game.Services.BindInstance(LaunchOptions.Read(args, world.Application.IsDevelopmentBuild));
    game.Services.Resolve<TasksUtilities>().RegisterToUnobservedTaskExceptionEvent();
    game.WarmUp();
    return GameHost.Run(world, options, () => game.Start(claim));
}
catch (Exception problem) when (problem is FormatException or ContentException)
{
    Console.Error.WriteLine(problem.Message);
    return 2;
}

// The first frame waits longest for the splash screen's drawings, so they are begun before all else.
static ArtLibrary StartParsingArt()
{
    var art = new ArtLibrary(ContentFolder.Locate());
    art.ParseAhead(
    [
        "01-mill-road-1-far", "01-mill-road-2-mid/-sails", "01-mill-road-3-near", "splash-logo",
        "hald", "nova", "woodie", "suna", "yasuhiro", "app-icon",
    ]);
    return art;
}
