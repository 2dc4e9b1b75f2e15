/*
 * Plans walks for the pets over a set of level floors joined by ladders. BuildGraph turns the
 * ladder ends into nodes, with edges up the ladders and along the floors. BuildPath finds the
 * floors of both points, lets Search choose the ladders between them, and writes the result as
 * steps for WanderingPetMover2D. RandomPointOnFloors supplies places to start from and go to.
 */
using System.Numerics;

namespace Brimvale.Features.PetsWandering;

/// <summary>Finds the shortest way over floors and ladders. The nodes of its graph are the ladders' ends.</summary>
public sealed class FloorsNav2D : Component
{
    /// <summary>
    /// Slack at both ends of a floor, so that a point on its very edge still counts as on it.
    /// </summary>
    const float Overhang = 0.01f;
    const int None = -1;

    public List<FloorSegment2D> Floors = [];
    public List<Ladder2D> Ladders = [];

    readonly List<Node> _nodes = [];

    /// <summary>
    /// Nodes keep the index of their floor, so this has to run again after Floors or Ladders
    /// change.
    /// </summary>
    public void BuildGraph()
    {
        _nodes.Clear();
        foreach (var ladder in Ladders)
        {
            // A climb costs its height. An end that meets no floor gets index -1 and is joined to
            // its ladder alone.
            AddEdges(AddNode(ladder.Bottom), AddNode(ladder.Top), Math.Abs(ladder.Top.Y - ladder.Bottom.Y), MoveType.Ladder);
        }

        for (var floor = 0; floor < Floors.Count; floor++)
        {
            var row = GetFloorNodes(floor).OrderBy(node => node.Pos.X).ToList();
            // Joining neighbours is enough: ladder ends at x 1, 4 and 9 get edges of 3 and 5, and
            // the way from 1 to 9 adds up to 8.
            foreach (var (left, right) in row.Zip(row.Skip(1))) AddEdges(left, right, right.Pos.X - left.Pos.X, MoveType.Walk);
        }
    }

    /// <summary>Of the floors that reach an x, the index of the one nearest to a height; -1 if none does.</summary>
    public int FindFloorAtY(float y, float x) => Enumerable.Range(0, Floors.Count)
        .Where(index => x >= Floors[index].MinX - Overhang && x <= Floors[index].MaxX + Overhang)
        .OrderBy(index => Math.Abs(Floors[index].Y - y))
        .FirstOrDefault(None);

    /// <summary>A point on one of the first floors; a longer floor is chosen more often.</summary>
    public Vector2 RandomPointOnFloors(IRandom random, int maxFloors = int.MaxValue)
    {
        // At least one floor is considered even for a limit of 0; the list itself must not be
        // empty.
        var floors = Floors.Take(Math.Max(1, maxFloors)).ToList();
        var left = floors.Sum(floor => floor.Length) * random.Value();
        // Walks along the floors laid end to end: with lengths 6 and 2 and a draw of 0.8, left is
        // 6.4, the first floor leaves 0.4 and the second takes it below zero. The first floor
        // stands in if rounding leaves a remainder.
        var chosen = floors.Find(floor => (left -= floor.Length) <= 0) ?? floors[0];
        return new Vector2(random.Range(chosen.MinX, chosen.MaxX), chosen.Y);
    }

    public List<PathStep> BuildPath(Vector2 start, Vector2 goal)
    {
        var (from, to) = (FindFloorAtY(start.Y, start.X), FindFloorAtY(goal.Y, goal.X));
        // With no floor at either x there is nothing to search, so the pet walks straight to the
        // goal.
        if (from == None || to == None) return [new(MoveType.Walk, goal)];
        if (from == to) return [new(MoveType.Walk, goal with { Y = Floors[to].Y })];

        goal = Floors[to].PointAt(goal.X);
        if (Search(from, Floors[from].PointAt(start.X).X, to, goal.X) is not { } arrival)
        {
            // No ladders join the two floors: a walk at the present floor's height towards the
            // goal's x.
            return [new(MoveType.Walk, goal with { Y = Floors[from].Y })];
        }

        // Built from the goal backwards and then reversed. With one ladder the list is goal,
        // ladder's far end, ladder's near end, and the pet gets them the other way round.
        List<PathStep> path = [new(MoveType.Walk, goal)];
        for (; arrival.Previous != null; arrival = arrival.Previous) path.Add(new(arrival.Move, arrival.At.Pos));
        // The first node has no way before it, so it is reached by walking at the floor's height,
        // which may differ a little from the ladder's end.
        path.Add(new(MoveType.Walk, arrival.At.Pos with { Y = Floors[from].Y }));
        path.Reverse();
        return path;
    }

    protected override void OnCreated() => BuildGraph();

    static void AddEdges(Node first, Node second, float cost, MoveType move)
    {
        first.Edges.Add(new Edge(second, cost, move));
        second.Edges.Add(new Edge(first, cost, move));
    }

    Node AddNode(Vector2 position)
    {
        _nodes.Add(new Node(position, FindFloorAtY(position.Y, position.X)));
        return _nodes[^1];
    }

    IEnumerable<Node> GetFloorNodes(int floorIndex) => _nodes.Where(node => node.FloorIndex == floorIndex);

    /// <summary>Dijkstra's search from every ladder of the first floor; the walk from the last ladder to the goal counts too.</summary>
    Arrival? Search(int startFloor, float startX, int goalFloor, float goalX)
    {
        PriorityQueue<Arrival, float> queue = new();
        foreach (var node in GetFloorNodes(startFloor))
        {
            // Each ladder end on the first floor is a possible beginning, at the cost of walking
            // to it.
            queue.Enqueue(new Arrival(node, MoveType.Walk, null), Math.Abs(node.Pos.X - startX));
        }

        HashSet<Node> settled = [];
        (Arrival? Way, float Cost) best = (null, float.PositiveInfinity);
        while (queue.TryDequeue(out var arrival, out var distance))
        {
            var node = arrival.At;
            // A node can be queued by several ways. The cheapest comes out first, so later ones
            // are dropped.
            if (!settled.Add(node)) continue;
            var total = distance + Math.Abs(node.Pos.X - goalX);
            // The first node met on the goal's floor need not be best: one reached at 3 with 10
            // left to walk loses to one at 5 with 1 left, 13 against 6. So the search goes on
            // until the queue is empty.
            if (node.FloorIndex == goalFloor && total < best.Cost) best = (arrival, total);
            foreach (var edge in node.Edges) queue.Enqueue(new Arrival(edge.To, edge.MoveType, arrival), distance + edge.Cost);
        }

        // Null when no node of the goal's floor was reached.
        return best.Way;
    }

    sealed class Node(Vector2 pos, int floorIndex)
    {
        public Vector2 Pos => pos;
        public int FloorIndex => floorIndex;
        public List<Edge> Edges { get; } = [];
    }

    sealed record Edge(Node To, float Cost, MoveType MoveType);

    /// <summary>
    /// Linked back to the arrival before it, so that ways can share their beginnings and BuildPath
    /// can follow the best one home.
    /// </summary>
    sealed record Arrival(Node At, MoveType Move, Arrival? Previous);
}
