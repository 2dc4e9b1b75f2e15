using BenchmarkDotNet.Attributes;
using Brimvale.Engine;
using Brimvale.Engine.Animation;

namespace Brimvale.Benchmarks;

/// <summary>A frame of a crowded fight without a window. To run 200 times faster than played, all of a frame has 83 µs.</summary>
public class CharacterBenchmarks
{
    World _world;

    [GlobalSetup]
    public void Fill()
    {
        _world = new World();
        foreach (var name in _world.Characters.Names.Take(20))
        {
            var character = _world.CreateObject().AddComponent(new Character { Drawing = name, FirstClip = ClipNames.Run });
            _world.Effects.Play("shield", character);
        }
    }

    [Benchmark]
    public void TwentyCharactersWithShields() => _world.Step();

    [GlobalCleanup]
    public void Clear() => _world.Dispose();
}
