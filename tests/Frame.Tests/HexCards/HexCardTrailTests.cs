/*
 * Tests the trail of a hex card, both the arithmetic of its bent path and the object that flies
 * along it. The path tests use a straight line of 100 along x, so the bend shows up purely in y.
 * The flight test builds the animator from a small template and records its callbacks to check
 * their order.
 */
using System.Numerics;
using Brimvale.Engine.Injection;
using Brimvale.UI.HexCards;
using Path = Brimvale.Common.HexCards.HexCardAnimationTrailPathSettings;

namespace Brimvale.Frame.Tests.HexCards;

public sealed class HexCardTrailTests
{
    static readonly Vector2 Goal = new(100, 0);

    /// <summary>
    /// The scale is a share of the distance: 0.5 * 100 puts the middle 50 to the side, and a
    /// negative scale bends it the other way. At a quarter of the way the offset is half of that. A
    /// t of 1.5 is held at the goal.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 0.5f, 50, 50)]
    [InlineData(-0.5f, 0.5f, 50, -50)]
    [InlineData(0.5f, 0.25f, 25, 25)]
    [InlineData(0, 0.3f, 30, 0)]
    [InlineData(0.5f, 1.5f, 100, 0)]
    public void APathBendsByItsScale(float scale, float t, float x, float y) =>
        Assert.True(Vector2.Distance(new Vector2(x, y), Path.EvaluatePosition(Vector2.Zero, Goal, new Path(scale), t)) < 0.001f);

    [Fact]
    public void ABendThatTouchesTheFarEdgeCanBeFlippedInside()
    {
        // The canvas spans y from -50 to 50. The bend peaks at exactly 50, which counts as
        // outside, while the flipped one at -50 counts as inside.
        var (canvas, path) = (new Rect(0, -50, 200, 100), new Path(0.5f));

        Assert.True(Path.WouldExitBounds(Vector2.Zero, Goal, path, canvas));
        Assert.False(Path.WouldExitBounds(Vector2.Zero, Goal, Path.CreateFlipped(path), canvas));
        // A t of 5 is held at 1; without that the scale would be 0.5 + 5 * 1.5 = 8.
        Assert.Equal(2, Path.Lerp(path, new Path(2), 5).PathScale);
    }

    [Fact]
    public void ATrailFliesInAPauseAndANewFlightCancelsTheLingering()
    {
        using var world = new World { Clock = { TimeScale = 0 } };
        var catalog = ContentCatalog.Empty.With("templates/trail.xml", """
            <Object>
              <HexCardTrailFlyAnimator _objectsToHideOnDestination="#head" _delayAfterDestination="1" _rotateTowardsDirection="true" />
              <Object id="head" />
            </Object>
            """);
        using var container = ProgramContainer.Create(world, catalog);
        var trail = container.Resolve<IInstantiator>().Instantiate<HexCardTrailFlyAnimator>(catalog.Template("trail"));
        var head = trail.Object.FindChild("head")!;
        var heard = new List<string>();

        Fly("first");
        // The flight takes 0.5 seconds and the lingering 1 more, so at 0.6 the head is hidden but
        // the end is still to come.
        world.Run(0.6f);
        Assert.Equal((Goal, -90, false), (trail.Transform.LocalPosition, trail.Transform.LocalRotation, head.ActiveSelf));
        // A new flight during the lingering must show the head again and drop the first flight's
        // last callback.
        Fly("second");
        Assert.True(head.ActiveSelf);
        // Two seconds cover the second flight and its lingering, 0.5 + 1, so a leftover callback
        // of the first would have been heard too.
        world.Run(2);

        Assert.Equal(["first arrived", "second arrived", "second done"], heard);

        void Fly(string name) =>
            trail.Play(Vector2.Zero, Goal, null, 0.5f, Ease.EaseOutQuad,
                () => heard.Add($"{name} arrived"), () => heard.Add($"{name} done"));
    }
}
