/*
 * Plays the ball board of a battle with the services of a real game and checks balls, timing and
 * payouts. The constructor, which xUnit runs anew for each test case, swaps the home scene for a
 * small board scene, starts the battle and steps it past its first wave, so the tests begin with a
 * board ready to play. Tests then start the board's coroutines through Start or Play and advance
 * the world by hand, because nothing moves between calls to Run or RunUntil. Dispose ends the game
 * that all of them share.
 */
using System.Collections;
using System.Numerics;
using Brimvale.Common.Battle;
using Brimvale.Common.Campaign;
using Brimvale.Common.SpeedBoost;
using Brimvale.Common.TimeScale;
using Brimvale.Common.WorldTextPopups;
using Brimvale.Engine;
using Brimvale.Engine.Input;
using Brimvale.Engine.Scenes;
using Brimvale.Engine.Templates;
using Brimvale.Features.Battle;
using Brimvale.Features.Battle.Board;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Screens.Tests.Battle;

/// <summary>The board with the game's own services, driven as a battle drives it.</summary>
public sealed class BoardPhaseTests : IDisposable
{
    const string Scene = """
        <Scene parent="Bootstrap">
          <Scenery drawing="01-mill-road" /><Battlefield /><Board />
          <Object><Canvas /><CollectTolvat /></Object>
        </Scene>
        """;

    /// <summary>
    /// The scene text is laid over the shipped content under a path whose file name is the one
    /// later given to the scene loader, so Load("board-phase") finds it.
    /// </summary>
    readonly TestGame _game = new(content: ContentCatalog.Of(ContentFolder.Locate()).With("scenes/board-phase.xml", Scene));
    readonly IMainChaptersBattleService _battle;
    readonly InGameEventsContainer _events;
    readonly BallsGameplayBehaviour _board;

    public BoardPhaseTests()
    {
        var scenes = _game.AtHome().Get<SceneLoader>();
        // The home scene goes first, so that its objects are not left in the world beside the
        // board's.
        scenes.Unload(_game.Scene);
        var services = new ArenaServices();
        // One ArenaServices object answers for all three interfaces, bound while the scene's
        // container is being set up, so that what the scene creates can ask for them.
        scenes.Load("board-phase", container =>
        {
            container.BindInstance<IDamageNumbersService>(services);
            container.BindInstance<IWorldTextPopupsService>(services);
            container.BindInstance<IBattleDeckVFXService>(services);
        });
        World.Camera.Position = new Vector2(0, -1.26f);
        (_battle, _events) = (_game.Get<IMainChaptersBattleService>(), _game.Get<InGameEventsContainer>());
        _board = _game.Get<BallsGameplayBehaviour>();
        _battle.InitializeBattle(isChapterLevelInProgress: false);
        // The board is handed the battle and the selected chapter, so this comes after
        // InitializeBattle and before the wave events below.
        _board.InitializeLevelComponent(_events, _battle, _game.Get<IMainChapterService>().GetSelectedChapterDefinition());
        _events.LocateBallCounter = () => World.Camera.ScreenToWorld(new Vector2(54, 76));
        // The wave is started and ended without a fight, with the index moved to 1 in between,
        // which leaves the battle at the point where a board follows a wave.
        _events.OnStartWaveBattle();
        _battle.SetWaveIndex(1);
        _events.OnEndWaveBattle();
    }

    World World => _game.World;
    BallsSpawner Spawner => _board.BallsSpawner;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void DroppedBallsFlyIntoTheHand()
    {
        var hero = _game.Get<UnitSpawnerBehaviour>().SpawnPlayerUnit(Arena.Template("yasuhiro"), _battle.GetPlayerUnitWithStats(), 0);
        // Taken before the drop, because the hand already holds balls and the test is about the
        // six that are added.
        var before = Spawner.RemainingBalls;
        _game.Get<IXpDropService>().SpawnImmediate(hero.GetAttackable(), new Vector2(2, 0), 6);
        World.Run(1.5f);
        World.Snap("board-phase-floor");

        var collecting = Start(_board.PrepareCollectInUIAndWait(_battle));
        World.Run(0.45f);
        World.Snap("board-phase-collect");
        _game.RunUntil(() => collecting.IsDone, 3);

        Assert.Equal(before + 6, Spawner.RemainingBalls);
        Assert.Empty(_board.GetExperienceBalls());
    }

