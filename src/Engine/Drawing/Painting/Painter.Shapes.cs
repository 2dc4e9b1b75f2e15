using System.Numerics;
using Brimvale.Engine.Platform;

namespace Brimvale.Engine.Drawing;

public sealed partial class Painter
{
    const int MostCornerPoints = 9;

    /// <summary>At so many points for each root of a pixel of its radius, a corner is within a sixth of a pixel of round.</summary>
    const float PointsPerRootPixel = 1.4f;

    const int CirclePoints = 32;
    const float LargeShapePixels = 150 * 150;

    public void Fill(Rect rect, Color color) => Gradient(rect, color, color);

    /// <summary>Fills the rectangle with a colour that changes from top to bottom, or from left to right.</summary>
    public void Gradient(Rect rect, Color from, Color to, bool horizontal = false)
    {
        if (!(Shows(from) || Shows(to)) || !IsVisible(rect)) return;
        if (from.A >= 1 && to.A >= 1) WillCover(rect);
        Quad(PlainTexture(rect), rect, new Rect(Atlas.WhiteUv.X, Atlas.WhiteUv.Y, 0, 0), Mix(from), Mix(to));
        if (horizontal) (_list.Vertices[^3].Color, _list.Vertices[^2].Color) = (Mix(to), Mix(from));
    }

    public void RoundedBox(Rect rect, float radius, Color color) => RoundedBox(rect, radius, color, color);

    public void RoundedBox(Rect rect, float radius, Color top, Color bottom)
    {
        if ((Shows(top) || Shows(bottom)) && IsVisible(rect)) RoundedShape(PlainTexture(rect), rect, radius, Mix(top), Mix(bottom));
    }

    /// <summary>A line along the inside of a rounded box.</summary>
    public void RoundedOutline(Rect rect, float radius, float width, Color color)
    {
        if (!Shows(color) || width <= 0 || !IsVisible(rect)) return;
        var edge = 0.5f / PixelScale;
        var points = PointsAround(rect, radius);
        var corners = Bands(PlainTexture(rect), 4, points, closed: true);
        Outline(corners[..points], rect, radius, -edge, default, default);
        Outline(corners[points..(points * 2)], rect, radius, edge, Mix(color), Mix(color));
        Outline(corners[(points * 2)..(points * 3)], rect, radius, Math.Max(edge, width - edge), Mix(color), Mix(color));
        Outline(corners[(points * 3)..], rect, radius, width + edge, default, default);
    }

    public void Circle(Vector2 centre, float radius, Color color) => RoundedBox(Square(centre, radius), radius, color);

    public void Ellipse(Rect rect, Color color)
    {
        if (rect.Width <= 0) return;
        var matrix = Matrix;
        Apply(Matrix3x2.CreateScale(1, rect.Height / rect.Width) * Matrix3x2.CreateTranslation(rect.X, rect.Y));
        RoundedBox(new Rect(0, 0, rect.Width, rect.Width), rect.Width, color);
        Matrix = matrix;
    }

    /// <summary>A piece of a ring whose middle line has the radius; 0 degrees is straight up and degrees turn clockwise.</summary>
    public void Arc(Vector2 centre, float radius, float width, Color color, float startDegrees = 0, float sweepDegrees = 360)
    {
        var box = Square(centre, radius + width);
        if (!Shows(color) || sweepDegrees == 0 || !IsVisible(box)) return;
        sweepDegrees = Math.Clamp(sweepDegrees, -360, 360);
        var points = 2 + (int)(Math.Abs(sweepDegrees) / 5);
        var edge = 0.5f / PixelScale;
        ReadOnlySpan<float> offsets = [width / 2 + edge, width / 2 - edge, edge - width / 2, -edge - width / 2];
        var corners = Bands(PlainTexture(box), 4, points, closed: false);
        for (var i = 0; i < corners.Length; i++)
        {
            var band = i / points;
            var direction = Direction(startDegrees + sweepDegrees * (i % points) / (points - 1));
            corners[i] = Plain(centre + direction * Math.Max(0, radius + offsets[band]), band is 1 or 2 ? Mix(color) : default);
        }
    }

    /// <summary>A soft round light that has the colour at its centre and is gone at the radius.</summary>
    public void Glow(Vector2 centre, float radius, Color color)
    {
        const int Rings = 9;
        var box = Square(centre, radius);
        if (!Shows(color) || !IsVisible(box)) return;
        var corners = Bands(PlainTexture(box), Rings, CirclePoints, closed: true);
        for (var i = 0; i < corners.Length; i++)
        {
            var share = i / CirclePoints / (Rings - 1f);
            var strength = 1 - share * share * (3 - 2 * share);
            corners[i] = Plain(centre + Direction(360f * (i % CirclePoints) / CirclePoints) * radius * share, Mix(color) * strength);
        }
    }

