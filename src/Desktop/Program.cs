using Brimvale.Common.Utilities;
using Brimvale.Desktop;
using Brimvale.Engine;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Platform;
using Brimvale.Engine.Storage;

try
{
    var options = new HostOptions("Brimvale") { Icon = "app-icon" }.WithArguments(args);
    var dataFolder = DataFolder.Locate();
    var log = new ConsoleLog(args.Contains("--verbose") || options.LogsFrameRate ? ELogLevel.Info : ELogLevel.Warning);
    using var server = ServerConnection.Open(dataFolder, log);
    using var world = new World(log, seed: Random.Shared.Next());
    using var game = new Game(world, dataFolder);
    game.Services.BindInstance(server.Settings);
    game.Services.Resolve<TasksUtilities>().RegisterToUnobservedTaskExceptionEvent();
    return GameHost.Run(world, options, game.Start);
}
catch (Exception problem) when (problem is FormatException or ContentException)
{
    Console.Error.WriteLine(problem.Message);
    return 2;
}
