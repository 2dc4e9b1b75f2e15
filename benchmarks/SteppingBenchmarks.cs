/*
 * Times one World.Step over 10,100 objects: 100 parents with 100 children each. Fill builds the
 * world once, the benchmark steps that same world over and over, so component state carries on
 * from step to step, and Clear disposes it.
 */
using BenchmarkDotNet.Attributes;
using Brimvale.Engine;

namespace Brimvale.Benchmarks;

/// <summary>A frame without a window. The aim: a fraction of a millisecond, and nothing allocated.</summary>
public class SteppingBenchmarks
{
    World _world;

    [GlobalSetup]
    public void Fill()
    {
        _world = new World();
        for (var group = 0; group < 100; group++)
        {
            var parent = _world.CreateObject();
            for (var i = 0; i < 100; i++)
            {
                var child = _world.CreateObject(parent: parent);
                child.AddComponent<Turning>();
                child.AddComponent<Resting>();
            }
        }
    }

    [Benchmark]
    public void TenThousandObjects() => _world.Step();

    [GlobalCleanup]
    public void Clear() => _world.Dispose();

    sealed class Turning : Component
    {
        /// <summary>
        /// The remainder keeps the angle from growing with the number of steps: 359.5 + 1 becomes
        /// 0.5.
        /// </summary>
        protected override void OnUpdate() => Transform.LocalRotation = (Transform.LocalRotation + Clock.DeltaTime) % 360;
    }

    sealed class Resting : Component;
}
