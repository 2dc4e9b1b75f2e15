/*
 * Binds what the program needs around the game: threading, tasks, logging, texts, problem notices
 * and the splash screen. Game installs it in its constructor, before LaunchOptions is bound, so
 * nothing here may depend on those switches.
 */
using Brimvale.Common.Utilities;
using Brimvale.Core.SplashScreen;
using Brimvale.Desktop.Outside;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Storage;
using Brimvale.Engine.Templates;
using Brimvale.Features.Localization;

namespace Brimvale.Desktop.Installers;

/// <summary>What outlives even a reboot of the game.</summary>
public sealed class ProgramInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<ThreadingUtilities>().Eager();
        Container.Bind<TasksUtilities>();
        Container.Bind<CoroutineRunner>();
        Container.BindAll<GuidService>();
        // Launch passes no folder when its claim has failed, and then nothing is logged to a file.
        if (Container.HasBinding<DataFolder>()) Container.Bind<FileLogger>();
        Container.Install<TextsInstaller>();
        Container.Install<OutsideInstaller>();
        Container.Install<ReportsInstaller>();
        Container.Bind<ProblemNotice>();
        Container.Bind<SplashScreenDisplay>().FromMethod(ShowSplashScreen).Eager();
    }

    /// <summary>
    /// Launch loads this same template ahead on another thread, so the name has to match there.
    /// </summary>
    static SplashScreenDisplay ShowSplashScreen(Container container) =>
        container.Resolve<IInstantiator>().Instantiate<SplashScreenDisplay>(container.Resolve<ContentCatalog>().Template("splash-screen"));
}
