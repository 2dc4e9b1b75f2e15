using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using Brimvale.Engine.Drawing;

namespace Brimvale.Features.WorldTextPopups;

/// <summary>A word in the world that pops up, rises, fades and destroys itself.</summary>
[Element]
public sealed class TextPopUp : Drawable
{
    const float ScreenMargin = 20;

    /// <summary>The buttons in the window's upper right corner, over which no word passes.</summary>
    static readonly Vector2 Corner = new(140, 290);

    /// <summary>In reference pixels.</summary>
    float _size = 44;

    Color _outline = Color.Black;

    /// <summary>How far it rises, in units.</summary>
    float _upDistance = 0.5f;

    /// <summary>The height above the ground that it never passes, so that it stays clear of the counters.</summary>
    float _ceiling = float.MaxValue;

    float _moveDuration = 1;

    /// <summary>How much larger it is at first, as a share of its size.</summary>
    float _punchScale = 0.5f;

    float _punchDuration = 0.25f;
    float _fadeDelay = 0.5f;
    float _fadeDuration = 1;

    string _text = "";
    Color _color;
    double _start;

    /// <summary>The height in the world of the ground below it.</summary>
    public float Ground { get; set; }

    public float Scale { get; set; } = 1;

    /// <summary>Lower than the template's, where a lane's own display is in the way.</summary>
    public float Ceiling { get; set; } = float.MaxValue;

    /// <summary>Where in the world it may begin.</summary>
    public float LeftEdge { get; set; } = float.MinValue;

    /// <summary>In units; known once it has its text.</summary>
    public float Width => World.Fonts.Display.Shape(_text).WidthAt(_size, Ink.Spacing) / Camera.PixelsPerUnit;

    /// <summary>Seconds until it has faded.</summary>
    public float Duration => _fadeDelay + _fadeDuration;

    /// <summary>Seconds since it appeared; below zero while it waits for its turn.</summary>
    public float Age => (float)(Clock.Time - _start);

    TextInk Ink => new(_color, _color, 0.095f, _outline, 0.06f, 0.035f);

    /// <param name="text">Plain, or wrapped as a whole in a size tag with a percentage.</param>
    public void Show(string text, Color color)
    {
        (_text, _color, _start) = (text, color, Clock.Time);
        _size *= Scale;
        if (Regex.Match(text, @"^<size=(\d+)%>(.*)</size>$") is not { Success: true } sized) return;

        _size *= int.Parse(sized.Groups[1].Value, CultureInfo.InvariantCulture) / 100f;
        _text = sized.Groups[2].Value;
    }

    public void Wait(float seconds) => _start += seconds;

    protected override void OnUpdate()
    {
        if (Age >= Duration) Object.Destroy();
    }

    protected override void Draw(Painter painter)
    {
        if (Age < 0) return;

        var font = World.Fonts.Display;
        var run = font.Shape(_text);
        var ink = Ink;
        var width = run.WidthAt(_size, ink.Spacing);

        // A long word over a fighter at the edge moves inwards instead of being cut off.
        var visible = painter.VisibleArea.Grown(-ScreenMargin);
        var left = MathF.Max(visible.Left, (LeftEdge - Transform.Position.X) * Camera.PixelsPerUnit);
        var room = Ground + MathF.Min(_ceiling, Ceiling) - Transform.Position.Y;
        var rise = MathF.Min(_upDistance * Progress(Age, _moveDuration), room) * Camera.PixelsPerUnit;
        var highest = -MathF.Min(_upDistance, room) * Camera.PixelsPerUnit - _size / 2;
        var right = highest < painter.VisibleArea.Top + Corner.Y ? painter.VisibleArea.Right - Corner.X : visible.Right;
        var x = MathF.Max(MathF.Min(0, right - width / 2), left + width / 2);
        var scale = 1 + _punchScale * (1 - Progress(Age, _punchDuration));
        painter.Apply(Matrix3x2.CreateScale(scale) * Matrix3x2.CreateTranslation(x, -rise));

        // Faded letter by letter, the outlines would darken where they overlap.
        var alpha = 1 - Progress(Age - _fadeDelay, _fadeDuration);
        if (alpha < 1) painter.BeginLayer();
        painter.DrawText(run, _size, new Vector2(-width, font.CapHeight * _size) / 2, ink);
        if (alpha < 1) painter.EndLayer(alpha);
    }

    static float Progress(float seconds, float duration) => Ease.EaseOutQuad.Evaluate(Maths.Clamp01(seconds / duration));
}
