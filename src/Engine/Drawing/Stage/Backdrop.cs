using System.Numerics;

namespace Brimvale.Engine.Drawing;

/// <summary>The three layers of a scenery, such as <c>01-mill-road</c>, repeated sideways and continued above and below.</summary>
public sealed class Backdrop(ArtLibrary art, string name)
{
    /// <summary>The height on the canvas at which feet stand.</summary>
    public const float FeetLine = 770;

    /// <summary>The width of the canvas.</summary>
    public const float Width = 1440;

    const float SailDegreesPerSecond = 14;
    const float RainPixelsPerSecond = 700;
    const float RainSlant = -0.3f;

    readonly (Sprite Still, Sprite? Sails, Sprite? Rain, float Pace)[] _layers =
        [Split(art.Get(name + "-1-far"), 0.1f), Split(art.Get(name + "-2-mid"), 0.4f), Split(art.Get(name + "-3-near"), 1)];

    public string Name => name;

    /// <summary>Fills an area with the scenery.</summary>
    /// <param name="feet">Where the middle of the canvas meets the feet line.</param>
    /// <param name="scroll">How far the ground has moved to the left, in pixels of the canvas.</param>
    /// <param name="seconds">The time that turns sails and lets rain fall.</param>
    public void Draw(Painter painter, Rect area, Vector2 feet, float scale = 1, float scroll = 0, double seconds = 0)
    {
        if (!painter.IsVisible(area) || scale <= 0 || painter.IsReading([_layers[0].Still, _layers[^1].Still])) return;
        area = area.Intersect(painter.VisibleArea);
        var size = _layers[0].Still.Size * scale;
        var canvas = new Rect(feet - new Vector2(size.X / 2, FeetLine * scale), size);
        var strip = area.Intersect(canvas with { X = area.X, Width = area.Width });

        // The plain colours reach a little under the layers, so that no gap can open between them.
        var above = Math.Clamp(canvas.Top + 1, area.Top, area.Bottom);
        var below = Math.Clamp(canvas.Bottom - 1, area.Top, area.Bottom);
        painter.WillCover(area);
        painter.Fill(area with { Height = above - area.Top }, _layers[0].Still.Picture.TopColor);
        painter.Fill(area with { Y = below, Height = area.Bottom - below }, _layers[^1].Still.Picture.BottomColor);
        foreach (var (still, sails, rain, pace) in _layers)
        {
            var origin = canvas.Min - new Vector2(scroll * pace * scale % size.X, 0);
            painter.DrawTiled(still, strip, Color.White, tileScale: scale, offset: origin - strip.Min);
            if (sails != null) DrawSails(painter, sails, strip, origin, scale, (float)(seconds * SailDegreesPerSecond % 360));
            if (rain != null) DrawRain(painter, rain, area with { Height = below - area.Top }, origin, scale, seconds);
        }
    }

    // The drawn shower is lower than its canvas; a second one, half a canvas on, closes the gap.
    static void DrawRain(Painter painter, Sprite rain, Rect area, Vector2 origin, float scale, double seconds)
    {
        var size = rain.Size * scale;
        var fallen = seconds * RainPixelsPerSecond * scale;
        var offset = origin - area.Min + new Vector2((float)(fallen * RainSlant % size.X), (float)(fallen % size.Y));
        painter.DrawTiled(rain, area, Color.White, tileScale: scale, offset: offset);
        painter.DrawTiled(rain, area, Color.White, tileScale: scale, offset: offset + size / 2);
    }

    static void DrawSails(Painter painter, Sprite sails, Rect area, Vector2 origin, float scale, float degrees)
    {
        var matrix = painter.Matrix;
        var width = sails.Size.X * scale;
        painter.PushClip(area);
        for (var x = origin.X + MathF.Floor((area.X - origin.X) / width) * width; x < area.Right; x += width)
        {
            painter.Matrix = Matrix3x2.CreateRotation(float.DegreesToRadians(degrees)) * Matrix3x2.CreateScale(scale)
                * Matrix3x2.CreateTranslation(new Vector2(x, origin.Y) + sails.Pivot * scale) * matrix;
            painter.Draw(sails, sails.Pivot, Color.White);
        }

        painter.PopClip();
        painter.Matrix = matrix;
    }

    static (Sprite, Sprite?, Sprite?, float) Split(Sprite layer, float pace) =>
        layer.HasPart("sails") ? (layer.Without("sails"), layer.Part("sails"), null, pace)
        : layer.HasPart("rain") ? (layer.Without("rain"), null, layer.Part("rain"), pace)
        : (layer, null, null, pace);
}
