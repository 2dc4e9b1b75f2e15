/*
 * Drops 1,024 balls between two walls, through tilted capsules and trigger boxes, and times a
 * single physics step. A trigger at the bottom throws the balls back to the top, which keeps them
 * moving however long the benchmark runs. The setup runs five seconds first, so that the measured
 * steps don't begin with the tidy starting grid.
 */
using System.Numerics;
using BenchmarkDotNet.Attributes;
using Brimvale.Engine;
using Brimvale.Engine.Physics;

namespace Brimvale.Benchmarks;

/// <summary>One step of 1,024 bodies of the general physics, which never come to rest. The aim: about 2.5 ms.</summary>
public class PhysicsBenchmarks
{
    const int BallCount = 1024;
    const int BallsInARow = 32;

    World _world;

    [GlobalSetup]
    public void Fill()
    {
        _world = new World();
        Place(new BoxCollider { Size = new Vector2(1, 30) }, -4.5f, 8);
        Place(new BoxCollider { Size = new Vector2(1, 30) }, 4.5f, 8);
        for (var i = 0; i < 12; i++)
        {
            // Four columns and three rows: i = 5 gives x = -0.85 and y = 3, with a tilt of -30.
            var (x, y) = (i % 4 * 1.65f - 2.5f, i / 4 * 2 + 1);
            Place(new CapsuleCollider { Size = new Vector2(0.28f, 1.2f) }, x, y).Transform.Rotation = i % 2 == 0 ? 30 : -30;
            Place(new BoxCollider { Size = new Vector2(1.4f, 0.4f), IsTrigger = true }, x + 0.8f, y);
        }

        var collector = Place(new BoxCollider { Size = new Vector2(8, 1), IsTrigger = true }, 0, -1);
        collector.TriggerEntered += ball =>
        {
            // Back to a random place, x from -3.5 to 3.4 and y from 8 to 9.9. The speed is
            // cleared, or it would grow with each fall.
            ball.Body!.Position = new Vector2(_world.Random.Next(70) / 10f - 3.5f, 8 + _world.Random.Next(20) / 10f);
            ball.Body.Velocity = Vector2.Zero;
        };
        for (var i = 0; i < BallCount; i++)
        {
            var ball = Place(new CircleCollider { Radius = 0.11f, Bounce = 0.3f },
                i % BallsInARow * 0.24f - 3.7f, 7 + i / BallsInARow * 0.24f);
            ball.Object.AddComponent<PhysicsBody>();
        }
        _world.Run(5);
    }

    [Benchmark]
    public void ThousandBalls() => _world.Step(_world.Clock.PhysicsStepSeconds);

    [GlobalCleanup]
    public void Clear() => _world.Dispose();

    Collider Place(Collider collider, float x, float y)
    {
        var owner = _world.CreateObject();
        owner.Transform.Position = new Vector2(x, y);
        return owner.AddComponent(collider);
    }
}
