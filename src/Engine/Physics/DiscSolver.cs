using System.Numerics;

namespace Brimvale.Engine.Physics;

/// <summary>
/// Lets thousands of equal discs fall among a few obstacles, in a box that is open below. Obstacles are hard and the discs are soft to
/// each other: a crowd spreads out, but can never jam a gap or press a disc through a wall. A step allocates nothing.
/// </summary>
public sealed class DiscSolver
{
    /// <summary>Each obstacle is one bit of a mask.</summary>
    public const int MostObstacles = 64;

    const float SlowestBounce = 1;
    const float RollingLoss = 0.004f;
    const float SideBounce = 0.35f;

    // Discs may overlap by this much of their width before they push each other.
    const float Softness = 0.15f;
    const float ShoveShare = 0.2f;
    const float ShoveDamping = 0.2f;
    const int MostShoves = 3;
    const int MostLooks = 10;

    // A disc that rises faster than this passes through the others, or a falling crowd would smother every throw.
    const float FreeRise = 1;

    // A disc that lands exactly on top of a peg would balance there for ever.
    const float Tipping = 0.03f;

    readonly Rect _box;
    readonly float _radius;
    readonly float _cellSize;
    readonly int _columns;
    readonly int _rows;
    readonly ulong[] _obstaclesByColumn;
    readonly ulong[] _obstaclesByRow;
    readonly int[] _lastInCell;
    int[] _earlierInCell = [];

    public DiscSolver(Rect box, float radius)
    {
        (_box, _radius, _cellSize) = (box, radius, 2 * radius * (1 - Softness));

        // A border of empty cells spares the neighbour search its range checks.
        (_columns, _rows) = ((int)(box.Width / _cellSize) + 3, (int)(box.Height / _cellSize) + 3);
        _obstaclesByColumn = new ulong[_columns];
        _obstaclesByRow = new ulong[_rows];
        _lastInCell = new int[_columns * _rows];
    }

    public Vector2 Gravity { get; set; } = new(0, -9.81f);

    /// <summary>No step moves a disc further than this speed would; keep that below the radius plus half the thinnest obstacle.</summary>
    public float MaxSpeed { get; set; } = 11;

    /// <summary>Whether discs push each other; trial runs of single discs switch it off.</summary>
    public bool Shoves { get; set; } = true;

    public void Step<T>(ReadOnlySpan<T> discs, ReadOnlySpan<Obstacle> obstacles, float seconds) where T : Disc
    {
        IndexObstacles(obstacles, seconds);
        foreach (Disc disc in discs) Fall(disc, seconds);
        if (Shoves) Shove(ReadOnlySpan<Disc>.CastUp(discs));
        foreach (Disc disc in discs)
        {
            if (disc.IsHeld) continue;
            disc.Position = Maths.MoveTowards(disc.PreviousPosition, disc.Position, MaxSpeed * seconds);
            var near = _obstaclesByColumn[ColumnOf(disc.Position.X)] & _obstaclesByRow[RowOf(disc.Position.Y)];
            for (; near != 0; near &= near - 1) Collide(disc, obstacles[BitOperations.TrailingZeroCount(near)]);
            KeepInBox(disc);
        }
    }

