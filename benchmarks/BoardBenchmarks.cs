using BenchmarkDotNet.Attributes;
using Brimvale.Battle.Tests;
using Brimvale.Engine;

namespace Brimvale.Benchmarks;

/// <summary>
/// A frame of the strongest level with a hand of 256 balls, which keeps 400 to 700 on the board. The aim: a tenth of a frame.
/// </summary>
[MemoryDiagnoser]
public class BoardBenchmarks
{
    BoardTable _table;
    Routine? _run;

    [Params(1, 5)]
    public float GameSpeed { get; set; }

    [GlobalSetup]
    public void Fill()
    {
        _table = new BoardTable();
        _table.World.Clock.TimeScale = GameSpeed;
    }

    [Benchmark]
    public void FullBoard()
    {
        if (_run is not { IsDone: false })
        {
            _table.Place("bl_tower", balls: 256);
            _run = _table.Drop(column: 3);
        }
        _table.World.Step();
    }

    [GlobalCleanup]
    public void Clear() => _table.Dispose();
}
