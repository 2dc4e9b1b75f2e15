/*
 * Lets an automatic player play chapter 3 through, once for each hero in Heroes, and weighs the
 * seconds played against real time. Runs of one hero share _bestTimesFaster, which Judge prints
 * and checks after the last of them.
 */
using System.Diagnostics;
using BenchmarkDotNet.Attributes;
using Brimvale.Engine;
using Brimvale.Engine.Templates;
using Brimvale.Testing;

namespace Brimvale.Benchmarks;

/// <summary>A chapter of fifteen waves without a window, the game's start included. It fails below 200 times the pace of play.</summary>
[MemoryDiagnoser]
public class ChapterBenchmarks
{
    const double LeastTimesFaster = 200;

    readonly ContentCatalog _content = ContentCatalog.Of(ContentFolder.Locate());
    double _bestTimesFaster;

    public static List<string> Heroes => TestGame.HeroNames();

    [ParamsSource(nameof(Heroes))]
    public string Hero { get; set; }

    [Benchmark]
    public void ThirdChapter()
    {
        var watch = Stopwatch.StartNew();
        using var game = new TestGame(content: _content).InChapter(3, hero: Hero);
        using var player = new AutoPlayer(game);
        // A chapter of 600 played seconds that took 2 real ones gives 300. The watch starts before
        // the game is made, so setting up lowers the figure.
        _bestTimesFaster = Math.Max(_bestTimesFaster, player.PlayChapter().Seconds / watch.Elapsed.TotalSeconds);
    }

    [GlobalCleanup]
    public void Judge()
    {
        Console.WriteLine($"A chapter with {Hero} runs {_bestTimesFaster:F0} times faster than played.");
        if (_bestTimesFaster < LeastTimesFaster) throw new InvalidOperationException($"The least is {LeastTimesFaster}.");
    }
}
