using Brimvale.Common.Customization;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Input;
using Brimvale.Features.Battle.Board;

namespace Brimvale.Testing;

/// <summary>The board without a battle: place a level, aim, drop, and count what arrives.</summary>
public sealed class BoardTable : IDisposable
{
    readonly BoardPlayer _player;
    readonly SceneObject _levels;

    /// <param name="skin">The id of the skin that is worn.</param>
    public BoardTable(int seed = 1, string? skin = null)
    {
        Arena = new Arena(seed, skin == null ? null : scene => Wear(scene, skin));
        World.Camera.Position = new Vector2(0, -1.26f);
        Spawner = Arena.Get<IInstantiator>().Instantiate<BallsSpawner>(Arena.Template("ball-table"));
        _levels = World.CreateObject("placed", Spawner.Object);
        _player = new BoardPlayer(World, seed);
        Arena.Events.OnBallCollected += ball => Collected += ball.GetBallValue();
    }

    public Arena Arena { get; }
    public World World => Arena.World;
    public BallsSpawner Spawner { get; }
    public BallsLevel Level { get; private set; }

    /// <summary>The value of all balls that have arrived since the level was placed.</summary>
    public double Collected { get; private set; }

    /// <summary>The names of the game's levels, weakest class first.</summary>
    public static IReadOnlyList<string> LevelNames()
    {
        using var arena = new Arena();
        var pools = arena.Get<DefinitionLibrary>().Get<BallsLevelsConfigsAdvancedPools>();
        return [.. pools.Classes.SelectMany(config => config.Levels).Select(level => level.Address)];
    }

    public static IReadOnlyList<string> SkinNames()
    {
        using var arena = new Arena();
        return [.. arena.Get<DefinitionLibrary>().All<IBallsSkinDefinition>().Select(skin => skin.GetDefinitionId())];
    }

    /// <param name="level">A level's name, or pieces as they are written in one.</param>
    /// <param name="asWritten">Leaves out the shifting of the gates' values.</param>
    public BallsLevel Place(string level, int balls = 10, bool asWritten = false)
    {
        Level?.Object.DestroyNow();
        var template = Arena.Template(level.StartsWith('<') ? $"""<Object basedOn="board-level">{level}</Object>""" : level);
        Level = Arena.Get<IInstantiator>().Instantiate<BallsLevel>(template, _levels);
        (Collected, Spawner.RemainingBalls) = (0, balls);
        Arena.Services.Sounds.Clear();
        Level.Initialize(asWritten, effectorsCanBeHidden: false, Spawner, Arena.Units);
        Spawner.Hand.Show();
        Spawner.Receiver.Show();
        Arena.Run(Level.InitializeAndAnimateMultipliersCoroutine(false, 0, 0, 0, 0, balls, asWritten));
        return Level;
    }

    /// <summary>Starts the run with the hand over a column of the level as written, or where the aiming player puts it.</summary>
    public Routine Drop(float? column = null)
    {
        var side = Level.GetComponentInChildren<BoardPiece>()!.Side;
        var point = column is { } at
            ? World.Camera.WorldToScreen(Spawner.Transform.ToWorld(Level.EnvData.PointAt(at, 1) * new Vector2(side, 1)))
            : _player.ChoosePoint(Level, Spawner.Hand);
        World.Input.Feed(InputEvent.Move(point));
        World.Step();
        return Spawner.StartRoutine(Spawner.SpawnBallsCoroutine(Level));
    }

    /// <summary>Drops, waits for the last ball, and returns what arrived.</summary>
    public double Play(float? column = null)
    {
        var run = Drop(column);
        World.RunUntil(() => run.IsDone, withinSeconds: 200);
        return Collected;
    }

    public void Dispose() => Arena.Dispose();

    static void Wear(Container scene, string skin)
    {
        var item = Answering.As<IBallsSkinItem>((_, _) => scene.Resolve<DefinitionLibrary>().Get<IBallsSkinDefinition>(skin));
        scene.BindInstance(Answering.As<ICustomizationService>((_, _) => item));
    }
}
