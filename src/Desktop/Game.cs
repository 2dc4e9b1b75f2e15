using System.Diagnostics;
using Brimvale.Common.Data;
using Brimvale.Common.Server;
using Brimvale.Core.Constants;
using Brimvale.Core.SplashScreen;
using Brimvale.Desktop.Installers;
using Brimvale.Engine;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Platform;
using Brimvale.Engine.Scenes;
using Brimvale.Engine.Storage;
using Brimvale.Engine.Templates;
using Brimvale.Features.Localization;
using Zarnok;

namespace Brimvale.Desktop;

/// <summary>Brimvale in a world, with or without a window.</summary>
public sealed class Game : IDisposable
{
    static readonly string[] ArtOnEveryScreen = ["ui", "icons", "effects", "board"];

    readonly World _world;
    Task _firstFrameShown = Task.CompletedTask;
    string _firstScene = ScenesNames.PRELOADER;

    /// <param name="dataFolder">Without one, progress and settings last only as long as the game.</param>
    /// <param name="content">The game's own unless another is given.</param>
    public Game(World world, DataFolder? dataFolder = null, ContentCatalog? content = null)
    {
        _world = world;
        Services = ProgramContainer.Create(world, content, dataFolder);
        Services.Install<ProgramInstaller>();
    }

    /// <summary>The container above all scenes. What is bound here before the start is seen by the whole game.</summary>
    public Container Services { get; }

    public SceneLoader Scenes => Services.Resolve<SceneLoader>();

    /// <summary>Prepares templates, code and the commonest drawings on other threads, so that no screen stutters at first.</summary>
    public void WarmUp()
    {
        _firstFrameShown = _world.Scheduler.Until(() => _world.Clock.Frame > 1);
        WarmUpTheRest().LogFailure();

        // The first frame needs both, and the window takes long enough to open.
        Services.Resolve<ILocalizationVocabulary>();
        _world.Fonts.Display.Shape(nameof(Brimvale));
    }

    /// <summary>Shows the splash screen and, once that has been drawn, begins to load.</summary>
    /// <param name="claim">If it has failed, the player is told so first.</param>
    public void Start(DataFolderClaim? claim = null)
    {
        if (Services.HasBinding<LaunchOptions>() && Services.Resolve<LaunchOptions>().RunsSample)
        {
            Services.Install<SampleProgramInstaller>();
            _firstScene = SampleProgramInstaller.FirstScene;
        }
        Services.Start();
        var notice = Services.Resolve<ProblemNotice>();
        void Load() => notice.Watch(LoadPreloader());

        if (claim?.Problem is not { } problem) Load();
        else if (claim.IsTaken) notice.Show("problem.alreadyRunning", claim.Folder.Path);
        else notice.ShowSaving(problem, goOn: Load);
    }

    /// <summary>
    /// Ends the game and hands the server what it lacks, so that another device can go on from there at once. What isn't sent in that time
    /// goes at the next start.
    /// </summary>
    public void QuitAndSend(TimeSpan patience)
    {
        _world.MakeCurrent();
        _world.Application.Quit();
        if (Scenes.Loaded is not [.., var last] || last.Container.TryResolve<IDataHandler>() is not { } saves || !saves.IsAllDataLoaded())
            return;
        var reports = last.Container.ResolveAll<IReportToServer>();
        var watch = Stopwatch.StartNew();
        bool hadReports;
        do
        {
            // An answer may pay something, which has to be sent too.
            hadReports = IsReporting();
            var sending = saves.SendEverything();
            for (; (!sending.IsCompleted || IsReporting()) && watch.Elapsed < patience; Thread.Sleep(1)) _world.Step(0);
        }
        while (hadReports && watch.Elapsed < patience);

        bool IsReporting() => reports.Exists(report => report.AwaitsAnswer);
    }

    public void Dispose()
    {
        _world.MakeCurrent();
        _world.Application.Quit();
        Scenes.Unload(_firstScene);
        Services.Dispose();
    }

    // Not before the first frame, which would have to share the processor and the runtime's locks with it.
    async Task WarmUpTheRest()
    {
        await _firstFrameShown;
        var content = Services.Resolve<ContentCatalog>();
        // To find gaps takes time that players don't have; their content has passed the tests.
        content.RefusesGaps = _world.Application.IsDevelopmentBuild;
        new Thread(() => content.ReadAll(_world.Log)) { IsBackground = true, Name = "Templates" }.Start();
        new Thread(() => content.ReadDefinitions(_world.Log)) { IsBackground = true, Name = "Definitions" }.Start();
        new Thread(CodeWarmer.CompileGame) { IsBackground = true, Name = "Compiler" }.Start();
        await _world.Art.ParseAhead(ArtOnEveryScreen.SelectMany(_world.Art.NamesIn));
    }

    async Task LoadPreloader()
    {
        await _world.Scheduler.NextFrame();
        await _firstFrameShown;
        Services.Resolve<PemberkitBehaviour>().Start();
        await Scenes.LoadAsync(_firstScene);
    }
}