    [Fact]
    public void TheFirstBoardWaitsForAClickAndPaysOut()
    {
        var run = Play(bonus: true, upgrades: 2);
        World.Run(0.8f);
        World.Snap("board-phase-upgrade");
        World.Run(4);
        World.Snap("board-phase-waiting");
        World.Snap("board-phase-wide", 1280, 720);
        World.Snap("board-phase-tall", 432, 960);
        World.Snap();
        // After 4.8 seconds without a click the five balls are still in the hand, which shows that
        // the board waits for the player.
        Assert.Equal(("bl_welcome", 5), (_board.Level!.Object.Name, Spawner.RemainingBalls));

        Click();
        // Waiting for the start first matters: before the click takes effect IsSpawning is still
        // false, and the next wait alone would end at once.
        _game.RunUntil(() => Spawner.IsSpawning);
        _game.RunUntil(() => !Spawner.IsSpawning);
        World.Run(0.3f);
        World.Snap("board-phase-payout");
        _game.RunUntil(() => run.IsDone);

        Assert.True(Spawner.Receiver.ReceivedBalls > 10);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ALongRunHurriesToTheSameSpeedWithOrWithoutTheBoost(bool isBoosted)
    {
        var boost = _game.Get<ISpeedBoostService>();
        boost.Unlock();
        boost.SetActivated(isBoosted);
        var usual = isBoosted ? boost.GetSpeedBoostConfig().GetSpeedBoostMultiplier(ESpeedBoostType.Balls) : 1;
        _game.Get<ITimeScaleService>().CreateAndAddMultiplier(usual);
        var acceleration = World.Find<BoardAcceleration>()!;

        acceleration.Begin();
        // Speed times waiting time comes to 3.5 in both cases, so a usual speed of 2 would wait
        // 1.75. Up to there the clock must still run at its usual speed.
        World.Run(3.5f / usual);
        Assert.Equal(usual, World.Clock.TimeScale, 0.05f);
        World.Run(5);
        // The goal is 2.5 itself and not 2.5 times the usual speed, so a boosted run gains less
        // from hurrying.
        Assert.Equal(2.5f, World.Clock.TimeScale, 0.05f);
        World.Snap("board-phase-hurry");
        acceleration.End();
        World.Run(2);

        Assert.Equal(usual, World.Clock.TimeScale, 0.05f);
    }

    [Fact]
    public void TheFastModePaysAnEstimate()
    {
        _board.SetFastMode(true);

        var run = Play();
        // With the fast mode on, the run has to end within the short limit of 1 and without a
        // click.
        _game.RunUntil(() => run.IsDone, 1);

        Assert.Equal(62, _battle.GetExperienceBalls());
    }

    Routine Start(IEnumerator steps) => _board.StartRoutine(steps);

    /// <summary>
    /// Spawning the level is run to its end first, since PlayCoroutine needs a board and the count
    /// of remaining balls is read just after. The routine is returned still running, for the test
    /// to drive.
    /// </summary>
    Routine Play(bool bonus = false, int upgrades = 0)
    {
        World.RunUntil(_board.SpawnBallLevel());
        return Start(_board.PlayCoroutine(Spawner.RemainingBalls, bonus, upgrades, 0, 2, 1));
    }

    void Click()
    {
        World.Input.Feed(InputEvent.Down(new Vector2(540, 1200)));
        World.Input.Feed(InputEvent.Up(new Vector2(540, 1200)));
    }
}
