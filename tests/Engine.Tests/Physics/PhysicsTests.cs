/*
 * Runs short physical scenes in a world of its own and checks where bodies end up and which events
 * they raise. `Place` makes an object with a collider, and `Ball` adds a body to such an object.
 * Handlers are attached before `Run`, which advances the world by the given seconds. Expected
 * heights are those of a ball's centre, so a resting ball lies `BallRadius` above the surface.
 * Disposal fails a test whose world has logged errors.
 */
using System.Numerics;
using Brimvale.Engine.Physics;

namespace Brimvale.Engine.Tests.Physics;

public sealed class PhysicsTests : IDisposable
{
    const float BallRadius = 0.1f;

    readonly World _world = new();

    public void Dispose()
    {
        _world.Dispose();
        // The log is read after the world is disposed, so errors raised during disposal count too.
        Assert.Empty(((MemoryLog)_world.Log).Errors);
    }

    /// <summary>
    /// `top` is the height of the floor's surface above its own position: a box 0.5 high reaches
    /// 0.25, and the default circle reaches 0.5.
    /// </summary>
    [Theory]
    [InlineData("box", 0.25f)]
    [InlineData("capsule", 0.25f)]
    [InlineData("polygon", 0.25f)]
    [InlineData("edge", 0)]
    [InlineData("circle", 0.5f)]
    public void ABallComesToRestOnEveryShapeAndHearsOfItOnce(string shape, float top)
    {
        Collider floor = shape switch
        {
            "box" => new BoxCollider { Size = new(4, 0.5f) },
            "capsule" => new CapsuleCollider { Size = new(4, 0.5f) },
            "polygon" => new PolygonCollider { Points = [new(-2, 0.25f), new(2, 0.25f), new(0, -1)] },
            "edge" => new EdgeCollider { Points = [new(-2, 0), new(0, 0), new(2, 0)] },
            _ => new CircleCollider(),
        };
        Place(floor, 0, 0);
        // The ball's lower edge starts 0.4 above the surface. With gravity near 9.8 it lands at
        // about sqrt(2 * 9.8 * 0.4) = 2.8, within the range checked for the impact speed.
        var ball = Ball(0, top + 0.5f);
        var impacts = new List<Impact>();
        ball.ContactBegan += impacts.Add;

        _world.Run(2);

        Assert.Equal(top + BallRadius, ball.Position.Y, 0.02f);
        var impact = Assert.Single(impacts);
        Assert.Same(floor, impact.Other);
        Assert.Equal(1, impact.Normal.Y, 0.01f);
        Assert.InRange(impact.Speed, 2, 3.5f);
    }

    [Fact]
    public void ATriggerThatKeepsGrowingIsEnteredAndLeftOnce()
    {
        var gate = Place(new BoxCollider { IsTrigger = true }, 0, 0);
        // The gate is still growing while the ball falls through it, so a change of size must not
        // be heard as leaving and entering again.
        gate.Transform.ScaleTo(new Vector2(3, 1), 2);
        var heard = new List<string>();
        gate.TriggerEntered += _ => heard.Add("in");
        gate.TriggerExited += _ => heard.Add("out");
        Ball(0, 1);

        _world.Run(2);

        Assert.Equal(["in", "out"], heard);
    }

    [Fact]
    public void AChangeOfLayerLetsARestingBallThrough()
    {
        _world.Physics.Layers.SetMeeting("Ghosts", "Floor", false);
        Place(new BoxCollider(), 0, 0).Object.Layer = "Floor";
        var ball = Ball(0, 0.7f);
        _world.Run(3);
        Assert.True(ball.Position.Y > 0.5f);

        // The ball already rests on the floor here, so the rule must end an existing contact and
        // not just prevent new ones.
        ball.Object.Layer = "Ghosts";
        _world.Run(1);

        Assert.True(ball.Position.Y < -1);
    }

    [Fact]
    public void AHandlerMayReuseItsBallAndTheNewLifeGetsNoOldTouches()
    {
        Place(new BoxCollider { IsTrigger = true }, 0, 0);
        // The second trigger overlaps the first, so the ball can touch both in the same step. The
        // handler of the first touch moves the ball away, and the second touch must then be
        // dropped.
        Place(new BoxCollider { IsTrigger = true }, 0.1f, 0);
        var ball = Ball(0, 1);
        var entered = 0;
        ball.TriggerEntered += _ =>
        {
            entered++;
            ball.Object.SetActive(false);
            ball.Object.SetActive(true);
            ball.Transform.Position = new Vector2(5, 0);
            // Creating and destroying another body inside the handler checks that the world can be
            // changed while touches are being reported.
            Ball(9, 0).Object.DestroyNow();
        };

        _world.Run(1);

        Assert.Equal(1, entered);
        Assert.Equal(5, ball.Position.X);
    }

