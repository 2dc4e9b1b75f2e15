using System.Globalization;
using Brimvale.Desktop;
using Brimvale.Engine;
using Brimvale.Engine.Platform;
using Brimvale.Features.Localization;

CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = SystemLanguage.SignsFor(CultureInfo.CurrentCulture);

try
{
    var options = new HostOptions("Brimvale") { Icon = "app-icon" }.WithArguments(args);
    var launching = Task.Run(() => new Launch(args, options));
    var host = new GameHost(options);
    using var launch = launching.GetAwaiter().GetResult();
    host.Run(launch.World, launch.Start);
    return 0;
}
catch (Exception problem) when (problem is FormatException or ContentException or PlatformException)
{
    Console.Error.WriteLine(problem.Message);
    return problem is PlatformException ? 1 : 2;
}
