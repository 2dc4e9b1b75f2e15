/*
 * Walks a new player through loading, the first chapter, the home screen, a pause, a resumed
 * battle and a defeat in each language, and has a Proofreader read every stop. Play builds a game
 * and its reader, runs the given steps and gathers the reader's faults. The steps take no
 * arguments and work on the fields _game and _reader, so they only make sense inside Play. Two
 * further tests cover a server that doesn't answer and the letters that the fonts must have.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.PlayerLevel;
using Brimvale.Core.Constants;
using Brimvale.Engine.Injection;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.Units;
using Brimvale.Features.Localization;
using Zarnok.Backend.Server;

namespace Brimvale.Screens.Tests;

/// <summary>Walks a new player's first evening. The pictures go to <c>generated/screens/languages</c>.</summary>
public sealed class LanguageTests : IDisposable
{
    const int BlueStarsForALevel = 12;

    /// <summary>
    /// Every game of a test opens this folder, which is how the second Play finds the battle that
    /// the first one left. xUnit builds a new instance for each case, so languages don't share
    /// saves.
    /// </summary>
    readonly TemporaryFolder _saves = new();
    /// <summary>
    /// Gathers the faults of all games of a test, so that one failure lists them together instead
    /// of stopping at the first.
    /// </summary>
    readonly List<string> _faults = [];
    LanguageCode _language;
    TestGame _game = null!;
    Proofreader _reader = null!;
    int _screens;

    public static TheoryData<LanguageCode> Languages => [.. Looks.Languages];

    [Theory]
    [MemberData(nameof(Languages))]
    public void ANewPlayersFirstEveningIsTranslatedAndHoldsItsTexts(LanguageCode language)
    {
        _language = language;
        // The order matters: the first game ends inside a battle with its settings open and is
        // disposed there, and the second expects to be offered that battle again.
        Play(WinTheFirstChapter, LookAroundAtHome, PauseTheNextBattle);
        Play(ResumeAndFall);

        Assert.True(_faults.Count == 0, string.Join('\n', _faults));
    }

    [Theory]
    [MemberData(nameof(Languages))]
    public void AStartThatWaitsForItsServerSaysSo(LanguageCode language)
    {
        _language = language;
        // The settings must lie in the folder before the game is built, so that it starts as one
        // that already had an account.
        _saves.Write("settings.json", """{ "backend.token": "of an account that was here" }""");
        // Points to the local machine at a port where no server is expected, so the start can't
        // get an answer and has to show its waiting screen.
        var nobody = BackendServerSettings.For(new Uri("http://127.0.0.1:1"), "key");
        using var game = NewGame(services => new PatientLine().Bind(services, nobody));
        (_game, _reader) = (game, new Proofreader(game, language));
        game.RunUntil(() => game.Player.CanPress("goOn"));
        Read("no-server");
        game.Player.Press("goOn");
        Read("fetching");

        Assert.Equal([], _reader.Faults);
    }

    [Fact]
    public void EveryLetterOfAllLanguagesHasAFont()
    {
        using var game = new TestGame().SavesLoaded();

        // No screen is read here: the faults are those that a Proofreader reports as soon as it is
        // built for a language.
        Assert.Empty(TextTable.Languages.SelectMany(language => new Proofreader(game, language).Faults));
    }

    public void Dispose() => _saves.Dispose();

    /// <summary>
    /// The language is taken from _language when the services are bound, so a test must set that
    /// field before it comes here. The caller's own bindings come last and can replace those made
    /// before them.
    /// </summary>
    TestGame NewGame(Action<Container>? bind = null) => new(dataFolder: _saves.Path, bind: services =>
    {
        services.Rebind<SystemLanguage>().FromInstance(new SystemLanguage(_language));
        bind?.Invoke(services);
    });

    /// <summary>
    /// The loading screen is read with no extra time and before Loaded, since it would be gone
    /// afterwards. The steps then run in the given order, each starting on the screen where the
    /// last one stopped.
    /// </summary>
    void Play(params Action[] steps)
    {
        using var game = NewGame();
        (_game, _reader) = (game, new Proofreader(game, _language));
        game.RunUntil(() => game.Player.Sees("step"));
        Read("loading", afterSeconds: 0);
        game.Loaded();
        foreach (var step in steps) step();
        _faults.AddRange(_reader.Faults);
    }

    void WinTheFirstChapter()
    {
        using var player = new AutoPlayer(_game);
        _game.RunUntil(() => player.State is GameMovieState);
        // The film's scenes are read without running the world, so reading doesn't move the film
        // on.
        new MovieViewer(_game).Watch(_ => Read("scene", afterSeconds: 0));
        player.PlayUntil<ThrowBallsState>();
        Read("board");
        player.PlayUntil<SelectSkillState>();
        Read("choice", afterSeconds: 2.5f);
        player.PlayUntil<FightState>(wave: 2);
        Read("fight");
        player.PlayUntil<BossIntroState>();
        Read("boss");
        // The boss intro has just been reached, so the next fight is the boss's and needs no wave
        // number.
        player.PlayUntil<FightState>();
        Read("boss-fight");
        player.PlayUntil<WinState>();
        GoHome("win");
    }

    void LookAroundAtHome()
    {
        Read("level-up", afterSeconds: 4);
        ReadPanels("level-up", until: () => _game.Player.CanPress("play"));
        Read("home");
        // The stars are added while the player is at home, so that the profile opened next has a
        // level chest to collect.
        _game.Get<IBlueStarsService>().AddAmount(BlueStarsForALevel);
        _game.World.Run(3);
        _game.Player.PressWhenReady("profile");
        PressAndRead("collect", "level-chest");
        ReadPanels("rewards", until: () => _game.Player.CanPress("back"));
        _game.Player.Press("back");
    }

    void PauseTheNextBattle()
    {
        _game.Player.PressWhenReady("play");
        _game.ArriveAt(ScenesNames.BATTLE);
        using var player = new AutoPlayer(_game);
        player.PlayUntil<FightState>(wave: 2);
        PressAndRead("pause", "pause");
        PressAndRead("leave", "leave");
        _game.Player.PressWhenReady("stay");
        PressAndRead("settings", "battle-settings");
    }

    void ResumeAndFall()
    {
        _game.RunUntil(() => _game.Player.CanPress("resume"));
        Read("resume");
        _game.Player.Press("resume");
        _game.ArriveAt(ScenesNames.BATTLE);
        using var player = new AutoPlayer(_game);
        player.PlayUntil<FightState>();
        // Kills the hero directly instead of waiting for a defeat, which brings up the offer to
        // revive that the next lines decline.
        _game.Get<UnitsContainer>().PlayerUnits[0].GetComponent<AttackableBehaviour>()!.Die(shouldApplyDeathEffects: true);
        _game.RunUntil(() => _game.Player.CanPress("giveUp"));
        Read("revive");
        _game.Player.Press("giveUp");
        GoHome("lose");
    }

    void GoHome(string result) => ReadPanels(result, until: () => _game.Scene == ScenesNames.MAIN_MENU);

    /// <summary>Reads results, rewards and new cards as they follow one another.</summary>
    void ReadPanels(string screen, Func<bool> until)
    {
        string[] buttons = ["next", "close", "continue"];
        // The end is tested before a button is pressed, so a panel's button that is still there
        // when the goal is reached stays untouched. The array's order decides which button goes
        // first if several can be pressed. The button must still be there after the two seconds of
        // reading, or First throws.
        while (true)
        {
            _game.World.Run(1);
            _game.RunUntil(() => until() || buttons.Any(_game.Player.CanPress));
            if (until()) return;

            Read(screen, afterSeconds: 2);
            _game.Player.Press(buttons.First(_game.Player.CanPress));
        }
    }

    void PressAndRead(string button, string screen)
    {
        _game.Player.PressWhenReady(button);
        Read(screen);
    }

    /// <summary>
    /// The texts are read in every run, but pictures are taken only if Looks asks for them. The
    /// counter rises only with a picture, and it goes on through both games of a test, so the files
    /// sort in the order of the evening.
    /// </summary>
    void Read(string screen, float afterSeconds = 1)
    {
        _game.World.Run(afterSeconds);
        _reader.Read(screen);
        if (Looks.AreDrawn) _game.World.Snap($"languages/{_language}-{++_screens:00}-{screen}");
    }
}