    [Fact]
    public void DestroyingAFloorEndsItsContactsAndDropsWhatSleptOnIt()
    {
        var floor = Place(new BoxCollider(), 0, 0);
        var ball = Ball(0, 0.7f);
        var ended = new List<Collider>();
        ball.ContactEnded += ended.Add;
        // Three seconds let the ball settle, so it must be woken when its floor disappears.
        _world.Run(3);

        floor.Object.Destroy();
        _world.Run(1);

        Assert.Equal([floor], ended);
        Assert.True(ball.Position.Y < -1);
    }

    /// <summary>
    /// The platform is moved once through its transform and once through a kinematic body; both
    /// must carry the ball. The platform's top ends at 2 + 0.25 / 2 = 2.125.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ARisingPlatformCarriesABall(bool hasBody)
    {
        var platform = Place(new BoxCollider { Size = new(2, 0.25f) }, 0, 0);
        var ball = Ball(0, 0.3f);
        var body = hasBody ? platform.Object.AddComponent(new PhysicsBody { Kind = BodyKind.Kinematic }) : null;
        _world.Run(2);

        _world.Tweens.Between(0, 2, 2, y =>
        {
            if (body != null) body.MoveTo(new Vector2(0, y));
            else platform.Transform.Position = new Vector2(0, y);
        });
        _world.Run(4);

        Assert.Equal(2.125f + BallRadius, ball.Position.Y, 0.03f);
    }

    [Fact]
    public void BetweenStepsABodyIsShownMovingEvenly()
    {
        var ball = Ball(0, 0);
        (ball.GravityScale, ball.Velocity) = (0, new Vector2(6, 0));
        _world.Run(0.1f);

        // At 6 units a second, 0.1 per frame means a frame of 1/60 s. The transform must advance
        // by that much in every frame, with no frame standing still or jumping.
        for (var frame = 0; frame < 12; frame++)
        {
            var before = ball.Transform.Position.X;
            _world.Step();
            Assert.Equal(0.1f, ball.Transform.Position.X - before, 0.001f);
        }
    }

    [Fact]
    public void ALongFallDoesNotPassThroughAThinWall()
    {
        // Turned by 90 degrees, the capsule lies flat, 4 wide and 0.28 thick. After a fall of 40 a
        // ball moves at about 28 units a second, or 0.47 in 1/60 s, more than the thickness.
        Place(new CapsuleCollider { Size = new(0.28f, 4) }, 0, 0).Transform.Rotation = 90;
        // The heights differ slightly, so the balls meet the wall at different points within a
        // step.
        var balls = Enumerable.Range(0, 10).Select(i => Ball(i * 0.3f - 1.5f, 40 + i * 0.037f)).ToList();

        _world.Run(6);

        Assert.All(balls, ball => Assert.True(ball.Position.Y > 0));
    }

    [Fact]
    public void JointsHoldUntilTheirBodyIsGone()
    {
        var bob = Ball(1, 0);
        // The anchor lies one unit to the left of the bob, so its weight swings it clockwise until
        // the limit of -30 degrees stops it.
        bob.Object.AddComponent(new Hinge { Anchor = new(-1, 0), Limits = new(-30, 30) });
        var weight = Ball(1, -1);
        weight.Object.AddComponent(new Tether { Other = bob });
        _world.Run(3);
        Assert.Equal(-30, bob.Rotation, 3f);
        Assert.Equal(1, Vector2.Distance(bob.Position, weight.Position), 0.03f);

        // Destroying the bob must also release the tether, which belongs to the other object and
        // only refers to the bob.
        bob.Object.Destroy();
        _world.Run(2);

        Assert.True(weight.Position.Y < -5);
    }

    PhysicsBody Ball(float x, float y) => Place(new CircleCollider { Radius = BallRadius }, x, y).Object.AddComponent<PhysicsBody>();

    Collider Place(Collider collider, float x, float y)
    {
        var owner = _world.CreateObject();
        owner.Transform.Position = new Vector2(x, y);
        return owner.AddComponent(collider);
    }
}
