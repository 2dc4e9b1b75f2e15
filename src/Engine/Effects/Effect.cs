using System.Numerics;
using Brimvale.Engine.Animation;
using Brimvale.Engine.Drawing;

namespace Brimvale.Engine.Effects;

/// <summary>What an effect was played at: a character, an offset from an object, or without either a point of the world.</summary>
readonly record struct EffectPlace(Transform? Transform, Vector2 Offset, Character? Character = null)
{
    public bool IsGone => Transform is { Object.IsDestroyed: true } or { Object.ActiveInHierarchy: false };

    public Vector2 PointOf(EffectAnchor anchor) => Character?.PointOf(anchor) ?? Transform?.ToWorld(Offset) ?? Offset;
}

/// <summary>
/// A recipe that is playing. Only those with "every" need to be kept, to be stopped; they also end when their object goes.
/// </summary>
public sealed class Effect
{
    const float FitHeight = 280;
    const float StateFadeSeconds = 0.12f;

    readonly List<Burst> _bursts = [];
    readonly int _facing;
    readonly float _fit = 1;
    readonly bool _isHalf;
    readonly long _startFrame;
    Vector2 _position;
    int _seed;
    float _nextBurst;
    float _stoppedAt = float.PositiveInfinity;
    float _scale = 1;
    Color _tint = Color.White;
    bool _usesRealTime;
    Transform? _goalObject;
    Vector2? _goalPoint;

    internal Effect(EffectRecipe recipe, EffectSurface surface, EffectPlace place, int facing, int seed, bool isHalf)
    {
        (Recipe, Surface, Place, _facing, _seed, _isHalf) = (recipe, surface, place, facing < 0 ? -1 : 1, seed, isHalf);
        if (recipe.Fit && place.Character is { } character)
        {
            var scale = character.Object == surface.Object ? 1 : Math.Abs(character.Transform.Scale.Y) / character.EffectScale;
            _fit = Math.Clamp(character.Height * scale / FitHeight, 0.6f, 1.6f);
        }
        _startFrame = surface.World.Clock.Frame;
        _position = Locate();
        _bursts.Add(new Burst(0, _position, _seed));
        _nextBurst = recipe.Every;
    }

    public EffectRecipe Recipe { get; }

    /// <summary>Seconds since it began.</summary>
    public float Age { get; private set; }

    public bool IsStopped => Age >= _stoppedAt;

    /// <summary>Nothing of it is left to see, and nothing more will come.</summary>
    public bool IsDone => _bursts.Count == 0 && (Recipe.Every == 0 || IsStopped);

    internal EffectSurface Surface { get; }
    internal EffectPlace Place { get; }
    internal bool IsOnBoard { get; private set; }
    internal float Strength => _isHalf ? 0.5f : 1;
    internal int PictureCount => (int)MathF.Ceiling(_bursts.Count * Recipe.PictureCount * Strength);

    /// <summary>Sends the layers that have a "goal" to an object of the world or of any canvas.</summary>
    public Effect FlyTo(Transform goal)
    {
        _goalObject = goal;
        return this;
    }

    /// <summary>Sends the layers that have a "goal" to a point of the world, or of the canvas that the effect plays in.</summary>
    public Effect FlyTo(Vector2 goal)
    {
        _goalPoint = PixelSpace.ToPixels(Surface.Object, goal);
        return this;
    }

    public Effect Scaled(float scale)
    {
        _scale = scale;
        return this;
    }

    public Effect Tinted(Color tint)
    {
        _tint = tint;
        return this;
    }

    /// <summary>Draws an effect of the world in front of the ball board, which covers those of the fight.</summary>
    public Effect OnBoard()
    {
        IsOnBoard = true;
        return this;
    }

    public Effect InRealTime(bool real = true)
    {
        _usesRealTime = real;
        return this;
    }

    /// <summary>Starts no more bursts. What follows its unit fades at once; what was left behind plays to its end.</summary>
    public void Stop() => _stoppedAt = Math.Min(_stoppedAt, Age);

    /// <summary>Takes it away in this frame.</summary>
    public void Clear()
    {
        Stop();
        _bursts.Clear();
    }

    internal void AddBurst(Vector2 point) => _bursts.Add(new Burst(Age, PixelSpace.ToPixels(Surface.Object, point), ++_seed));

    internal void Advance(GameClock clock)
    {
        var (ageBefore, positionBefore) = (Age, _position);
        if (clock.Frame != _startFrame) Age += _usesRealTime ? clock.RealDeltaTime : clock.DeltaTime;
        if (Place.IsGone) Stop();
        else if (Recipe.Follow || Recipe.Every > 0) _position = Locate();

        // A trail has no gaps in a long frame: each burst that was due starts where its object was at that time.
        for (; Recipe.Every > 0 && !IsStopped && _nextBurst <= Age; _nextBurst += Recipe.Every)
        {
            var position = Vector2.Lerp(positionBefore, _position, Maths.InverseLerp(ageBefore, Age, _nextBurst));
            _bursts.Add(new Burst(_nextBurst, position, ++_seed));
        }
        while (_bursts.Count > 0 && (Age - _bursts[0].Start >= Recipe.Length || Visibility <= 0)) _bursts.RemoveAt(0);
    }

    internal void Paint(Painter painter, bool behind)
    {
        if (_goalObject is { Object.IsDestroyed: false }) _goalPoint = PixelSpace.ToPixels(Surface.Object, _goalObject);
        var outer = painter.Matrix;
        var tint = _tint.WithAlpha(_tint.A * Visibility);
        foreach (var burst in _bursts)
        {
            var origin = Recipe.Follow ? _position : burst.Position;
            var scale = _fit * _scale * (Place.Character?.EffectScale ?? 1);
            var setting = new BurstSetting(burst.Seed, _facing, scale, _goalPoint - origin, _isHalf);
            for (var index = 0; index < Recipe.Layers.Length; index++)
            {
                var layer = Recipe.Layers[index];
                if (!layer.Shows(behind)) continue;
                painter.Additive = layer.Light;
                for (var copy = 0; copy < layer.CountAt(_isHalf); copy++)
                {
                    if (layer.Picture(index, copy, Age - burst.Start, setting) is not { } picture || picture.Behind != behind) continue;
                    var sprite = layer.SpriteOf(picture, Surface.World.Art);
                    painter.Matrix = Matrix3x2.CreateScale(picture.Size)
                        * Matrix3x2.CreateRotation(float.DegreesToRadians(picture.Degrees))
                        * Matrix3x2.CreateTranslation(origin + picture.Position) * outer;
                    painter.Draw(sprite, Rect.Around(Vector2.Zero, sprite.Size), picture.Color * tint);
                }
            }
        }
        painter.Matrix = outer;
    }

    float Visibility => Recipe is { Follow: true, Every: > 0 } && IsStopped ? 1 - (Age - _stoppedAt) / StateFadeSeconds : 1;

    Vector2 Locate() => Place.Character == null && Place.Transform?.Object == Surface.Object
        ? Place.Offset
        : PixelSpace.ToPixels(Surface.Object, Place.PointOf(Recipe.At));

    readonly record struct Burst(float Start, Vector2 Position, int Seed);
}
