/*
 * Covers the movies played in battle: typing and tapping through lines, cutting a movie short,
 * closing the game during one, and the staging acts that move actors, props and the camera. A
 * MovieViewer reads and taps the lines, while GameMoviePlayer owns the stage. Movies are reached
 * either through normal play or through AtRest, which halts the battle so that Play can start any
 * scenario. Tests that return to the battle end in AssertTheFightBeginsInOrder, which looks for
 * anything a movie left behind.
 */
using System.Numerics;
using Brimvale.Common.Campaign;
using Brimvale.Common.Localization;
using Brimvale.Common.TimeScale;
using Brimvale.Core.Constants;
using Brimvale.Engine.Audio;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Drawing;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.GameMovies;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Desktop.Tests.Battle;

public sealed class MovieTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    public void ANewPlayersFirstTapCompletesTheLineAndTheNextGoesOnAtAnySpeed(float speed)
    {
        using var game = new TestGame().Loaded();
        var (viewer, heard) = (new MovieViewer(game), new SoundRecorder());
        // The recorder takes the place of the audio output, so the names of the sounds played can
        // be checked.
        game.World.Audio.Output = heard;
        game.Get<ITimeScaleService>().CreateAndAddMultiplier(speed);
        game.RunUntil(() => viewer.Line != null);
        game.World.Run(0.8f);
        // The line must still be typing after 0.8 seconds at speed 4 just as at speed 1.
        Assert.False(viewer.IsLineComplete);
        Assert.False(game.Player.CanPress("pause"));
        Assert.Contains(heard.Names, name => name.StartsWith("dialogue-letter"));

        viewer.Tap();
        Assert.True(viewer.IsLineComplete);
        // A completed line waits for a tap: ten seconds later the same words are still there.
        game.World.Run(10);
        Assert.StartsWith("Halt!", viewer.Line!.PlainText);
        Assert.True(game.Player.Sees("The Mill Ogre"));

        viewer.Tap();
        game.World.Run(0.2f);
        Assert.StartsWith("I own a hat", viewer.Line!.PlainText);
        Assert.True(game.Player.Sees("Yasuhiro"));

        viewer.Watch();
        AssertTheFightBeginsInOrder(game);
    }

    /// <summary>
    /// Three ways out at five moments give fifteen cases.
    /// </summary>
    public static MatrixTheoryData<string, float> WaysOut => new(["skip", "escape", "taps"], [0.3f, 1.2f, 1.45f, 2.2f, 4]);

    [Theory]
    [MemberData(nameof(WaysOut))]
    public void AMovieThatIsCutShortLeavesNothingBehind(string way, float secondsInto)
    {
        using var game = new TestGame().InChapter(3);
        var (viewer, movies) = (new MovieViewer(game), game.Get<GameMoviePlayer>());
        game.RunUntil(() => viewer.IsLineComplete);
        game.World.Run(0.2f);
        // The tap ends the first line, so secondsInto is counted from the moment the movie moves
        // on from it.
        viewer.Tap();
        game.World.Run(secondsInto);

        if (way == "skip") game.Player.Press("skip");
        else if (way == "escape") game.Player.Back();
        // Runs for the "taps" case alone. The limit of 40 keeps a movie that does not react from
        // holding the test in this loop.
        for (var taps = 0; way == "taps" && movies.IsPlaying && taps < 40; taps++) viewer.Tap();
        game.RunUntil(() => !movies.IsPlaying, withinSeconds: 0.5f);

        AssertTheFightBeginsInOrder(game);
        // Apples may stay on the stage, other objects may not. A stage with no children passes as
        // well.
        Assert.All(movies.Object.Children, leftOver => Assert.Equal("apple", leftOver.Name));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheBossSpeaksAfterHisAnnouncementAndThenFights(bool skips)
    {
        using var game = AtTheBossMovie(new TestGame());
        // The places are noted while the movie is already playing and compared after it, so units
        // must end where they stood when it began.
        var places = game.Get<UnitsContainer>().Units.ConvertAll(unit => unit.Transform.Position);
        var lines = new List<string>();

        if (skips) game.Player.PressWhenReady("skip");
        else new MovieViewer(game).Watch(line => lines.Add(line.PlainText));
        game.RunUntil(() => !game.Get<GameMoviePlayer>().IsPlaying);

        // The lines are collected by the viewer, which is not used when the movie is skipped,
        // hence zero in that case.
        Assert.Equal(skips ? 0 : 3, lines.Count);
        Assert.Equal(places, game.Get<UnitsContainer>().Units.ConvertAll(unit => unit.Transform.Position));
        AssertTheFightBeginsInOrder(game);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AWindowThatIsClosedDuringAMovieOpensOnAPlayableBattle(bool atTheBoss)
    {
        using var folder = new TemporaryFolder();
        var first = new TestGame(dataFolder: folder.Path);
        // The using statement closes the game as soon as the first line shows. The log is read
        // afterwards, so errors raised while closing count too.
        using (atTheBoss ? AtTheBossMovie(first) : first.Loaded()) first.RunUntil(() => new MovieViewer(first).Line != null);
        Assert.Empty(first.Log.Errors);

        using var game = new TestGame(dataFolder: folder.Path).Loaded();
        // Loading may lead straight into the battle. From another scene the player has to resume
        // it himself.
        if (game.Scene != ScenesNames.BATTLE) game.Player.PressWhenReady("resume");
        AssertTheFightBeginsInOrder(game);
        Assert.Equal(atTheBoss, game.Get<IMainChaptersBattleService>().IsCurrentWaveIsBoss());
    }

    [Fact]
    public void EveryMovieFindsItsActorsAndEveryLineFitsInEveryLanguage()
    {
        using var game = AtRest();
        var (viewer, localization) = (new MovieViewer(game), game.Get<ILocalizationService>());
        foreach (var language in Enum.GetValues<LanguageCode>().Where(language => language != LanguageCode.Undefined))
        {
            localization.SetCurrentLanguageCode(language);
            foreach (var movie in game.Get<DefinitionLibrary>().All<GameMovieScenario>())
            {
                Play(game, movie);
                viewer.Watch(line =>
                {
                    // Text that still begins with "movie." is a key without a translation, and the
                    // listed characters would be markup that was not turned into formatting.
                    Assert.DoesNotMatch(@"^movie\.|[<>~*]", line.PlainText);
                    Assert.Empty(game.Player.OverflowingTexts);
                });
            }
        }

        // Covers the whole run, so a warning from any movie in any language fails the test.
        Assert.Empty(game.Log.Warnings);
    }

    [Fact]
    public void EachChaptersBossMovieIsWrittenForItsBoss()
    {
        using var game = new TestGame().SavesLoaded();
        var (config, chapters) = (game.Get<DefinitionLibrary>().Get<MainChapterMoviesConfig>(), game.Get<IMainChapterService>());

        Assert.All(config.OldChapterMovies, chapter =>
        {
            // ChapterIndex counts from zero and the selected level from one: index 4 selects level
            // 5.
            chapters.SetSelectedChapterLevel(chapter.ChapterIndex + 1);
            // The boss is taken to be the first unit in the first sub-wave of the last wave.
            var boss = chapters.GetStageInfoForSelectedChapter()!.Waves[^1].Subwaves[0].GetUnits().First();
            Assert.Contains(chapter.PreBossMovie!.ActorList, actor => actor.UnitCard == boss);
        });
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void StagingActsEndTheSameWatchedOrTappedThroughAndTheBattleGetsItsHeroAndCameraBack(bool taps)
    {
        using var game = AtRest();
        var (library, stage) = (game.Get<DefinitionLibrary>(), game.Get<GameMoviePlayer>().Stage);
        var (hero, crow) = (library.Get<MovieActorData>("cast-yasuhiro"), library.Get<MovieActorData>("cast-belcrow"));
        // The prefab is borrowed from an existing movie, so the test needs no prop of its own.
        var apple = library.Get<GameMovieScenario>("intro-old-orchard").ScenarioActList.OfType<SpawnPropActData>().First().Prefab;
        var fighter = game.Get<UnitsContainer>().PlayerUnits[0].Transform;
        var (home, camera) = (fighter.Position, stage.CameraTransform.Position);
        var viewer = new MovieViewer(game);
        // The closing line of dialogue is what the loop below waits for, as the sign that the
        // staging before it is over.
        Play(game, new GameMovieScenario
        {
            ActorList = [hero, crow],
            ScenarioActList =
            [
                new CameraFollowActData { TargetPosition = new(2, 0) },
                new MoveActData { Actor = hero, MovePos = new(1, 0), Delay = 0.5f, Duration = 1 },
                new SpawnPropActData { PropName = "gift", Prefab = apple, StartInvisible = true, Delay = 1 },
                new SpawnPropActData { PropName = "core", Prefab = apple },
                new GroupActData
                {
                    Acts =
                    [
                        new TeleportActData { TargetName = "gift", DestinationActorName = MovieStage.Hero, LocalPosition = new(0, 1) },
                        new SetPropActiveActData { PropName = "gift", Delay = 1 },
                        new ScaleActData { Actor = hero, TargetScale = new(2), ActionDuration = 1, Duration = 1 },
                        new DestroyPropActData { PropName = "core", Delay = 1 },
                        new RemoveActorActData { Actor = crow, Delay = 1 },
                        new RemoveActorActData { Actor = hero },
                        new MovePetsActData { Position = new(1, 0), Duration = 1 },
                    ],
                },
                new AdvancedDialogueActData { Actor = hero, Message = "movie.boss-5.2" },
            ],
        });

        while (viewer.Line == null)
        {
            game.World.Run(0.2f);
            // Asking again before the tap keeps it from landing on the line that has just
            // appeared.
            if (taps && viewer.Line == null) viewer.Tap();
        }

        Assert.Equal(camera + new Vector2(2, 0), stage.CameraTransform.Position);
        // The camera moved by 2 and the hero's target lies 1 from it, which puts him at 3 from the
        // camera's old place.
        Assert.Equal((camera + new Vector2(3, 0), new Vector2(2)), (fighter.Position, fighter.LocalScale));
        // The gift was sent to the hero with an offset of (0, 1), so it stands at (3, 1). It was
        // spawned invisible and must have been switched on by its own act.
        Assert.Equal((camera + new Vector2(3, 1), true), (stage.GetProp("gift")!.Transform.Position, stage.GetProp("gift")!.ActiveSelf));
        Assert.Null(stage.GetProp("core"));
        Assert.Null(stage.GetActor(crow.GetActorId()));

        if (taps) game.Player.Press("skip");
        viewer.Watch();
        // Position, scale and camera must return to the values noted before the movie, whether it
        // is skipped or watched to the end.
        Assert.Equal((home, Vector2.One, camera), (fighter.Position, fighter.LocalScale, stage.CameraTransform.Position));
        Assert.Empty(stage.Object.Children);
    }

    [Fact]
    public void AnotherHeroStepsAsideForTheOneWhoseLinesTheyAre()
    {
        using var game = AtRest();
        var (stage, viewer) = (game.Get<GameMoviePlayer>().Stage, new MovieViewer(game));
        var fighter = game.Get<UnitsContainer>().PlayerUnits[0];
        var home = fighter.Transform.Position;
        // The unit keeps its stats but gets another ID, so the fighter on the field is no longer
        // the hero for whom the movie is written.
        fighter.SetUnitWIthStats(new("somebody-else", fighter.Stats));

        Play(game, game.Get<DefinitionLibrary>().Get<GameMovieScenario>("boss-4"));
        game.RunUntil(() => viewer.Line != null);
        var guest = stage.GetActor(MovieStage.Hero)!;
        // While the movie runs, the guest stands to the right of the fighter, who must be back at
        // home once it is over.
        Assert.True(guest.Transform.Position.X > fighter.Transform.Position.X);

        viewer.Watch();
        Assert.True(guest.IsDestroyed);
        Assert.Equal(home, fighter.Transform.Position);
    }

    /// <summary>
    /// In the first line the dots end at index 6 and "?!" at 13, so the voice rests there and not
    /// after each mark. The closing full stop at 17 gives no rest, because nothing follows it.
    /// </summary>
    [Theory]
    [InlineData("Wait... what?! No.", 6, 13)]
    [InlineData("Yes, sir.", 3)]
    [InlineData("待て……何だ。よし！", 3, 6)]
    public void TheVoiceRestsOnceAfterEachRunOfMarks(string line, params int[] rests) =>
        Assert.Equal(rests, Enumerable.Range(0, line.Length).Where(index => Typewriter.PausesAfter(line, index)));

    /// <summary>
    /// Only starts the routine. The caller has to let the world run, directly or through a viewer,
    /// before anything is seen.
    /// </summary>
    static void Play(TestGame game, GameMovieScenario movie)
    {
        var movies = game.Get<GameMoviePlayer>();
        movies.StartRoutine(movies.PlayMovie(movie));
    }

    // The hero stands on his place and the battle does not go on.
    static TestGame AtRest()
    {
        var game = new TestGame().InChapter(2);
        var level = (LevelBehaviour)game.Get<ILevelBehaviour>();
        // Leaves the current state without entering another, which holds the battle still. The
        // three seconds after it give movements already under way time to finish.
        level.CurrentState!.OnExit();
        game.World.Run(3);
        return game;
    }

    static TestGame AtTheBossMovie(TestGame game)
    {
        using var player = new AutoPlayer(game.InChapter(1));
        var battle = game.Get<IMainChaptersBattleService>();
        // Jumps to the last wave, index 9 of 10 for example, so the boss comes without playing the
        // chapter through. The AutoPlayer is disposed on return, which leaves the movie to the
        // caller.
        battle.SetWaveIndex(battle.GetStageInfo().Waves.Count - 1);
        player.PlayUntil<BossIntroState>();
        game.RunUntil(() => player.State is GameMovieState);
        return game;
    }

    /// <summary>
    /// Plays on to the fight and checks that the battle is whole again.
    /// </summary>
    static void AssertTheFightBeginsInOrder(TestGame game)
    {
        using var player = new AutoPlayer(game);
        player.PlayUntil<FightState>();
        game.World.Run(0.3f);

        var units = game.Get<UnitsContainer>().Units;
        // Inactive objects are counted as well, so an extra actor left beside the units is found
        // even when hidden.
        Assert.Equal(units.Count, units[0].Object.Parent!.GetComponentsInChildren<UnitBehaviour>(includeInactive: true).Count);
        // An alpha of 1 shows that no unit was left faded.
        Assert.All(units, unit => Assert.Equal(1, unit.CanvasOffsetBehaviour!.GetComponent<SortingGroup>()!.Alpha));
        Assert.True(game.Player.CanPress("pause"));
        Assert.False(game.Player.Sees("skip"));
        Assert.Empty(game.Log.Errors);
    }
}
