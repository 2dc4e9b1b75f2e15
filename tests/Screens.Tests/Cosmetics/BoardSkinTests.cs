/*
 * Checks that board skins are only decoration. Play runs the same drop of balls with or without a
 * skin and returns each ball's position per frame, and the theory compares these lists. Another
 * test follows the moving parts of one skin through the change to the balls level and back.
 */
using System.Numerics;
using Brimvale.Engine.Animation;
using Brimvale.Engine.Drawing;
using Brimvale.Features.Battle.Skins;

namespace Brimvale.Screens.Tests.Cosmetics;

public sealed class BoardSkinTests
{
    /// <summary>
    /// The run without a skin is played once, on first use, and shared by the cases of the theory.
    /// </summary>
    static readonly Lazy<List<Vector2>> PlainPaths = new(() => Play(skin: null));

    public static TheoryData<string> Skins => [.. BoardTable.SkinNames()];

    [Theory]
    [MemberData(nameof(Skins))]
    public void ASkinIsDrawnAndChangesNoBallsPath(string skin) => Assert.Equal(PlainPaths.Value, Play(skin));

    [Fact]
    public void TheSidesComeAndGoWithTheBoardAndTheCranesKeepCrossing()
    {
        using var table = new BoardTable(skin: "skin-market");
        var (world, side) = (table.World, table.World.Find<BallsLevelParallaxItem>()!);
        var crane = world.Find<JapaneseDarumaBirdsBehaviour>()!.GetComponentInChildren<Character>()!.Transform;
        var start = crane.LocalPosition.X;
        world.Run(1);
        // Before the transition, a second of running must move neither the sides nor the crane.
        Assert.Equal((side.From.LocalPosition, start), (side.Target.LocalPosition, crane.LocalPosition.X));

        table.Arena.Events.OnTransitionToBallsLevel();
        world.Run(4);
        Assert.Equal(side.To.LocalPosition, side.Target.LocalPosition);
        // The crane covers 4.4 units to the left in the 4 seconds, give or take 0.1.
        Assert.Equal(start - 4.4f, crane.LocalPosition.X, 0.1f);
        world.Snap("skin-market-wide", 1280, 720);

        table.Arena.Events.OnTransitionFromBallsLevel();
        world.Run(6);
        Assert.Equal(side.From.LocalPosition, side.Target.LocalPosition);
        Assert.InRange(crane.LocalPosition.X, 2, start);
    }

    static List<Vector2> Play(string? skin)
    {
        using var table = new BoardTable(skin: skin);
        table.World.CreateObject().AddComponent(new Scenery { Drawing = "03-old-orchard" });
        table.Arena.Events.OnTransitionToBallsLevel();
        table.Place("bl_welcome", balls: 60);
        table.Drop(column: 2);
        var paths = new List<Vector2>();
        for (var frame = 0; frame < 150; frame++)
        {
            table.World.Step();
            // Positions are added in the spawner's order, so equal lists also mean the same number
            // of balls in each frame.
            foreach (var ball in table.Spawner.Balls) paths.Add(ball.Position);
        }
        if (skin != null) table.World.Snap(skin);
        // Two empty lists would compare as equal and prove nothing.
        Assert.NotEmpty(paths);
        return paths;
    }
}
