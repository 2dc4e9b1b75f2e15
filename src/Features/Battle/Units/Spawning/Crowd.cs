namespace Brimvale.Features.Battle.Units;

/// <summary>Keeps the units of one side from standing in each other.</summary>
static class Crowd
{
    /// <summary>What a unit needs around its feet for its face to be seen, in units.</summary>
    static readonly Vector2 Room = new(1, 0.75f);

    public static bool IsGiant(float bodyRadius) => bodyRadius >= Room.X;

    /// <summary>Adds the places that a unit fills: a giant also hides whoever stands beside or behind it.</summary>
    public static void Occupy(List<Vector2> taken, Vector2 point, float bodyRadius)
    {
        taken.Add(point);
        if (!IsGiant(bodyRadius)) return;

        var side = bodyRadius - Room.X / 2;
        taken.AddRange([point + new Vector2(-side, Room.Y), point + new Vector2(side, Room.Y), point + new Vector2(0, 2 * Room.Y)]);
    }

    /// <summary>How much a unit at that point would overlap those at the others: zero when it has room.</summary>
    public static float Overlap(Vector2 point, List<Vector2> others)
    {
        var overlap = 0f;
        foreach (var other in others) overlap += MathF.Max(0, 1 - ((point - other) / Room).Length());
        return overlap;
    }

    /// <summary>The first of the points that has room, or else the least crowded one.</summary>
    public static Vector2 FindRoom(IEnumerable<Vector2> points, List<Vector2> others) => points.MinBy(point => Overlap(point, others));
}
