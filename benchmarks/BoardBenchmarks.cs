using BenchmarkDotNet.Attributes;
using Brimvale.Engine.Platform;
using Brimvale.Features.Battle.Board;
using Brimvale.Testing;

namespace Brimvale.Benchmarks;

/// <summary>
/// A frame of the game's board, which a full hand and strong gates keep at its limit of 1,024 balls.
/// The aim: a tenth of a frame to move them, half a frame with drawing at 540x960.
/// </summary>
public class BoardBenchmarks
{
    internal const int Frames = 100;

    // Those that reach the tub are replaced a step later.
    const int Full = BallsSpawner.MAX_MULTIPLIED_BALLS * 97 / 100;

    const string Level = """
        <Gate row="1" columns="1-5" value="10" />
        <Pegs row="1.5" at="1, 2, 3, 4, 5" />
        <Gate row="2" columns="1-5" value="10" />
        <Pegs row="2.5" at="1.5, 2.5, 3.5, 4.5" />
        <Rotater row="3" columns="3" length="0.85" speed="90" />
        """;

    BoardTable _table;
    Offscreen _offscreen;

    [Params(1, 5)]
    public float GameSpeed { get; set; }

    [GlobalSetup]
    public void Open() => _offscreen = new Offscreen();

    [IterationSetup]
    public void Fill() => Fill(skin: null);

    internal void Fill(string? skin)
    {
        _table = new BoardTable(skin: skin);
        _table.World.Screen.Resize(540, 960);
        _table.Place(Level, BallsSpawner.MAX_SPAWNABLE_BALLS, asWritten: true);
        _table.Arena.Events.OnTransitionToBallsLevel();
        _table.Drop(column: 3);
        _table.World.RunUntil(() => _table.Spawner.Balls.Length >= Full);
        _table.World.Clock.TimeScale = GameSpeed;
        _offscreen.Draw(_table.World);
    }

    [Benchmark(OperationsPerInvoke = Frames)]
    public void FullBoard() => Play(draws: false);

    [Benchmark(OperationsPerInvoke = Frames)]
    public void FullBoardDrawn() => Play(draws: true);

    [IterationCleanup]
    public void Clear() => _table.Dispose();

    [GlobalCleanup]
    public void Close() => _offscreen.Dispose();

    void Play(bool draws)
    {
        var balls = 0;
        for (var frame = 0; frame < Frames; frame++)
        {
            _table.World.Step();
            if (draws) _offscreen.Draw(_table.World);
            balls += _table.Spawner.Balls.Length;
        }

        if (balls / Frames < Full) throw new InvalidOperationException($"The board held only {balls / Frames} balls.");
    }
}
