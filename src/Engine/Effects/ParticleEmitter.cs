using System.Numerics;
using Brimvale.Engine.Drawing;

namespace Brimvale.Engine.Effects;

/// <summary>
/// Throws copies of a drawing, in the world or in a canvas, for streams that code steers while they run; a fixed burst is better
/// a recipe. Lengths are reference pixels with y down. A pair of numbers is a range from which each particle takes one.
/// </summary>
[Element]
public sealed class ParticleEmitter : Drawable
{
    readonly List<Particle> _particles = [];
    Dice _dice;
    double _time;
    float _owed;
    float _playedFor;

    public ParticleEmitter() => Layer = SortingLayer.Effects;

    /// <summary>The names of the drawings; each particle takes one.</summary>
    public List<string> Drawings { get; set; } = ["glow"];

    /// <summary>Particles a second while it plays.</summary>
    public float Rate { get; set; }

    /// <summary>Particles thrown at once when it starts to play.</summary>
    public int Burst { get; set; }

    /// <summary>Seconds after which it stops by itself; 0 for never.</summary>
    public float Duration { get; set; }

    public bool PlaysWhenEnabled { get; set; } = true;
    public int MaxCount { get; set; } = 200;

    /// <summary>Width and height of the box around the object in which particles start.</summary>
    public Vector2 Area { get; set; }

    public Vector2 Life { get; set; } = Vector2.One;
    public Vector2 Speed { get; set; }

    /// <summary>The direction in degrees: 0 is right, -90 up.</summary>
    public float Angle { get; set; } = -90;

    /// <summary>The width of the fan in degrees.</summary>
    public float Spread { get; set; }

    public float Gravity { get; set; }
    public float Drag { get; set; }
    public Vector2 Size { get; set; } = Vector2.One;

    /// <summary>Multiplies the size by the end of the life.</summary>
    public float EndSize { get; set; } = 1;

    /// <summary>Degrees a second.</summary>
    public Vector2 Spin { get; set; }

    /// <summary>The drawing points where it flies.</summary>
    public bool Along { get; set; }

    public Color Color { get; set; } = Color.White;

    /// <summary>The shares of the life over which a particle appears and fades.</summary>
    public Vector2 Fade { get; set; } = new(0.1f, 0.4f);

    /// <summary>Adds to the picture instead of covering it.</summary>
    public bool Light { get; set; }

    /// <summary>Particles move with the object instead of staying where they were thrown.</summary>
    public bool Follow { get; set; }

    /// <summary>Multiplies the pace of everything.</summary>
    public float Pace { get; set; } = 1;

    /// <summary>In a canvas it always does.</summary>
    public bool UsesRealTime { get; set; }

    public bool IsPlaying { get; private set; }
    public int Count => _particles.Count;

    public void Play() => (IsPlaying, _playedFor, _owed) = (true, 0, Burst);

    /// <summary>Throws no more; those in the air fly on.</summary>
    public void Stop() => IsPlaying = false;

    public void Clear() => _particles.Clear();

    public void Emit(int count)
    {
        for (var i = 0; i < count && _particles.Count < MaxCount && Drawings.Count > 0; i++)
        {
            var start = Area * new Vector2(_dice.Between(-0.5f, 0.5f), _dice.Between(-0.5f, 0.5f));
            var velocity = new Vector2(_dice.Between(Speed), 0).Rotated(Angle + Spread * _dice.Between(-0.5f, 0.5f));
            var drawing = Drawings[(int)(_dice.Roll() * Drawings.Count)];
            var (life, size, spin) = (_dice.Between(Life), _dice.Between(Size), _dice.Between(Spin));
            _particles.Add(new Particle(drawing, _time, life, Transform.Position, start, velocity, size, spin, Color));
        }
    }

    protected override void OnCreated() => _dice = new Dice((uint)Object.Id * 7919);

    protected override void OnEnabled()
    {
        if (PlaysWhenEnabled) Play();
    }

    protected override void OnDisabled()
    {
        Stop();
        Clear();
    }

    protected override void OnLateUpdate()
    {
        if (!IsPlaying && _particles.Count == 0) return;
        var seconds = Pace * (UsesRealTime || PixelSpace.IsInCanvas(Object) ? Clock.RealDeltaTime : Clock.DeltaTime);
        _time += seconds;
        DropExpired();
        if (!IsPlaying) return;

        _playedFor += seconds;
        _owed += Rate * seconds;
        Emit((int)_owed);
        _owed %= 1;
        if (Duration > 0 && _playedFor >= Duration) Stop();
    }

    protected override void Draw(Painter painter)
    {
        if (_particles.Count == 0) return;
        var state = painter.Save();
        painter.Additive = Light;
        var (outer, pixelSize) = (painter.Matrix, PixelSpace.PixelSizeAt(Object));
        foreach (var particle in _particles)
        {
            var age = (float)(_time - particle.Born);
            var share = age / particle.Life;
            var slowed = MathF.Exp(-Drag * age);
            var position = particle.Start + particle.Velocity * (Drag > 0 ? (1 - slowed) / Drag : age)
                + new Vector2(0, Gravity * age * age / 2);
            if (!Follow) position += Transform.ToLocal(particle.Origin) / pixelSize;
            var degrees = particle.Spin * age + (Along ? (particle.Velocity * slowed + new Vector2(0, Gravity * age)).Degrees() : 0);
            var alpha = Math.Min(Fade.X > 0 ? share / Fade.X : 1, Fade.Y > 0 ? (1 - share) / Fade.Y : 1);

            var sprite = World.Art.Get(particle.Drawing);
            painter.Matrix = Matrix3x2.CreateScale(particle.Size * float.Lerp(1, EndSize, share))
                * Matrix3x2.CreateRotation(float.DegreesToRadians(degrees))
                * Matrix3x2.CreateTranslation(position) * outer;
            painter.Draw(sprite, Rect.Around(Vector2.Zero, sprite.Size), particle.Color.WithAlpha(particle.Color.A * Maths.Clamp01(alpha)));
        }
        painter.Restore(state);
    }

    void DropExpired()
    {
        var kept = 0;
        for (var i = 0; i < _particles.Count; i++)
        {
            if (_time - _particles[i].Born < _particles[i].Life) _particles[kept++] = _particles[i];
        }
        _particles.RemoveRange(kept, _particles.Count - kept);
    }

    readonly record struct Particle(
        string Drawing, double Born, float Life, Vector2 Origin, Vector2 Start, Vector2 Velocity, float Size, float Spin, Color Color);
}
