/*
 * Turns one layer of a recipe into pictures. The constructor reads and checks the settings once;
 * afterwards Effect.Paint asks Picture for each copy of each burst and gets the sprite through
 * SpriteOf. Picture rolls a copy's dice, packs the outcome in a Flight and leaves the path to
 * PositionAt. Only the sprites are kept between calls, so the same arguments give the same picture
 * in each frame.
 */
using System.Numerics;
using Brimvale.Engine.Animation;
using Brimvale.Engine.Drawing;

namespace Brimvale.Engine.Effects;

/// <summary>What one start of a recipe was given. The goal is measured from the burst's middle, in reference pixels, y down.</summary>
readonly record struct BurstSetting(int Seed, int Facing, float Fit, Vector2? Goal, bool HalfStrength);

/// <summary>One picture of an effect, centred on its position.</summary>
readonly record struct EffectPicture(int Drawing, Vector2 Position, Vector2 Size, float Degrees, Color Color, bool Behind);

/// <summary>One drawing shown once or thrown in many copies. A copy depends only on its age and the seed, so nothing is stepped.</summary>
sealed class EffectLayer
{
    readonly bool _frames, _along, _behind, _flip;
    readonly int _halfCount;
    readonly float _start, _over, _angle, _spread, _distance, _drag, _gravity, _vary, _hole, _goal, _orbitTurns;
    readonly Vector2 _life, _speed, _turn, _spin, _at, _area, _orbit;
    readonly Track _size, _alpha, _tint, _move, _swing;
    Sprite[]? _sprites;

    public EffectLayer(JsonSource source)
    {
        source.AllowOnly(
            "draw", "frames", "count", "half", "start", "over", "life", "at", "area", "hole", "angle", "spread", "distance",
            "speed", "drag", "gravity", "size", "alpha", "tint", "move", "swing", "turn", "spin", "along",
            "orbit", "goal", "vary", "light", "behind", "flip");
        var draw = source["draw"];
        Drawings = draw.IsList ? draw.Items : [draw];
        if (Drawings.Length == 0) throw draw.Error("'draw' names no drawing");

        Count = source.Find("count")?.Count ?? 1;
        // Without 'half' it is half of the count, rounded up: 5 copies become 3, and 1 stays 1.
        _halfCount = source.Find("half")?.Count ?? (Count + 1) / 2;
        (_frames, _along, _behind, _flip, Light) = (Flag("frames"), Flag("along"), Flag("behind"), Flag("flip"), Flag("light"));
        (_start, _over, _drag, _gravity) = (Number("start"), Number("over"), Number("drag"), Number("gravity"));
        (_angle, _spread, _distance, _vary, _hole) =
            (Number("angle"), Number("spread"), Number("distance"), Number("vary"), Number("hole"));
        (_life, _speed, _turn, _spin) = (Range("life", 0.3f), Range("speed", 0), Range("turn", 0), Range("spin", 0));
        // Picture divides by the rolled life, which lies between these two, so both must be above
        // 0.
        if (_life.X <= 0 || _life.Y <= 0) throw source["life"].Error("'life' must be greater than 0");

        // The share of life after which a copy turns towards the goal. The default of 1 is not
        // passed during a life, so such a layer ignores the goal.
        _goal = source.Find("goal")?.NotNegative ?? 1;
        _at = source.Find("at")?.Pair ?? Vector2.Zero;
        _area = source.Find("area")?.Pair ?? Vector2.Zero;
        if (source.Find("orbit")?.Numbers(3) is { } orbit) (_orbit, _orbitTurns) = (new Vector2(orbit[0], orbit[1]), orbit[2]);
        _size = OverLife("size", Vector3.One, ReadNumbers);
        _alpha = OverLife("alpha", Vector3.One, ReadNumbers);
        _tint = OverLife("tint", Vector3.One, ReadColor);
        _move = OverLife("move", Vector3.Zero, ReadNumbers);
        _swing = OverLife("swing", Vector3.Zero, ReadNumbers);

        bool Flag(string word) => source.Find(word)?.Flag ?? false;
        float Number(string word) => source.Find(word)?.Number ?? 0;

        Vector2 Range(string word, float missing) =>
            source.Find(word) is not { } value ? new Vector2(missing) : value.IsList ? value.Pair : new Vector2(value.Number);

        Track OverLife(string word, Vector3 missing, Func<JsonSource[], Vector3> read) =>
            source.Find(word) is not { } value ? Track.Constant(missing)
                : value.IsList ? Track.Read(value, read) : Track.Constant(read([value]));
    }

    /// <summary>The names of the drawings, each with its place in the file.</summary>
    public JsonSource[] Drawings { get; }

    public int Count { get; }
    public bool Light { get; }
    public float End => _start + _over + Math.Max(_life.X, _life.Y);

    public int CountAt(bool halfStrength) => !halfStrength ? Count : Light ? 0 : _halfCount;

    /// <summary>Whether it can have pictures on that side of its unit: an orbit has them on both.</summary>
    public bool Shows(bool behind) => _behind == behind || _orbit.Y > 0;

