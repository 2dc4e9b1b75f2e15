/*
 * Sets the culture and the crash notice, prepares the launch on a worker while the host is built
 * here, then runs the game and turns known failures into exit codes.
 */
using System.Globalization;
using Brimvale.Desktop;
using Brimvale.Engine;
using Brimvale.Engine.Platform;
using Brimvale.Features.Localization;

var signs = new NumberSigns(CultureInfo.CurrentCulture);
CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = signs.Culture;
AppDomain.CurrentDomain.UnhandledException += (_, crash) =>
    Tell($"Brimvale has to close. {((Exception)crash.ExceptionObject).GetBaseException().Message.Split('\n')[0]}");

try
{
    var options = new HostOptions("Brimvale") { Icon = "app-icon" }.WithArguments(args);
    var launching = Task.Run(() => new Launch(args, options, signs));
    var host = new GameHost(options);
    // GetResult rethrows the launch's own exception rather than an AggregateException, which the
    // filter below would not match.
    using var launch = launching.GetAwaiter().GetResult();
    host.Run(launch.World, launch.Start, launch.Dispose);
    return 0;
}
catch (Exception problem) when (problem is FormatException or ContentException or PlatformException)
{
    Console.Error.WriteLine(problem.Message);
    Tell(problem.Message);
    return problem is PlatformException ? 1 : 2;
}

void Tell(string problem)
{
    if (!args.Contains("--frame")) SystemNotice.ShowWithoutTerminal("Brimvale", problem);
}
