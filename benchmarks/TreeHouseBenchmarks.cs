using BenchmarkDotNet.Attributes;
using Brimvale.Common.Pets;
using Brimvale.Engine.Platform;
using Brimvale.Testing;

namespace Brimvale.Benchmarks;

/// <summary>The pets' screen at 540x960 with every pet at home. A frame, stepped and drawn, must fit in 16 ms on software OpenGL.</summary>
public class TreeHouseBenchmarks
{
    TestGame _game;
    Offscreen _offscreen;

    [GlobalSetup]
    public void Enter()
    {
        _offscreen = new Offscreen();
        _game = new TestGame().AtHome(chaptersWon: 3).WithMine();
        _game.World.Screen.Resize(540, 960);
        foreach (var pet in _game.Get<IPetsService>().AllPets) pet.AddCopies(1);
        _game.Player.PressWhenReady("heroesTab");
        _game.Player.PressWhenReady("heroPets");
        _game.World.Run(2);
    }

    [Benchmark]
    public void FrameWithAllPets()
    {
        _game.World.Step();
        _offscreen.Draw(_game.World);
    }

    [GlobalCleanup]
    public void Leave()
    {
        _offscreen.Dispose();
        _game.Dispose();
    }
}
