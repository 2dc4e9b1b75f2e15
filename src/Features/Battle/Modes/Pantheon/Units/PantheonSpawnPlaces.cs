namespace Brimvale.Features.Battle.Pantheon;

/// <summary>The eight places of a lane's enemies, in three groups. It says who takes which.</summary>
public sealed class PantheonSpawnPlaces
{
    public const int EnemySpawnPointsCount = 8;

    const float SamePlace = 0.1f;

    static readonly int[] RightLaneIndices = [0, 1, 2];
    static readonly int[] MiddleLaneIndices = [3, 4];
    static readonly int[] LeftLaneIndices = [5, 6, 7];

    // Where a kind looks when its own group is full.
    static readonly int[][][] Overflow =
    [
        [RightLaneIndices, MiddleLaneIndices, LeftLaneIndices],
        [MiddleLaneIndices, RightLaneIndices, LeftLaneIndices],
        [LeftLaneIndices, MiddleLaneIndices, RightLaneIndices],
    ];

    /// <summary>For so many kinds of troops, the group of each, the most important kind first.</summary>
    static readonly EnemyLane[][] LaneAssignmentByTypeCount =
    [
        [EnemyLane.Right],
        [EnemyLane.Right, EnemyLane.Middle],
        [EnemyLane.Right, EnemyLane.Middle, EnemyLane.Left],
        [EnemyLane.Right, EnemyLane.Right, EnemyLane.Middle, EnemyLane.Left],
        [EnemyLane.Right, EnemyLane.Right, EnemyLane.Middle, EnemyLane.Middle, EnemyLane.Left],
        [EnemyLane.Right, EnemyLane.Right, EnemyLane.Middle, EnemyLane.Middle, EnemyLane.Left, EnemyLane.Left],
    ];

    readonly IReadOnlyList<Vector2> _points;

    public PantheonSpawnPlaces(IReadOnlyList<Vector2> points)
    {
        if (points.Count != EnemySpawnPointsCount)
            throw new InvalidDataException($"EnemySpawnPoints must contain exactly {EnemySpawnPointsCount} spawn points");
        _points = points;
    }

    enum EnemyLane { Right, Middle, Left }

    /// <summary>The place of each unit of a wave.</summary>
    public List<Vector2> BuildWaveSpawnPositions(IReadOnlyList<PantheonUnitKind> wave)
    {
        HashSet<int> taken = [];
        var places = new Vector2[wave.Count];
        foreach (var kind in wave.Distinct().OrderByDescending(kind => kind.Priority).ToList())
        {
            for (var i = 0; i < wave.Count; i++)
            {
                if (wave[i] == kind) places[i] = Allocate(kind, wave, taken);
            }
        }

        return [.. places];
    }

    /// <summary>Takes a place for one unit; where all are taken, a spot between two others.</summary>
    /// <param name="present">The kinds on the field, this one included.</param>
    public Vector2 Allocate(PantheonUnitKind kind, IEnumerable<PantheonUnitKind> present, HashSet<int> taken)
    {
        var kinds = present.Distinct().OrderByDescending(each => each.Priority).ToList();
        var assignment = LaneAssignmentByTypeCount[Math.Clamp(kinds.Count, 1, LaneAssignmentByTypeCount.Length) - 1];
        var lane = assignment[Math.Clamp(kinds.IndexOf(kind), 0, assignment.Length - 1)];
        foreach (var indices in Overflow[(int)lane])
        {
            if (FindBestFreeIndex(indices, taken) is not (>= 0 and var index)) continue;

            taken.Add(index);
            return _points[index];
        }

        var full = Overflow[(int)lane][0];
        return (_points[full[0]] + _points[full[^1]]) / 2;
    }

    /// <summary>-1 for a spot that is none of the eight.</summary>
    public int IndexOf(Vector2 position)
    {
        for (var i = 0; i < _points.Count; i++)
        {
            if (Vector2.Distance(_points[i], position) < SamePlace) return i;
        }

        return -1;
    }

    // As far as possible from those who stand in the group already.
    int FindBestFreeIndex(int[] indices, HashSet<int> taken)
    {
        var free = indices.Where(index => !taken.Contains(index)).ToList();
        var neighbours = indices.Where(taken.Contains).ToList();
        return free.Count == 0 ? -1
            : neighbours.Count == 0 ? free[0]
            : free.MaxBy(index => neighbours.Min(other => Vector2.Distance(_points[index], _points[other])));
    }
}
