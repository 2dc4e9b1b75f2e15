namespace Brimvale.Features.Battle.Units;

/// <summary>Finds places at which units hide nobody's face and have their own seen.</summary>
static class Crowd
{
    /// <summary>An overlap that nobody notices.</summary>
    public const float Harmless = 0.06f;

    /// <summary>From this share on, a face or a bar counts as hidden.</summary>
    public const float HiddenShare = 0.15f;

    const int MostPasses = 4;

    // What else counts, measured in slightly hidden faces.
    const float BarWeight = 0.5f;
    const float BodyWeight = 0.15f;
    const float DetourWeight = 0.04f;
    const float OffRoadWeight = 0.2f;

    /// <summary>The depth of the area's far strip, which lies beyond the scenery's road and is for full fields only.</summary>
    const float OffRoadDepth = 0.75f;

    /// <summary>Of two units whose feet are this level, either may end up in front.</summary>
    const float SameRow = 0.05f;

    static readonly Vector2 SearchStep = new(0.2f, 0.2f);

    /// <summary>How badly the unit and the others are in each other's way: zero when it stands free.</summary>
    public static float Overlap(in Silhouette unit, List<Silhouette> others)
    {
        var overlap = 0f;
        foreach (var other in others)
        {
            overlap += Harm(HiddenFace(unit, other)) + Harm(HiddenFace(other, unit)) + BarWeight * Covered(unit.Bar, other.Bar);
            overlap += BodyWeight * MathF.Min(Covered(unit.Body, other.Body), Covered(other.Body, unit.Body));
        }

        return overlap;
    }

    /// <summary>The share of the unit's face that the other one hides with its body or its bar.</summary>
    public static float HiddenFace(in Silhouette unit, in Silhouette other) =>
        MathF.Max(Covered(unit.Face, other.Bar), other.Feet.Y < unit.Feet.Y + SameRow ? Covered(unit.Face, other.Body) : 0);

    /// <summary>The unit's own place if it has room there, else the place in the area that is best for the least detour.</summary>
    public static Vector2 FindRoom(in Silhouette unit, List<Silhouette> others, Rect area)
    {
        var (best, least) = (unit.Feet, Overlap(unit, others) + OffRoad(unit.Feet, area));
        if (least <= Harmless) return best;

        for (var x = area.Min.X; x <= area.Max.X; x += SearchStep.X)
        {
            for (var y = area.Min.Y; y <= area.Max.Y; y += SearchStep.Y)
            {
                var point = new Vector2(x, y);
                var cost = DetourWeight * Vector2.Distance(point, unit.Feet) + OffRoad(point, area);
                if (cost < least) cost += Overlap(unit.At(point), others);
                if (cost < least) (best, least) = (point, cost);
            }
        }

        return best;
    }

    /// <summary>Sends those aside who hide somebody or are hidden; false when nobody has to move.</summary>
    public static bool Spread(List<ICrowdMember> members)
    {
        var before = members.ConvertAll(member => member.Silhouette);
        List<Silhouette> planned = [.. before];
        for (var (pass, hasMoved) = (0, true); pass < MostPasses && hasMoved; pass++)
        {
            hasMoved = false;
            for (var i = 0; i < members.Count; i++)
            {
                var own = planned[i];
                planned.RemoveAt(i);
                var mustMove = !members[i].StandsFirm && planned.Exists(other => Hides(own, other) || Hides(other, own));
                planned.Insert(i, mustMove ? own.At(FindRoom(own, planned, members[i].GetOwnSide())) : own);
                hasMoved |= planned[i].Feet != own.Feet;
            }
        }

        var movers = Enumerable.Range(0, members.Count).Where(i => planned[i].Feet != before[i].Feet).ToList();
        foreach (var i in movers) members[i].StepAside(planned[i].Feet);
        return movers.Count > 0;
    }

    static bool Hides(in Silhouette unit, in Silhouette other) =>
        HiddenFace(other, unit) >= HiddenShare || Covered(other.Bar, unit.Bar) >= HiddenShare;

    // One face that is gone is worse than several that are grazed.
    static float Harm(float hidden) => hidden + 3 * hidden * hidden;

    static float OffRoad(Vector2 point, Rect area) => OffRoadWeight * MathF.Max(point.Y - area.Max.Y + OffRoadDepth, 0);

    static float Covered(Rect part, Rect by) =>
        part.Width > 0 && part.Overlaps(by) && part.Intersect(by) is var common
            ? common.Width * common.Height / (part.Width * part.Height)
            : 0;
}
