using Brimvale.Common.Campaign;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Data;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using Brimvale.Common.Localization;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Time;
using Brimvale.Core.Constants;
using Brimvale.Core.SplashScreen;
using Brimvale.Desktop;
using Brimvale.Engine;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.Engine.Storage;
using Brimvale.Engine.Templates;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Cheats;
using Brimvale.Features.Localization;

namespace Brimvale.Testing;

/// <summary>
/// The real game, started as the program starts it, but without window, server or wall clock. It moves only when stepped.
/// </summary>
public sealed class TestGame : IDisposable
{
    static readonly DateTimeOffset StartDate = new(2026, 3, 2, 12, 0, 0, TimeSpan.Zero);

    readonly Game _game;

    /// <param name="dataFolder">Give two games the same one to play a restart; without one, saves stay in memory.</param>
    /// <param name="bind">Adds to the program's container before the start, a <c>GameConfig</c> for example.</param>
    public TestGame(int seed = 1, string? dataFolder = null, Action<Container>? bind = null, ContentCatalog? content = null)
    {
        World = new World(Log, seed);
        Player = new InterfaceDriver(World);

        // Benchmarks are built for release, and need the planned growth too.
        World.Application.IsDevelopmentBuild = true;
        _game = new Game(World, dataFolder is null ? null : new DataFolder(dataFolder), content);
        _game.Services.Rebind<SystemLanguage>().FromInstance(new SystemLanguage(LanguageCode.English));
        _game.Services.BindInstance<TimeProvider>(new SteppedTimeProvider(World.Clock, StartDate));
        LessonSetUp.SkipLessons(_game.Services);
        bind?.Invoke(_game.Services);
        _game.Start();
    }

    public World World { get; }
    public MemoryLog Log { get; } = new();
    public InterfaceDriver Player { get; }

    /// <summary>Called by <see cref="RunUntil"/> between two frames. What it throws ends the run there.</summary>
    public Action? BetweenFrames { get; set; }

    /// <summary>The name of the scene that was loaded last.</summary>
    public string Scene => _game.Scenes.Loaded is [.., var last] ? last.Name : "";

    /// <summary>The whole roster, in its order.</summary>
    public static List<string> HeroNames()
    {
        using var game = new TestGame().SavesLoaded();
        return [.. game.Get<IHeroesService>().GetHeroDefinitions().Select(hero => hero.GetName())];
    }

    /// <summary>A service as the scene that was loaded last sees it.</summary>
    public T Get<T>() where T : notnull => (_game.Scenes.Loaded is [.., var last] ? last.Container : _game.Services).Resolve<T>();

    /// <summary>Steps until the splash screen has gone and the first gameplay scene can be played.</summary>
    public TestGame Loaded()
    {
        var splash = Get<SplashScreenDisplay>();

        // Saves are read on another thread, so this wait is bounded by the wall clock.
        World.RunUntil(World.Scheduler.Until(() => !splash.IsShown || Log.HasErrors));
        ThrowOnErrors();
        return this;
    }

    /// <summary>Steps only until the game-wide services have their saves, for tests that need no scene.</summary>
    public TestGame SavesLoaded()
    {
        ArriveAtBootstrap();
        var isLoaded = false;
        Get<IDataHandler>().WhenAllDataLoaded(() => isLoaded = true);
        World.RunUntil(World.Scheduler.Until(() => isLoaded || Log.HasErrors));
        ThrowOnErrors();
        return this;
    }

    /// <summary>A start may wait for a server, so like that for the saves this wait is bounded by the wall clock.</summary>
    void ArriveAtBootstrap()
    {
        World.RunUntil(World.Scheduler.Until(() => Scene == ScenesNames.BOOTSTRAP || Log.HasErrors));
        ThrowOnErrors();
    }

    /// <summary>Loads the game as a player who has come so far, and therefore starts in the main menu.</summary>
    public TestGame AtHome(int chaptersWon = 0)
    {
        ArriveAtBootstrap();
        var chapters = Get<IMainChapterService>();
        Get<IDataHandler>().WhenAllDataLoaded(() =>
        {
            chapters.SetTopCompletedChapter(chaptersWon);
            chapters.SetTopCompletedWave(1);
            chapters.SetSelectedChapterLevel(chaptersWon + 1);
        });
        return Loaded();
    }

