using System.Numerics;
using Brimvale.Engine.Platform;

namespace Brimvale.Engine.Drawing;

/// <summary>The view on the world. This is the one place where units with y up become pixels with y down.</summary>
public sealed class Camera(Screen screen, GameClock clock)
{
    public const float PixelsPerUnit = 135;

    float _shakeStrength;
    float _shakeSeconds;
    double _shakeEnd;

    public static Matrix3x2 UnitsToPixels => Matrix3x2.CreateScale(PixelsPerUnit, -PixelsPerUnit);

    public static Matrix3x2 PixelsToUnits => Matrix3x2.CreateScale(1 / PixelsPerUnit, -1 / PixelsPerUnit);

    /// <summary>The point of the world in the middle of the window.</summary>
    public Vector2 Position { get; set; }

    /// <summary>At 1 the reference shows 8 by 14.2 units.</summary>
    public float Zoom { get; set; } = 1;

    /// <summary>What shows where nothing is drawn.</summary>
    public Color Background { get; set; } = Color.FromRgb(0x2A1845);

    /// <summary>A steady tremble in reference pixels, for those who fade a shake in and out themselves.</summary>
    public float Tremble { get; set; }

    /// <summary>Tells the points of the world at which nothing may shake the picture.</summary>
    public Func<Vector2, bool>? IsCalmAt { get; set; }

    /// <summary>The part of the world that the window shows.</summary>
    public Rect VisibleArea => Rect.Around(Position, screen.Size / (PixelsPerUnit * Zoom));

    /// <summary>How far the picture is shaken just now, in reference pixels.</summary>
    public Vector2 ShakeOffset =>
        new Vector2((float)Math.Sin(clock.Time * 131), (float)Math.Cos(clock.Time * 97)) * Math.Max(Tremble, ShakeLeft);

    float ShakeLeft => clock.Time < _shakeEnd ? _shakeStrength * (float)(_shakeEnd - clock.Time) / _shakeSeconds : 0;

    /// <summary>Shakes the world, never the interface, by so many reference pixels, dying away evenly. The strongest counts.</summary>
    public void Shake(float strength, float seconds)
    {
        if (seconds <= 0 || strength < ShakeLeft) return;
        (_shakeStrength, _shakeSeconds, _shakeEnd) = (strength, seconds, clock.Time + seconds);
    }

    /// <summary>Shakes for something that happens at a point of the world, unless it is calm there.</summary>
    public void ShakeFrom(Vector2 point, float strength, float seconds)
    {
        if (IsCalmAt?.Invoke(point) != true) Shake(strength, seconds);
    }

    /// <summary>Where a point of the world is in interface coordinates.</summary>
    public Vector2 WorldToScreen(Vector2 position) => Vector2.Transform(position, ToScreen());

    public Vector2 ScreenToWorld(Vector2 point) => Position + Vector2.Transform(point - screen.Size / 2, PixelsToUnits) / Zoom;

    /// <summary>From the world to interface coordinates.</summary>
    public Matrix3x2 ToScreen(bool shaken = false) =>
        Matrix3x2.CreateTranslation(-Position) * UnitsToPixels * Matrix3x2.CreateScale(Zoom)
        * Matrix3x2.CreateTranslation(screen.Size / 2 + (shaken ? ShakeOffset : Vector2.Zero));
}