    void IndexObstacles(ReadOnlySpan<Obstacle> obstacles, float seconds)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(obstacles.Length, MostObstacles);
        Array.Clear(_obstaclesByColumn);
        Array.Clear(_obstaclesByRow);
        for (var i = 0; i < obstacles.Length; i++)
        {
            var obstacle = obstacles[i];
            obstacle.BeginStep(seconds);
            var reach = new Vector2(obstacle.Radius + _radius);
            var (min, max) = (Vector2.Min(obstacle.From, obstacle.To) - reach, Vector2.Max(obstacle.From, obstacle.To) + reach);
            for (int column = ColumnOf(min.X), last = ColumnOf(max.X); column <= last; column++) _obstaclesByColumn[column] |= 1UL << i;
            for (int row = RowOf(min.Y), last = RowOf(max.Y); row <= last; row++) _obstaclesByRow[row] |= 1UL << i;
        }
    }

    void Fall(Disc disc, float seconds)
    {
        disc.PreviousPosition = disc.Position;
        (disc.Touched, disc.ImpactSpeed) = (null, 0);
        if (disc.IsHeld) return;
        disc.Velocity = Maths.MoveTowards(Vector2.Zero, disc.Velocity + Gravity * seconds, MaxSpeed);
        disc.Position += disc.Velocity * seconds;
    }

    // Each disc meets only a few of those before it, so that a step costs the same for each disc however thick the crowd is.
    void Shove(ReadOnlySpan<Disc> discs)
    {
        if (_earlierInCell.Length < discs.Length) _earlierInCell = new int[BitOperations.RoundUpToPowerOf2((uint)discs.Length)];
        Array.Fill(_lastInCell, -1);
        ReadOnlySpan<int> neighbours = [0, -1, 1, -_columns, _columns, -_columns - 1, _columns + 1, 1 - _columns, _columns - 1];
        for (var i = 0; i < discs.Length; i++)
        {
            var disc = discs[i];
            if (disc.IsHeld || disc.Velocity.Y > FreeRise) continue;
            var cell = RowOf(disc.Position.Y) * _columns + ColumnOf(disc.Position.X);
            var (shoves, looks) = (0, 0);
            foreach (var offset in neighbours)
            {
                for (var other = _lastInCell[cell + offset]; other >= 0 && shoves < MostShoves && looks++ < MostLooks;)
                {
                    if (TryShove(disc, discs[other])) shoves++;
                    other = _earlierInCell[other];
                }
            }
            _earlierInCell[i] = _lastInCell[cell];
            _lastInCell[cell] = i;
        }
    }

    bool TryShove(Disc disc, Disc other)
    {
        var apart = disc.Position - other.Position;
        var squared = apart.LengthSquared();
        if (squared >= _cellSize * _cellSize) return false;
        var distance = MathF.Sqrt(squared);
        var normal = distance > 0 ? apart / distance : Vector2.UnitX;
        var push = normal * ((_cellSize - distance) * ShoveShare);
        disc.Position += push;
        other.Position -= push;

        var closing = normal * (MathF.Min(0, Vector2.Dot(disc.Velocity - other.Velocity, normal)) * ShoveDamping);
        disc.Velocity -= closing;
        other.Velocity += closing;
        return true;
    }

    void Collide(Disc disc, Obstacle obstacle)
    {
        var along = obstacle.To - obstacle.From;
        var share = obstacle.IsPeg ? 0 : Maths.Clamp01(Vector2.Dot(disc.Position - obstacle.From, along) / along.LengthSquared());
        var nearest = obstacle.From + along * share;
        var (apart, reach) = (disc.Position - nearest, obstacle.Radius + _radius);
        if (apart.LengthSquared() >= reach * reach) return;

        var normal = apart == Vector2.Zero ? Vector2.UnitY : Vector2.Normalize(apart);
        if (share is 0 or 1 && MathF.Abs(normal.X) < Tipping) normal.X = MathF.CopySign(Tipping, normal.X);
        disc.Position = nearest + normal * reach;

        var relative = disc.Velocity - Vector2.Lerp(obstacle.FromVelocity, obstacle.ToVelocity, share);
        var speed = -Vector2.Dot(relative, normal);
        if (speed <= 0) return;
        var sliding = relative + normal * speed;
        disc.Velocity += normal * speed * (speed > SlowestBounce ? 1 + obstacle.Bounce : 1) - sliding * RollingLoss;
        if (speed > disc.ImpactSpeed) (disc.Touched, disc.ImpactSpeed) = (obstacle, speed);
    }

    void KeepInBox(Disc disc)
    {
        var (left, right, ceiling) = (_box.Min.X + _radius, _box.Max.X - _radius, _box.Max.Y - _radius);
        var (at, velocity) = (disc.Position, disc.Velocity);
        if (at.X >= left && at.X <= right && at.Y <= ceiling) return;
        if ((at.X < left && velocity.X < 0) || (at.X > right && velocity.X > 0)) disc.Velocity.X *= -SideBounce;
        if (at.Y > ceiling && velocity.Y > 0) disc.Velocity.Y *= -SideBounce;
        disc.Position = new Vector2(Math.Clamp(at.X, left, right), MathF.Min(at.Y, ceiling));
    }

    int ColumnOf(float x) => Math.Clamp((int)((x - _box.X) / _cellSize) + 1, 1, _columns - 2);

    int RowOf(float y) => Math.Clamp((int)((y - _box.Y) / _cellSize) + 1, 1, _rows - 2);
}