    /// <summary>Loads the game as a player who has just arrived at the chapter, and enters its battle from the main menu.</summary>
    /// <param name="chapter">Counted from 1.</param>
    /// <param name="heroLevel">In place of the level that is planned for the chapter.</param>
    /// <param name="hero">The identifier or the name of the hero to play, who is unlocked for it.</param>
    /// <param name="gear">An <see cref="Outfit"/> that he wears in place of the planned bonus.</param>
    public TestGame InChapter(int chapter, int? heroLevel = null, string? hero = null, string? gear = null)
    {
        if (AtChapter(chapter, heroLevel, hero, gear).Scene != ScenesNames.BATTLE)
            Get<IGameFlowService>().GoToBattleSceneLoader();
        RunUntil(() => Scene == ScenesNames.BATTLE && Get<ILevelBehaviour>() is LevelBehaviour { CurrentState: not null });
        return this;
    }

    /// <summary>The same player as <see cref="InChapter"/> makes, before that battle.</summary>
    public TestGame AtChapter(int chapter, int? heroLevel = null, string? hero = null, string? gear = null)
    {
        ArriveAtBootstrap();
        var (growth, heroes, chapters) = (Get<PlannedGrowth>(), Get<IHeroesService>(), Get<IMainChapterService>());
        Get<IDataHandler>().WhenAllDataLoaded(() =>
        {
            if (hero != null) Equip(hero);
            growth.SetSaveToPlanBefore(chapter);
            growth.GivesBonus = gear == null;
            if (gear != null) Get<IGearService>().Wear(gear);
            Get<IPlayerLevelService>().SetLastLevelSeen(Get<IPlayerLevelService>().GetPlayerLevel());

            // The consolation cards, as a start with this save would bring them.
            var cards = Get<ICardsUnlockService>();
            for (var passed = 1; passed < chapter - 1; passed++) cards.TryUnlockForParameters(CardUnlockType.MainChapterOnLose, passed);
            if (heroLevel is { } level) heroes.GetHeroServiceItem(chapters.GetEquippedHeroId())!.SetLevel(level);
        });

        return Loaded();
    }

    /// <summary>Unlocks and chooses the hero of that identifier or name.</summary>
    public void Equip(string hero)
    {
        var heroes = Get<IHeroesService>();
        var id = heroes.GetHeroDefinitions().FirstOrDefault(definition => definition.GetDefinitionId() == hero
            || definition.GetName().Equals(hero, StringComparison.OrdinalIgnoreCase))?.GetDefinitionId()
            ?? throw new InvalidOperationException($"There is no hero '{hero}'.");
        if (!heroes.IsHeroUnlocked(id)) heroes.UnlockHero(id);
        Get<IMainChapterService>().EquipHero(id);
    }

    /// <summary>Steps until the condition holds; fails at the first logged error, or with what is on the screen when time is up.</summary>
    public void RunUntil(Func<bool> condition, float withinSeconds = 60)
    {
        World.MakeCurrent();
        for (var limit = World.Clock.RealTime + withinSeconds; !condition(); World.Step())
        {
            BetweenFrames?.Invoke();
            ThrowOnErrors();
            if (World.Clock.RealTime > limit)
                throw new TimeoutException($"Still in '{Scene}', showing: {string.Join(" | ", Player.VisibleTexts)}");
        }
    }

    /// <summary>Steps until a change of scene has arrived there and its overlay has gone.</summary>
    public void ArriveAt(string scene)
    {
        RunUntil(() => Scene == scene);
        World.Run(1);
        ThrowOnErrors();
    }

    public void ThrowOnErrors()
    {
        if (Log.HasErrors)
            throw new InvalidOperationException($"The game logged errors:\n{string.Join('\n', Log.Errors.Distinct().Take(5))}");
    }

    /// <summary>Before <see cref="Dispose"/>, lets the server have what was saved last, as the program does.</summary>
    public void QuitAndSend() => _game.QuitAndSend(TimeSpan.FromSeconds(10));

    /// <summary>Closes the game as its window's close button would.</summary>
    public void Dispose()
    {
        _game.Dispose();
        World.Dispose();
    }
}