    /// <summary>Wedges around a centre, as wide as the gaps between them, that fade outwards.</summary>
    public void Rays(Vector2 centre, float radius, Color color, int count = 16, float turnDegrees = 0)
    {
        var box = Square(centre, radius);
        if (!Shows(color) || !IsVisible(box)) return;
        var texture = PlainTexture(box);
        var half = 90f / count;
        var edge = 1 / PixelScale;
        for (var i = 0; i < count; i++)
        {
            var (left, right) = (Direction(turnDegrees + half * (4 * i - 1)), Direction(turnDegrees + half * (4 * i + 1)));

            // The two thin triangles at the sides smooth the wedge's edges.
            var corners = _list.Add(texture, 5, [0, 1, 2, 0, 3, 1, 0, 2, 4]);
            corners[0] = Plain(centre, Mix(color));
            corners[1] = Plain(centre + left * radius, default);
            corners[2] = Plain(centre + right * radius, default);
            corners[3] = Plain(centre + new Vector2(left.Y, -left.X) * edge, default);
            corners[4] = Plain(centre + new Vector2(-right.Y, right.X) * edge, default);
        }
    }

    /// <summary>A box with round corners and an edge that fades over one pixel.</summary>
    Span<Vertex> RoundedShape(Texture? texture, Rect rect, float radius, Vector4 top, Vector4 bottom)
    {
        var edge = 0.5f / PixelScale;
        var points = PointsAround(rect, radius);
        Span<int> fan = stackalloc int[(points - 2) * 3];
        for (var i = 0; i < points - 2; i++)
            (fan[i * 3], fan[i * 3 + 1], fan[i * 3 + 2]) = (0, i + 1, i + 2);

        var corners = Bands(texture, 2, points, closed: true, fan);
        Outline(corners[..points], rect, radius, edge, top, bottom);
        Outline(corners[points..], rect, radius, -edge, default, default);
        return corners;
    }

    /// <summary>Four corners' worth. Most round shapes are tiny, and a fight shows hundreds of them.</summary>
    int PointsAround(Rect rect, float radius)
    {
        var pixels = Math.Min(radius, Math.Min(rect.Width, rect.Height) / 2) * PixelScale;
        return 4 * Math.Clamp(1 + (int)MathF.Ceiling(PointsPerRootPixel * MathF.Sqrt(Math.Max(0, pixels))), 2, MostCornerPoints);
    }

    void Outline(Span<Vertex> corners, Rect rect, float radius, float inset, Vector4 top, Vector4 bottom)
    {
        var half = new Vector2(rect.Width, rect.Height) / 2;
        var centre = new Vector2(rect.X, rect.Y) + half;
        radius = Math.Max(0, Math.Min(radius, Math.Min(half.X, half.Y)) - inset);
        var reach = Vector2.Max(Vector2.Zero, half - new Vector2(inset + radius));
        var perCorner = corners.Length / 4;
        for (var i = 0; i < corners.Length; i++)
        {
            var corner = i / perCorner;
            var side = new Vector2(corner < 2 ? 1 : -1, corner is 1 or 2 ? 1 : -1);
            var point = centre + side * reach + Direction(90f * corner + 90f * (i % perCorner) / (perCorner - 1)) * radius;
            corners[i] = Plain(point, Vector4.Lerp(top, bottom, Math.Clamp((point.Y - rect.Y) / rect.Height, 0, 1)));
        }
    }

    /// <summary>Adds rows of corners, each joined to the next by a band of triangles, and returns them row by row.</summary>
    Span<Vertex> Bands(Texture? texture, int rows, int points, bool closed, scoped ReadOnlySpan<int> more = default)
    {
        var cells = closed ? points : points - 1;
        Span<int> triangles = stackalloc int[(rows - 1) * cells * 6 + more.Length];
        var next = 0;
        for (var row = 0; row < rows - 1; row++)
        {
            for (var cell = 0; cell < cells; cell++, next += 6)
            {
                var (first, second) = (row * points + cell, row * points + (cell + 1) % points);
                ReadOnlySpan<int> quad = [first, second, first + points, second, second + points, first + points];
                quad.CopyTo(triangles[next..]);
            }
        }

        more.CopyTo(triangles[next..]);
        return _list.Add(texture, rows * points, triangles);
    }

    /// <summary>A small shape joins the draw call before it; a large one is filled faster without any texture.</summary>
    Texture? PlainTexture(Rect rect) =>
        Math.Abs(rect.Width * rect.Height * Matrix.GetDeterminant()) < LargeShapePixels && _atlas.HasWhite(_list.LastTexture)
            ? _list.LastTexture
            : null;

    Vertex Plain(Vector2 point, Vector4 color) => new(Vector2.Transform(point, Matrix), color, Atlas.WhiteUv);

    static Rect Square(Vector2 centre, float radius) => new(centre.X - radius, centre.Y - radius, radius * 2, radius * 2);

    static Vector2 Direction(float degrees)
    {
        var (sin, cos) = float.SinCosPi(degrees / 180);
        return new Vector2(sin, -cos);
    }
}
