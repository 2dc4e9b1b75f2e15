/*
 * Follows a pooled particle trail through its life: spawned, attached to a target, orphaned when
 * the target is destroyed, and back in the pool. The template combines an emitter with the
 * follower and the despawning component, so the test covers how they work together.
 */
using System.Numerics;
using Brimvale.Engine.Injection;
using Brimvale.Features.Pooling;

namespace Brimvale.Frame.Tests;

public sealed class PooledEffectTests
{
    [Fact]
    public void ATrailOutlivesItsTargetForASecondAndIsThenReused()
    {
        var world = new World();
        var catalog = ContentCatalog.Empty.With(
            "templates/trail.xml", """<ParticleEmitter rate="30"> <SimpleVFXFollower /> <DespawnParticle /> </ParticleEmitter>""");
        var container = ProgramContainer.Create(world, catalog);
        container.Bind<SimplePool>();
        container.Start();
        var pool = container.Resolve<SimplePool>();

        var arrow = world.CreateObject("arrow");
        var trail = pool.Spawn(catalog.Template("trail"));
        trail.GetComponent<SimpleVFXFollower>()!.StartFollowing(arrow.Transform);
        arrow.Transform.Position = new Vector2(3, 1);
        world.Run(0.1f);
        Assert.Equal(new Vector2(3, 1), trail.Transform.Position);

        arrow.Destroy();
        world.Run(0.8f);
        // 0.8 seconds after the arrow is gone the trail must still be active; by 1.2 seconds it
        // must be back in the pool.
        Assert.True(trail.ActiveSelf);
        world.Run(0.4f);
        Assert.Same(trail, pool.Spawn(catalog.Template("trail")));
        // The pool held the trail just once, so a second spawn has to make a new object.
        Assert.NotSame(trail, pool.Spawn(catalog.Template("trail")));
        Assert.Empty(((MemoryLog)world.Log).Errors);
    }
}
