/*
 * Times one merge of everything in a bag of a thousand pieces. A merge changes the bag, so each
 * iteration gets a new game with a newly filled one, made and disposed outside the measured time.
 * The best time of all iterations decides in Judge.
 */
using System.Diagnostics;
using BenchmarkDotNet.Attributes;
using Brimvale.Common.Gear;
using Brimvale.Testing;

namespace Brimvale.Benchmarks;

/// <summary>Merge all on a bag of a thousand pieces, with the hub listening. It fails when the wait could be seen.</summary>
[MemoryDiagnoser]
public class GearBenchmarks
{
    const int Pieces = 1000;
    const double MostMilliseconds = 50;

    TestGame _game;
    double _bestMilliseconds = double.MaxValue;

    [IterationSetup]
    public void FillTheBag()
    {
        _game = new TestGame().AtHome(chaptersWon: 3);
        var gear = _game.Get<IGearService>();
        // The first three rarities take turns: the first gets 334 pieces, the other two 333 each.
        for (var i = 0; i < Pieces; i++) gear.AddRegularItem(gear.GetRandomRegularGearDefinition(), gear.AllRarityDefinitions[i % 3]);
    }

    [IterationCleanup]
    public void EndTheGame() => _game.Dispose();

    [Benchmark]
    public void MergeAll()
    {
        var watch = Stopwatch.StartNew();
        _game.Get<IGearMergeService>().MergeAllAndGetRewards();
        _bestMilliseconds = Math.Min(_bestMilliseconds, watch.Elapsed.TotalMilliseconds);
    }

    [GlobalCleanup]
    public void Judge()
    {
        Console.WriteLine($"Merging {Pieces} pieces takes {_bestMilliseconds:F1} ms.");
        if (_bestMilliseconds > MostMilliseconds) throw new InvalidOperationException($"The most is {MostMilliseconds}.");
    }
}
