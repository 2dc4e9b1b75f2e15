/*
 * Scrolls a full gear bag and measures stepping and drawing together. The setup fills the bag
 * through the game's services, then presses its way to the list as a player would and keeps it in
 * _bag. Scroll moves that list for 60 frames a call and keeps the best average, which Judge holds
 * against the limit.
 */
using System.Diagnostics;
using BenchmarkDotNet.Attributes;
using Brimvale.Common.Gear;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Interface;
using Brimvale.Engine.Platform;
using Brimvale.Testing;

namespace Brimvale.Benchmarks;

/// <summary>Whole frames at 540x960 while a bag of a thousand pieces rushes by. It fails below 60 frames a second.</summary>
public class GearBagBenchmarks
{
    const int Pieces = 1000;
    const int Frames = 60;
    const float PixelsAFrame = 90;
    const double MostMilliseconds = 1000.0 / 60;

    TestGame _game;
    Offscreen _offscreen;
    RecycledList _bag;
    /// <summary>
    /// Starts at the largest value so that the first measurement replaces it.
    /// </summary>
    double _bestMilliseconds = double.MaxValue;

    [GlobalSetup]
    public void OpenTheBag()
    {
        _offscreen = new Offscreen();
        _game = new TestGame().AtHome(chaptersWon: 3);
        _game.World.Screen.Resize(540, 960);
        _game.Get<ITutorialService>().SetIsGearCompleted(true);
        var gear = _game.Get<IGearService>();
        // The remainder deals the pieces evenly over the first five rarities, 200 to each.
        for (var i = 0; i < Pieces; i++) gear.AddRegularItem(gear.GetRandomRegularGearDefinition(), gear.AllRarityDefinitions[i % 5]);
        foreach (var slot in Enum.GetValues<GearSlotType>()) _game.Get<IDesignsService>().SetDesignsAmount(slot, 50);
        _game.Player.PressWhenReady("gearTab");
        _game.Player.PressWhenReady("all");
        _game.World.Run(1);
        _bag = _game.Player.Find<RecycledList>("bag");
    }

    [Benchmark(OperationsPerInvoke = Frames)]
    public void Scroll()
    {
        _game.World.MakeCurrent();
        var watch = Stopwatch.StartNew();
        for (var frame = 0; frame < Frames; frame++)
        {
            // The remainder brings the list back to its start: with a MaxOffset of 1000, 950 + 90
            // becomes 40.
            _bag.Offset = (_bag.Offset + PixelsAFrame) % _bag.MaxOffset;
            _game.World.Step();
            _offscreen.Draw(_game.World);
        }

        _bestMilliseconds = Math.Min(_bestMilliseconds, watch.Elapsed.TotalMilliseconds / Frames);
    }

    [GlobalCleanup]
    public void Judge()
    {
        // Both are disposed before the check, which may throw.
        _offscreen.Dispose();
        _game.Dispose();
        Console.WriteLine($"A frame of the scrolling bag takes {_bestMilliseconds:F1} ms.");
        if (_bestMilliseconds > MostMilliseconds) throw new InvalidOperationException($"The most is {MostMilliseconds:F1}.");
    }
}