    public Sprite SpriteOf(in EffectPicture picture, ArtLibrary art) => (_sprites ??= FindSprites(art))[picture.Drawing];

    /// <summary>The picture of one copy at the burst's age, or null before and after its life.</summary>
    public EffectPicture? Picture(int layerIndex, int copy, float age, in BurstSetting burst)
    {
        var count = CountAt(burst.HalfStrength);
        // The seed is the same in each frame, so a copy gets the same rolls again. Between takes
        // one roll even for a fixed value; a roll added or moved here changes those after it.
        var dice = new Dice((uint)(burst.Seed * 73856093 ^ layerIndex * 19349663 ^ copy * 83492791));
        var life = dice.Between(_life);
        var time = age - _start - _over * copy / count;
        var share = time / life;
        if (share is < 0 or >= 1) return null;

        var (speed, turn, spin) = (dice.Between(_speed), dice.Between(_turn), dice.Between(_spin));
        var scale = (1 + dice.Between(-_vary, _vary)) * burst.Fit;

        // Copies share the area and the fan evenly, so a burst never has a gap.
        var around = Direction((copy + dice.Roll() * 0.7f) / count * MathF.Tau + layerIndex);
        // The root spreads copies evenly over the ring's surface, where a plain roll would crowd
        // them near the middle. A hole of 0.5 gives 0.5 to 1.
        var far = MathF.Sqrt(dice.Between(_hole * _hole, 1));
        // Each copy has its own slice of the fan: a spread of 80 with 4 copies centres them at
        // -30, -10, 10 and 30 degrees from _angle, each off by up to 8.
        var way = Direction(float.DegreesToRadians(_angle + _spread * ((copy + 0.5f + dice.Between(-0.4f, 0.4f)) / count - 0.5f)));
        var flight = new Flight(_at + _area / 2 * far * around + way * _distance, way * speed, life, copy / (float)count);

        var position = PositionAt(flight, time, burst);
        var degrees = (turn + spin * time + _swing.Sample(share).X) * burst.Facing;
        if (_along)
        {
            // Both positions are already mirrored, so the heading is added after the facing has
            // been applied to the other degrees.
            var heading = position - PositionAt(flight, time - 0.004f, burst);
            degrees += float.RadiansToDegrees(MathF.Atan2(heading.Y, heading.X));
        }

        var size = _size.SamplePair(share) * new Vector2(_flip ? burst.Facing : 1, 1) * scale;
        var tint = _tint.Sample(share);
        var color = new Color(tint.X, tint.Y, tint.Z, _alpha.Sample(share).X);
        // Frames run once through a life: share 0.6 of 4 drawings gives index 2. Otherwise copies
        // take the drawings in turn.
        var drawing = (_frames ? (int)(share * Drawings.Length) : copy) % Drawings.Length;
        // As y points down, the upper half of an orbit is its far side.
        var behind = _behind || _orbit.Y > 0 && OrbitAt(flight, time).Y < 0;
        return new EffectPicture(drawing, position, size, degrees, color, behind);
    }

    Sprite[] FindSprites(ArtLibrary art) => [.. Drawings.Select(name => art.Get(name.Text))];

    Vector2 PositionAt(in Flight flight, float time, in BurstSetting burst)
    {
        var share = time / flight.Life;
        // The integral of a speed that decays by drag: with a drag of 2 a copy gets no further
        // than half a second's flight. Zero has its own case because the formula would divide by
        // it.
        var travelled = _drag > 0 ? (1 - MathF.Exp(-_drag * time)) / _drag : time;
        var position = flight.From + flight.Velocity * travelled + _move.SamplePair(share) + OrbitAt(flight, time);
        position.Y += _gravity * time * time / 2;
        // Comes before the goal is mixed in, since the goal is already in final pixels and must be
        // neither mirrored nor scaled.
        position *= new Vector2(burst.Facing, 1) * burst.Fit;
        if (burst.Goal is not { } goal || share <= _goal) return position;

        // Runs from 0 to 1 over the rest of the life and is squared for a slow start: _goal 0.5
        // and share 0.75 give 0.5, so a quarter of the way.
        var home = (share - _goal) / (1 - _goal);
        return Vector2.Lerp(position, goal, home * home);
    }

    Vector2 OrbitAt(in Flight flight, float time) => _orbit * Direction((_orbitTurns * time + flight.OrbitPhase) * MathF.Tau);

    static Vector2 Direction(float radians) => new(MathF.Cos(radians), MathF.Sin(radians));

    /// <summary>
    /// A single number serves for both axes, as first and last are then the same.
    /// </summary>
    static Vector3 ReadNumbers(JsonSource[] value) => new(value[0].Number, value[^1].Number, 0);

    static Vector3 ReadColor(JsonSource[] value)
    {
        var color = value[0].Color;
        return new Vector3(color.R, color.G, color.B);
    }

    readonly record struct Flight(Vector2 From, Vector2 Velocity, float Life, float OrbitPhase);
}
