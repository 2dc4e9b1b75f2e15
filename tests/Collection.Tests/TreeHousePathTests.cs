/*
 * Exercises path finding over floors joined by ladders, comparing each path as a list of walk and
 * ladder steps with their targets. The floors and ladders must be set before BuildGraph, and
 * BuildGraph must run before BuildPath.
 */
using System.Numerics;
using Brimvale.Features.PetsWandering;

namespace Brimvale.Collection.Tests;

public sealed class TreeHousePathTests
{
    /// <summary>
    /// From x = 0 the ladder at 3 costs 3 + 5 + 5 = 13 against 17 by the one at 10; from x = 9 the
    /// one at 10 wins with 8 against 16. A goal at height 5.2 is brought down to the floor at 5. No
    /// ladder reaches the floor at 20 to 24, and that path is a single walk at the start's height.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 8, 5, "Walk 3 0, Ladder 3 5, Walk 8 5")]
    [InlineData(9, 0, 8, 5, "Walk 10 0, Ladder 10 5, Walk 8 5")]
    [InlineData(0, 0, 7, 9, "Walk 3 0, Ladder 3 5, Walk 6 5, Ladder 6 9, Walk 7 9")]
    [InlineData(1, 5, 4, 5.2f, "Walk 4 5")]
    [InlineData(1, 0, 22, 2, "Walk 22 0")]
    [InlineData(1, 0, 12.02f, 5, "Walk 12.02 5")]
    public void PathsTakeTheShortestWayOverTheLadders(float x, float y, float goalX, float goalY, string expected)
    {
        var floors = new FloorsNav2D
        {
            Floors = [Floor(0, 12, 0), Floor(0, 12, 5), Floor(5, 8, 9), Floor(20, 24, 2)],
            Ladders = [Ladder(3, 0, 5), Ladder(10, 0, 5), Ladder(6, 5, 9)],
        };
        floors.BuildGraph();

        var path = floors.BuildPath(new Vector2(x, y), new Vector2(goalX, goalY));

        Assert.Equal(expected, string.Join(", ", path.Select(step => $"{step.MoveType} {step.Target.X} {step.Target.Y}")));

        static FloorSegment2D Floor(float from, float to, float height) => new() { A = new(from, height), B = new(to, height) };
        static Ladder2D Ladder(float at, float from, float to) => new() { Bottom = new(at, from), Top = new(at, to) };
    }
}
